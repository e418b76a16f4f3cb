using Quorvane.Core;
using Quorvane.Ship;

namespace Quorvane.Hangar;

/// <summary>One entry of the talent picker.</summary>
public sealed class Talent : Widget
{
    public const float Diameter = 1.7f;

    /// <summary>-1 is the entry for none; what is lower keeps a place for a talent to come.</summary>
    public int indexTalent;

    /// <summary>The VIP level that it needs.</summary>
    public float indexVip = -1;
    public Action<Talent>? onClick;

    Sprite iconRenderer = null!, circleRenderer = null!;
    Label textTalentName = null!;
    ButtonEvents box = null!;

    public int Stat => indexTalent + Tech_Talent.startIndex;
    public bool IsOpen => indexTalent >= TalentKinds.None && Tech_Talent.IsUnlocked(Stat);

    public void SetTalent(string icon, string name)
    {
        iconRenderer.Show("icons/" + icon);
        textTalentName.SetText(name);
        box.Enabled = circleRenderer.Enabled = IsOpen;
    }

    public void Select(bool selected, float alpha) => Object.Fade = selected ? 1 : alpha;

    public void OnPressedButtonTalent() => onClick?.Invoke(this);

    protected override void Layout()
    {
        box = Object.Pressable(2.2f, 2.4f, OnPressedButtonTalent);
        circleRenderer = Object.Picture(0, 0, "ui/skill", Diameter);
        iconRenderer = Object.Icon(0, 0, "", 1);
        textTalentName = Object.Text(0, -1.28f, "", TextStyles.Number, 3.4f, 1.7f);
    }
}
