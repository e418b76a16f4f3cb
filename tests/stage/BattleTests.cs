using Quorvane.Campaign;
using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Stage;

namespace Quorvane.Tests.Stage;

[Collection("Host")]
public class BattleTests
{
    [Theory]
    [InlineData(4)]
    [InlineData(85)]
    public void The_same_seed_and_input_give_the_same_run_with_and_without_a_picture(int stage)
    {
        Assert.Equal(Fly(false), Fly(true));

        List<int> Fly(bool hasPicture)
        {
            var flight = new Flight(new RunOptions { Stage = stage, Preset = "veteran", Pilot = true }, hasPicture);
            var states = new List<int>();
            for (var i = 0; i < 30; i++)
            {
                flight.Run(99);
                flight.Host.Frame(default, hasPicture);
                states.Add(Flight.State());
            }
            return states;
        }
    }

    [Fact]
    public void The_first_stage_teaches_and_is_won_by_a_pilot_who_does_as_told()
    {
        var flight = new Flight(new RunOptions { Stage = 0, Pilot = true });
        Assert.True(flight.Host.RunUntil(() => RunFigures.Current.Decided, 20_000));
        Assert.Equal(("victory", 1), (RunFigures.Current.Outcome, Stage_Datas.StageTarget));
        Assert.Equal([], Log.Errors);
    }

    [Theory]
    [InlineData(50)]
    [InlineData(80)]
    [InlineData(130)]
    public void The_first_stage_is_won_by_sweeping_left_and_right(int frames)
    {
        // Now and then the finger is lifted, as the lessons ask.
        var script = new List<string>();
        for (var (turn, start) = (0, 200); start < 20_000; turn++, start += frames)
        {
            var x = turn % 2 == 0 ? 3.5f : -3.5f;
            if (turn % 8 == 0)
                script.AddRange([$"{start} up", $"{start += 20} down {-x} -6"]);
            script.Add($"{start + 1} move {x} -6 {frames - 2}");
        }
        var flight = new Flight(new RunOptions { Stage = 0 }, script: script);
        GameDatas.TypeControl = 0; // the ship flies to the finger
        flight.Start();
        Assert.True(flight.Host.RunUntil(() => RunFigures.Current.Decided || !GP_Datas.IsShipAlive, 20_000));
        Assert.True(RunFigures.Current.Outcome == "victory", $"lost {RunFigures.Current.DamageTaken} by frame {Time.Frame}");
    }

    [Theory]
    [InlineData(1, 0)]
    [InlineData(2, 1)]
    [InlineData(3, 7)]
    public void Whatever_is_pressed_the_run_goes_on_and_ends(int seed, int stage)
    {
        var flight = new Flight(new RunOptions { Stage = stage, Pilot = true }, script: RandomPresses(new Random(seed), 10_000));
        Assert.True(flight.Host.RunUntil(() => RunFigures.Current.Decided, 108_000));
        Assert.Equal([], Log.Errors);
    }

    [Fact]
    public void A_lost_ship_comes_back_once_for_free_twice_for_gems_and_then_no_more()
    {
        GameDatas.Gems = 0;
        var flight = new Flight(new RunOptions { Stage = 3 }).Start();
        GameDatas.Gems = 200;
        foreach (var left in new[] { 200, 140, 50 })
        {
            flight.KillShip();
            Assert.True(flight.Host.RunUntil(() => BoardManager.currentBoard == BoardID.BoardReborn, 200));
            var board = Scenes.First<Board_Reborn>()!;

            Assert.True(AudioManager.Pause);

            // Whoever still wants to pause the lost battle gives nothing up.
            board.Escape();
            flight.Run(35);
            Assert.Equal(BoardID.BoardReborn, BoardManager.currentBoard);
            board.GetInChildren<Button>()!.OnButtonDown(default);
            board.GetInChildren<Button>()!.OnButtonUp(null, default);
            flight.Run(2);
            Assert.Equal((GameState.Playing, left, true, false),
                (GP_States.gameState, GameDatas.Gems, flight.Ship.Get<IAlive>()!.IsAlive(), AudioManager.Pause));
        }
        flight.KillShip();
        flight.Run(200);
        Assert.Equal((true, "defeat", GameState.Endgame), (RunFigures.Current.Decided, RunFigures.Current.Outcome, GP_States.gameState));
    }

    [Theory]
    [InlineData(AllClipName.Bgm_Game3, AllClipName.Bgm_Game3)]
    [InlineData(AllClipName.None, AllClipName.Bgm_Game2)]
    public void A_continue_brings_the_music_back_or_leaves_the_piece_that_began_meanwhile(AllClipName before, AllClipName after)
    {
        var flight = new Flight(new RunOptions { Stage = 3, Preset = "veteran" }).Start();
        flight.KillShip();
        AudioManager.PlayMusic(before, false, true);
        Assert.True(flight.Host.RunUntil(() => BoardManager.currentBoard == BoardID.BoardReborn, 200));
        AudioManager.PlayMusic(AllClipName.Bgm_Game2, false, true);
        flight.Post(EventID.OnReborn);
        Assert.Equal(after, AudioManager.currentMusic);
    }

    [Fact]
    public void A_wanted_screen_opens_in_the_run_named_beside_it_or_is_refused()
    {
        var flight = new Flight(new RunOptions { Boss = 2, Preset = "everything", Board = "BoardPause" });
        Assert.True(flight.Host.RunUntil(() => BoardManager.currentBoard == BoardID.BoardPause, 600));
        Assert.Equal(PlayMode.FightBoss, GameMode.playMode);
        Assert.Contains("BoardHome", Launch.Begin(new RunOptions { Stage = 3, Board = "BoardHome" }));
    }

    [Fact]
    public void An_enemy_that_got_lost_holds_no_victory_up()
    {
        var flight = new Flight(new RunOptions { Stage = 3, Preset = "veteran", Invincible = true }).Start();
        Quorvane.Enemies.MapController.Instance!.SetSpawnEnemy(false);
        var (gone, hidden) = (new SceneObject("gone"), new SceneObject("hidden"));
        flight.Post(EventID.OnSpawnEnemy, gone);
        flight.Post(EventID.OnSpawnEnemy, hidden);
        gone.Destroy();
        hidden.SetActive(false);
        flight.Post(EventID.SpawnEndedEvent);
        Assert.True(flight.Host.RunUntil(() => RunFigures.Current.Decided, 900));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(900)]
    public void A_defeat_while_the_cleared_stage_comes_to_rest_is_the_only_result(int frames)
    {
        var flight = new Flight(new RunOptions { Stage = 3, Preset = "veteran" }).Start();
        flight.Post(EventID.SpawnEndedEvent);
        flight.Run(60);
        var target = Stage_Datas.StageTarget;
        flight.Post(EventID.ChallangeFailedEvent);
        flight.Post(EventID.OnPlayerDie);
        var settlement = RunSettlement.Last;
        flight.Run(frames);
        flight.Host.Close();
        Assert.Same(settlement, RunSettlement.Last);
        Assert.Equal(("defeat", target, GP_Datas.countReborn), (RunFigures.Current.Outcome, Stage_Datas.StageTarget, 0));
    }

    [Fact]
    public void A_lost_battle_stays_in_the_picture_until_the_fade_has_covered_it()
    {
        var flight = new Flight(new RunOptions { Stage = 3, Preset = "veteran" }).Start();
        var (enemies, map) = (GP_Datas.Instance.listActiveEnemies, Quorvane.Enemies.MapController.Instance!);
        Assert.True(flight.Host.RunUntil(() => enemies.Count > 0, 900));
        flight.Post(EventID.OnExitReborn);
        (float, bool, bool)? left = null;
        LoadingManager.Leaving += () => left ??= (FadeScreen.instance!.fadeRenderer!.Color.A, map.ActiveInTree, enemies.Exists(enemy => enemy.ActiveInTree));
        Assert.True(flight.Host.RunUntil(() => !map.ActiveInTree, 200));
        Assert.Equal((Color.White.A, false, false), left);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(45)]
    public void Closing_the_window_after_the_last_enemy_keeps_the_run_and_the_coins_on_their_way(int frames)
    {
        var flight = new Flight(new RunOptions { Stage = 3, Preset = "veteran" }).Start();
        flight.Post(EventID.SpawnEndedEvent);
        flight.Run(200);
        for (var i = 0; i < 5; i++)
            Items_Manager.BurstTo(70002, new Vector2(4, 9), new Vector2(4, 9));
        flight.Run(frames);
        Assert.Equal(frames > 40, GP_States.gameState == GameState.Endgame);
        var (before, saved) = (GP_Datas.coinCount, GameDatas.Coins);
        flight.Host.Close();
        Assert.True(GP_Datas.coinCount > before);
        Assert.True(GameDatas.Coins >= saved + GP_Datas.coinCount);
    }

    static List<string> RandomPresses(Random random, int count)
    {
        string[] keys = ["Escape", "Escape", "Space", "Enter", "Q", "W", "E", "Tab"];
        var lines = new List<string>(count);
        for (long i = 0, frame = 100; i < count; i++, frame += random.Next(1, 8))
        {
            var place = $"{random.NextDouble() * 10.6 - 5.3:0.0} {random.NextDouble() * 19 - 9.5:0.0}";
            lines.Add(frame + " " + random.Next(10) switch
            {
                < 3 => "tap " + place,
                < 5 => "down " + place,
                < 7 => $"move {place} {random.Next(30)}",
                7 => "up",
                8 => random.Next(2) == 0 ? "down2 " + place : "up2",
                _ => "key " + keys[random.Next(keys.Length)],
            });
        }
        return lines;
    }
}
