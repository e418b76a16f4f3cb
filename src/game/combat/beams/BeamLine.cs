namespace Quorvane.Combat;

/// <summary>
/// The light of every beam and laser: three layers that run along it, with a star and a halo at both ends.
/// A broad one also lights its surroundings, and sparks race through it.
/// It opens softly, and can also be the thin line that warns before it hurts.
/// </summary>
public sealed class BeamLine : Component
{
    /// <summary>What a beam size of 1 measures.</summary>
    public const float SizeUnit = 0.25f;

    const float TextureSpeed = 12, TextureLength = 2.56f;
    const float Pulse = 0.06f, PulseRate = 15, OpenTime = 8 / 60f;
    const float Broad = 0.45f, HazeWidth = 4.5f, HazeAlpha = 0.4f, RunnerSpeed = 34, RunnerLength = 2.2f, RunnerSide = 0.62f;
    const int Runners = 7;
    const float WarningWidth = 0.22f, WarningAlpha = 0.6f;

    // Core, middle and edge, with their shares of the width.
    static readonly Color[] ally = [Color.White, Color.Hex("5CE3FF"), Color.Hex("1A7CFF")];
    static readonly Color[] enemy = [Color.White, Color.Hex("FF4A45"), Color.Hex("A3102E")];
    static readonly float[] shares = [0.3f, 0.65f, 1];
    static readonly Color warning = Color.Hex("FF5A4A");

    /// <summary>All that can be seen now, warnings too.</summary>
    public static readonly List<BeamLine> Lit = [];

    public bool isEnemy;

    /// <summary>Whether a window cuts it, as in a preview.</summary>
    public MaskMode mask;

    /// <summary>What its layers show in place of the usual picture.</summary>
    public Art? art;

    /// <summary>Where it was last drawn.</summary>
    public Vector2 From { get; private set; }
    public Vector2 To { get; private set; }

    /// <summary>How broad it was when it last fired.</summary>
    public float Width { get; private set; }

    readonly Sprite[] layers = new Sprite[3], runners = new Sprite[Runners];
    Sprite haze = null!;
    SceneObject? line, muzzle, impact;
    float open;

    /// <summary>Draws the beam between two places; with a light at its end where something stops it.</summary>
    public void Show(Vector3 from, Vector3 to, float width, bool stopped)
    {
        Note(from, to);
        Width = width;
        if (!Host.HasPicture)
            return;
        open = MathF.Min(1, open + Time.Delta / OpenTime);
        width *= open * (1 + Pulse * MathF.Sin(MathF.Tau * PulseRate * Time.Now));
        Lay(from, to, width, isEnemy ? enemy : ally);
        LightUp(Vector3.Distance(from, to), width);
        Light(muzzle!, from, width * 1.6f);
        // Where it ends in the air, its light hides the cut.
        Light(impact!, to, width * (stopped ? 2.2f : 1.5f));
    }

    /// <summary>A thin line that tells where the beam will be; strength 0 to 1.</summary>
    public void Warn(Vector3 from, Vector3 to, float strength)
    {
        Note(from, to);
        if (!Host.HasPicture)
            return;
        open = 0;
        Lay(from, to, WarningWidth, null);
        foreach (var layer in layers)
            layer.Color = warning.WithAlpha(WarningAlpha * strength);
        LightUp(0, 0);
        Light(muzzle!, from, 0.4f * strength);
        Light(impact!, to, 0);
    }

    public void Hide()
    {
        Lit.Remove(this);
        open = 0;
        line?.SetActive(false);
        muzzle?.SetActive(false);
        impact?.SetActive(false);
    }

    public override void OnDisable() => Hide();

    void Note(Vector3 from, Vector3 to)
    {
        (From, To) = (from.XY(), to.XY());
        if (!Lit.Contains(this))
            Lit.Add(this);
    }

    void Lay(Vector3 from, Vector3 to, float width, Color[]? colors)
    {
        if (line == null)
            Build();
        line!.SetActive(true);
        var way = (to - from).XY();
        var length = way.Length();
        line.Place(((from + to) / 2) with { Z = from.Z }, Maths.AngleOf(way) - 90);
        // Its length is that in the world, however small its holder is shown.
        line.Scale = Vector2.One / Vector2.Max(Vector2.Abs(Object.WorldScale), new Vector2(0.01f));
        for (var i = 0; i < layers.Length; i++)
        {
            var layer = layers[i];
            layer.Art = art ?? layer.Art;
            // The drawing fades towards its sides, so it is wider than the beam that one sees.
            layer.Size = new Vector2(width * shares[i] * 1.5f, length);
            layer.Tiling = new Vector2(1, length / TextureLength);
            layer.Offset = new Vector2(0, -Time.Now * TextureSpeed / TextureLength * (1 + 0.2f * i) % 1);
            if (colors != null)
                layer.Color = colors[i];
        }
    }

    // The line's middle is that of the beam, its upper side the far end.
    void LightUp(float length, float width)
    {
        var shown = width > Broad;
        haze.Size = shown ? new Vector2(width * HazeWidth, length) : Vector2.Zero;
        for (var i = 0; i < Runners; i++)
        {
            var runner = runners[i];
            runner.Size = shown ? new Vector2(0.1f, RunnerLength) : Vector2.Zero;
            var way = (Time.Now * RunnerSpeed * (0.8f + 0.07f * i) + i * 3.7f) % MathF.Max(length, 1);
            runner.LocalPosition =
                new Vector3(width * RunnerSide * MathF.Sin(i * 2.4f + Time.Now * 9), MathF.Min(way, length - RunnerLength / 2) - length / 2, 0);
        }
    }

    static void Light(SceneObject light, Vector3 place, float size)
    {
        light.SetActive(size > 0);
        if (size <= 0)
            return;
        light.Position = place - new Vector3(0, 0, 0.1f);
        light.Scale = new Vector2(size);
    }

    void Build()
    {
        line = new SceneObject("line", Object);
        for (var i = 0; i < layers.Length; i++)
            layers[i] = AddSprite(line, "beam", 2 - i, Color.White, Fit.Tiled);
        var color = isEnemy ? enemy[1] : ally[1];
        haze = AddSprite(line, "haze", -1, (isEnemy ? enemy : ally)[2].WithAlpha(HazeAlpha), Fit.Plain);
        for (var i = 0; i < Runners; i++)
            runners[i] = AddSprite(line, "streak", 3, Color.Lerp(color, Color.White, 0.5f), Fit.Plain);
        muzzle = new SceneObject("muzzle", Object);
        impact = new SceneObject("impact", Object);
        foreach (var end in (SceneObject[])[muzzle, impact])
        {
            AddSprite(end, "halo", 3, color, Fit.Plain);
            AddSprite(end, "star", 4, Color.White, Fit.Plain);
        }
    }

    Sprite AddSprite(SceneObject on, string name, int order, Color color, Fit fit)
    {
        var sprite = new SceneObject(name, on).Add<Sprite>();
        sprite.Art = Assets.Get<Art>("effects/" + name);
        sprite.Fit = fit;
        sprite.Glow = 1;
        sprite.Order = order;
        sprite.Color = color;
        sprite.Mask = mask;
        return sprite;
    }

    [ProcessReset]
    static void ResetStatics() => Lit.Clear();
}
