/*
 * Keeps a kill figure up to date from the kill event. Layout builds the parts, which Begin needs;
 * Begin then reads the goal and subscribes, and each event redraws the figure. In the campaign it
 * falls to zero and stays there, while in other modes it follows the kills or the score without
 * end.
 */
using Quorvane.Campaign;
using Quorvane.Core;
using Quorvane.Data;

namespace Quorvane.Stage;

/// <summary>
/// In the campaign the kills that the third mission still asks for, and a star for each mission reached;
/// in survival the kills of the run, in versus its score.
/// </summary>
public sealed class KillCounter : Widget
{
    const float StarPitch = 0.54f, AloneScale = 1.5f;

    /// <summary>
    /// Each lit star is a child of its dark one, so hiding the dark star hides both.
    /// </summary>
    readonly SceneObject[] starObjects = new SceneObject[3], stars = new SceneObject[3];
    Animator animTextCountKill = null!;
    Label textCountKill = null!, textWord = null!;
    int maxCount, maxKill;
    bool missionDone;

    /// <summary>Begins to count; the display appears when the run starts.</summary>
    public void Begin()
    {
        maxCount = Stage_Get_Datas.GetCountEnemies(GP_Setup.stageIndex);
        // The cast drops the fraction: a share of 0.75 of 50 enemies gives 37.5, so 37 kills are
        // asked for.
        maxKill = (int)(Player_Get_Datas.GetKillPercentMissionComplete(Stage_Datas.ModeCurrent)[2] * maxCount);
        textCountKill.Set($"{(GameMode.IsCampaign ? maxKill : 0)}");
        textWord.SetText(RunKind.Current.Counter ?? "");
        foreach (var star in stars)
            star.SetActive(GameMode.IsCampaign);
        // Without the row of stars the figure is enlarged and moves up towards their place.
        if (!GameMode.IsCampaign)
            (animTextCountKill.Scale, animTextCountKill.LocalPosition) = (new Vector2(AloneScale), new Vector3(0, 0.24f, 0));
        GP_Datas.Instance.eventKillEnemy += OnKill;
    }

    protected override void Layout()
    {
        for (var i = 0; i < stars.Length; i++)
        {
            stars[i] = Object.Icon((i - 1) * StarPitch, 0.46f, "menu/star-off", 0.5f).Object;
            starObjects[i] = stars[i].Icon(0, 0, "menu/star", 0.5f).Object;
            starObjects[i].SetActive(false);
        }
        animTextCountKill = Object.Jumping(0, 0, out var body);
        textCountKill = body.Number(-0.06f, 0, "0", 3, align: Align.Right);
        body.Icon(-0.72f, 0, "menu/target", 0.3f).SetActive(GameMode.IsCampaign);
        textWord = body.Caption(0.04f, 0, "", 2.5f, 1.7f, Align.Left);
    }

    void OnKill(int killCount)
    {
        if (!GameMode.IsCampaign)
        {
            textCountKill.Set($"{(GameMode.playMode == PlayMode.PVP ? GP_Datas.pvpScores : killCount)}");
            animTextCountKill.Trigger("Pop");
            return;
        }
        // Kills after the goal change nothing, so "Done" is triggered only once.
        if (missionDone)
            return;
        var mission = Board_Endgame.GetMissionCompleted(killCount, maxCount);
        // The result serves as the index of the highest star to light: 1 lights the first two, and
        // a negative one lights none.
        for (var i = 0; i < starObjects.Length; i++)
            starObjects[i].SetActive(mission >= i);
        // Stays at 0 when the kills go past the goal, which the test for the end relies on.
        var remainCount = Math.Max(0, maxKill - killCount);
        textCountKill.Set($"{remainCount}");
        missionDone = remainCount == 0;
        animTextCountKill.Trigger(missionDone ? "Done" : "Pop");
    }
}
