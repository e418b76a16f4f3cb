using Quorvane.Campaign;
using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Enemies;
using Quorvane.Shell;
using Quorvane.Ship;

namespace Quorvane.Stage;

/// <summary>Notices when a stage is cleared, flies the ship out, and settles the run.</summary>
public sealed class GP_Endgame : Component
{
    const float Calm = 4, FlyOutLimit = 4, FlyOutTo = 15, FlyOutGain = 0.5f, LeaveAfter = 1.5f, FadeSpeed = 6;

    /// <summary>An enemy that is switched off for so long has got lost and holds nothing up.</summary>
    const float LostAfter = 1;

    public SceneObject player = null!;
    public GP_Display gpDisplay = null!;
    public GP_Manager gP_Manager = null!;

    readonly Dictionary<SceneObject, float> offSince = [];
    readonly List<Collider> colliders = [];

    /// <summary>How the run ends, from the moment that is certain until it is written down.</summary>
    bool? decided;
    bool settled;
    Routine checkEndgameCoroutine, movePlayer, flyOutLimit;

    public void StartCheckEndgame(Action endAction)
    {
        checkEndgameCoroutine.Stop();
        checkEndgameCoroutine = StartRoutine(CheckEndgame(endAction));
    }

    // The run is over once it is decided: whoever closes the window after the last enemy keeps what it has brought.
    public override void OnQuit()
    {
        if (decided is not { } victory || GameMode.playMode == PlayMode.PVP)
            return;
        var loose = new List<Item_Movement>();
        Scenes.All(loose);
        foreach (var item in loose)
            item.Hurry();
        Record(victory);
    }

    /// <summary>Pays the run and writes what the results screen shows. The first result is the only one. Versus pays nothing.</summary>
    public void SettleRun(bool victory)
    {
        if (settled)
            return;
        (settled, decided) = (true, null);
        RunFigures.Current.EndRun(victory, GP_Setup.stageIndex, GP_Setup.stageMode);
        if (GameMode.playMode == PlayMode.PVP)
            return;
        Board_Endgame.victory = victory;
        Board_Endgame.killCount = GP_Datas.killCount;
        Board_Endgame.countEnemies = GP_Datas.Instance.countEnemies;
        Board_Endgame.stageIndex = GP_Setup.stageIndex;
        Board_Endgame.stageMode = GP_Setup.stageMode;
        Board_Endgame.coinRewarded = GP_Datas.coinCount;
        Board_Endgame.droneExpRewarded = GP_Datas.droneExpRewarded;
        Board_Endgame.countDroneCard = GP_Datas.countDroneCard;
        Board_Endgame.listUseItems = GP_Datas.listUseItems;
        RunSettlement.Settle();
    }

    IEnumerable<Wait> CheckEndgame(Action endAction)
    {
        while (GP_States.gameState != GameState.Playing || !IsClear())
            yield return Wait.Frame;

        colliders.Clear();
        player.GetAll(colliders, true);
        foreach (var collider in colliders)
            if (collider.Object == player)
                collider.Enabled = false;
        var victory = IsWon();
        if (player.Get<IHealth>()?.GetCurrentHealth() != 0)
            player.GetInParents<IPlayer>()?.SetVictory();
        else
            victory = false;

        decided = victory;
        gpDisplay.HidePause();
        gP_Manager.gpController.WakeUp();
        GP_Time.SetPace(1);
        yield return Wait.Seconds(Calm);
        while (Exists(MapController.Instance) && MapController.Instance!.bootsFast)
            yield return Wait.Frame;
        if (GP_States.gameState == GameState.Endgame)
            yield break;

        endAction();
        gpDisplay.SetEndgame(victory);
        MoveOutPlayer(GameMode.playMode == PlayMode.PVP ? () => OpenBoardPVP(victory) : () => OpenBoardVictory(victory));
        if (victory)
            AudioManager.PlayMusic(AllClipName.None, false, true);
    }

    /// <summary>Whether nobody is left to fight; forgets enemies that are gone without having said so.</summary>
    bool IsClear()
    {
        var active = GP_Datas.Instance.listActiveEnemies;
        for (var i = active.Count - 1; i >= 0; i--)
        {
            var enemy = active[i];
            if (Exists(enemy) && enemy.ActiveInTree)
                offSince.Remove(enemy);
            else if (!Exists(enemy) || Time.Now - (offSince.TryGetValue(enemy, out var since) ? since : offSince[enemy] = Time.Now) >= LostAfter)
                active.RemoveAt(i);
        }
        return active.Count == 0;
    }

    static bool IsWon()
    {
        var record = GP_Datas.Instance;
        return GameMode.playMode switch
        {
            PlayMode.Normal => Board_Endgame.GetMissionCompleted(GP_Datas.killCount, record.countEnemies) >= 0,
            PlayMode.Challange when GameMode.indexChallange == 1 => record.supplyGetCount >= record.supplyCount,
            _ => true,
        };
    }

    void MoveOutPlayer(Action gameEnded)
    {
        movePlayer.Stop();
        flyOutLimit.Stop();
        movePlayer = StartRoutine(FlyOut(gameEnded));
        flyOutLimit = StartRoutine(LimitFlyOut(gameEnded));
    }

    IEnumerable<Wait> LimitFlyOut(Action gameEnded)
    {
        yield return Wait.RealSeconds(FlyOutLimit);
        movePlayer.Stop();
        gameEnded();
    }

    IEnumerable<Wait> FlyOut(Action gameEnded)
    {
        yield return Wait.Seconds(1);
        AudioManager.PlayOneShot(AllClipName.Sfx_Flying);
        var target = player.Position with { Y = FlyOutTo };
        for (var speed = 1f; !Maths.Same(player.Position, target); speed += FlyOutGain)
        {
            player.Position = Maths.MoveTowards(player.Position, target, speed * Time.Delta);
            yield return Wait.Frame;
        }
        flyOutLimit.Stop();
        gameEnded();
    }

    void OpenBoardPVP(bool victory)
    {
        Log.Message("On win game PVP");
        SettleRun(victory);
        gP_Manager.OpenEndgame();
    }

    void OpenBoardVictory(bool victory)
    {
        StopRoutines();
        if (Record(victory))
            Delay(nameof(OpenEndgame), LeaveAfter);
        else
            FadeScreen.Hide(LoadingManager.ReloadScene, FadeSpeed);
    }

    /// <summary>Keeps the progress and settles the run; false if another wave of the boss fight follows.</summary>
    bool Record(bool victory)
    {
        decided = null;

        // The next stage opens even if too few enemies were shot down.
        if (GameMode.IsCampaign && GP_Setup.stageIndex == Stage_Datas.StageTarget
            && Stage_Datas.StageTarget < ZoneGates.StageOf(Stage_Datas.ZoneUnlocked))
            Stage_Datas.StageTarget++;
        Board_Home.VictoryCount = victory ? Board_Home.VictoryCount + 1 : 0;

        if (victory && GameMode.waveIndex < Map_Get_Datas.GetNumberWaves() - 1)
        {
            GameMode.waveIndex++;
            return false;
        }
        SettleRun(victory);
        return true;
    }

    void OpenEndgame() => gP_Manager.OpenEndgame();
}
