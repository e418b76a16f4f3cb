/*
 * Throws, moves and draws an emitter's particles, which fill the first count slots of flying. Emit
 * and End set the state of emission by the clock in Now; Run ages the old particles, drops the
 * dead and throws new ones. With Hits at None, Advance calls Run with the frame's time; otherwise
 * Step calls it with the physics step, then looks for hits and tells the object's components.
 * Place and Speed are in the object's measures when Local, in the world's otherwise, and all that
 * reads them must convert accordingly.
 */
namespace Quorvane.Engine;

/// <summary>Many small pictures thrown out by an object. Those that can hit move with the physics; all others are only for the eye.</summary>
public sealed class Particles : VisualEffect
{
    struct Particle
    {
        public Vector2 Place, Speed;
        public float Age, Life, Size, Angle, Spin;
        public bool InZone;
        public Color Tint;
    }

    static readonly List<Particles> below = [];

    Particle[] flying = [];
    int count;
    /// <summary>
    /// Stays true after Duration has run out, until End or Activating; Emits asks the clock as
    /// well.
    /// </summary>
    bool emits;
    double started, stopped = double.MinValue;
    /// <summary>
    /// Particles still to be thrown. The fraction is kept for the next Run: rate 30 over 0.05
    /// seconds owes 1.5, throws one and keeps 0.5.
    /// </summary>
    float owed;

    public Art? Art { get; set; }
    public bool AutoPlay { get; set; } = true;
    public bool RealTime { get; set; }

    /// <summary>Whether particles stay with the object or in the world.</summary>
    public bool Local { get; set; }

    /// <summary>Particles a second while playing, and at once at the start.</summary>
    public float Rate { get; set; }
    public int Burst { get; set; }

    /// <summary>Seconds the emission lasts; 0 goes on until it is stopped, or ends at once when there is only a burst.</summary>
    public float Duration { get; set; }

    /// <summary>
    /// X and Y bound a random draw in Throw. Y must be the larger, since IsPlaying and Bounds take
    /// it as the longest life.
    /// </summary>
    public Vector2 Life { get; set; } = new(0.5f, 0.5f);
    public Vector2 Speed { get; set; } = new(1, 1);

    /// <summary>Degrees round the object's own upward direction.</summary>
    public float Spread { get; set; } = 360;

    /// <summary>The longer side of the art, in units.</summary>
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

    /// <summary>Triggers that colour the particles which enter and leave them.</summary>
    public Layer Zones { get; set; }
    public Color EnterColor { get; set; } = Color.White;
    public Color LeaveColor { get; set; } = Color.White;

    /// <summary>Whether it emits or its last particles still fly; known from the clock alone.</summary>
    public bool IsPlaying => ActiveInTree && (Emits || Now < LastEmission + Life.Y);

    public override Rect Bounds
    {
        get
        {
            // Reckoned from the settings, not from flying: speed 1, life 0.5 and gravity 10 add
            // 0.5 + 10 * 0.25 / 2 = 1.75 for the flight.
            var reach = Radius + StartSize.Y + Math.Max(Math.Abs(Speed.X), Math.Abs(Speed.Y)) * Life.Y + Gravity.Length() * Life.Y * Life.Y / 2;
            return Rect.Around(Position.XY(), new Vector2(2 * reach));
        }
    }

    double Now => RealTime ? Time.ExactReal : Time.Exact;
    bool Endless => Duration <= 0 && Rate > 0;
    bool Emits => emits && (Endless || Now < started + Duration);
    double LastEmission => emits ? started + Duration : stopped;

    public void Play(bool children = true) => ForAll(children, static emitter => emitter.Emit());
    public void Stop(bool children = true) => ForAll(children, static emitter => emitter.End());
    public void Clear() => count = 0;

    internal override void Activating()
    {
        Clear();
        emits = false;
        stopped = double.MinValue;
        if (AutoPlay)
            Emit();
    }

    internal override void ActivityChanged(bool active)
    {
        base.ActivityChanged(active);
        if (!active)
            Clear();
    }

    internal override void Advance()
    {
        if (Hits == Layer.None)
            Run(RealTime ? Time.RealDelta : Time.Delta, VisualEffects.Chance);
    }

    internal override void Step()
    {
        if (Hits == Layer.None)
            return;
        Run(Time.Step, Chance.Stream);
        // Goes backwards, because the last particle fills the gap and has been tested already. The
        // check against count ends the loop when a listener in Tell calls Clear.
        for (var i = count - 1; i >= 0 && i < count; i--)
        {
            var place = Local ? Object.ToWorld(flying[i].Place.WithZ()).XY() : flying[i].Place;
            if (Physics.InCircle(place, HitRadius, Hits) is not { } struck)
                continue;
            flying[i] = flying[--count];
            Tell(struck.Object);
        }
    }

    internal override void Draw(DrawList list, in View view)
    {
        if (count == 0 || Art is not { } art || !Begin(out var style, view))
            return;
        var placing = Local ? new Placing(Object) : Placing.InWorld;
        placing.Into(view);
        // Brings the longer side to 1, so that size is the length of that side: art of 2 by 1
        // becomes 1 by 0.5.
        var perSize = 1 / Math.Max(art.Size.X, art.Size.Y);
        var (min, max) = (art.Trimmed.Min * perSize, art.Trimmed.Max * perSize);
        var fade = Fade;
        for (var i = 0; i < count; i++)
        {
            ref readonly var particle = ref flying[i];
            var share = particle.Age / particle.Life;
            var size = particle.Size * (1 + (EndSize - 1) * share);
            // A Local place is in the object's measures and cannot be compared with the view.
            if (!Local && !view.Sees(particle.Place, size))
                continue;
            var color = Color * particle.Tint * Color.Lerp(StartColor, EndColor, share);
            ref var quad = ref list.Next(art.Page, style);
            quad.Lower = quad.Upper = DrawList.Pack(color.Faded(fade * (1 + (EndAlpha - 1) * share)));
            quad.OnPage = art.OnPage;
            var (sin, cos) = Maths.Turned(particle.Angle);
            var right = new Vector2(cos, sin) * size;
            var up = new Vector2(-sin, cos) * size;
            var corner = particle.Place + right * min.X + up * min.Y;
            quad.Corner = placing.Point(corner);
            // The picture is turned first and placed after, so an uneven scale of the object skews
            // it too. Subtracting Corner takes the origin out again.
            quad.Across = placing.Point(corner + right * (max.X - min.X)) - quad.Corner;
            quad.Up = placing.Point(corner + up * (max.Y - min.Y)) - quad.Corner;
        }
    }

    void Emit()
    {
        // Playing again during an emission changes nothing. With neither Duration nor Rate, Emits
        // is false at once, so a new Play owes a new burst; it is set, not added, so two before a
        // Run give one.
        if (emits && Emits)
            return;
        emits = true;
        started = Now;
        owed = Burst;
    }

    void End()
    {
        // Ending late must not prolong IsPlaying: started at 10 with Duration 2 and ended at 15,
        // the last emission stays at 12.
        if (emits)
            stopped = Math.Min(Now, Endless ? double.MaxValue : started + Duration);
        emits = false;
    }

    void ForAll(bool children, Action<Particles> call)
    {
        if (!children)
        {
            call(this);
            return;
        }
        // One list serves all emitters. That works because Emit and End do not come back here; a
        // call that did would change the list while it is walked.
        below.Clear();
        Object.GetAll(below, true);
        foreach (var emitter in below)
            call(emitter);
    }

    void Run(float delta, RandomStream chance)
    {
        if (delta <= 0)
            return;
        // Goes backwards, so that a removal shifts only particles that have been dealt with.
        for (var i = count - 1; i >= 0; i--)
        {
            ref var particle = ref flying[i];
            particle.Age += delta;
            if (particle.Age >= particle.Life)
            {
                // The order stays, so that nothing jumps over its neighbour.
                Array.Copy(flying, i + 1, flying, i, --count - i);
                continue;
            }
            particle.Speed += Gravity * delta;
            // Dividing slows without ever turning the particle round, however long delta is: drag
            // 2 over 0.1 seconds leaves 1 / 1.2 of the speed.
            if (Drag > 0)
                particle.Speed /= 1 + Drag * delta;
            particle.Place += particle.Speed * delta;
            particle.Angle = Aligned ? Maths.AngleOf(particle.Speed) - 90 : particle.Angle + particle.Spin * delta;
            if (Zones != Layer.None)
                LookForZone(ref particle);
        }
        // The check of owed lets a burst out when there is no Duration, as Emits is false by then.
        // Throwing comes after the loop, so new particles first age in the next Run.
        if (emits && (Emits || owed >= 1))
        {
            if (Emits)
                owed += Rate * delta;
            for (; owed >= 1; owed--)
                Throw(chance);
        }
    }

    void Tell(SceneObject struck)
    {
        foreach (var component in Object.Components)
        {
            if (!component.Kind.ParticleHit || !component.On)
                continue;
            // A failing listener is logged, and those after it are still told.
            try
            {
                component.OnParticleHit(struck);
            }
            catch (Exception e)
            {
                Log.Failure(component, nameof(OnParticleHit), e);
            }
        }
    }

    void LookForZone(ref Particle particle)
    {
        var inside = Physics.InCircle(Local ? Object.ToWorld(particle.Place.WithZ()).XY() : particle.Place, 0, Zones) != null;
        // The tint changes only on crossing, so LeaveColor stays until the particle enters a zone
        // again.
        if (inside == particle.InZone)
            return;
        particle.InZone = inside;
        particle.Tint = inside ? EnterColor : LeaveColor;
    }

    void Throw(RandomStream chance)
    {
        if (count == flying.Length)
            Array.Resize(ref flying, Math.Max(8, count * 2));
        ref var particle = ref flying[count++];
        // Local particles get the object's scale and turn from Placing when drawn; the others must
        // take them here, at birth.
        var scale = Local ? 1 : Math.Max(Math.Abs(Object.WorldScale.X), Math.Abs(Object.WorldScale.Y));
        var turned = Local ? 0 : Angle;
        var direction = turned + chance.Range(-Spread / 2, Spread / 2);
        var way = Maths.Up(direction);
        // The square root spreads places evenly over the disc: a draw of 0.25 gives half the
        // radius, within which a quarter of the area lies. Life has a lower limit because Draw
        // divides by it.
        particle = new Particle
        {
            Place = (Local ? Vector2.Zero : Position.XY())
                + (Radius > 0 ? Maths.Up(chance.Range(0, 360f)) * (Radius * scale * MathF.Sqrt(chance.Range(0, 1f))) : Vector2.Zero),
            Speed = way * (chance.Range(Speed.X, Speed.Y) * scale),
            Life = Math.Max(chance.Range(Life.X, Life.Y), 0.001f),
            Size = chance.Range(StartSize.X, StartSize.Y) * scale,
            Angle = Aligned ? direction : turned,
            Spin = chance.Range(Spin.X, Spin.Y),
            Tint = Color.White,
        };
        if (Spin != Vector2.Zero)
            particle.Angle = chance.Range(0, 360f);
    }
}
