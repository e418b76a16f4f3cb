/*
 * Warns along a horizontal strip for one second, then burns there for 0.4 seconds and goes back to
 * its pool. The template wires the hazard box, line and lane once, and each switch-on starts Run,
 * which drives them frame by frame from the object's current position.
 */
using Quorvane.Combat;
using Quorvane.Core;

namespace Quorvane.Bosses.Second;

/// <summary>A strip across the picture that pulses, burns for a moment, and is gone.</summary>
public sealed class CrossStrike : Component
{
    const int Id = 90043, Explosion = 91008;
    const float WarningTime = 1, BurnTime = 0.4f;
    const float Width = 2 * Field.Side, Height = 0.6f, Explosions = 8;

    static readonly Color warning = Color.Hex("FF5A4A");

    Sprite field = null!;
    BeamLine line = null!;
    BoxCollider hazard = null!;

    [Registers]
    static void Register() => Templates.Add(Id, () =>
    {
        var root = new SceneObject("strike") { Layer = Layer.Default };
        root.Add<ObjectPool>().id = Id;
        root.Add<SortGroup>().Order = 1;
        var strike = root.Add<CrossStrike>();
        strike.hazard = Hazards.AddBox(root, new Vector2(Width, Height), Hazards.Blow);
        strike.line = new SceneObject("line", root).Add<BeamLine>();
        strike.line.isEnemy = true;
        // The lane is turned a quarter, so its size and tiling below take the strip's length as Y.
        strike.field = new SceneObject("field", root) { LocalAngle = 90 }.Add<Sprite>();
        (strike.field.Art, strike.field.Fit) = (Assets.Get<Art>("effects/lane"), Fit.Tiled);
        (strike.field.Size, strike.field.Tiling) = (new Vector2(Height, Width), new Vector2(1, Width / 1.28f));
        return root;
    });

    public override void OnEnable()
    {
        // A pooled strike comes back with the box still on from its last burn, and would hurt
        // during the warning.
        hazard.Enabled = false;
        StartRoutine(Run());
    }

    IEnumerable<Wait> Run()
    {
        var side = new Vector3(Width / 2, 0, 0);
        for (var age = 0f; age < WarningTime; age += Time.Delta)
        {
            var pulse = WarningLine.Pulse(age);
            field.Color = warning.WithAlpha(0.6f * pulse);
            line.Warn(Position - side, Position + side, pulse);
            yield return Wait.Frame;
        }
        field.Color = warning.WithAlpha(0);
        hazard.Enabled = true;
        AudioManager.PlayOneShot(AllClipName.Sfx_Destroy2);
        var shown = 0;
        for (var age = 0f; age < BurnTime; age += Time.Delta)
        {
            line.Show(Position - side, Position + side, Height, false);
            // Explosions run left to right and are all out by half the burn: at 0.1 seconds the
            // limit is 8 * 0.5, so four have shown. The loop catches up after a long frame.
            for (; shown < Explosions * MathF.Min(1, 2 * age / BurnTime); shown++)
                Effects.Show(Explosion, Position + new Vector3((shown + 0.5f) / Explosions * Width - Width / 2, 0, -1));
            yield return Wait.Frame;
        }
        PoolingManager.PoolObject(Object);
    }
}
