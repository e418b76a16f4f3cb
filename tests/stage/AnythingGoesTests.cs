using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Ship;
using Quorvane.Stage;

namespace Quorvane.Tests.Stage;

/// <summary>Lets everything happen at every moment, and then expects a battle that can be played on or that ends.</summary>
[Collection("Host")]
public class AnythingGoesTests
{
    static readonly RunOptions[] modes = [new() { Stage = 3 }, new() { Boss = 2 }, new() { Challenge = 0 }, new() { Survival = true }];
    static readonly Key[] keys = [Key.Escape, Key.Escape, Key.Q, Key.W, Key.E];
    static readonly int[] items = [70004, 70005, 70006, 71001, 71003];

    Flight flight = null!;
    Devices hand;
    int wrongFrames;

    [Fact]
    public void A_battle_comes_through_all_that_players_and_enemies_do_in_any_order()
    {
        for (var seed = 34; seed < 46; seed++)
        {
            var random = new Random(seed);
            (flight, hand, wrongFrames) = (new Flight(modes[seed % modes.Length] with { Preset = "everything" }, ignoresDevices: false), default, 0);
            flight.Start();
            for (var i = 0; i < 40 && IsInBattle; i++)
            {
                Do(random);
                Run(random.Next(1, random.Next(2) == 0 ? 4 : 60), seed);
            }
            for (var i = 0; i < 40 && IsInBattle && !IsWell; i++)
                PlayOn(seed);
            Assert.True(!IsInBattle || IsWell, $"seed {seed}: {GP_States.gameState} at pace {Time.Scale}");
            Assert.Equal([], Log.Errors);
        }
    }

    static bool IsInBattle => Scenes.Index == (int)LoadingManager.Scene.Game;
    static bool IsOffered => BoardManager.currentBoard == BoardID.BoardReborn;
    Player_Controller Ship => flight.Ship.Get<Player_Controller>()!;
    bool IsAlive => Ship.playerHealthScript.isAlive;

    bool IsWell => GP_States.gameState == GameState.Playing && Time.Scale > 0.9f && Ship.playerIngameScript.IsAttacking
        && Ship.boxPlayer.Enabled && !Ship.playerHealthScript.Invincible && !GP_Datas.Instance.isUsingSkill && !GP_Datas.Instance.isTransforming;

    void Do(Random random)
    {
        var mayBeHit = IsAlive && Time.Scale > 0;
        switch (random.Next(12))
        {
            case 0 or 1: (hand.Left, hand.Pointer) = (true, new Vector2(random.Next(250, 830), random.Next(200, 1500))); break;
            case 2 or 3: hand.Left = false; break;
            case 4 or 5: Press(keys[random.Next(keys.Length)]); break;
            case 6: Scenes.First<GP_UI>()!.OnPressButtonChangeTypePlayer(); break;
            case 8 when mayBeHit: flight.Post(EventID.EMPAttack); break;
            case 9 when mayBeHit: flight.Post(EventID.CollectItems, PoolingManager.GetObject(items[random.Next(items.Length)])); break;
            case 7: GP_Datas.allAbilities.Add(RunAbility.ExtraLife); break;
            case 10 when mayBeHit:
                var blast = random.Next(2) == 0;
                for (var hits = random.Next(1, 4); hits > 0; hits--)
                    flight.Ship.Get<IDamageable>()!.TakeDamage(new Damager(1e6f), blast);
                break;
            case 11 when Time.Scale > 0 && random.Next(3) == 0: flight.Post(EventID.ChallangeFailedEvent); break;
        }
    }

    /// <summary>What a player does who wants to go on: leaves the pause, takes the continue, and holds the ship.</summary>
    void PlayOn(int seed)
    {
        hand.Left = false;
        Run(IsOffered ? 35 : 2, seed);
        if (BoardManager.currentBoard == BoardID.BoardPause)
            Press(Key.Escape);
        if (IsOffered)
            flight.Post(EventID.OnReborn);
        if (IsOffered)
            flight.Post(EventID.CloseBoard, BoardID.BoardReborn);
        (hand.Left, hand.Pointer) = (true, new Vector2(540, 500));
        for (var i = 0; i < 100 && IsInBattle; i++)
        {
            Player_Health.CurrentHealth = IsAlive ? Player_Health.StartHealth : 0;
            Run(1, seed);
        }
    }

    void Press(Key key)
    {
        hand.Keys.Set(key, true);
        flight.Host.Frame(hand);
        hand.Keys = default;
        flight.Host.Frame(hand);
    }

    void Run(int frames, int seed)
    {
        for (var i = 0; i < frames && IsInBattle; i++)
        {
            flight.Host.Frame(hand);
            wrongFrames = IsInBattle && LooksWrong() ? wrongFrames + 1 : 0;
            Assert.True(wrongFrames < 4, $"seed {seed}, frame {Time.Frame}: the ship looks safe and is not, or the other way round");
        }
    }

    /// <summary>What is drawn solid and without a shield can be hit, and nothing else.</summary>
    bool LooksWrong()
    {
        if (GP_States.gameState != GameState.Playing || Time.Scale == 0 || !IsAlive || Ship.playerHealthScript.IsVictory
            || Ship.playerIngameScript.currentPlayer is not { } weapon)
            return false;
        var skills = Ship.playerAbilityScript;
        var looksSafe = weapon.GetInChildren<Animator>()!.Alpha < 1
            || skills.shieldObject.ActiveInTree || skills.shieldDroidObject101.ActiveInTree || skills.shieldDroidObject103.ActiveInTree;
        return looksSafe == (Ship.boxPlayer.Enabled && !Ship.playerHealthScript.Invincible);
    }
}
