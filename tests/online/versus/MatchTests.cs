/*
 * Plays versus matches against a test service and checks what they show, store and rank at the
 * end. A test takes a seat with Sit, brings in others with Rival, and TakeOff waits for the battle
 * to be ready; flight then runs it frame by frame while the others act through the service. Lose
 * ends the run and returns the final ranking. Some tests spoil the server's answers or swap the
 * whole link, and the match must still reach its ranking.
 */
using System.Linq;
using System.Threading.Tasks;
using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Online;
using Quorvane.Service;
using Quorvane.Shell;
using Quorvane.Stage;

namespace Quorvane.Tests.Online;

[Collection("Host")]
public class MatchTests : VersusGame
{
    const string Bot = "0000000000000001", DeadBot = "0000000000000002";

    static GamePlayPVPManager Match => Scenes.First<GamePlayPVPManager>()!;

    /// <summary>The cells from top to bottom.</summary>
    static IEnumerable<string?> LiveRanking => Match.playerItemPVPs.Where(cell => cell.ActiveInTree).OrderBy(cell => -cell.Position.Y).Select(cell => cell.id);

    /// <summary>
    /// The own seat comes first, so Sit opens the room and the rival joins the one that waits. With
    /// both seats taken no bot is needed.
    /// </summary>
    OtherPlayer Duel(out string room)
    {
        room = Sit(2);
        var rival = Rival(2);
        TakeOff();
        return rival;
    }

    [Fact]
    public void Scores_and_emoji_go_both_ways_and_the_living_rank_first_at_the_end()
    {
        var rival = Duel(out var room);
        rival.Post(40);
        rival.Say("<sprite=11>");
        flight.Run(Second);
        Assert.Equal([rival.Id, PVPManager.idMine], LiveRanking);
        Assert.Contains("<sprite=11>", TextsOf(Match.playerItemPVPs.Single(cell => cell.id == rival.Id)));

        // Up to here the rival's 40 points lead. The stored room is polled because the new score
        // gets there only with a later write, and the cells are compared after that.
        GP_Datas.pvpScores = 5000;
        Await(() => Stored(room)!.playerScores[PVPManager.idMine].scores >= 5000, 60);
        flight.Run(Second);
        Assert.Equal([PVPManager.idMine, rival.Id], LiveRanking);

        // These 100 points are not waited for, so the ranking and the stored room must both take
        // the score as it stands when the run ends. The living rival's 40 still rank above the
        // fallen player's 5100.
        GP_Datas.pvpScores += 100;
        var ranking = Lose();
        Assert.Equal([new("Other", 40, true, false, false), new(PVPManager.myName, GP_Datas.pvpScores, false, false, true)], ranking);
        var heard = flight.Host.Voices.ToArray().Where(voice => voice.Playing).Select(voice => voice.Sound!.Name).ToList();
        Assert.Equal((1, 0), (heard.Count(nameof(AllClipName.Sfx_Defeat).Equals), heard.Count(nameof(AllClipName.Sfx_Star).Equals)));
        var last = Stored(room)!;
        // Losing gives up the seat but keeps the score entry, marked as no longer alive.
        Assert.Equal([rival.Id], last.players.Keys);
        Assert.Equal((GP_Datas.pvpScores, false), (last.playerScores[PVPManager.idMine].scores, last.playerScores[PVPManager.idMine].isLife));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Won_or_lost_it_pays_nothing_and_leads_home(bool cleared)
    {
        // The rival leaves at once, yet the ranking below must still hold two rows.
        Duel(out _).Leave();
        var before = (GameDatas.Coins, GameDatas.Gems, Stage_Datas.StageTarget, Board_Home.VictoryCount);
        GP_Datas.coinCount = 500;
        flight.Post(cleared ? EventID.SpawnEndedEvent : EventID.OnExitReborn);
        // The condition also acts: each poll empties the list of active enemies, so those that
        // appeared since the last poll are gone as well.
        Await(() =>
        {
            GP_Datas.Instance.listActiveEnemies.Clear();
            return RunFigures.Current.Ranked;
        }, 15);
        Assert.Equal((cleared ? "victory" : "defeat", 2), (RunFigures.Current.Outcome, RunFigures.Current.Ranking.Count));

        flight.Post(EventID.OnEscape);
        Await(() => BoardManager.currentBoard == BoardID.BoardHome);
        // The 500 coins collected in the run must not show up here, nor any gem, stage or victory.
        Assert.Equal(before, (GameDatas.Coins, GameDatas.Gems, Stage_Datas.StageTarget, Board_Home.VictoryCount));
    }

    [Fact]
    public void The_next_master_plays_the_bots_on_from_where_they_stand()
    {
        // The rival sits down first and so is the master; this player is a guest until the master
        // leaves.
        var master = Rival(4);
        var room = Sit(4);
        var withBots = new Room { max = 4 };
        withBots.Seat(Bot, "Bot", true);
        withBots.Seat(DeadBot, "Dead", true);
        master.Set(master.Room, withBots);
        master.Set($"{master.Room}/playerScores/{Bot}", new { scores = 9000, isLife = true });
        master.Set($"{master.Room}/playerScores/{DeadBot}", new { scores = 70, isLife = false });
        var botWrites = new List<string>();
        // The hook hands each answer back unchanged and only notes writes to a bot's own entry.
        // Both ids have the same length, so cutting Bot.Length characters off the end yields
        // either one.
        service.Link.Spoil = (_, path, answer) =>
        {
            if (path!.Split('/')[^1] is Bot or DeadBot)
                botWrites.Add(path[^Bot.Length..]);
            return answer;
        };
        TakeOff();
        flight.Run(25 * Second);
        // For 25 seconds the master is there, and a guest must not write scores for the bots.
        Assert.Empty(botWrites);

        master.Leave();
        // After the master has left, this player moves the bots. The living one must climb from
        // its stored 9000 and not start from zero, and the dead one must not be written at all.
        Await(() => Match.playersSave[Bot].scores > 9000, 45);
        Assert.DoesNotContain(DeadBot, botWrites);
        // The master who left stays in the ranking as a fallen player, so all four cells remain.
        Assert.Equal((false, 4), (Match.playersSave[master.Id].isLife, LiveRanking.Count()));
        Assert.True(Stored(room)!.playerScores[Bot].scores > 9000);
    }

    /// <summary>
    /// "gone" cuts the link and "silent" swaps in one whose calls never finish; the other rows go
    /// through Lie, which fills in ROOM, ME and the quotes. They hold wrong types, nulls, a forged
    /// own score, and half a surrogate pair, which the verbatim strings leave as an escape for the
    /// JSON reader.
    /// </summary>
    [Theory]
    [InlineData("gone")]
    [InlineData("silent")]
    [InlineData("null")]
    [InlineData("{'roomId':'ROOM','max':2,'playerScores':7,'playerChats':{'ME':[]}}")]
    [InlineData("{'roomId':'ROOM','max':2,'playerScores':{'a':null},'players':null}")]
    [InlineData("{'roomId':'ROOM','max':2,'playerScores':{'ME':{'playerId':'ME','scores':999999,'isLife':true}}}")]
    [InlineData(@"{'roomId':'ROOM','max':2,'playerScores':{'a':{'playerName':'\ud800'}},'playerChats':{'ME':{'message':'\ud800'}}}")]
    [InlineData(@"{'roomId':'ROOM','max':2,'playerScores':{'\ud800':{}},'playerChats':{'\ud800':{}}}")]
    public void Whatever_the_server_does_the_match_ends_with_what_is_known(string server)
    {
        Duel(out _).Post(40);
        // Two frames let the rival's 40 arrive before the server goes bad, so that score is what
        // the match knows and must rank in every row.
        flight.Run(2);
        if (server == "gone")
            service.Link.Down = true;
        else if (server == "silent")
            OnlineServer.Use(new SilentLink(service.Link.Player));
        else
            Lie(server);
        Match.PostSore();
        flight.Run(Second);
        Assert.Equal([new("Other", 40, true, false, false), new(PVPManager.myName, GP_Datas.pvpScores, false, false, true)], Lose());
    }

    [Fact]
    public void A_server_that_has_forgotten_the_player_takes_no_name_from_the_ranking()
    {
        Duel(out _);
        // Id and name are read before the sign-out, to be compared with what is left of them after
        // it.
        var (id, name) = (PVPManager.idMine, PVPManager.myName);
        ServiceManager.Instance.SignOut();
        flight.Run(Second);
        Match.PostSore();
        Assert.Equal((id, name, 2), (PVPManager.idMine, Lose().Single(row => row.Mine).Name, RunFigures.Current.Ranking.Count));
    }

    [Fact]
    public void Who_has_lost_the_room_for_good_is_told_in_the_battle_and_at_its_end()
    {
        Duel(out var room);
        service.Operator.Delete(PVPManager.pathRooms + room);
        var notice = LanguageManager.GetText("txt_versus_lostroom");
        Await(() => TextsOf(Scenes.First<FloatingText>()).Contains(notice));
        Lose();
        Assert.Contains(notice, TextsOf(Scenes.First<BoardEndGamePVP>()));
    }

    [Fact]
    public void The_emoji_tray_sends_a_face_or_closes_at_a_press_beside_it()
    {
        Duel(out var room);
        flight.Run(Second);
        Tap(3.6f, 9);
        Assert.NotNull(Scenes.First<PopupMessage>());
        Tap(0, -3);
        Assert.Null(Scenes.First<PopupMessage>());

        Tap(3.6f, 9);
        Tap(-4.6f, 7.6f);
        Assert.Equal("<sprite=10>", Stored(room)!.playerChats[PVPManager.idMine].message);

        // Turns a point of the game world into a screen position and holds the button there for
        // three frames, then releases it for three, so the game sees a full press.
        void Tap(float x, float y)
        {
            var place = GesturesManager.Instance!.listCameras[0].ToScreen(new Vector3(x, y, 0));
            for (var frame = 0; frame < 6; frame++)
                flight.Host.Frame(new Devices { Pointer = place, Left = frame < 3 });
        }
    }

    [Fact]
    public void Without_a_room_the_ranking_is_the_own_result()
    {
        Sit(2);
        Rival(2);
        Await(() => LoadingManager.Current == LoadingManager.Scene.Loading);
        // The room is left once loading has begun, so the battle still starts, but without a room
        // to rank.
        PVPManager.LeaveRoom();
        TakeOff();
        Assert.True(Assert.Single(Lose()).Mine);
    }

    [Fact]
    public void A_lost_focus_does_not_pause_and_the_pause_board_leaves_the_room()
    {
        var rival = Duel(out var room);
        flight.Run(Second);
        flight.Host.Frame(new Devices { NoFocus = true });
        flight.Run(2);
        Assert.Equal(GameState.Playing, GP_States.gameState);

        flight.Post(EventID.OnEscape);
        flight.Run(2);
        Scenes.First<Board_Pause>()!.OnPressedButtonExitPVP();
        // The exit button only asks; the room is left after this confirmation.
        Popup_Notices.Shared.OnPressedButtonConfirm();
        Await(() => BoardManager.currentBoard == BoardID.BoardHome);
        Assert.Equal([rival.Id], Stored(room)!.players.Keys);
    }

    /// <summary>A server that is there, and never answers.</summary>
    sealed class SilentLink(Account? player) : ILink
    {
        /// <summary>
        /// Nothing ever completes this source, so all calls share one task that stays pending.
        /// </summary>
        readonly Task<Answer> never = new TaskCompletionSource<Answer>().Task;

        public bool IsUp => true;
        public Account? Player => player;
        public DateTime UtcNow => default;

        /// <summary>
        /// Handlers are accepted and dropped, so no change is ever reported.
        /// </summary>
        public event Action<string, long, Json>? Changed { add { } remove { } }

        public Task<Answer> SignIn(string? key) => never;
        public Task<Answer> Get(string path) => never;
        public Task<Answer> Top(string path, string property, int count) => never;
        public Task<Answer> Set(string path, Json value) => never;
        public Task<Answer> Delete(string path) => never;
        public Task<Answer> Watch(string path) => never;
        public Task<Answer> Unwatch(string path) => never;
        public void SignOut() { }
        public void Dispose() { }
    }
}
