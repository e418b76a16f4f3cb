/*
 * Registers the makers of the ship's pooled marks and builds the blast of a heavy gun. Each maker
 * is registered under the id that it also writes into the ObjectPool of its object, so the two
 * must stay equal. The marks end by themselves: ChangeFlash hides after its life, and BattleText
 * goes back to the pool.
 */
using Quorvane.Combat;
using Quorvane.Core;

namespace Quorvane.Ship;

/// <summary>The pooled marks of the ship: its change, and the words that tell of a critical hit and of a dodge.</summary>
static class ShipEffects
{
    /// <summary>
    /// Player_Animations asks the pool for 90001 through a constant of its own, so the two numbers
    /// must change together.
    /// </summary>
    const int ChangeFlashId = 90001, MissText = 90032, Streaks = 12;

    static readonly Color cyan = Color.Hex("5CE3FF"), blue = Color.Hex("22A6EE"), pale = Color.Hex("BFEFFF");

    [Registers]
    static void Register()
    {
        Templates.Add(ChangeFlashId, Flash);
        Templates.Add(Effects.Critical, () => Text(Effects.Critical, "txt_critical", Palette.Gold));
        Templates.Add(MissText, () => Text(MissText, "txt_miss", Palette.Cyan));
    }

    /// <summary>The blast of a heavy gun: light ahead, gas to both sides.</summary>
    public static EffectShow AddBlast(SceneObject muzzle)
    {
        var show = new SceneObject("blast", muzzle) { Layer = Layer.Default }.Add<EffectShow>();
        show.waits = true;
        // The gas comes in mirrored pairs, and the further a jet turns from straight ahead, the
        // sooner it ends: 52 degrees lasts 13 frames, 98 lasts 10.
        show.SetLayers(
        [
            new EffectLayer("halo", 9) { From = new Vector2(3.2f), To = new Vector2(2.2f), Color = blue, Alpha = 0.9f },
            new EffectLayer("star", 6) { From = new Vector2(1.5f, 0.8f), To = new Vector2(0.6f, 0.35f), Color = pale },
            new EffectLayer("star", 5) { From = new Vector2(0.5f, 1.7f), To = new Vector2(0.2f, 1), Far = 0.5f, Color = Color.White },
            Gas(-52, 13), Gas(52, 13), Gas(-74, 12), Gas(74, 12), Gas(-98, 10), Gas(98, 10),
        ]);
        return show;
    }

    static EffectLayer Gas(float heading, float frames) =>
        new("streak", frames) { Heading = heading, Near = 0.3f, Far = 1.1f, From = new Vector2(0.7f, 1), To = new Vector2(0.25f, 0.5f), Color = cyan };

    static SceneObject Flash()
    {
        var root = new SceneObject("Change Flash") { Layer = Layer.Default };
        root.Add<ObjectPool>().id = ChangeFlashId;
        root.Add<ChangeFlash>();
        var show = root.Add<EffectShow>();
        show.turned = true;
        // Three fixed layers come first, so the streaks fill places 3 to 14 of the 15.
        var layers = new EffectLayer[Streaks + 3];
        layers[0] = new EffectLayer("halo", 14) { From = new Vector2(2.6f), To = new Vector2(1.2f), Color = cyan };
        layers[1] = new EffectLayer("star", 8) { From = new Vector2(1.6f), To = new Vector2(0.6f), Color = pale };
        layers[2] = new EffectLayer("ring", 22) { From = new Vector2(0.1f), To = new Vector2(1.5f), Color = cyan };
        // Headings are 30 degrees apart. Frames go round in threes (16, 19, 22) and Far in fours
        // (1.5 to 2.1), so no two of the twelve streaks share both: number 5 heads 150 degrees,
        // lasts 22 frames and has a Far of 1.7.
        for (var i = 0; i < Streaks; i++)
            layers[i + 3] = new EffectLayer("streak", 16 + i % 3 * 3)
            {
                Heading = i * 360f / Streaks,
                Near = 0.3f,
                Far = 1.5f + i % 4 * 0.2f,
                Color = pale,
                From = new Vector2(0.6f, 0.9f),
                To = new Vector2(0.3f, 0.4f),
            };
        show.SetLayers(layers);
        return root;
    }

    static SceneObject Text(int id, string text, Color color)
    {
        var root = new SceneObject(text) { Layer = Layer.Default };
        root.Add<ObjectPool>().id = id;
        root.Add<SortGroup>().Order = 1;
        var word = root.Add<BattleText>();
        // BattleText writes this back to the label when it is disabled, so it must be the word
        // that the label starts with.
        word.text = text;
        word.label = root.Text(0, 0, text, TextStyles.BattleNumber with { Color = color, Capitals = true }, 4.2f);
        return root;
    }
}
