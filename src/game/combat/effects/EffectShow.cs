using Quorvane.Data;

namespace Quorvane.Combat;

/// <summary>
/// Plays the layers of an effect, each a sprite that grows, moves and fades by its row in the table.
/// All sprites are made with the template, so showing an effect costs no memory.
/// </summary>
public sealed class EffectShow : Component
{
    const int SlowMachines = 1;
    const float FramesPerSecond = 60;

    // Only for the eye: the game's own chance must not depend on how much is exploding.
    static readonly RandomStream eye = new(5);

    /// <summary>Whether each showing is turned by chance, so that no two look the same.</summary>
    public bool turned;

    /// <summary>Whether it starts again at its end.</summary>
    public bool loop;

    /// <summary>Whether it waits to be played; else it plays at each activation.</summary>
    public bool waits;

    /// <summary>Whether it counts among the sparks, of which only a few are shown at once.</summary>
    public bool spark;

    EffectLayer[] layers = [];
    Sprite[] sprites = [];
    Art?[][] series = [];
    Color tint = Color.White;
    float age, turn, end;
    bool reduced;

    public void SetLayers(EffectLayer[] shown)
    {
        layers = shown;
        sprites = new Sprite[shown.Length];
        series = new Art?[shown.Length][];
        for (var i = 0; i < shown.Length; i++)
        {
            var layer = shown[i];
            var sprite = sprites[i] = new SceneObject("layer", Object).Add<Sprite>();
            sprite.Order = i;
            sprite.Glow = layer.Glow;
            series[i] = new Art?[layer.Series?.Length ?? 1];
            for (var k = 0; k < series[i].Length; k++)
                series[i][k] = Assets.Get<Art>("effects/" + layer.Art + (layer.Series != null ? "-" + (k + 1) : ""));
            sprite.Art = series[i][0];
            end = MathF.Max(end, layer.Start + layer.Frames);
        }
    }

    public void Tint(Color color)
    {
        tint = color;
        Draw();
    }

    public void Play()
    {
        age = 0;
        Draw();
    }

    public override void OnEnable()
    {
        age = waits ? end + 1 : 0;
        tint = Color.White;
        reduced = GameDatas.GraphicsLevel <= SlowMachines;
        turn = turned ? eye.Range(0f, 360f) : 0;
        if (spark)
            Effects.sparksAlive++;
        Draw();
    }

    public override void OnDisable()
    {
        if (spark)
            Effects.sparksAlive--;
    }

    public override void OnFrame()
    {
        if (age > end)
            return;
        age += Time.Delta * FramesPerSecond;
        if (loop && age > end)
            age -= end;
        Draw();
    }

    void Draw()
    {
        if (!Host.HasPicture)
            return;
        for (var i = 0; i < layers.Length; i++)
        {
            var (layer, sprite) = (layers[i], sprites[i]);
            var t = (age - layer.Start) / layer.Frames;
            if (t is < 0 or >= 1 || reduced && layer.Spare)
            {
                sprite.Scale = Vector2.Zero;
                continue;
            }
            // Fast at first: bursts lose their speed.
            var gone = 1 - (1 - t) * (1 - t);
            var heading = layer.Heading + turn;
            sprite.LocalPosition = (Turned(layer.At) + Maths.Up(heading) * (layer.Near + (layer.Far - layer.Near) * gone)).WithZ();
            sprite.LocalAngle = heading + layer.Spin * t;
            sprite.Scale = Vector2.Lerp(layer.From, layer.To, gone);
            var color = layer.Tinted ? layer.Color * tint : layer.Color;
            sprite.Color = color.Faded(layer.Alpha + (layer.EndAlpha - layer.Alpha) * t);
            if (layer.Series != null)
                sprite.Art = series[i][PictureAt(layer.Series, age - layer.Start)];
        }
    }

    Vector2 Turned(Vector2 at) => at.X * Maths.Right(turn) + at.Y * Maths.Up(turn);

    static int PictureAt(float[] frames, float time)
    {
        var i = 0;
        for (; i < frames.Length - 1 && time >= frames[i]; i++)
            time -= frames[i];
        return i;
    }

    [ProcessReset]
    static void ResetStatics() => eye.Seed(5);
}
