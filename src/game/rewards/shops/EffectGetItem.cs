/*
 * Register describes the effect as a template under PoolId, and Show takes an instance from the
 * pool, fills it and switches it on.
 */
using Quorvane.Core;

namespace Quorvane.Rewards;

/// <summary>What was bought rises from its cell and fades.</summary>
static class EffectGetItem
{
    const int PoolId = 90010;

    public static void Show(int number, string picture, Vector3 place)
    {
        // With no instance to be had, the effect is skipped and the caller carries on.
        if (PoolingManager.GetObject(PoolId, place.X, place.Y, UiTemplates.NoticeDepth) is not { } effect)
            return;
        // Child 0 is the picture and child 1 the label, in the order in which Register adds them.
        effect.Child(0).Get<Sprite>()!.Show(picture);
        effect.Child(1).Get<Label>()!.Text = "+" + number;
        effect.SetActive(true);
    }

    [Registers]
    static void Register() => Templates.Add(PoolId, () =>
    {
        var root = new SceneObject("Bought") { Layer = Layer.UI };
        root.Add<ObjectPool>().id = PoolId;
        root.Add<SortGroup>().Order = 1;
        var text = root.Add<FloatingText>();
        (text.life, text.rise) = (1.1f, 1.6f);
        root.Picture(0, 0, "", 1.5f);
        root.Text(0, -0.85f, "", TextStyles.BattleNumber, 6);
        return root;
    });
}
