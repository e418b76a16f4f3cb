namespace Quorvane.Engine;

/// <summary>All values on the nodes of a rig that the clips of one animator move, and how they stand now.</summary>
sealed class RigPose(SceneObject root, Rig rig)
{
    readonly List<AnimatedValue> values = [];
    readonly Dictionary<(string Node, string Channel), AnimatedValue?> places = [];
    readonly Dictionary<Clip, AnimatedValue?[]> targets = [];
    int shows;
    bool knowsRest;

    /// <summary>Whether it knows what the clips move.</summary>
    public bool IsBound { get; private set; }

    public SceneObject? Node(string name) => name == "" ? root : rig.Find(name) ?? root.Find(name);

    /// <summary>Finds what the clips move.</summary>
    public void Bind(IEnumerable<Clip> clips)
    {
        foreach (var clip in clips)
            targets[clip] = Bind(clip);
        IsBound = true;
    }

    /// <summary>The object is about to be shown, with everything at rest.</summary>
    public void Begin()
    {
        // The animator's own object may have been moved or scaled meanwhile; that is where its clips start from.
        foreach (var value in values)
            if (!knowsRest || value.IsOn(root))
                value.TakeRest();
        knowsRest = true;
    }

    /// <summary>Puts back all that clips have moved.</summary>
    public void Rest()
    {
        foreach (var value in values)
        {
            if (value.WasMoved)
                value.GoToRest();
            value.WasMoved = false;
        }
    }

    /// <summary>Keeps how everything stands, for a clip that blends in from there.</summary>
    public void Remember()
    {
        foreach (var value in values)
            value.Mixed = value.IsArt ? 0 : value.Relative(value.Current);
    }

    /// <summary>
    /// Poses the nodes as the tracks say; later ones win. A clip that holds its last pose writes it once
    /// and then leaves its values to code.
    /// </summary>
    public void Show(List<AnimationTrack> tracks)
    {
        foreach (var track in tracks)
        {
            if (track.Clip is not { } clip)
                continue;
            var blend = track.MixTime < track.MixLength ? track.MixTime / track.MixLength : 1;
            var moved = targets[clip];
            for (var i = 0; i < moved.Length; i++)
            {
                if (moved[i] is not { } value)
                    continue;
                if (track.Written)
                    value.Kept = true;
                else
                    value.Want(clip.Curves[i], track.Time, blend);
            }
            track.Written = track.Holds;
        }
        // Switching a part on or off may run code that starts another clip, which then poses everything itself.
        var show = ++shows;
        for (var i = 0; i < values.Count && show == shows; i++)
        {
            var value = values[i];
            var (isMoved, wasMoved) = (value.Moved, value.WasMoved);
            value.WasMoved = isMoved || value.Kept;
            value.Moved = value.Kept = false;
            if (isMoved)
                value.Apply();
            else if (wasMoved && !value.WasMoved)
                value.GoToRest();
        }
    }

    AnimatedValue?[] Bind(Clip clip)
    {
        var found = new AnimatedValue?[clip.Curves.Count];
        for (var i = 0; i < found.Length; i++)
        {
            var (node, channel) = (clip.Curves[i].Node, clip.Curves[i].Channel);
            if (!places.TryGetValue((node, channel), out found[i]))
            {
                places[(node, channel)] = found[i] = Node(node) is { } at ? AnimatedValue.Make(at, channel) : null;
                if (found[i] is { } value)
                    values.Add(value);
                else if (!Rigs.Alone)
                    Log.Error($"{root}: clip {clip.Name} moves {channel} of \"{node}\", which is not there");
            }
        }
        return found;
    }
}
