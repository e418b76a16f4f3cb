/*
 * Moves clips forward on numbered tracks, raises their events and hands the tracks to the pose,
 * which shows them on the nodes. Track 0 belongs to the state machine, though code may fill it
 * too. Trigger, SetBool and Play leave a wish in asked, which the next Advance carries out, while
 * Set starts a clip at once. Bind supplies machine, clips and pose; activation then enters the
 * start state, and deactivation empties the tracks. Event handlers may start other clips or switch
 * the object off in the middle of a pass, so the code checks On and Starts after calling them.
 */
namespace Quorvane.Engine;

/// <summary>Plays the clips of a rig on the nodes below it: by the states of its machine, or by tracks that code fills.</summary>
public sealed class Animator : Component, IEnrolled
{
    /// <summary>
    /// Slack for summed frame times, so that a sum just short of a clip's end still counts as the
    /// end.
    /// </summary>
    const float Tolerance = 0.00001f;

    readonly List<AnimationTrack> tracks = [];
    /// <summary>
    /// Names of the bools that are on, which outlast deactivation, and of the clips already warned
    /// about.
    /// </summary>
    readonly HashSet<string> bools = [], missed = [];
    RigMachine machine = new();
    Dictionary<string, Clip> clips = [];
    RigPose? pose;
    int IEnrolled.Place { get; set; } = -1;
    string? asked;

    public string State { get; private set; } = "";
    public float Speed { get; set; } = 1;

    /// <summary>Goes on while the game clock is slowed or frozen.</summary>
    public bool RealTime { get; set; }

    /// <summary>Fades all that is drawn on and below the animator's object.</summary>
    public float Alpha
    {
        get => Object.Fade;
        set => Object.Fade = value;
    }

    /// <summary>Name of an event; name of a clip that has come to its end.</summary>
    public event Action<string>? Event, Completed;

    /// <summary>Jumps to the state of a trigger at the start of the next animation pass; of several the newest wins.</summary>
    public void Trigger(string name)
    {
        if (!ActiveInTree)
            return;
        // A name the machine does not list as a trigger is taken as the state itself.
        var state = machine.Triggers.GetValueOrDefault(name, name);
        if (Find(state) != null)
            asked = state;
    }

    public void SetBool(string name, bool on)
    {
        // Setting a bool to what it already is must not restart its state. A change made while
        // inactive is kept for Activating.
        if (on ? !bools.Add(name) : !bools.Remove(name))
            return;
        if (ActiveInTree && machine.Bools.TryGetValue(name, out var states))
            asked = on ? states.On : states.Off;
    }

    public void Play(string state)
    {
        if (ActiveInTree && Find(state) != null)
            asked = state;
    }

    /// <summary>Plays a clip on a track at once; null is the empty clip.</summary>
    public void Set(int track, string? clip, bool loop = false, float mix = 0)
    {
        var at = TrackAt(track);
        at.Queue.Clear();
        Start(at, clip == null ? null : Find(clip), loop, mix);
        if (track > 0)
            return;
        State = at.Clip?.Name ?? "";
        // A state asked for earlier would otherwise replace this clip at the next pass.
        asked = null;
    }

    /// <summary>Plays a clip after the last one of a track: a delay above 0 counts from that one's start, else from its end.</summary>
    public void Queue(int track, string? clip, bool loop = false, float delay = 0, float mix = 0)
    {
        // An empty track has no end to wait for. With a delay above 0 the clip is queued even so,
        // and the track's Played counts towards it.
        var at = TrackAt(track);
        if (at.Clip == null && at.Queue.Count == 0 && delay <= 0)
            Set(track, clip, loop, mix);
        else
            at.Queue.Add(new AnimationTrack.Queued(clip == null ? null : Find(clip), loop, delay, mix));
    }

    public string? Current(int track) => track < tracks.Count ? tracks[track].Clip?.Name : null;
    public float Length(string clip) => Find(clip)?.Length ?? 0;
    /// <summary>
    /// Looks straight into clips, since Find would warn about a missing one.
    /// </summary>
    public bool Has(string clip) => clips.ContainsKey(clip);

    /// <summary>The event that comes last in a clip.</summary>
    public string? EndOf(string clip) => clips.GetValueOrDefault(clip)?.End;

    /// <summary>A part by its name in the rig; null when there is none.</summary>
    public SceneObject? Part(string node) => pose?.Node(node);

    /// <summary>Gives a part another picture; null hides it.</summary>
    public void SetArt(string node, string? art)
    {
        if (pose?.Node(node)?.Get<Sprite>() is { } sprite)
            sprite.Art = art == null ? null : Assets.Get<Art>(art);
    }

    public void SetHitColor(string node, Color color)
    {
        if (pose?.Node(node)?.Get<Drawable>() is { } drawable)
            drawable.HitColor = color;
    }

    /// <summary>Puts back all that clips have moved.</summary>
    public void RestPose() => pose?.Rest();

    internal void Bind(Rig of, RigMachine states, Dictionary<string, Clip> playing, string? start)
    {
        // Another start gets a copy, which leaves the given machine as it was.
        machine = start == null || start == states.Start ? states : WithStart(states, start);
        clips = playing;
        pose = new RigPose(Object, of);
        if (ActiveInTree)
            Activating();
    }

    internal override void Prepare()
    {
        // Goes on when there is a pose that is not bound yet, so the events are not checked again
        // at later activations.
        if (pose is not { IsBound: false })
            return;
        CheckEvents();
        pose.Bind(clips.Values);
    }

    internal override void Activating()
    {
        asked = null;
        Prepare();
        pose?.Begin();
        foreach (var track in tracks)
        {
            track.Clip = null;
            track.Queue.Clear();
        }
        var state = machine.Start;
        // When several bools are on, the last one met that the machine knows decides the start.
        foreach (var on in bools)
            if (machine.Bools.TryGetValue(on, out var states))
                state = states.On;
        State = "";
        if (state != null)
            Enter(state);
    }

    internal override void Deactivated()
    {
        RestPose();
        foreach (var track in tracks)
        {
            track.Clip = null;
            track.Queue.Clear();
        }
    }

    internal override void ActivityChanged(bool active)
    {
        if (active)
            Animation.Add(this);
        else
            Animation.Remove(this);
    }

    internal void Advance()
    {
        // Comes before the test of delta, so that a wish is carried out even while the clock
        // stands still.
        if (asked is { } state)
        {
            asked = null;
            Enter(state);
        }
        var delta = (RealTime ? Time.RealDelta : Time.Delta) * Speed;
        if (delta <= 0)
            return;
        // Count and On are read anew in each round, as an event may add a track or switch the
        // object off.
        for (var i = 0; i < tracks.Count && On; i++)
            Advance(tracks[i], delta, i == 0);
        // Once off, Deactivated has put the nodes back to rest, and showing the tracks would move
        // them again.
        if (On)
            pose?.Show(tracks);
    }

    /// <summary>
    /// Replaces whatever track 0 plays, without a blend. A state without a clip leaves the track
    /// empty but is still named in State.
    /// </summary>
    void Enter(string state)
    {
        var track = TrackAt(0);
        track.Queue.Clear();
        State = state;
        Start(track, Find(state), false, 0);
    }

    void Start(AnimationTrack track, Clip? clip, bool loop, float mix)
    {
        // The blend needs the pose from before the change, so it is remembered before the clip is
        // replaced.
        if (mix > 0)
            pose?.Remember();
        track.Clip = clip;
        track.Loop = loop || clip is { Loop: true };
        track.Time = track.Played = track.MixTime = 0;
        track.MixLength = mix;
        track.Holds = false;
        // Below 0, so that an event at time 0 is raised as well.
        track.Told = -1;
        track.Starts++;
        // A track that holds its last pose counts as unwritten again, since the new clip may have
        // changed the nodes.
        foreach (var other in tracks)
            other.Written = false;
        if (ActiveInTree)
            pose?.Show(tracks);
    }

    void Advance(AnimationTrack track, float delta, bool isMachine)
    {
        track.Played += delta;
        track.MixTime += delta;
        if (track.Clip is { } clip && !track.Holds)
        {
            var starts = track.Starts;
            track.Time += delta;
            // Runs once for each end passed. A loop of length 1 at 0.9 with delta 0.3 comes to
            // 1.2: the events up to 1 are raised, Time becomes 0.2, and the events up to 0.2
            // follow below.
            while (track.Time >= clip.Length - Tolerance)
            {
                if (!Raise(track, clip, clip.Length, starts))
                    return;
                if (clip.End != null && !Tell(track, clip.End, starts))
                    return;
                Tell(Completed, clip.Name);
                // What waits in the queue goes before the machine's next state. A clip started
                // here begins at 0, and the time left over is dropped.
                if (!On || track.Starts != starts || StartQueued(track, isMachine, true))
                    return;
                if (isMachine && !track.Loop && State == clip.Name && machine.Next.TryGetValue(clip.Name, out var next))
                {
                    Enter(next);
                    return;
                }
                // A loop without length would never leave this while, so it holds like a clip that
                // plays once.
                if (!track.Loop || clip.Length <= 0)
                {
                    track.Time = clip.Length;
                    track.Holds = true;
                    return;
                }
                track.Time -= clip.Length;
                track.Told = -1;
            }
            if (!Raise(track, clip, track.Time, starts))
                return;
        }
        // Serves delays that fall due within a clip, and tracks that are empty or hold.
        StartQueued(track, isMachine, false);
    }

    bool StartQueued(AnimationTrack track, bool isMachine, bool atEnd)
    {
        if (track.Queue.Count == 0)
            return false;
        var queued = track.Queue[0];
        // After a clip of length 2 that plays once, delay 0.5 is due at 0.5 and delay -0.5 at 1.5.
        // A loop with a delay of 0 or less waits for the end of the current round.
        var due = queued.Delay > 0
            ? track.Played >= queued.Delay - Tolerance
            : atEnd || track.Holds || track.Clip == null || !track.Loop && track.Played >= track.Clip.Length + queued.Delay - Tolerance;
        if (!due)
            return false;
        track.Queue.RemoveAt(0);
        Start(track, queued.Clip, queued.Loop, queued.Mix);
        if (isMachine)
            State = queued.Clip?.Name ?? "";
        return true;
    }

    // Raises what has fallen due since the last time. False when a call has left the clip or switched the object off.
    bool Raise(AnimationTrack track, Clip clip, float upTo, int starts)
    {
        var told = track.Told;
        // Includes the slack, so that an event raised slightly early is not raised again next
        // time.
        track.Told = upTo + Tolerance;
        foreach (var (time, name) in clip.Events)
            if (time > told && time <= upTo + Tolerance && !Tell(track, name, starts))
                return false;
        return true;
    }

    bool Tell(AnimationTrack track, string name, int starts)
    {
        // Listeners hear the event before the components do, and may already have left the clip
        // when the loop begins.
        Tell(Event, name);
        var components = Object.Components;
        for (var i = 0; i < components.Length; i++)
        {
            if (!On || track.Starts != starts)
                return false;
            if (components[i].Kind.Method(name) is not { } call)
                continue;
            try
            {
                call(components[i]);
            }
            catch (Exception e)
            {
                Log.Failure(components[i], name, e);
            }
        }
        // The last component called may have left the clip too, which the test inside the loop
        // would miss.
        return On && track.Starts == starts;
    }

    void Tell(Action<string>? listeners, string name)
    {
        try
        {
            listeners?.Invoke(name);
        }
        catch (Exception e)
        {
            Log.Failure(this, name, e);
        }
    }

    void CheckEvents()
    {
        foreach (var clip in clips.Values)
        {
            foreach (var (_, name) in clip.Events)
                Check(clip, name);
            if (clip.End != null)
                Check(clip, clip.End);
        }

        void Check(Clip clip, string name)
        {
            // Names in the machine's Heard count as answered; the others need a method on a
            // component of this object.
            if (Rigs.Alone || machine.Heard.Contains(name))
                return;
            foreach (var component in Object.Components)
                if (component.Kind.Method(name) != null)
                    return;
            Log.Error($"{Object}: nobody answers the event {name} of clip {clip.Name}");
        }
    }

    Clip? Find(string name)
    {
        if (clips.TryGetValue(name, out var clip))
            return clip;
        // Add is false for a known name, so the warning comes once per name and animator.
        if (missed.Add(name))
            Log.Warning($"{Object} has no clip {name}");
        return null;
    }

    AnimationTrack TrackAt(int index)
    {
        // Asking for track 3 first also makes 0 to 2, which stay empty until they are used.
        while (tracks.Count <= index)
            tracks.Add(new AnimationTrack());
        return tracks[index];
    }

    static RigMachine WithStart(RigMachine from, string start)
    {
        var machine = new RigMachine { Start = start };
        foreach (var (name, state) in from.Next)
            machine.Next[name] = state;
        foreach (var (name, state) in from.Triggers)
            machine.Triggers[name] = state;
        foreach (var (name, states) in from.Bools)
            machine.Bools[name] = states;
        // Heard is carried over as well, or CheckEvents would report events that the first machine
        // answers.
        machine.Heard.UnionWith(from.Heard);
        return machine;
    }
}
