/*
 * Shows one reward in a box that can be opened with or without the full animation. The owner
 * resets it, sets tag, reward and sprite, and then calls Unbox. Both ways end in UnboxDone, which
 * reports the opening to onOpened once.
 */
using Quorvane.Core;
using Quorvane.Rewards;

namespace Quorvane.Campaign;

/// <summary>A closed box that opens and shows a reward. The player has the reward already.</summary>
public sealed class Gift_Behaviour : Widget
{
    /// <summary>
    /// Only "Unbox" calls UnboxDone at its end; after "SkipUnbox" the method Unbox has to do it.
    /// </summary>
    [Plays("Unbox", ends: nameof(UnboxDone)), Plays("SkipUnbox")] public Animator anim = null!;
    public Sprite boxRenderer = null!;
    public Label textTag = null!;
    public Box_Rewards rewards = null!;

    /// <summary>
    /// Stays false while the box is still opening and turns true only in UnboxDone.
    /// </summary>
    public bool rewarded;

    /// <summary>Hears that the reward is to be seen.</summary>
    public Action<Gift_Behaviour>? onOpened;

    public bool IsRewarded() => rewarded;

    public void SetBoxSprite(Art? sprite, float size)
    {
        boxRenderer.Art = sprite;
        boxRenderer.Scale = new Vector2(size);
    }

    /// <summary>
    /// An empty text hides the whole plate, which is the parent of the label.
    /// </summary>
    public void SetTag(string text)
    {
        textTag.Object.Parent!.SetActive(text != "");
        textTag.SetText(text);
    }

    public void ResetGift()
    {
        rewarded = false;
        SetTag("");
    }

    /// <param name="skip">Whether the reward is there at once.</param>
    public void Unbox(bool skip)
    {
        anim.Trigger(skip ? "SkipUnbox" : "Unbox");
        if (skip)
            UnboxDone();
    }

    public void UnboxDone()
    {
        // A second call must not report again, or the owner would take the same amount off its
        // outstanding count twice.
        if (rewarded)
            return;
        rewarded = true;
        onOpened?.Invoke(this);
    }

    protected override void Layout()
    {
        var rig = Rigs.Build("gift", Object);
        rewards = rig.Node("reward").Part<Box_Rewards>(0, 0);
        boxRenderer = rig.Node("box").Picture(0, 0, "");
        var plate = Object.Group(0, Box_Rewards.Size / 2 - 0.05f, "Tag");
        plate.Sliced(0, 0, Box_Rewards.Size, 0.5f, "ui/tag-gold");
        textTag = plate.Text(0, 0.01f, "", TextStyles.ButtonGold, 3.1f, Box_Rewards.Size - 0.15f);
        anim = Get<Animator>()!;
    }
}
