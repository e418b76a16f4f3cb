using System.Linq;
using Quorvane.Core;
using Quorvane.Stage;

namespace Quorvane.Online;

/// <summary>Joins a versus run with the others of its room: posts its score, and shows theirs and what they say.</summary>
public sealed class GamePlayPVPManager : Component
{
    const float PostEvery = 10, PopInEvery = 0.2f;

    public SceneObject uiPVP = null!;
    public readonly List<PlayerItemPVP> playerItemPVPs = [];

    /// <summary>The last known state of everyone who was ever in the match, by id.</summary>
    public readonly Dictionary<string, PlayerScore> playersSave = [];

    /// <summary>The score posted last, and its gain over the one before, by which the bots keep up.</summary>
    public int score, botScorePlus;

    bool isLife = true;

    public bool controlBot => PVPManager.IsMaster;

    public override void OnStart()
    {
        foreach (var cell in playerItemPVPs)
            cell.SetActive(false);
        uiPVP.SetActive(true);
        Init();
    }

    public override void OnDestroy()
    {
        PVPManager.onRoomChanged -= OnRoomChanged;
        PVPManager.onScoreChanged -= OnScoreChanged;
        PVPManager.onMessageChanged -= OnMessageChanged;
    }

    public void PostSore()
    {
        if (!isLife)
            return;
        (botScorePlus, score) = (GP_Datas.pvpScores - score, GP_Datas.pvpScores);
        PVPManager.UpdateCurrentState(score, true);
        ShowRanking();
        StartRoutine(PopIn());
    }

    /// <summary>The run is over: posts its last score. Without a room there is no answer.</summary>
    public void Finish(Action<bool> onComplete)
    {
        (score, isLife) = (GP_Datas.pvpScores, false);
        ShowRanking();
        PVPManager.UpdateCurrentState(score, false, onComplete);
    }

    public void UploadMessage(Emoji emoji) => PVPManager.UpdateMessage(emoji.message);

    public void OnScoreChanged(Dictionary<string, PlayerScore>? playerScores)
    {
        if (playerScores == null)
            return;
        foreach (var (id, entry) in playerScores)
            if (playersSave.Count < Room.Largest || playersSave.ContainsKey(id))
                playersSave[id] = entry;
        ShowRanking();
    }

    public void OnMessageChanged(PlayerChat? playerChat)
    {
        if (playerChat is { message.Length: > 0 })
            CellOf(playerChat.playerId)?.ShowMessage(playerChat.message);
    }

    // The flight goes on, but nobody hears of it any more.
    void OnRoomChanged(Room? room)
    {
        if (room == null && isLife)
            FloatingText.Show("txt_versus_lostroom");
    }

    void Init()
    {
        PVPManager.onRoomChanged += OnRoomChanged;
        PVPManager.onScoreChanged += OnScoreChanged;
        PVPManager.onMessageChanged += OnMessageChanged;
        ShowRanking();
        OnScoreChanged(PVPManager.currentRoom?.playerScores);
        PostSore();
        Delay(nameof(PostSore), 0, PostEvery);
        var bots = PVPManager.currentRoom?.players.Values.Where(player => player.isBot).Select(bot => new BotPVP(bot.playerId, bot.playerName)).ToList();
        if (bots is { Count: > 0 })
            new MatchBots(this, bots).Start();
    }

    // The own line is what happened here, whatever the server has heard or says.
    void ShowRanking()
    {
        playersSave[PVPManager.idMine] = new PlayerScore(PVPManager.idMine, PVPManager.myName, score) { isLife = isLife };
        var rank = 0;
        foreach (var entry in playersSave.Values.OrderByDescending(entry => entry.scores))
        {
            var cell = CellOf(entry.playerId) ?? CellOf(null);
            cell?.SetActive(true);
            cell?.Setup(entry, ++rank);
        }
    }

    PlayerItemPVP? CellOf(string? id) => playerItemPVPs.Find(cell => cell.id == id);

    IEnumerable<Wait> PopIn()
    {
        foreach (var cell in playerItemPVPs)
        {
            cell.Show();
            yield return Wait.RealSeconds(PopInEvery);
        }
    }
}
