using Quorvane.Core;
using Quorvane.Data;

namespace Quorvane.Stage;

/// <summary>
/// The record of the run in progress. What is static outlives the scene: a boss fight loads the battle anew
/// for each wave and goes on counting.
/// </summary>
public sealed class GP_Datas : Component
{
    /// <summary>How often each ability of a run counts, however often it was picked.</summary>
    public static readonly int[] limitOfAbilities =
        [1, 3, 2, 3, 2, 2, 1, 5, 1, 1, 1, 6, 2, 1, 1, 1, 1, 1, 1, 1, 1, 3, 1, 2, 3, 1, 1, 2];

    static GP_Datas? instance;

    /// <summary>Continues offered in this run.</summary>
    public static int countReborn;

    /// <summary>Extra lives used up in this run.</summary>
    public static int rebornNow;

    public static int killCount, coinCount, droneExpRewarded, pvpScores;
    public static int countDroneCard;
    public static bool luckyStar;

    /// <summary>Battle items taken into the run. Who uses one up clears its flag.</summary>
    public static readonly bool[] listUseItems = new bool[4];

    /// <summary>Overdrive charges of the run, and how many of them come from the player's own stock.</summary>
    public static int countOverdrive, realCountOverdrive;

    /// <summary>Abilities picked for the run, one entry a pick. The screens that prepare a run empty it.</summary>
    public static readonly List<int> allAbilities = [];

    /// <summary>Defeats in a row on the same stage and mode; -1 after a victory.</summary>
    public static int countDefeat = -1;
    public static int oldStageIndex = -1, oldStageMode = -1;

    /// <summary>Game time at which the skill of each drone slot is ready again.</summary>
    public static readonly float[] timeDroneAbilityReady = new float[2];

    /// <summary>Hear the new number after each kill and each supply taken.</summary>
    public Action<int>? eventKillEnemy, eventGetSupply;

    /// <summary>Root of the player's ship; enemies and drops aim at it.</summary>
    public SceneObject player = null!;

    public int supplyCount, supplyGetCount;

    /// <summary>Enemies of the stage that count for its missions, all of them, and those released so far.</summary>
    public int countEnemies, countAllEnemies, spawnCount;

    public bool isTransforming, isLockChange, isUsingSkill;

    /// <summary>Super power-ups no longer drop; drone cards may drop.</summary>
    public bool lockItemSuper, startDropCard;

    /// <summary>Enemies released and not yet back in the pool.</summary>
    public readonly List<SceneObject> listActiveEnemies = [];

    public static GP_Datas Instance
    {
        get
        {
            if (!Exists(instance))
                instance = Scenes.First<GP_Datas>() ?? new SceneObject(nameof(GP_Datas)).Add<GP_Datas>();
            return instance!;
        }
    }

    /// <summary>Continues that a run may take, by VIP level; -1: any number.</summary>
    public static int maxCountReborn => GameDatas.PlayerVipLevel switch { < 1 => 3, < 8 => 6, _ => -1 };

    public static bool IsShipAlive => Exists(Instance.player) && Instance.player.Get<IAlive>() is { } ship && ship.IsAlive();

    /// <summary>Whether the latest run was of that stage and took an item along.</summary>
    public static bool TookItem(int stage) => oldStageIndex == stage && Array.IndexOf(listUseItems, true) >= 0;

    /// <summary>How often an ability of the run counts.</summary>
    public static int GetNumberAbility(int abilityIndex)
    {
        var count = 0;
        foreach (var ability in allAbilities)
            if (ability == abilityIndex)
                count++;
        return Math.Min(count, limitOfAbilities[abilityIndex]);
    }

    public static bool IsDroneAbilityReady(int slot) => Time.Now > timeDroneAbilityReady[slot];
    public static void SetDroneSkillTimeReload(int slot, float cooldown) => timeDroneAbilityReady[slot] = Time.Now + cooldown;

    /// <summary>Starts a new record, or goes on with that of the fight wave before.</summary>
    public void Init()
    {
        Log.Message("INIT DATAS");
        if (!GameMode.IsLaterBossWave)
            StartRun();

        Array.Clear(timeDroneAbilityReady);
        isUsingSkill = false;
        this.RegisterListener(EventID.OnSpawnEnemy, OnSpawnEnemy);
        this.RegisterListener(EventID.OnPoolEnemy, OnPoolEnemy);
        this.RegisterListener(EventID.OnEnemyDie, OnEnemyDie);
        this.RegisterListener(EventID.GetSupply, OnGetSupply);
    }

    void StartRun()
    {
        countReborn = killCount = pvpScores = coinCount = droneExpRewarded = countDroneCard = rebornNow = 0;
        luckyStar = lockItemSuper = startDropCard = false;

        if (countDefeat == -1 || oldStageIndex != GP_Setup.stageIndex || oldStageMode != GP_Setup.stageMode)
        {
            oldStageIndex = GP_Setup.stageIndex;
            oldStageMode = GP_Setup.stageMode;
            countDefeat = 0;
        }

        for (var i = 0; i < listUseItems.Length; i++)
            listUseItems[i] = TakeItem(i);
        if (GP_Tutorials.IndexTutorial == LessonStep.TakeItem && GP_Tutorials.Advance())
            Stage_Datas.SetItemSelected(2, false);

        // The first touch skill is a gift.
        var charges = GameDatas.OverDrive;
        if (charges == 0 && !GP_Tutorials.TouchSkillDone.IsSet)
            charges = 1;
        countOverdrive = realCountOverdrive = Math.Min(charges, GP_Setup.maxCountOverDrive);
    }

    static bool TakeItem(int item)
    {
        if (!Stage_Datas.IsItemSelected(item) || Stage_Datas.GetItemCount(item) <= 0)
            return false;
        Stage_Datas.SetItemCount(item, Stage_Datas.GetItemCount(item) - 1);
        return true;
    }

    void OnSpawnEnemy(object? enemy)
    {
        if (enemy is SceneObject found && !listActiveEnemies.Contains(found))
            listActiveEnemies.Add(found);
    }

    void OnPoolEnemy(object? enemy)
    {
        if (enemy is SceneObject found)
            listActiveEnemies.Remove(found);
    }

    void OnEnemyDie(object? enemy)
    {
        var id = (enemy as SceneObject)?.Get<IPooling>()?.GetID() ?? 0;
        if (id < 1)
            return;
        killCount++;
        pvpScores += Enemy_Data_Balance.GetPVPScore(id);
        eventKillEnemy?.Invoke(killCount);
        droneExpRewarded += Enemy_Data_Balance.GetBonusExp(id);
    }

    void OnGetSupply(object? _) => eventGetSupply?.Invoke(++supplyGetCount);

    [ProcessReset]
    static void ResetStatics()
    {
        instance = null;
        countReborn = rebornNow = killCount = coinCount = droneExpRewarded = pvpScores = 0;
        countDroneCard = countOverdrive = realCountOverdrive = 0;
        luckyStar = false;
        countDefeat = oldStageIndex = oldStageMode = -1;
        Array.Clear(listUseItems);
        Array.Clear(timeDroneAbilityReady);
        allAbilities.Clear();
    }
}
