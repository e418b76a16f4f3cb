namespace Quorvane.Engine;

/// <summary>Plays the clips of a rig on the nodes below it, by states or by tracks.</summary>
public sealed class Animator : Component
{
    public string State { get; private set; } = "";
    public float Speed { get; set; } = 1;
    public bool RealTime { get; set; }

    /// <summary>Fades all that is drawn on and below the animator's object.</summary>
    public float Alpha { get; set; } = 1;

#pragma warning disable CS0067
    /// <summary>Name of an event; name of a clip that has come to its end.</summary>
    public event Action<string>? Event, Completed;
#pragma warning restore CS0067

    public void Trigger(string name) { }
    public void SetBool(string name, bool on) { }
    public void Play(string state) => State = state;
    public void Set(int track, string? clip, bool loop = false, float mix = 0) { }
    public void Queue(int track, string? clip, bool loop = false, float delay = 0, float mix = 0) { }
    public string? Current(int track) => null;
    public float Length(string clip) => 0;
    public void SetArt(string node, string? art) { }
    public void SetHitColor(string node, Color color) { }
    public void RestPose() { }
}
