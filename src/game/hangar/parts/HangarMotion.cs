using Quorvane.Core;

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

    /// <summary>A frame that glows round a button while there is something behind it to look at. It begins switched off.</summary>
    public static SceneObject Beacon(this Button button)
    {
        var size = button.face!.Size!.Value + new Vector2(0.24f);
        var frame = button.Object.Sliced(0, 0, size.X, size.Y, "ui/select");
        frame.Add<RunningLight>();
        frame.SetActive(false);
        return frame.Object;
    }
}
