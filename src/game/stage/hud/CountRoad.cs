using Quorvane.Core;

namespace Quorvane.Stage;

/// <summary>How far the last stretch of the road lies behind the ship.</summary>
public sealed class CountRoad : Widget
{
    const float Length = 6, Thickness = 0.24f;

    public SceneObject handle = null!;
    public Bar fill = null!;

    public override void OnStart() => this.RegisterListener(EventID.WaveSpawning, OnWaveSpawning);

    // The left end of the bar is the place of this object.
    protected override void Layout()
    {
        fill = Object.Bar(Length / 2, 0, Length, Thickness, Color.Hex("22A6EE"));
        Object.Icon(Length + 0.24f, 0.02f, "menu/flag", 0.38f);
        var ship = Object.Icon(0, 0, "menu/ships", 0.42f);
        ship.Object.LocalAngle = -90;
        handle = ship.Object;
        Show(0);
    }

    void OnWaveSpawning(object? share) => Show(Math.Clamp((float)share!, 0, 1));

    void Show(float share)
    {
        handle.LocalPosition = new Vector3(0.25f + 5.5f * share, 0, 0);
        fill.Value = (0.4f + 5.6f * share) / Length;
    }
}
