/*
 * Presents the chosen boss with its power, wave count and rewards, and starts the fight. Layout
 * builds empty widgets, and OnEnable fills them from indexBoss each time the board is shown.
 * Board_SelectBoss sets indexBoss before it opens this board, and later reads it to scroll to the
 * same boss. Play starts at once, with no question in between.
 */
using Quorvane.Core;

namespace Quorvane.Campaign;

/// <summary>The last screen before a boss fight: the boss, its reward, and the start.</summary>
[Board(BoardID.BoardFightBoss)]
public sealed class Board_FightBoss : RunLobby
{
    /// <summary>
    /// None has to lie outside the boss indexes, as 0 is a real boss.
    /// </summary>
    public const int None = -1, Waves = 8;

    public static BoardID backBoard = BoardID.BoardSelectBoss;

    /// <summary>The chosen boss. The way back from the fight leads to it.</summary>
    public static int indexBoss = None;

    Label textBossName = null!, textBossPower = null!, textWaves = null!;
    Row_BossRewards parentRewards = null!;
    Sprite ground = null!;
    BossPicture parentBoss = null!;
    [Plays("UIShow")] public Animator showAnimation = null!;

    protected override BoardID Id => BoardID.BoardFightBoss;

    public override void OnEnable()
    {
        // A fight that was started from the command line comes back here too.
        if (indexBoss == None)
            indexBoss = GameMode.indexBoss;
        // The index must be settled before this point, because everything below uses it, and None
        // would fail as an index into BossPowers.
        Prepare(PlayMode.FightBoss, indexBoss);
        parentBoss.SetBoss(indexBoss);
        showAnimation.Play("UIShow");
        ground.Art = MapGround.Far(indexBoss);
        textBossName.SetText("txt_boss_name_" + indexBoss);
        // Indexes count from 0 but the player sees places from 1: boss 2 shows power 2000000 and
        // place 3 of 8.
        textBossPower.Text = LanguageManager.GetText("txt_power", Board_SelectBoss.BossPowers[indexBoss]) + "   "
            + LanguageManager.GetText("txt_bossfight_place", indexBoss + 1, Board_SelectBoss.Bosses);
        textWaves.SetText("txt_bossfight_waves", Waves);
        parentRewards.Show(indexBoss);
    }

    public override void OnPressedButtonBack() => Open(backBoard);
    public override void OnPressedButtonPlay() => ThrowGetStrongest();

    protected override void Layout()
    {
        Object.World();
        // Looks up the backdrop that the call above has just made, so that OnEnable can swap its
        // art for the boss's own ground.
        ground = Object.Find("World")!.GetInChildren<Sprite>()!;
        var glow = Object.Picture(0, 2.6f, "ui/spot");
        (glow.Size, glow.Color, glow.Glow) = (new Vector2(12, 9), Color.Hex("E2402F").WithAlpha(0.3f), 1);
        var stage = Object.Group(0, 3.1f, "Boss");
        stage.Scale = new Vector2(0.85f);
        var rig = Rigs.Build("uishow", stage);
        // The hover rig sits on a group of its own inside the entrance rig's body, so the two
        // motions add up instead of setting the same object.
        var hover = rig.Node("body").Group(0, 0, "Hover");
        Rigs.Build("hover", hover);
        parentBoss = hover.Part<BossPicture>(0, 0);
        showAnimation = stage.Get<Animator>()!;
        showAnimation.RealTime = true;

        // The boss comes in behind its name.
        textBossName = Object.Title(0, 7.6f, "", 8);
        textBossPower = Object.Caption(0, 6.85f, "", 3.6f, 9.8f);
        var rule = Object.Panel(0, -0.85f, 10.1f, 1.2f);
        rule.Icon(-4.3f, 0, "menu/boss", 0.75f);
        textWaves = rule.Body(-3.6f, 0, "", 4, 8.2f);
        var panel = Object.Panel(0, -3.45f, 10.1f, 3.6f);
        panel.Heading(-4.6f, 1.35f, "txt_rewards");
        parentRewards = panel.Part<Row_BossRewards>(0, -0.05f);
        parentRewards.Named();
        LayoutButtons();
    }

    /// <summary>
    /// Setting indexBoss back to None makes the next OnEnable take the boss from GameMode again.
    /// </summary>
    [ProcessReset]
    static void ResetStatics() => (backBoard, indexBoss) = (BoardID.BoardSelectBoss, None);
}
