/*
 * Draws one battle pass level as a row with two sides, one for each track. Layout builds the
 * parts, so it has to run before the other two methods touch them. SetLevel then stores the level
 * and fills in its number and rewards, and SetMarks reads that stored level to choose between
 * lock, collect tag and check mark. Call SetMarks after SetLevel, and again when the pass state
 * changes.
 */
using Quorvane.Core;
using Quorvane.Data;

namespace Quorvane.Rewards;

/// <summary>One level of the battle pass: the free reward on the left, the VIP reward on the right.</summary>
public sealed class Tab_BattlePass : Widget
{
    public const float Pitch = 2.6f, CellX = 2.95f;

    const float Width = 4.15f, Height = Pitch - 0.2f;

    readonly Box_Rewards[] allBtnRewards = new Box_Rewards[2];
    readonly SceneObject[] locks = new SceneObject[2], ready = new SceneObject[2], taken = new SceneObject[2];
    Sprite way = null!, badge = null!;
    Label textLevel = null!, textOnceMore = null!;
    /// <summary>
    /// Counts from 0, while the label shows one more: level 0 reads "1".
    /// </summary>
    int index;

    public void SetLevel(int level, Action<int, int> onClick)
    {
        index = level;
        textLevel.Text = $"{level + 1}";
        for (var track = 0; track < allBtnRewards.Length; track++)
        {
            // The click handler needs its own copy of the track. The loop variable is shared by
            // the handlers and would be 2 by the time of a click.
            var (pressed, bundle) = (track, Shop_Pack.allBattlePassPacks[level][track]);
            var kind = Shop_Pack.GetListIndexRewards(bundle)[0];
            allBtnRewards[track].Show(kind, Shop_Pack.GetValueByIndex(bundle, kind), cardOf: -1);
            // The whole side takes the press, not just the reward box, which lets clicks through.
            allBtnRewards[track].Object.Parent!.Pressable(Width, Height, () => onClick(index, pressed));
        }
    }

    public void SetMarks()
    {
        var isReached = index <= Board_BattlePass.IndexUnlocked;
        for (var track = 0; track < allBtnRewards.Length; track++)
        {
            var canCollect = Board_BattlePass.CanCollect(index, track);
            locks[track].SetActive(!isReached);
            ready[track].SetActive(canCollect);
            // Reached but not collectable is shown as taken. With IndexUnlocked at 4, row 4 gets a
            // tag or a check mark and row 5 a lock.
            taken[track].SetActive(isReached && !canCollect);
            allBtnRewards[track].Object.Fade = isReached && !canCollect ? 0.45f : 1;
        }
        // This label sits on the free side's collect tag, so it shows only while that tag is
        // active.
        textOnceMore.SetText(Board_BattlePass.IsCollectedFree(index) ? "txt_oncemore" : "txt_collect");
        badge.Color = way.Color = isReached ? Palette.Gold : Palette.Locked;
    }

    protected override void Layout()
    {
        way = Object.Picture(0, 0, "ui/white");
        way.Size = new Vector2(0.14f, Pitch);
        badge = Object.Sliced(0, 0, 1.3f, 1.3f, "ui/cell");
        textLevel = Object.Text(0, 0.02f, "", TextStyles.BattleNumber, 5);
        for (var track = 0; track < allBtnRewards.Length; track++)
        {
            var side = Object.Sliced(track == Board_BattlePass.Free ? -CellX : CellX, 0, Width, Height, "ui/panel").Object;
            var light = side.Picture(-0.95f, 0, "ui/spot", 3.2f);
            (light.Color, light.Glow) = ((track == Board_BattlePass.Free ? Palette.Cyan : Palette.Gold).WithAlpha(0.22f), 1);
            allBtnRewards[track] = side.Part<Box_Rewards>(-0.95f, 0.18f).Named();
            allBtnRewards[track].Scale = new Vector2(0.88f);
            allBtnRewards[track].LetClicksThrough();
            locks[track] = side.Picture(1.15f, 0, "ui/lock", 0.8f).Object;
            taken[track] = side.Picture(1.15f, 0, "ui/check-on", 0.85f).Object;
            ready[track] = side.Sliced(0.94f, 0, 1.8f, 0.66f, "ui/tag-green").Object;
            var text = ready[track].Text(0, 0.01f, "txt_collect", TextStyles.ButtonGreen, 2.9f, 1.5f);
            if (track == Board_BattlePass.Free)
                textOnceMore = text;
        }
    }
}
