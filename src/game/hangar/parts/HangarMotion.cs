namespace Quorvane.Hangar;

/// <summary>The short motions with which the hangar answers: "Pop", "NoCards", "Show" and "Hide".</summary>
static class HangarMotion
{
    /// <summary>Gives an object these motions, at any pace of the game.</summary>
    /// <param name="hidden">Whether the object waits for "Show".</param>
    public static Animator Animate(this SceneObject target, bool hidden = false)
    {
        Rigs.Build("hangar", target, hidden ? "Hidden" : null);
        var animator = target.Get<Animator>()!;
        animator.RealTime = true;
        return animator;
    }
}
