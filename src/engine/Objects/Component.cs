using System.Diagnostics.CodeAnalysis;

namespace Quorvane.Engine;

/// <summary>A piece of behaviour or a thing to draw, hear or touch, on one scene object.</summary>
public abstract class Component
{
    internal readonly ComponentKind Kind;
    internal bool Gone, Created, On, Started, StartWaits;
    internal int PhysicsIndex = -1, FrameIndex = -1, LateIndex = -1;
    internal RoutineRecord? Routines;
    internal DelayRecord? Delays;
    bool enabled = true;

    protected Component() => Kind = ComponentKind.Of(GetType());

    public SceneObject Object { get; internal set; } = null!;

    public bool Enabled
    {
        get => enabled;
        set
        {
            if (enabled == value || Gone)
                return;
            enabled = value;
            if (value)
                Life.Enable(this);
            else
                Life.Disable(this);
        }
    }

    /// <summary>Whether it is switched on, on an object that is active in the tree.</summary>
    public bool IsActive => enabled && Object.ActiveInTree;

    // What the engine calls. None of these does anything here, and only overridden ones are ever called.
    public virtual void OnCreate() { }
    public virtual void OnEnable() { }
    public virtual void OnStart() { }
    public virtual void OnPhysics() { }
    public virtual void OnFrame() { }
    public virtual void OnLate() { }
    public virtual void OnDisable() { }
    public virtual void OnDestroy() { }
    public virtual void OnFocus(bool gained) { }
    public virtual void OnQuit() { }
    public virtual void OnTriggerBegin(Collider other) { }
    public virtual void OnTriggerStay(Collider other) { }
    public virtual void OnTriggerEnd(Collider other) { }
    public virtual void OnSolidStay(Collider other) { }
    public virtual void OnParticleHit(SceneObject other) { }

    /// <summary>Its copy was made for the pool: what the first activation would have to look up can be looked up now.</summary>
    internal virtual void Prepare() { }

    /// <summary>For parts of the engine: the object was just marked active, before any callback of that activation.</summary>
    internal virtual void Activating() { }

    /// <summary>For parts of the engine: the object was just marked inactive, before any callback of that.</summary>
    internal virtual void Deactivated() { }

    /// <summary>For parts of the engine: switched on or off, or its object's activity changed.</summary>
    internal virtual void ActivityChanged(bool active) { }

    public Vector3 Position { get => Object.Position; set => Object.Position = value; }
    public Vector3 LocalPosition { get => Object.LocalPosition; set => Object.LocalPosition = value; }
    public float Angle { get => Object.Angle; set => Object.Angle = value; }
    public float LocalAngle { get => Object.LocalAngle; set => Object.LocalAngle = value; }
    public Vector2 Scale { get => Object.Scale; set => Object.Scale = value; }
    public bool ActiveSelf => Object.ActiveSelf;
    public bool ActiveInTree => Object.ActiveInTree;
    public SceneObject? Parent => Object.Parent;
    public void SetActive(bool on) => Object.SetActive(on);
    public T Add<T>() where T : Component, new() => Object.Add<T>();
    public T? Get<T>() where T : class => Object.Get<T>();
    public T? GetInParents<T>() where T : class => Object.GetInParents<T>();
    public T? GetInChildren<T>(bool inactive = false) where T : class => Object.GetInChildren<T>(inactive);

    /// <summary>Runs the steps, the first one at once; the rest follow as their waits end.</summary>
    public Routine StartRoutine(IEnumerable<Wait> steps) => Engine.Routines.Start(this, steps);

    public void StopRoutines() => Engine.Routines.StopAll(this);

    /// <summary>Calls a method of this component, named with nameof, after that many seconds of game time.</summary>
    public void Delay(string method, float seconds, float every = 0) => DelayedCalls.Add(this, method, seconds, every);

    public bool IsDelayed(string method) => DelayedCalls.Waits(this, method);
    public void CancelDelayed(string? method = null) => DelayedCalls.Cancel(this, method);

    [return: NotNullIfNotNull(nameof(component))]
    public static implicit operator SceneObject?(Component? component) => component?.Object;

    public override string ToString() => $"{GetType().Name} on {Object?.Path()}";
}
