using Quorvane.Core;

namespace Quorvane.Hangar;

/// <summary>The icon of an ability: its tier in colour and letters, grey with a padlock until it is open.</summary>
public sealed class Ability : Widget
{
    const float Size = 1.6f;

    IconCell box = null!;
    Label textLevel = null!;
    SceneObject padlock = null!;

    /// <summary>Makes the icon a button.</summary>
    public Action<Ability> onClick { set => box.Click = () => value(this); }

    public bool Selected { set => box.Selected = value; }

    /// <param name="tier">0 to 4, in the colours of the ranks.</param>
    public void SetAbility(string icon, int tier, string level, bool active)
    {
        box.Set(icon, tier);
        box.picture.Grey = active ? 0 : 1;
        box.picture.Object.Fade = active ? 1 : 0.6f;
        if (!active)
            box.frame.Color = Palette.Locked;
        textLevel.SetText(level);
        textLevel.Color = active ? Color.White : Palette.Soft;
        padlock.SetActive(!active);
    }

    protected override void Layout()
    {
        box = Object.Cell(0, 0, Size);
        textLevel = box.Object.Text(-0.64f, 0.54f, "", TextStyles.OnBar, 4.6f, 0, Align.Left);
        padlock = box.Object.Picture(0.58f, -0.55f, "ui/lock", 0.56f).Object;
    }
}
