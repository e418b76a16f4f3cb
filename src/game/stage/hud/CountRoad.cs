using Quorvane.Core;

namespace Quorvane.Stage;

/// <summary>How far the last stretch of the road lies behind the ship.</summary>
public sealed class CountRoad : Widget
{
    const float Thickness = 0.1f;

    public SceneObject handle = null!;
    public Sprite fill = null!;

    public override void OnStart() => this.RegisterListener(EventID.WaveSpawning, OnWaveSpawning);

    // The left end of the bar is the place of this object.
    protected override void Layout()
    {
        Object.Sliced(3, 0, 6, Thickness, "ui/white").Color = Palette.Night.WithAlpha(0.75f);
        fill = Object.Sliced(0, 0, 0, Thickness, "ui/white");
        fill.Color = Color.Hex("22A6EE");
        var goal = Object.Picture(5.96f, 0, "ui/white");
        (goal.Size, goal.Color) = (new Vector2(0.08f, 0.26f), Palette.Gold);
        var ship = Object.Icon(0, 0, "menu/ships", 0.5f);
        ship.Object.LocalAngle = -90;
        handle = ship.Object;
        Show(0);
    }

    void OnWaveSpawning(object? share) => Show(Math.Clamp((float)share!, 0, 1));

    void Show(float share)
    {
        handle.LocalPosition = new Vector3(0.25f + 5.5f * share, 0, 0);
        fill.Size = new Vector2(0.4f + 5.6f * share, Thickness);
        fill.LocalPosition = new Vector3(fill.Size.Value.X / 2, 0, 0);
    }
}
