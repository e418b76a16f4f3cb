/*
 * Takes over the target's place, angle and scale in every frame, and stays as it was last set once
 * the target is gone.
 */
namespace Quorvane.Core;

/// <summary>Copies the place, angle and scale of another object.</summary>
public sealed class ConstraintTransform : Component
{
    public enum ScaleMode { LocalScale, HierarchyScale }

    public SceneObject? m_target;
    public ScaleMode scaleMode;

    public override void OnFrame()
    {
        if (!Exists(m_target))
            return;
        Object.Place(m_target!.Position, m_target.Angle);
        // HierarchyScale takes the target's world scale, LocalScale its own.
        Scale = scaleMode == ScaleMode.HierarchyScale ? m_target.WorldScale : m_target.Scale;
    }
}
