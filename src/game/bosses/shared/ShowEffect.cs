using Quorvane.Combat;

namespace Quorvane.Bosses;

/// <summary>Shows a pooled effect at its place each time it is switched on, so that clips can explode things.</summary>
public sealed class ShowEffect : Component
{
    public int effect = 91009;

    public override void OnEnable() => Effects.Show(effect, Position - new Vector3(0, 0, 1));
}
