namespace Quorvane.Engine;

/// <summary>Builds the nodes and animators that a rig file describes.</summary>
public static class Rigs
{
    /// <summary>Set to look at a rig alone: then nobody has to answer its events, and parts that the game adds may be missing.</summary>
    public static bool Alone { get; set; }

    /// <summary>
    /// Makes the nodes below an object, with an animator on each that has a machine. Node "" is the object itself.
    /// </summary>
    /// <param name="start">The state in which the object's own animator starts, when it is not the file's.</param>
    public static Rig Build(string name, SceneObject root, string? start = null)
    {
        var file = RigFile.Get(name);
        var rig = new Rig(root, file?.Data ?? default);
        if (file == null)
            return rig;
        foreach (var node in file.Nodes)
        {
            var parent = node.Parent == null ? root : rig.Find(node.Parent);
            if (parent == null)
                Log.Error($"The rig {name} hangs {node.Name} on {node.Parent}, which is not there before it");
            var made = new SceneObject(node.Name, parent ?? root)
            {
                LocalPosition = node.Place,
                LocalAngle = node.Angle,
                Scale = node.Scale,
            };
            if (node.Art != null)
            {
                var sprite = made.Add<Sprite>();
                sprite.Art = node.Art == "" ? null : Assets.Get<Art>(node.Art);
                sprite.Order = node.Order;
                sprite.Glow = node.Glow;
                sprite.Color = node.Color;
            }
            if (!node.On)
                made.SetActive(false);
            rig.Add(made);
        }
        foreach (var (owner, machine) in file.Machines)
        {
            if (rig.Find(owner) is not { } on)
            {
                Log.Error($"The rig {name} animates \"{owner}\", which is not there");
                continue;
            }
            on.Add<Animator>().Bind(rig, machine, file.Clips.GetValueOrDefault(owner) ?? [], owner == "" ? start : null);
        }
        return rig;
    }

    [ProcessReset]
    static void ResetStatics() => Alone = false;
}
