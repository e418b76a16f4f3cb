/*
 * Falls at its own speed times that of the map, so a map at 0 holds it still; without a map the
 * factor is 1.
 */
namespace Quorvane.Enemies;

/// <summary>Drifts down over the battle, and comes again from above.</summary>
public sealed class Cloud : Component
{
    const float Top = 16, Side = 4.5f;

    static readonly RandomStream eye = new(9);

    public float speed = 3;

    public override void OnFrame()
    {
        var map = MapController.Instance;
        var at = LocalPosition - new Vector3(0, speed * (map?.multipleSpeed ?? 1) * (MapController.IsRushing ? 3 : 1) * Time.Delta, 0);
        // Only a wrap draws a new x.
        LocalPosition = at.Y > -Top ? at : at with { X = eye.Range(-Side, Side), Y = Top };
    }
}
