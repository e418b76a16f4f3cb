/*
 * Builds every possible subject of the results screen and then shows those that fit the run.
 * LayoutSubjects creates the groups for missions, defeat, emblem and challenge; ShowSubject
 * switches them by mode and outcome and hands special cases to ShowBoss, ShowKills,
 * ShowCampaignWon and the two challenge methods. The stars stay hidden until ShowStar is called
 * for each. Challenge rewards are only presented here: PayChallenge moves the wallet counters,
 * while the saving was done in the settlement.
 */
using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Rewards;
using Quorvane.Shell;
using Quorvane.Stage;

namespace Quorvane.Campaign;

// What stands between header and rewards: stars and missions, the lost ship with a tip, the handicaps of a challenge, or the mode's emblem.
public sealed partial class Board_Endgame
{
    const float StarSize = 1.7f, StarY = 4.4f, MissionsY = 1.45f, CellsY = 0.55f, HandicapTop = 5, HandicapBottom = 1.7f, CellPitch = 2.6f;
    /// <summary>
    /// The upper limit of the subject, towards which MakeRoom shrinks the emblem.
    /// </summary>
    const float SubjectTop = 5.5f;

    SceneObject parentMissions = null!, tipDefeat = null!, parentChallangeMissions = null!, parentChallangeRewards = null!, emblem = null!;
    SceneObject parentStars = null!, hover = null!, wreck = null!;
    Sprite emblemPicture = null!;

    readonly SceneObject[] starPictures = new SceneObject[RunSettlement.Missions];
    readonly Stage_Mission[] listMissions = new Stage_Mission[RunSettlement.Missions];

    void LayoutSubjects()
    {
        parentMissions = Object.Group(0, 0, "Missions");
        parentStars = parentMissions.Group(0, StarY, "Stars");
        for (var i = 0; i < starPictures.Length; i++)
        {
            var isMiddle = i == 1;
            // The outer stars stand at x -2.2 and 2.2; the middle one is raised by 0.2 and a fifth
            // larger, 2.04 instead of 1.7.
            var (x, y, size) = ((i - 1) * 2.2f, isMiddle ? 0.2f : 0, isMiddle ? StarSize * 1.2f : StarSize);
            parentStars.Icon(x, y, "menu/star-off", size);
            starPictures[i] = parentStars.Part<LandingStar>(x, y).Object;
            starPictures[i].Scale = new Vector2(size);
            // The empty star behind it stays visible, so a mission that was not reached still has
            // its place.
            starPictures[i].SetActive(false);
        }
        parentMissions.Panel(0, MissionsY, 10.1f, 4.2f);
        // Puts the first mission on top: the rows lie at 2.71, 1.45 and 0.19.
        for (var i = 0; i < listMissions.Length; i++)
            listMissions[i] = parentMissions.Part<Stage_Mission>(0, MissionsY + (1 - i) * 1.26f);

        tipDefeat = Object.Group(0, 0, "Defeat");
        wreck = tipDefeat.Group(0, 3.5f, "Wreck");
        wreck.LocalAngle = -24;
        wreck.Picture(0, 0, "ships/10001/portrait", 3.3f).Color = Color.Hex("5A6480");
        foreach (var (x, y, size) in (ReadOnlySpan<(float, float, float)>)[(0.9f, -0.2f, 1.1f), (-0.5f, 0.7f, 0.8f), (0, -1.1f, 1.4f)])
        {
            wreck.Picture(x, y + 0.3f, "effects/smoke", size * 1.5f).Color = Color.Hex("3A3F52B0");
            wreck.Picture(x, y, "effects/boom-5", size);
        }
        var tip = tipDefeat.Panel(0, 0.35f, 10.1f, 1.6f);
        tip.Icon(-4.3f, 0, "menu/info", 0.85f);
        tip.Part<TipText>(-3.6f, 0);

        emblem = Object.Group(0, 2.1f, "Emblem");
        // The stand has to remain the first child of the emblem, because ShowBoss and ShowKills
        // hide it as Child(0).
        emblem.Picture(0, -0.9f, "ui/stand", 5.4f);
        // Whatever should float with the emblem goes into this group, as the boss picture does in
        // ShowBoss.
        hover = emblem.Group(0, 1.1f, "Hover");
        emblemPicture = hover.Picture(0, 0, "icons/modes/0", 2.8f);
        Rigs.Build("hover", hover);

        parentChallangeMissions = Object.Group(0, 0, "Handicaps");
        parentChallangeRewards = Object.Group(0, CellsY, "Challenge Rewards");
    }

    void ShowSubject()
    {
        parentMissions.SetActive(GameMode.IsCampaign && run.Victory);
        // A run that can only end so shows its kills instead.
        tipDefeat.SetActive(!run.Victory && RunKind.Current.CanBeWon);
        wreck.SetActive(GameMode.IsCampaign);
        // ShowHandicaps builds the rows and returns their number. A challenge flown without
        // handicaps returns 0 and so shows its emblem instead of an empty list.
        var handicaps = GameMode.playMode == PlayMode.Challange ? ShowHandicaps() : 0;
        emblem.SetActive(!GameMode.IsCampaign && handicaps == 0);
        emblemPicture.Show(GameMode.playMode == PlayMode.Challange ? "icons/challenges/" + GameMode.indexChallange : "icons/modes/" + (int)GameMode.playMode);
        emblemPicture.Grey = tipDefeat.ActiveSelf ? 1 : 0;
        if (GameMode.playMode == PlayMode.FightBoss)
            ShowBoss();
        else if (GameMode.playMode == PlayMode.Survival)
            ShowKills();
        else if (GameMode.IsCampaign && run is { Victory: true, Stage: Stage_Datas.MAX_STAGE_INDEX })
            ShowCampaignWon();
        // A lost challenge has an outcome too, with amounts that were not paid, so the victory
        // must be checked as well.
        if (run is { Victory: true, Challenge: { } challenge })
            ShowChallengeRewards(challenge);
        // Has to follow ShowChallengeRewards, whose cells are the children counted here. Cells or
        // tip take the lower part of the space, so the emblem moves up and shrinks.
        if (parentChallangeRewards.ChildCount > 0 || tipDefeat.ActiveSelf)
            (emblem.LocalPosition, emblem.Scale) = (new Vector3(0, 3, 0), new Vector2(0.85f));
    }

    // It floats alone: no stand is as wide as a boss.
    void ShowBoss()
    {
        emblem.Child(0).SetActive(false);
        emblemPicture.SetActive(false);
        var boss = hover.Part<BossPicture>(0, -0.9f);
        boss.Scale = new Vector2(0.66f);
        boss.SetBoss(GameMode.indexBoss);
    }

    /// <summary>
    /// Title and heading are added to the emblem itself and not to the hovering group, so they
    /// stand still but still shrink with it when MakeRoom needs space.
    /// </summary>
    void ShowKills()
    {
        emblem.Child(0).SetActive(false);
        emblemPicture.Scale = new Vector2(0.6f);
        emblemPicture.LocalPosition += new Vector3(0, 1.1f, 0);
        emblem.Title(0, -0.1f, killCount.ToString(), 22);
        emblem.Heading(0, -1.6f, "txt_results_kills", 5, 9, Align.Centre);
    }

    /// <summary>
    /// The stars shrink and move down a little to leave the space above them for the line about the
    /// finished campaign.
    /// </summary>
    void ShowCampaignWon()
    {
        (parentStars.Scale, parentStars.LocalPosition) = (new Vector2(0.55f), new Vector3(0, 4.1f, 0));
        parentMissions.Coins(0, 5.2f, "txt_campaign_won", 5.4f, 10);
    }

    void ShowStar(int index) => starPictures[index].SetActive(true);

    /// <summary>Lists the handicaps of the run, with a tick each after a victory; returns their number.</summary>
    int ShowHandicaps()
    {
        // Collects the indices first, because spacing and centring depend on how many there are.
        var active = new List<int>();
        for (var m = 0; m < Board_Challange.NumberMissions; m++)
            if (GameMode.IsActiveChallangeMissions(m))
                active.Add(m);
        // Shares the height of 3.3 among the rows, but at most 1.1 each: five rows get 0.66, two
        // get 1.1. With none, the divisor stays 1 and the loop below adds nothing.
        var pitch = Math.Min((HandicapTop - HandicapBottom) / Math.Max(active.Count, 1), 1.1f);
        for (var i = 0; i < active.Count; i++)
        {
            // Centres the rows around 3.35 with the first on top: five rows lie at 4.67, 4.01,
            // 3.35, 2.69 and 2.03. Each is 0.08 lower than the pitch, which leaves a gap.
            var row = parentChallangeMissions.Inset(0, (HandicapTop + HandicapBottom) / 2 + ((active.Count - 1) / 2f - i) * pitch, 8.6f, pitch - 0.08f);
            row.Icon(-3.75f, 0, "handicaps/" + active[i], 0.55f).Grey = run.Victory ? 0 : 1;
            row.Body(-3.2f, 0, "txt_challange_mission_" + active[i], 3.7f, 5.6f).Color = run.Victory ? Palette.Text : Palette.Disabled;
            if (run.Victory)
                row.Icon(3.75f, 0, "menu/check", 0.5f);
        }
        return active.Count;
    }

    /// <summary>Win + handicaps, and the extra for all of them.</summary>
    void ShowChallengeRewards(ChallengeOutcome challenge)
    {
        // The win always has a cell; the others appear only if they were earned, so there are one
        // to three.
        var cells = new List<Reward> { new(Granting.Coins, challenge.Win) };
        if (challenge.Handicaps > 0)
            cells.Add(new(Granting.Coins, challenge.Handicaps));
        if (challenge.Extra is { } extra)
            cells.Add(extra);
        for (var i = 0; i < cells.Count; i++)
        {
            // Centres the cells around 0: three stand at -2.6, 0 and 2.6, two at -1.3 and 1.3.
            var x = (i - (cells.Count - 1) / 2f) * CellPitch;
            var cell = parentChallangeRewards.Part<Box_Rewards>(x, 0);
            cell.Show(cells[i].Index, cells[i].Amount, null, cells[i].CardOf);
            cell.Scale = new Vector2(0.95f);
            // The plus goes halfway to the cell on the left, so the first cell has none.
            if (i > 0)
                parentChallangeRewards.Icon(x - CellPitch / 2, 0, "menu/plus", 0.5f);
        }
        StartRoutine(PayChallenge(cells));
    }

    /// <summary>
    /// Lets the cells arrive one by one. CountWhatComes has added the same amounts to what is
    /// outstanding, so a cell added or left out on one side only would leave the wallet counters
    /// wrong.
    /// </summary>
    IEnumerable<Wait> PayChallenge(List<Reward> cells)
    {
        yield return Wait.Seconds(FirstMission);
        foreach (var cell in cells)
        {
            Arrive(cell.Index, cell.Amount, parentChallangeRewards);
            yield return Wait.Seconds(NextMission);
        }
    }
}
