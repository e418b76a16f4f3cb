/*
 * Build puts the rig under a root object and a RigView on a second one, and fills the view's
 * fields there. OnStart then starts PlayAll, which goes round the owners and clips named in the
 * rig's data for as long as there are any.
 */
using System.Linq;

namespace Quorvane.Core;

/// <summary>Shows a rig alone and plays its clips one after the other.</summary>
sealed class RigView : Component
{
    const float Pause = 0.5f;

    Label name = null!;
    Rig rig = null!;

    public static void Build(string rigName)
    {
        SceneParts.Add();
        Rigs.Alone = true;
        var root = new SceneObject(rigName);
        var view = new SceneObject("View") { Position = new Vector3(0, 0, -10) };
        var player = view.Add<RigView>();
        player.name = view.Caption(0, -8.8f, "");
        player.rig = Rigs.Build(rigName, root);
    }

    public override void OnStart() => StartRoutine(PlayAll());

    IEnumerable<Wait> PlayAll()
    {
        var clips = rig.Data.GetProperty("clips").EnumerateObject()
            .SelectMany(owner => owner.Value.EnumerateObject().Select(clip => (Owner: owner.Name, Clip: clip.Name))).ToArray();
        while (clips.Length > 0)
        {
            foreach (var (owner, clip) in clips)
            {
                if (rig.Node(owner).Get<Animator>() is not { } animator)
                    continue;
                name.Text = $"{owner} {clip}";
                animator.Set(0, clip);
                yield return Wait.RealSeconds(animator.Length(clip) + Pause);
            }
            // Gives up a frame after each round; if no owner had an animator, the loop would
            // otherwise spin without ever yielding.
            yield return Wait.Frame;
        }
    }
}
