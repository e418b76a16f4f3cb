using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Stage;

namespace Quorvane.Ship;

/// <summary>
/// Conducts the ship pair: which of the two flies and how they change places, what protects them,
/// and who hears of a pick-up, a shock or the end.
/// </summary>
[Order(StartOrder.Ship)]
public sealed partial class Player_Controller : Component
{
    const int ChangeFlash = 90001, ShockOrb = 90038;
    const float Translucent = 0.3f, Lean = 0.12f, ShockTime = 3;

    static readonly string[] clips = Enum.GetNames<StateAnimationPlayer>();

    /// <summary>Holds the two ships; and the two drone slots.</summary>
    public SceneObject parentPlayers = null!, parentDrones = null!;
    public Player_Physics playerPhysicsScript = null!;
    public Player_Ingame playerIngameScript = null!;
    public Player_Ability playerAbilityScript = null!;
    public Player_Health playerHealthScript = null!;
    public Player_Talent playerTalentScript = null!;
    public BoxCollider boxPlayer = null!;

    public bool isActiveShieldBySkill, isActiveShieldByDroid101, isActiveShieldByDroid103;

    /// <summary>The ship in front; null until the first change.</summary>
    public SceneObject? player;

    /// <summary>Its index under its parent.</summary>
    public int currentPlayer;

    /// <summary>Back from death a moment ago, and not yet to be hit.</summary>
    public bool inReborning
    {
        get;
        private set => field = playerTalentScript.reborning = value;
    }

    Routine changePlayerRoutine;
    SceneObject? fxChangePlayer;

    public override void OnCreate()
    {
        var contact = playerPhysicsScript;
        contact.onLevelUp = OnLevelUp;
        contact.onSuperPow = OnSuperPowerUp;
        contact.onCollectCoin1 = OnCollectCoin1;
        contact.onCollectCoin2 = OnCollectCoin2;
        contact.onCollectCoin3 = OnCollectCoin3;
        contact.onCollectOverdrive = OnCollectOverdrive;
        contact.onGainHp = OnGainHp;
        contact.onCallDroid = OnCallDroid;
        contact.onCollectDroneCards = OnCollectDroneCards;
        contact.onCollectStar = OnCollectStar;
        contact.onCollectBombImediate = OnCollectBombImediate;
        contact.onHitEnemy = OnHitEnemy;

        if (!GameMode.IsLaterBossWave)
            Player_Ingame.ResetStaticVariables();
        UpdateProtection();

        playerAbilityScript.shieldActived = OnShieldActive;
        playerAbilityScript.shieldDroidActived101 = OnShieldDroidActive101;
        playerAbilityScript.shieldDroidActived103 = OnShieldDroidActive103;
        playerHealthScript.destroyShieldOneHit = playerAbilityScript.DestroyShieldOneHit;
        playerHealthScript.onExtraLife = OnExtralife;

        this.RegisterListener(EventID.OnReborn, _ => Reborning());
        this.RegisterListener(EventID.EMPAttack, _ => EMPAttack());
    }

    public override void OnStart()
    {
        GP_Datas.Instance.eventKillEnemy += OnKill;
        this.PostEvent(EventID.OnPlayerUpdateLevel, Player_Ingame.Level);
    }

    public void Startup()
    {
        playerHealthScript.HasShieldOneHit = Player_Ingame.HasOneHitShield;
        playerAbilityScript.CheckItemShield();
        if (!GP_Datas.listUseItems[0])
            return;
        GP_Datas.listUseItems[0] = false;
        OnCallDroid(1);
    }

    public void UsePlayerSkill()
    {
        if (playerHealthScript.isAlive)
            playerAbilityScript.AttackSkill();
    }

    public void UseDroneSkill(int _indexSlot)
    {
        if (playerHealthScript.isAlive)
            playerAbilityScript.AttackDroneSkill(_indexSlot);
    }

    public void UnlockSpecialCannon()
    {
        for (var i = 0; i < parentPlayers.ChildCount; i++)
            WeaponOf(parentPlayers.Child(i))?.UnlockSpecialCannon();
    }

    public void SetVictory()
    {
        for (var i = 0; i < parentPlayers.ChildCount; i++)
            if (WeaponOf(parentPlayers.Child(i)) is { } weapon)
                weapon.IsVictory = true;
        for (var i = 0; i < parentDrones.ChildCount; i++)
            parentDrones.Child(i).GetInChildren<Drone_Attack>()?.StopAttack();
    }

    public void SetStateAnimationPlayer(StateAnimationPlayer state, float timescale, bool loop)
    {
        if (player == null || FigureOf(player) is not { } figure)
            return;
        figure.Speed = timescale;
        var clip = clips[(int)state];
        if (figure.Current(0) != clip)
            figure.Set(0, clip, true, Lean);
    }

    public void ChangePlayerTypes(bool _holdPlayer, Action? _transformed)
    {
        if (changePlayerRoutine.Running)
            BreakOffChange();
        changePlayerRoutine = StartRoutine(_holdPlayer ? ChangePlayer(_transformed) : ChangePlayer2(_transformed));
    }

    /// <summary>The ship in front folds away and unfolds again; at the start of a stage the first ship comes.</summary>
    IEnumerable<Wait> ChangePlayer(Action? _transformed)
    {
        if (player != null)
        {
            WeaponOf(player)!.StopAttack();
            FigureOf(player)!.Set(0, nameof(StateAnimationPlayer.Hide));
            WeaponOf(player)!.StartAttack(true);
            CallSoundTransform();
            yield return Wait.Seconds(0.334f);
            yield return Wait.Seconds(0.2f);
        }
        else
        {
            player = parentPlayers.Child(currentPlayer);
            player.LocalPosition = Vector3.Zero;
            WeaponOf(player)!.StopAttack();
        }
        Unfold(player);
        yield return Wait.Seconds(0.2f);
        BringToFront(player);
        yield return Wait.Seconds(0.467f);
        Changed();
        _transformed?.Invoke();
    }

    /// <summary>The other ship takes the place of the one in front.</summary>
    IEnumerable<Wait> ChangePlayer2(Action? _transformed)
    {
        var old = player;
        if (old != null)
        {
            WeaponOf(old)!.StopAttack();
            FigureOf(old)!.Set(0, nameof(StateAnimationPlayer.Hide));
            old.LocalPosition = old.LocalPosition with { Z = 1 };
            yield return Wait.Seconds(0.1f);
            currentPlayer = 1 - currentPlayer;
        }
        var newPlayer = parentPlayers.Child(currentPlayer);
        newPlayer.LocalPosition = Vector3.Zero;
        WeaponOf(newPlayer)!.StopAttack();
        newPlayer.SetActive(true);
        Unfold(newPlayer);
        yield return Wait.Seconds(0.05f);
        BringToFront(newPlayer);
        CallSoundTransform();
        if (old != null)
            WeaponOf(newPlayer)!.StartAttack(true);
        yield return Wait.Seconds(0.517f);
        old?.SetActive(false);
        player = newPlayer;
        _transformed?.Invoke();
    }

    void Unfold(SceneObject ship)
    {
        var figure = FigureOf(ship)!;
        figure.Alpha = inReborning ? Translucent : 1;
        figure.Speed = 1;
        figure.Set(0, nameof(StateAnimationPlayer.Show));
        if (fxChangePlayer == null && PoolingManager.GetObject(ChangeFlash) is { } flash)
        {
            fxChangePlayer = flash;
            flash.SetParent(parentPlayers);
            flash.LocalPosition = -Vector3.UnitZ;
        }
        fxChangePlayer?.SetActive(true);
    }

    void BringToFront(SceneObject ship)
    {
        var weapon = playerIngameScript.currentPlayer = WeaponOf(ship)!;
        playerHealthScript.OnChangeDataDevice(weapon.id);
        this.PostEvent(EventID.OnPlayerChanged, weapon.id);
    }

    void Changed()
    {
        boxPlayer.Enabled = true;
        boxPlayer.Size = player!.Get<Player_Size>()!.size;
        UpdateProtection();
    }

    // Whichever weapon has already taken over decides which ship stays.
    void BreakOffChange()
    {
        changePlayerRoutine.Stop();
        if (player == null || playerIngameScript.currentPlayer is not { } weapon)
            return;
        player = weapon.Object;
        player.LocalPosition = Vector3.Zero;
        currentPlayer = player.SiblingIndex;
        for (var i = 0; i < parentPlayers.ChildCount; i++)
            if (parentPlayers.Child(i) is var ship && ship != player && WeaponOf(ship) != null)
                ship.SetActive(false);
    }

    void CallSoundTransform()
    {
        var index = (playerIngameScript.currentPlayer?.id ?? 0) - FleetIds.FirstShip;
        if (index is >= 0 and < 10)
            AudioManager.PlayOneShot(AllClipName.Sfx_Transform1 + index);
    }

    void OnKill(int _)
    {
        if (playerHealthScript.isAlive)
            playerIngameScript.currentPlayer?.KillEnemy();
    }

    void OnShieldActive(bool active)
    {
        isActiveShieldBySkill = active;
        UpdateProtection();
    }

    void OnShieldDroidActive101(bool active)
    {
        isActiveShieldByDroid101 = active;
        UpdateProtection();
    }

    void OnShieldDroidActive103(bool active)
    {
        isActiveShieldByDroid103 = active;
        UpdateProtection();
    }

    void UpdateProtection()
    {
        var isProtected = isActiveShieldBySkill || isActiveShieldByDroid101 || isActiveShieldByDroid103 || inReborning;
        playerHealthScript.Invincible = isProtected;
        playerPhysicsScript.activeHitEnemey = !isProtected;
    }

    /// <summary>An electric shock silences weapons and skills; another one makes it last longer.</summary>
    void EMPAttack()
    {
        if (IsDelayed(nameof(OnRespawnEMP)))
            CancelDelayed(nameof(OnRespawnEMP));
        else
        {
            playerIngameScript.currentPlayer?.StopAttack();
            playerIngameScript.IsLockAll = true;
            this.PostEvent(EventID.LockSkills);
        }
        Delay(nameof(OnRespawnEMP), ShockTime);
    }

    void OnRespawnEMP()
    {
        playerIngameScript.IsLockAll = false;
        if (playerHealthScript.isAlive)
            EndShock();
        else
            shockEndedInDeath = true;
        if (GameMode.IsActiveChallangeMissions(4))
            PoolingManager.GetObject(ShockOrb, Chance.Range(-4, 5), 15, 5)?.SetActive(true);
    }

    void EndShock()
    {
        playerIngameScript.currentPlayer?.StartAttack(false);
        this.PostEvent(EventID.UnlockSkills);
    }

    static Player_Attack? WeaponOf(SceneObject ship) => ship.Get<Player_Attack>();
    static Animator? FigureOf(SceneObject ship) => ship.GetInChildren<Animator>();
}
