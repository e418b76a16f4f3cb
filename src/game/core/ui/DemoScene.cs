/*
 * Lays out a sample scene of still pictures and styled texts, placed by hand. Register hands Build
 * to Scenes together with the name and index, and Build then makes the camera and calls Show for
 * each picture and Text for each label. No state is kept between the calls.
 */
namespace Quorvane.Core;

/// <summary>A first look at what the engine draws.</summary>
public static class DemoScene
{
    public const string Name = "Demo";
    const int Index = 91;

    [Registers]
    static void Register() => Scenes.Add(Index, Name, Build);

    static void Build()
    {
        new SceneObject("Camera").Add<Camera>();
        Show("terrain/harbour/far", 0, 0, 100);
        Show("enemies/gunship", -2.5f, 5);
        Show("ships/10001/portrait", 0, -3);
        // Centred at 1.5 and 5 high, the panel covers -1 to 4, so the texts from 3.4 down to -0.6
        // lie on it. Its depth of 1 keeps it behind them at 0 and before the backdrop at 100.
        var panel = Show("ui/panel", 0, 1.5f, 1);
        (panel.Fit, panel.Size) = (Fit.Sliced, new Vector2(10.1f, 5));
        Text("STAGE 3", 0, 8, 10, new TextStyle { Weight = "Black", Width = 0.86f, LowerColor = Color.Hex("8FD8FF"), GlowColor = Color.Hex("2288FF"), GlowSize = 0.25f });
        Text("heading of a panel", 0, 3.4f, 4, new TextStyle { Weight = "Black", Width = 0.86f, Color = Color.Hex("9BE9FF"), Capitals = true });
        Text("UPGRADE", 0, 2.6f, 4.4f, new TextStyle { Weight = "Black", Width = 0.86f, Outline = 0.05f, OutlineColor = Color.Hex("0A2C66") });
        Text("12480 <sprite=0>  x5 <sprite=1> <color=#FFD86A>gold <size=6>large</size> text</color> end <b>", 0, 1.8f, 4.2f, new TextStyle { Weight = "Black", Width = 0.86f, Outline = 0.06f, OutlineColor = Color.Hex("050A18") });
        Text("Body text wraps at the width it is given, with éàü, Вперёд and Tiếng Việt, and it stays readable when it is as small as this. AVATAR To.", 0, 0.6f, 3.4f, new TextStyle { Color = Color.Hex("B9CCE8"), Width = 0.94f }).WrapWidth = 8.5f;
        Text("caption of the thing", 0, -0.6f, 3, new TextStyle { Color = Color.Hex("7FB4E6"), Width = 0.86f, Spacing = 0.07f, Capitals = true });
    }

    static Label Text(string text, float x, float y, float size, TextStyle style)
    {
        // Writes Label.Text directly, so no string is taken for a language key and no TextFit is
        // added; a long text must get its WrapWidth from the caller.
        var label = new SceneObject(text) { Position = new Vector3(x, y, 0) }.Add<Label>();
        (label.Text, label.Size, label.Style) = (text, size, style);
        return label;
    }

    static Sprite Show(string path, float x, float y, float z = 0)
    {
        var sprite = new SceneObject(path) { Position = new Vector3(x, y, z) }.Add<Sprite>();
        sprite.Art = Assets.Get<Art>(path);
        return sprite;
    }
}
