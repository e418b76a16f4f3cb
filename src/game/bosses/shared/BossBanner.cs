/*
 * Builds a pooled banner that unfolds, beats and folds away within three seconds. Its whole look
 * is worked out from age, which restarts at each switch-on and grows every frame, so Draw keeps no
 * other state.
 */
using Quorvane.Combat;
using Quorvane.Core;

namespace Quorvane.Bosses;

/// <summary>The warning across the picture before a boss comes.</summary>
sealed class BossBanner : Component
{
    const int Id = 90005;
    const float Life = 3, Opening = 0.25f, Beat = 2;
    const float StripeSpeed = 1.6f, StripeWidth = 0.6f;

    Sprite[] stripes = [];
    Label text = null!;
    SceneObject holder = null!;
    float age;

    [Registers]
    static void Register() => Templates.Add(Id, Build);

    static SceneObject Build()
    {
        var root = new SceneObject("boss warning");
        root.Add<ObjectPool>().id = Id;
        root.Add<Sub_Effect>();
        root.Add<Effect_Timer>().SetLifeTime(Life);
        root.Add<SortGroup>().Order = 1;
        var banner = root.Add<BossBanner>();
        // The holder must exist before AddStripes, which hangs the stripes on it; scaling it folds
        // picture, stripes and text together.
        banner.holder = new SceneObject("holder", root);
        banner.holder.Picture(0, 0, "ui/banner", 0);
        banner.stripes = [banner.AddStripes(0.78f), banner.AddStripes(-0.78f)];
        var style = TextStyles.Title with { LowerColor = Color.Hex("FFB36A"), GlowColor = Color.Hex("FF3B208C"), OutlineColor = Color.Hex("3C0610") };
        banner.text = banner.holder.Text(0, 0, "txt_warning", style, 13);
        return root;
    }

    public override void OnEnable()
    {
        // A reused banner still has its old age; drawing at once starts it folded.
        age = 0;
        Draw();
    }

    public override void OnFrame()
    {
        age += Time.Delta;
        Draw();
    }

    void Draw()
    {
        // Rises over the first quarter second and falls over the last. Halfway open, at 0.125
        // seconds, the height is 0.5 * 1.5 = 0.75, so it slows as it nears full size.
        var open = Math.Clamp(MathF.Min(age, Life - age) / Opening, 0, 1);
        holder.Scale = new Vector2(1, open * (2 - open));
        // The rows slide opposite ways and jump back by one StripeWidth every 0.375 seconds.
        for (var i = 0; i < stripes.Length; i++)
            stripes[i].LocalPosition = stripes[i].LocalPosition with { X = (i == 0 ? -1 : 1) * (age * StripeSpeed % StripeWidth) };
        // It beats, and is never dark for long.
        text.Color = Color.White.WithAlpha(0.7f + 0.3f * MathF.Cos(age * Beat * MathF.Tau));
    }

    Sprite AddStripes(float y)
    {
        var sprite = new SceneObject("stripes", holder) { LocalPosition = new Vector3(0, y, 0) }.Add<Sprite>();
        sprite.Art = Assets.Get<Art>("ui/stripes");
        return sprite;
    }
}
