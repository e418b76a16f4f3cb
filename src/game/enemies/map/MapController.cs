using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Stage;

namespace Quorvane.Enemies;

/// <summary>
/// The map of the running stage: it stacks the layouts, scrolls everything, rushes during a speed boost,
/// adds one layout after the other in the endless modes, and shows the gate at the end.
/// </summary>
public sealed class MapController : Component
{
    public const float LoopScale = 0.0343f;
    const float TileHeight = 20.48f, TileCount = 3, WaveSpeed = 1.4f;
    const float RushFactor = 3, CalmRate = 10, GateHeight = 20;

    static readonly AllClipName[] endlessMusic =
        [AllClipName.Bgm_Game1, AllClipName.Bgm_Game2, AllClipName.Bgm_Game3, AllClipName.Bgm_Game4, AllClipName.Bgm_Game5, AllClipName.Bgm_Game6,
            AllClipName.Bgm_Game7];

    /// <summary>The map of the running stage; the newest one counts.</summary>
    public static MapController? Instance;

    public List<BackgroundLoop> backgroundLoops = [];

    /// <summary>Children that are there from the start are tiles, and come round again.</summary>
    public List<MapLayer> allMoveLayers = [];
    public MapLayer enemyParentMove = null!;
    public SceneObject parentWaves = null!, bootsFastEffect = null!, parentMaps = null!, parentSpeedBoost = null!, finishObj = null!;

    /// <summary>Where the next layout is put.</summary>
    public Vector3 startPosition;

    /// <summary>Layouts to stack instead of those that the run asks for.</summary>
    public int[]? listWaves;

    /// <summary>Whether flying machines cast shadows here.</summary>
    public bool hasGround = true;

    /// <summary>Speed of the whole map; 0 stops it.</summary>
    public float multipleSpeed = 1;

    /// <summary>A speed boost is running.</summary>
    public bool bootsFast;

    readonly List<SceneObject> tiles = [];
    int[] listSpawnEndless = [];
    Voice? audioBoostSpeed;
    Routine onEndBootsFast;
    float speedToSpawnEnemy, speedBootsFast;

    /// <summary>Layouts added so far in an endless mode; enemies grow with it.</summary>
    public int IndexWaveEndLess { get; set; }

    public static int WavesSoFar => Exists(Instance) ? Instance!.IndexWaveEndLess : 0;
    public static bool IsRushing => Exists(Instance) && Instance!.bootsFast;
    public static SceneObject? Ground => Exists(Instance) ? Instance!.parentMaps : null;
    public static bool HasGround => !Exists(Instance) || Instance!.hasGround;

    public override void OnCreate() => Instance = this;

    public override void OnStart()
    {
        Stockpile.LayCommon();
        foreach (var layer in allMoveLayers)
            for (var i = 0; i < layer.parentLayer.ChildCount; i++)
                tiles.Add(layer.parentLayer.Child(i));

        if (RunKind.Current.Chain is { } chain)
        {
            listSpawnEndless = chain();
            Stockpile.LayFor(listSpawnEndless);
            this.RegisterListener(EventID.WaveEndedEvent, OnWaveEnded);
            this.RegisterListener(EventID.OnEnemyDie, OnEnemyDie);
            AddEndlessWave();
        }
        else
            StackWaves();

        var record = GP_Datas.Instance;
        record.countEnemies = Stage_Get_Datas.GetCountEnemies(GP_Setup.stageIndex);
        record.countAllEnemies = Stage_Get_Datas.GetCountAllEnemies(GP_Setup.stageIndex);
        if (GameMode.playMode == PlayMode.Challange)
            record.supplyCount = Stage_Get_Datas.GetCountSupply();
        this.RegisterListener(EventID.OnVictory, CallFinish);
    }

    public override void OnFrame()
    {
        var f = multipleSpeed * Time.Delta;
        foreach (var layer in allMoveLayers)
            Lower(layer.parentLayer, f * layer.speed * speedBootsFast);
        foreach (var loop in backgroundLoops)
            loop.renderer.Offset += new Vector2(0, f * loop.speed * speedBootsFast * LoopScale);
        speedBootsFast = bootsFast ? RushFactor : Maths.MoveTowards(speedBootsFast, 1, CalmRate * Time.Delta);
        if (!bootsFast)
            Lower(enemyParentMove.parentLayer, f * enemyParentMove.speed * speedToSpawnEnemy * Enemy_Get_Datas.speedSpawnEnemy * WaveSpeed);

        foreach (var tile in tiles)
            if (tile.Position.Y < -TileHeight)
                Lower(tile, -TileHeight * TileCount);
    }

    public override void OnDestroy() => AudioManager.Stop(audioBoostSpeed, AllClipName.Sfx_SpeedBoost);

    /// <summary>Lets the layouts come down, or holds them; the scenery moves in any case.</summary>
    public void SetSpawnEnemy(bool active) => speedToSpawnEnemy = active ? 1 : 0;

    /// <summary>Rushes on for that many seconds, without enemies.</summary>
    public void BootsFast(float time)
    {
        bootsFastEffect.SetActive(true);
        bootsFast = true;
        AudioManager.Stop(audioBoostSpeed, AllClipName.Sfx_SpeedBoost);
        audioBoostSpeed = AudioManager.PlayOneShot(AllClipName.Sfx_SpeedBoost);
        onEndBootsFast.Stop();
        onEndBootsFast = StartRoutine(EndBoost(time));
    }

    IEnumerable<Wait> EndBoost(float time)
    {
        yield return Wait.Seconds(time - 1);
        AudioManager.PlayOneShot(AllClipName.Sfx_SpeedBoostEnd);
        yield return Wait.Seconds(1);
        bootsFastEffect.SetActive(false);
        bootsFast = false;
        AudioManager.Stop(audioBoostSpeed, AllClipName.Sfx_SpeedBoost);
        audioBoostSpeed = null;
    }

    void StackWaves()
    {
        var numbers = listWaves ?? Map_Get_Datas.GetListWaves(GP_Setup.stageIndex);
        Stockpile.LayFor(numbers);
        var layouts = WaveLayouts.Stack(numbers, WaveLayouts.CurrentFolder);
        for (var i = 0; i < numbers.Length; i++)
            AddWave(numbers[i], layouts[i], i == 0, i == numbers.Length - 1);
    }

    void OnWaveEnded(object? _) => AddEndlessWave();

    // Some bosses end the music as they fall, and the end of the next layout may be far.
    void OnEnemyDie(object? enemy)
    {
        if (AudioManager.currentMusic == AllClipName.None && GP_States.gameState != GameState.Endgame
            && EnemyIds.IsBossOrMiniBoss((enemy as SceneObject)?.Get<IPooling>()?.GetID() ?? 0))
            AudioManager.PlayMusic(endlessMusic[IndexWaveEndLess % endlessMusic.Length], false, true);
    }

    void AddEndlessWave()
    {
        var number = listSpawnEndless[Math.Min(IndexWaveEndLess, listSpawnEndless.Length - 1)];
        // The last layout ends the run, or comes again for ever.
        var isLast = RunKind.Current.CanBeWon && IndexWaveEndLess == listSpawnEndless.Length - 1;
        if (isLast)
            this.RemoveListener(EventID.WaveEndedEvent, OnWaveEnded);
        AddWave(number, WaveLayouts.Get(number), IndexWaveEndLess == 0, isLast);
        IndexWaveEndLess++;
        AudioManager.PlayMusic(endlessMusic[Chance.Range(0, endlessMusic.Length)], false, true);
    }

    void AddWave(int number, WaveLayout layout, bool isFirst, bool isLast)
    {
        var wave = WaveBuilder.Make(layout, $"Wave_{number:0000}");
        var reduction = wave.GetWaveReduceStartY();
        if (!isFirst)
            startPosition.Y -= reduction;
        wave.Object.SetParent(parentWaves);
        wave.LocalPosition = startPosition;
        startPosition.Y += wave.GetWaveLength() - reduction;
        wave.rootHeight = wave.Position.Y;
        wave.SetLastWave(isLast);
    }

    void CallFinish(object? _)
    {
        finishObj.SetActive(true);
        finishObj.Position = new Vector3(0, GateHeight, 0);
    }

    static void Lower(SceneObject moved, float by) => moved.LocalPosition -= new Vector3(0, by, 0);

    [ProcessReset]
    static void ResetStatics() => Instance = null;
}
