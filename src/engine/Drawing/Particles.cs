namespace Quorvane.Engine;

/// <summary>Many small pictures thrown out by an object. Those that can hit move with the physics; all others are only for the eye.</summary>
public sealed class Particles : Drawable
{
    public Art? Art { get; set; }
    public bool AutoPlay { get; set; } = true;
    public bool RealTime { get; set; }

    /// <summary>Whether particles stay with the object or in the world.</summary>
    public bool Local { get; set; }

    /// <summary>Particles a second while playing, and at once at the start.</summary>
    public float Rate { get; set; }
    public int Burst { get; set; }

    /// <summary>Seconds the emission lasts; 0 goes on until it is stopped.</summary>
    public float Duration { get; set; }

    public Vector2 Life { get; set; } = new(0.5f, 0.5f);
    public Vector2 Speed { get; set; } = new(1, 1);

    /// <summary>Degrees round the object's own upward direction.</summary>
    public float Spread { get; set; } = 360;
    public Vector2 StartSize { get; set; } = new(0.2f, 0.2f);

    /// <summary>Size and alpha at the end as shares of those at the start.</summary>
    public float EndSize { get; set; } = 1;
    public float EndAlpha { get; set; }
    public Vector2 Spin { get; set; }
    public Vector2 Gravity { get; set; }
    public float Drag { get; set; }
    public float Radius { get; set; }

    /// <summary>Whether a particle is turned along its way.</summary>
    public bool Aligned { get; set; }
    public Color StartColor { get; set; } = Color.White;
    public Color EndColor { get; set; } = Color.White;

    /// <summary>With a mask a particle reports the first collider it touches, and dies.</summary>
    public Layer Hits { get; set; }
    public float HitRadius { get; set; } = 0.1f;
    public Layer Zones { get; set; }
    public Color EnterColor { get; set; } = Color.White;
    public Color LeaveColor { get; set; } = Color.White;

    public bool IsPlaying => false;

    public void Play(bool children = true) { }
    public void Stop(bool children = true) { }
    public void Clear() { }

    public override Rect Bounds => Rect.Around(Position.XY(), Vector2.One);

    internal override void Draw(DrawList list, in View view) { }

    internal static void Step() { }
}
