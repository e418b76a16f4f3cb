namespace Quorvane.Core;

/// <summary>The button of the interface kit: a plate with a text, an icon or both.</summary>
public sealed class Button : ButtonEvents
{
    static readonly (string Art, TextStyle Style)[] looks =
    [
        ("ui/button-gold", TextStyles.ButtonGold), ("ui/button-blue", TextStyles.ButtonBlue), ("ui/button-green", TextStyles.ButtonGreen),
        ("ui/button-red", TextStyles.ButtonRed), ("ui/button-grey", TextStyles.ButtonGrey),
    ];

    public Sprite? face, icon;
    public Label? label;

    Look look;

    public Look Look
    {
        get => look;
        set
        {
            look = value;
            Dress(value);
        }
    }

    public string Text { set => label?.SetText(value); }

    public void SetText(string text, params object[] values) => label?.SetText(text, values);

    /// <summary>Shows a price with its icon: 0 coins, 1 gems. What can't be paid is red.</summary>
    public void SetPrice(int icon, int amount, bool enough) =>
        label?.SetText(enough ? $"<sprite={icon}> {amount}" : $"<sprite={icon}> <color=#FFB4A4>{amount}</color>");

    /// <summary>Whether it can be pressed; otherwise it is grey.</summary>
    public bool Usable
    {
        get => Enabled;
        set
        {
            Enabled = value;
            Dress(value ? look : Look.Grey);
            if (icon != null)
                icon.Grey = value ? 0 : 1;
        }
    }

    void Dress(Look shown)
    {
        var (art, style) = looks[(int)shown];
        if (face != null)
            face.Art = Assets.Get<Art>(art);
        if (label != null)
            label.Style = style;
    }
}
