/*
 * Registers a scene whose Build sets up sprites, particles, a beam, a trail and a panel in one go.
 * Show and Emit make the single pieces and return them, so that Build can set what differs. The
 * nested Demo component holds the moving part: its OnFrame leads the orb around, and the panel's
 * button calls its Fire, which counts up and plays the sparks. Build must fill Demo's fields
 * before its first frame, since neither method checks them for null.
 */
namespace Quorvane.Core;

/// <summary>One look at all that the engine draws, and a button to see that it listens.</summary>
public static class DemoScene
{
    public const string Name = "Demo";
    const int Index = 91;

    [Registers]
    static void Register() => Scenes.Add(Index, Name, Build);

    static void Build()
    {
        SceneParts.Add();
        Show("terrain/harbour/far", 0, 0, 100);
        Show("terrain/harbour/deck", -2.2f, 4, 90);
        Show("enemies/gunship", -3.4f, 6.2f, 8);
        Show("enemies/dart", -0.8f, 7.4f, 8).White = 0.5f;
        Show("enemies/dart", 1, 7.4f, 8).Grey = 1;
        var ship = Show("ships/10001/portrait", 0, -1.6f);
        // The place is local to the ship: 0.95 below its centre at -1.6 puts the flame at a height
        // of -2.55.
        var flame = Emit(ship, "effects/flame", new Vector2(0, -0.95f), new Color(0.6f, 0.9f, 1));
        (flame.Rate, flame.Speed, flame.Spread, flame.Life, flame.StartSize) = (40, new Vector2(-3, -2), 16, new Vector2(0.2f, 0.3f), new Vector2(0.4f, 0.5f));

        var beam = new SceneObject("Beam") { Position = new Vector3(0, 0, 1) }.Add<Line>();
        // The second point is also where the sparks are placed, so move both together.
        beam.Points.AddRange([new Vector3(0.5f, -0.8f, 0), new Vector3(3.4f, 5.6f, 0)]);
        beam.Art = Assets.Get<Art>("beams/player");
        (beam.Width, beam.Glow, beam.Tiling) = (0.6f, 1, 3);

        var board = new SceneObject("Board") { Layer = Layer.UI, Position = new Vector3(0, 0, -4) };
        board.Add<SortGroup>();
        var panel = board.Panel(0, -6.4f, 10.1f, 5);
        panel.Heading(-4.6f, 1.9f, "Engine");
        panel.Body(-4.6f, 1, "Texts hold icons: <sprite=0> 300, <sprite=1> <color=#CB6CFF>20</color>, <sprite=3> <size=5>3</size>");
        var demo = new SceneObject("Demo").Add<Demo>();
        demo.count = panel.Coins(3.2f, -1.2f, "0", 6);
        // AutoPlay is switched off below, so the burst of 40 waits for Fire to call Play.
        demo.sparks = Emit(new SceneObject("Sparks") { Position = new Vector3(3.4f, 5.6f, 0) }, "effects/streak", Vector2.Zero, Color.Hex("FFB36A"));
        (demo.sparks.AutoPlay, demo.sparks.Burst, demo.sparks.Aligned, demo.sparks.Drag) = (false, 40, true, 3);
        (demo.sparks.Speed, demo.sparks.StartSize, demo.sparks.Life) = (new Vector2(3, 9), new Vector2(0.4f, 1), new Vector2(0.3f, 0.9f));
        panel.Button(-1.2f, -1.2f, 5.6f, 1.7f, Look.Gold, "Fire", demo.Fire);

        // The place given here hardly matters, as OnFrame sets a new one each frame.
        demo.orb = Show("effects/halo", 0, 0, -1);
        demo.orb.Glow = 1;
        var trail = demo.orb.Add<Trail>();
        (trail.Life, trail.Width, trail.Color, trail.Glow) = (0.8f, 0.3f, Color.Hex("5CE3FF"), 1);
    }

    /// <summary>
    /// Start and end colour are the same, so particles keep their tint for life. Rate, speed and
    /// size are left to the caller.
    /// </summary>
    static Particles Emit(SceneObject parent, string art, Vector2 at, Color color)
    {
        var emitter = new SceneObject("Emitter", parent) { LocalPosition = at.WithZ() }.Add<Particles>();
        (emitter.Art, emitter.StartColor, emitter.EndColor, emitter.Glow) = (Assets.Get<Art>(art), color, color, 1);
        return emitter;
    }

    static Sprite Show(string path, float x, float y, float z = 0)
    {
        var sprite = new SceneObject(path) { Position = new Vector3(x, y, z) }.Add<Sprite>();
        sprite.Art = Assets.Get<Art>(path);
        return sprite;
    }

    sealed class Demo : Component
    {
        public Sprite orb = null!;
        public Particles sparks = null!;
        public Label count = null!;
        int fired;

        public void Fire()
        {
            // Counts before it writes, so the first press turns the label from 0 to 1.
            count.Text = (++fired).ToString();
            sparks.Play();
        }

        public override void OnFrame()
        {
            // The factor 3 is in radians a second, so a round takes 2π / 3, about 2.1 seconds. The
            // path is an ellipse around (2.6, 2), with x from 1 to 4.2 and y from 0.8 to 3.2.
            var (sin, cos) = MathF.SinCos(Time.Now * 3);
            orb.Position = new Vector3(2.6f + cos * 1.6f, 2 + sin * 1.2f, -1);
        }
    }
}
