/*
 * Keeps the hit points of the ship pair in statics and decides what each hit takes from them.
 * TakeDamage runs a hit through the checks that cancel it, then through Reduced; at zero, Fall
 * either uses up an extra life or ends the ship. OnGameStarted sets the health and starts the
 * timed recovery, which heals through GainHealth. OnChangeDataDevice supplies the device bonuses
 * that recovery and Reduced use. Healing and damage both report the new value through PostHealth.
 */
using System.Runtime.CompilerServices;
using Quorvane.Combat;
using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Stage;

namespace Quorvane.Ship;

/// <summary>
/// The hit points of the ship pair, and what a hit does to them. The health outlives the scene,
/// so that a boss fight goes on with it from wave to wave.
/// </summary>
public sealed class Player_Health : Component
{
    const int Explosion = 91005, MissText = 90032;
    const int HitRumble = 200;
    const float RecoverTime = 5, LowHealth = 0.3f, LastStand = 0.05f;

    public static float StartHealth = 2000, CurrentHealth;

    public Player_Ingame player_Ingame = null!;
    public float Armor;

    /// <summary>Inside the zone of a talent: no hit counts at all.</summary>
    public bool invisible;

    /// <summary>No hit counts, but for attackers that ignore it.</summary>
    public bool Invincible;
    public bool HasShieldOneHit;
    public Action? destroyShieldOneHit, onExtraLife;
    public bool isAlive = true, IsVictory;

    readonly object health = 0f;
    readonly Damager contact = new();
    float amountAutoGainHpByTech, amountAutoGainHpByDevice, reduceDamageByDevice;
    /// <summary>
    /// The highest value keeps the immunity off until the game-started event sets a real time.
    /// </summary>
    float timeToImmuneOneHit = float.MaxValue;
    bool begin;

    /// <summary>Whether little of the health is left; some bonuses ask for it.</summary>
    public static bool IsLow => CurrentHealth < LowHealth * StartHealth;

    public override void OnStart() => this.RegisterListener(EventID.GameStartedEvent, OnGameStarted);

    public void GainHealth(float amount)
    {
        CurrentHealth = MathF.Min(CurrentHealth + amount, StartHealth);
        PostHealth();
    }

    /// <summary>Reads the devices of the ship that comes to the front. What it lacks stays as the ship before had it.</summary>
    public void OnChangeDataDevice(int _idPlayer)
    {
        foreach (var instance in Player_Device_Saved_Datas.GetPlayerDevices(_idPlayer))
        {
            if (instance == -1 || Device_Saved_Data.GetDevice(instance) is not { } device)
                continue;
            if (device.id is >= 1000 and < 2000)
                reduceDamageByDevice = Device_Get_Data.GetStatValue1(device) / 100;
            // Worked out from StartHealth at the time of the call, in points per recovery: a stat
            // of 2 with 2000 gives 40.
            if (device.id is >= 5000 and < 6000)
                amountAutoGainHpByDevice = StartHealth * Device_Get_Data.GetStatValue1(device) / 100;
        }
    }

    /// <summary>A hit by ramming.</summary>
    public void TakeContact(float damage, Action dieCallback)
    {
        contact.damage = damage;
        TakeDamage(contact, false, dieCallback);
    }

    public void TakeDamage(Damager? damager, bool ignoreInvincible, Action? dieCallback)
    {
        if (player_Ingame.IsOnShield || invisible || CurrentHealth <= 0 || damager == null || IsVictory)
            return;
        // The order matters: the first check that cancels the hit ends the line, so a dodged hit
        // doesn't use up the one-hit shield. ignoreInvincible lifts Invincible alone, not the
        // checks after it.
        if (Invincible && !ignoreInvincible || IsImmune() || Dodges() || IsShielded())
            return;

        GameVibration.Vibrate(HitRumble);
        var hit = Reduced(damager.damage);
        // Once per component, a hit that would leave less than 5% is cut to stop there: with a
        // start of 2000 and 300 left, a hit of 500 becomes 200 and leaves 100. The next one may
        // kill.
        if (!begin && CurrentHealth - hit < LastStand * StartHealth)
        {
            begin = true;
            hit = (int)(CurrentHealth - LastStand * StartHealth);
        }
        CurrentHealth = MathF.Max(0, CurrentHealth - hit);
        PostHealth();
        this.PostEvent(EventID.OnPlayerTakeDamage);
        if (CurrentHealth <= 0)
            Fall(dieCallback);
    }

    void OnGameStarted(object? _)
    {
        var isLaterWave = GameMode.IsLaterBossWave;
        // Taken before StartHealth is replaced, so a later boss wave keeps the proportion and not
        // the points: 500 of 2000 becomes 600 of 2400.
        var share = isLaterWave ? CurrentHealth / StartHealth : 1;
        StartHealth = Player_Get_Datas.GetStartHp();
        CurrentHealth = share * StartHealth;
        if (isLaterWave)
            PostHealth();

        amountAutoGainHpByTech = Player_Get_Datas.GetHpRecoverSpeed() * StartHealth;
        CancelDelayed(nameof(AutoGainHealth));
        Delay(nameof(AutoGainHealth), RecoverTime, RecoverTime);
        timeToImmuneOneHit = Time.Now + Player_Get_Datas.TimeToImmuneOneHit();
    }

    void AutoGainHealth()
    {
        // Zero health is left alone, so recovery can't bring back a fallen ship.
        if (CurrentHealth > 0)
            GainHealth(amountAutoGainHpByTech + amountAutoGainHpByDevice);
    }

    /// <summary>
    /// Cancels one hit once the wait has run out, then starts the wait anew from that hit.
    /// </summary>
    bool IsImmune()
    {
        if (timeToImmuneOneHit >= Time.Now)
            return false;
        timeToImmuneOneHit = Time.Now + Player_Get_Datas.TimeToImmuneOneHit();
        return true;
    }

    bool Dodges()
    {
        var dodges = GP_Datas.GetNumberAbility(RunAbility.SideStep);
        if (dodges < 1)
            return false;
        // A chance in percent that grows with each stack; LastStand stacks add to it at low
        // health, and only with at least one SideStep.
        var rate = Player_Get_Datas.abi8AddDodgeRate * dodges;
        if (IsLow)
            rate += Player_Get_Datas.abi22AddAgilityRate * GP_Datas.GetNumberAbility(RunAbility.LastStand);
        if (rate <= Chance.Range(0f, 100f))
            return false;
        Miss();
        return true;
    }

    bool IsShielded()
    {
        if (!HasShieldOneHit)
            return false;
        HasShieldOneHit = false;
        destroyShieldOneHit?.Invoke();
        return true;
    }

    int Reduced(float damage)
    {
        damage -= reduceDamageByDevice * damage;
        // Armor 100 halves the damage (100 / 200); armor -100 makes it 1.5 times (2 - 100 / 200),
        // so negative armor never quite doubles it.
        damage *= Armor >= 0 ? 100 / (Armor + 100) : 2 - 100 / (100 - Armor);
        var left = MathF.Max(0, 1 - Player_Get_Datas.abi9ReduceREDDmg * GP_Datas.GetNumberAbility(RunAbility.LightArmour)
            - Player_Get_Datas.abi10ReduceREDDmg * GP_Datas.GetNumberAbility(RunAbility.HeavyArmour));
        // Both casts drop the fraction, so a hit that ends up below one point costs nothing.
        return (int)(left * (int)damage);
    }

    void Fall(Action? dieCallback)
    {
        Effects.Show(Explosion, Object.Child(0).Position);
        AudioManager.PlayOneShot(AllClipName.Sfx_PlayerDestroy);
        // An extra life leaves isAlive true and skips the die callback and event. Health is still
        // zero here and this method doesn't raise it; while it stays so, TakeDamage turns hits
        // away.
        if (GP_Datas.rebornNow < GP_Datas.GetNumberAbility(RunAbility.ExtraLife))
        {
            GP_Datas.rebornNow++;
            onExtraLife?.Invoke();
            return;
        }
        isAlive = false;
        dieCallback?.Invoke();
        this.PostEvent(EventID.OnPlayerDie);
    }

    void Miss()
    {
        if (PoolingManager.GetObject(MissText, Object.Child(0).Position - Vector3.UnitZ) is not { } text)
            return;
        text.Child(0).Get<Label>()?.SetText("txt_miss");
        text.SetActive(true);
    }

    // Healing posts in every frame: the news always travels in the same box.
    void PostHealth()
    {
        // Overwrites the float inside the one shared box, so a listener must read the value at
        // once: a kept reference shows later health.
        Unsafe.Unbox<float>(health) = CurrentHealth;
        this.PostEvent(EventID.OnPlayerUpdateHp, health);
    }

    [ProcessReset]
    static void ResetStatics()
    {
        StartHealth = 2000;
        CurrentHealth = 0;
    }
}
