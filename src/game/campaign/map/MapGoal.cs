using Quorvane.Core;

namespace Quorvane.Campaign;

/// <summary>Behind the last gate lies the Earth: dark until the last stage is won. Its place is that of the gate.</summary>
sealed class MapGoal : Widget
{
    /// <summary>How much of the map it takes behind the gate.</summary>
    public const float Room = 6;
    const float X = 3, Size = 3.9f;

    Sprite way = null!, earth = null!, rays = null!;
    Label textState = null!;

    public void Refresh()
    {
        var isWon = ZoneGates.IsReached(ZoneGates.Count - 1);
        way.Color = isWon ? Palette.Cyan : Palette.Locked;
        (earth.Grey, earth.Color) = isWon ? (0, Color.White) : (0.7f, Palette.Disabled);
        rays.SetActive(isWon);
        textState.SetText(isWon ? "txt_campaign_won" : "txt_campaign_goal");
    }

    protected override void Layout()
    {
        rays = Object.Picture(X, 0, "ui/rays", 2.4f * Size);
        (rays.Color, rays.Glow) = (Palette.Gold.WithAlpha(0.55f), 1);
        rays.Add<Rotate>().speedRotate = 4;
        way = Object.Sliced(X / 2, 0, X, 0.14f, "ui/white");
        earth = Object.Picture(X, 0, "map/earth", Size);
        Object.Title(X, 2.5f, "txt_earth", 5.6f, 4.4f);
        textState = Object.Text(X, -2.55f, "", TextStyles.OnBar, 3.8f, 3.6f);
    }
}
