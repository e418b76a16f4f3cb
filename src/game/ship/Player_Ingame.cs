using Quorvane.Data;
using Quorvane.Hangar;
using Quorvane.Stage;

namespace Quorvane.Ship;

/// <summary>What both ships, their weapons and the skills share in battle. The power level lasts through all waves of a boss fight.</summary>
public sealed class Player_Ingame : Component
{
    const int NotRead = -1;
    const float DroneCooldown = 20;

    static int lv = NotRead;
    static bool initOneHitShield, hasOneHitShield;

    public SceneObject? fxSupperPower, empEffect;

    /// <summary>The touch charge holds the weapon.</summary>
    public bool IsBusy;

    public bool isAttacking;

    /// <summary>No hit counts, not even from attackers that ignore invincibility.</summary>
    public bool IsOnShield;

    /// <summary>A skill runs that silences the weapon.</summary>
    public bool skillActived;

    /// <summary>Game time at which the super power ends.</summary>
    public float timeToResetSuperPowerUp;
    public float superDuration = 6;

    /// <summary>The weapon of the ship in front.</summary>
    public Player_Attack? currentPlayer;

    readonly float[] timeDroneAbilityReady = new float[2];
    bool isSupperPower, isLockAll;

    /// <summary>The power level; the first read of a run fixes the one it starts with.</summary>
    public static int Level
    {
        get
        {
            if (lv == NotRead)
                lv = Player_Get_Datas.GetStartPowerUpPoints();
            return lv;
        }
        set => lv = value;
    }

    /// <summary>Whether the shield item is up; the first read of a run uses the item.</summary>
    public static bool HasOneHitShield
    {
        get
        {
            if (!initOneHitShield)
            {
                initOneHitShield = true;
                hasOneHitShield = GP_Datas.listUseItems[2];
                GP_Datas.listUseItems[2] = false;
            }
            return hasOneHitShield;
        }
    }

    public bool IsAttacking
    {
        get => isAttacking && !isLockAll;
        set => isAttacking = value;
    }

    public bool IsPowerUp
    {
        get => isSupperPower;
        set
        {
            isSupperPower = value;
            fxSupperPower?.SetActive(value);
        }
    }

    /// <summary>An electric shock holds weapons and skills.</summary>
    public bool IsLockAll
    {
        get => isLockAll;
        set
        {
            isLockAll = value;
            empEffect?.SetActive(value);
        }
    }

    /// <summary>Seconds that a super power-up lasts.</summary>
    public float timeSuperPowerUp =>
        superDuration * (Board_Items.GetStatPoints(2, 3) >= 1 ? 1.12f : Board_Items.GetStatPoints(2, 0) >= 1 ? 1.05f : 1);

    public static void BreakShieldOneHit() => hasOneHitShield = false;

    /// <summary>Starts a plain cool-down of a drone slot; 0 for an empty one. No battle asks for it: a stage keeps its own cool-downs.</summary>
    public float GetDroneAbilityCooldown(int slot)
    {
        if (Drone_Saved_Datas.GetDroneUsed(slot) < 1)
            return 0;
        timeDroneAbilityReady[slot] = Time.Now + DroneCooldown;
        return DroneCooldown;
    }

    public bool IsDroneAbilityReady(int slot) => Time.Now > timeDroneAbilityReady[slot];

    public void OnDie()
    {
        empEffect?.SetActive(false);
        fxSupperPower?.SetActive(false);
    }

    public void OnReborn()
    {
        empEffect?.SetActive(isLockAll);
        fxSupperPower?.SetActive(isSupperPower);
    }

    /// <summary>For a new run; the later waves of a boss fight go on with what they have.</summary>
    [ProcessReset]
    public static void ResetStaticVariables()
    {
        lv = NotRead;
        initOneHitShield = hasOneHitShield = false;
    }
}
