using System.Linq;
using Quorvane.Core;
using Quorvane.Stage;

namespace Quorvane.Online;

/// <summary>The end of a versus run: leaves the room and shows the final ranking. Nothing is granted.</summary>
public sealed partial class BoardEndGamePVP : Widget
{
    /// <summary>Seconds it waits for the server to take the last score, and again for it to let the player go.</summary>
    const float AnswerLimit = 2;
    const float RowEvery = 0.1f, RaysSpeed = 6, FadeStep = 0.08f;

    public override void OnCreate() => this.RegisterListener(EventID.OnEscape, _ => Continue());

    public override void OnEnable()
    {
        Object.Fade = 0;
        result.SetActive(false);
        btnContinue.SetActive(false);
        loadingObj.SetActive(true);
    }

    public override void OnFrame()
    {
        Object.Fade = Maths.MoveTowards(Object.Fade, 1, FadeStep);
        rays.LocalAngle = Time.Real * RaysSpeed % 360;
    }

    /// <summary>Covers the battle, which stands still from now on, and ends the match.</summary>
    public void Open(GamePlayPVPManager match)
    {
        if (Object.ActiveSelf)
            return;
        SetActive(true);
        GP_Time.Freeze("ranking");
        AudioManager.ClearSound();
        AudioManager.Pause = true;
        var isCounted = false;
        Ask(answered => match.Finish(isDone =>
        {
            isCounted = isDone;
            answered();
        }), () =>
        {
            if (!isCounted)
                textNote.SetText("txt_versus_lostroom");
            Setup(match.playersSave);
        });
    }

    public void Setup(Dictionary<string, PlayerScore> playerScores)
    {
        foreach (var row in playerItemPVPEndGames)
            row.SetActive(false);
        Ask(PVPManager.LeaveRoom, () => StartRoutine(ShowRanking(playerScores)));
    }

    public void Continue()
    {
        if (btnContinue.ActiveSelf)
            LoadingManager.LoadScene(LoadingManager.Scene.Home);
    }

    /// <summary>Goes on, once, when the room has answered, when it takes too long, or at once when there is no room.</summary>
    void Ask(Action<Action> request, Action then)
    {
        var (hasRoom, isDone) = (PVPManager.currentRoom != null, false);
        request(GoOn);
        StartRoutine(GiveUp());

        IEnumerable<Wait> GiveUp()
        {
            if (hasRoom)
                yield return OnlineServer.WaitForPeople(AnswerLimit);
            GoOn();
        }

        void GoOn()
        {
            if (isDone)
                return;
            isDone = true;
            then();
        }
    }

    IEnumerable<Wait> ShowRanking(Dictionary<string, PlayerScore> playerScores)
    {
        var ranking = playerScores.Values.OrderByDescending(entry => entry.isLife).ThenByDescending(entry => entry.scores).Take(Room.Largest).ToList();
        var ownRank = ranking.FindIndex(entry => entry.playerId == PVPManager.idMine) + 1;
        Arrange(ranking.Count, ownRank);
        loadingObj.SetActive(false);
        result.SetActive(true);
        AudioManager.PlayOneShot(ownRank == 1 ? AllClipName.Sfx_Victory : ownRank > (ranking.Count + 1) / 2 ? AllClipName.Sfx_Defeat : AllClipName.Sfx_Star);
        for (var i = 0; i < ranking.Count; i++)
        {
            yield return Wait.RealSeconds(RowEvery);
            playerItemPVPEndGames[i].SetActive(true);
            playerItemPVPEndGames[i].Setup(ranking[i], i + 1);
        }
        yield return Wait.RealSeconds(3 * RowEvery);
        btnContinue.SetActive(true);
        RunFigures.Current.ShowRanking([.. ranking.Select(entry =>
            new RunFigures.Rank(entry.playerName ?? "", entry.scores, entry.isLife, BotPVP.IsBot(entry.playerId), entry.playerId == PVPManager.idMine))]);
    }
}
