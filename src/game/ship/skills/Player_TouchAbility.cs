using Quorvane.Combat;
using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Stage;

namespace Quorvane.Ship;

/// <summary>
/// The charge: while its key is held the weapon rests and rocket barrels appear on the ship, one after another;
/// released, each of them sends its rockets off.
/// </summary>
public sealed partial class Player_TouchAbility : Component
{
    const Key Trigger = Key.D1;
    const int Rocket = 80005, MostBarrels = 5, Spread = 5;
    const float ShortestCharge = 0.5f, RestTime = 1, RocketPause = 0.02f, RocketSpeed = 18, RocketLife = 8;

    /// <summary>The glow of a charge; and the barrels, whose children are the places the rockets leave from.</summary>
    public SceneObject energy = null!, parentRocketBarrels = null!;
    public Layer targetLayer = Layer.Enemy;
    public float rocketDamage = 2200;

    readonly Damager damager = new();
    Player_Ingame ingame = null!;
    Action<SceneObject, Vector3>? onHit;
    float timeStartCharge, duration;
    int countRocket, crtLevel;

    public bool isCharging { get; private set; }

    /// <summary>Seconds to the full charge.</summary>
    static float Full => Player_Get_Datas.GetMaxChargeDuration();

    public override void OnCreate()
    {
        ingame = Get<Player_Ingame>()!;
        onHit = OnRocketCollided;
    }

    public override void OnFrame()
    {
        if (Tech_Datas.GetTechStatPoints(TechStat.Bomb) == 0)
            return;
        if (GP_States.gameState != GameState.Playing)
        {
            if (isCharging)
                BreakOff();
        }
        else if (Input.Down(Trigger))
            StartSkill();
        // A key that came up while the game stood still counts as released.
        else if (isCharging && !Input.Held(Trigger))
            BurstSkill();
    }

    public override void OnPhysics()
    {
        if (!isCharging)
            return;
        duration = MathF.Min(Time.Now - timeStartCharge, Full + ShortestCharge);
        if (duration < ShortestCharge)
            return;
        if (crtLevel != RocketLevel)
        {
            GrowHeavy();
            return;
        }
        countRocket = Math.Min(MostBarrels, (int)(duration * (MostBarrels - 1) / Full) + 1);
        for (var i = 0; i < countRocket; i++)
            parentRocketBarrels.Child(i).SetActive(true);
    }

    // The ship can fall in the middle of a charge.
    public override void OnDisable() => Stop();

    public void StartSkill(int level = RocketLevel)
    {
        if (ingame.skillActived || ingame.currentPlayer == null)
            return;
        this.PostEvent(EventID.OnTouchBurst);
        ingame.currentPlayer.SkillOn(true);
        StopRoutines();
        HideBarrels();
        CancelDelayed(nameof(ReCharge));
        energy.SetActive(true);
        (isCharging, crtLevel) = (true, level);
        timeStartCharge = Time.Now;
        duration = 0;
    }

    public void BurstSkill()
    {
        if (!isCharging)
            return;
        Stop();
        Delay(nameof(ReCharge), RestTime);
        if (duration < ShortestCharge)
            return;
        if (crtLevel == RocketLevel)
            StartRoutine(RocketFire());
        else
            LaunchHeavy();
    }

    void BreakOff()
    {
        Stop();
        ReCharge();
    }

    void Stop()
    {
        isCharging = false;
        energy.SetActive(false);
        HideBarrels();
    }

    // The ship in front may be another by now, one that skills don't concern, or there may be none in the field.
    void ReCharge()
    {
        ingame.IsBusy = false;
        if (ingame.currentPlayer is { ActiveInTree: true } weapon)
            weapon.SkillOff(true);
    }

    void HideBarrels()
    {
        bltEnergy.SetActive(false);
        empBomb.SetActive(false);
        for (var i = 0; i < parentRocketBarrels.ChildCount; i++)
            parentRocketBarrels.Child(i).SetActive(false);
    }

    IEnumerable<Wait> RocketFire()
    {
        var each = Player_Get_Datas.GetMaxCountRockets();
        for (var i = 0; i < each; i++)
            for (var j = 0; j < countRocket; j++)
            {
                var tube = parentRocketBarrels.Child(j).Child(i);
                Shots.Launch(Rocket, tube.Position with { Z = GameLayer.layerBullet }, tube.Angle + Chance.Range(-Spread, Spread), null,
                    BulletForceType.Ally, null, targetLayer, RocketSpeed, RocketLife, onHit, null, false);
                yield return Wait.Seconds(RocketPause);
            }
    }

    void OnRocketCollided(SceneObject hit, Vector3 at)
    {
        damager.damage = rocketDamage;
        Hits.Hurt(hit, damager);
    }
}
