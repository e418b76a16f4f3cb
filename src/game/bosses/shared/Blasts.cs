using Quorvane.Combat;

namespace Quorvane.Bosses;

/// <summary>Small explosions all over a hull, one after the other, for as long as it is switched on.</summary>
public sealed class Blasts : Component
{
    // Only for the eye: the game's own chance must not depend on it.
    static readonly RandomStream eye = new(17);

    /// <summary>Where they appear, and the seconds between two.</summary>
    public Vector2 area = new(4, 3);
    public float every = 0.1f;
    public int[] effects = [91008, 91008, 91009];

    float next;

    public override void OnEnable() => next = Time.Now;

    public override void OnFrame()
    {
        if (!Time.Reached(next))
            return;
        next += every;
        var place = new Vector3(eye.Range(-1f, 1f) * area.X / 2, eye.Range(-1f, 1f) * area.Y / 2, -1);
        Effects.Show(effects[eye.Range(0, effects.Length)], Object.ToWorld(place));
    }

    [ProcessReset]
    static void ResetStatics() => eye.Seed(17);
}
