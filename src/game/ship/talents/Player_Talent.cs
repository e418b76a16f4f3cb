/*
 * Runs the player's talent in battle, from its points to its effect. GameStartedEvent leads to
 * Begin, which reads the chosen talent and only then listens for holds and coins. A use spends a
 * point, starts the cooldown and either fires a salvo of rockets or drops the talent's object.
 * Dropped invisibility zones stay in a list until they report their end, and OnFrame asks them
 * whether the ship is hidden. Coins refill the points up to MostPoints.
 */
using System.Runtime.CompilerServices;
using Quorvane.Combat;
using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Hangar;
using Quorvane.Stage;

namespace Quorvane.Ship;

/// <summary>The special attack that the player takes into battle. Each use costs a point, and the coins of the run bring new ones.</summary>
public sealed class Player_Talent : Component
{
    public const int MostPoints = 4, coinPerPoint = 100;

    const int SecondFinger = 2, RocketSpread = 15;
    const float Cooldown = 0.2f, RocketPause = 0.02f, RocketSpeed = 18, RocketLife = 8, Ghostly = 0.6f, FadeSpeed = 4;

    /// <summary>The ship is back from death: its conductor alone decides about the hit box.</summary>
    public bool reborning;
    public Player_Physics physicsScript = null!;
    public Player_Health healthScript = null!;
    public BoxCollider hitBox = null!;

    /// <summary>Holds a marker for each point; the rockets leave from them.</summary>
    public SceneObject parentTalentPoints = null!;

    /// <summary>What turns to glass while nothing can hit it.</summary>
    public SceneObject parentPlayers = null!;
    public Layer targetLayer = Layer.Enemy;

    readonly List<Talent_Invisible> allZoneInvisible = [];
    readonly Damager rocketDamager = new();
    /// <summary>
    /// One boxed number is reused for all events, which saves an allocation each time. Listeners
    /// must read it during the call, because the next change overwrites it.
    /// </summary>
    readonly object shownPoints = 0;
    Action<SceneObject, Vector3> onRocketHit = null!;
    Action<Talent_Invisible> onZoneEnded = null!;
    IEnumerable<Wait>? salvo;
    /// <summary>
    /// Here points are coins left over towards the next talent point, and spendCoins is the coin
    /// count already dealt with; the talent points themselves are in pointCount.
    /// </summary>
    int talentIndex, points, spendCoins, countBurstTut;
    /// <summary>
    /// The moment from which the talent may be used again, not a length of time.
    /// </summary>
    float duration;
    bool isStarted;

    /// <summary>Whether a run that starts now has a talent.</summary>
    public static bool IsTaken => Board_Begin.AreTalentsOpen && Board_Talents.GetTalentIndex != TalentKinds.None;

    public int pointCount { get; private set; } = 2;

    public static float GetDuration() => Cooldown;

    public override void OnCreate()
    {
        onRocketHit = (hit, _) => Hits.Hurt(hit, rocketDamager);
        onZoneEnded = zone => allZoneInvisible.Remove(zone);
        // This listener exists without a talent too, so isStarted keeps the markers hidden then.
        this.RegisterListener(EventID.OnReborn, _ => parentTalentPoints.SetActive(isStarted));
        this.RegisterListener(EventID.OnPlayerDie, _ => parentTalentPoints.SetActive(false));
        this.RegisterListener(EventID.OnVictory, _ => parentTalentPoints.SetActive(false));
        this.RegisterListener(EventID.GameStartedEvent, _ => Begin());
    }

    public override void OnFrame()
    {
        if (!isStarted)
            return;
        // One touched zone is enough, so leaving one of two overlapping zones does not make the
        // ship visible.
        var isInside = false;
        foreach (var zone in allZoneInvisible)
            isInside |= zone.isTouching;
        SetInvisible(isInside);
        // From 1 to 0.6 at 4 a second, the fade takes a tenth of a second.
        parentPlayers.Fade = Maths.MoveTowards(parentPlayers.Fade, healthScript.invisible ? Ghostly : 1, FadeSpeed * Time.Delta);
    }

    /// <summary>Fires the talent, if it is ready and a point is left.</summary>
    public void OnActiveTalentByUI()
    {
        if (!isStarted || !Time.Reached(duration) || pointCount <= 0 || GP_States.gameState != GameState.Playing)
            return;
        pointCount--;
        // Only the first use posts the event.
        if (countBurstTut++ == 0)
            this.PostEvent(EventID.OnTouchBurst);
        ShowPoints();
        duration = Time.Now + GetDuration();
        // The iterator method is called once and its result kept; each run through it starts with
        // its own count of rockets.
        if (talentIndex == TalentKinds.Rockets)
            StartRoutine(salvo ??= FireRockets());
        else
            Drop();
    }

    void Begin()
    {
        // Without a talent the component switches itself off and never listens for holds or coins.
        Enabled = isStarted = IsTaken;
        if (!isStarted)
            return;
        talentIndex = Board_Talents.GetTalentIndex;
        rocketDamager.damage = Player_Get_Datas.GetTalentRocketDamage();
        TalentKinds.Prepare(talentIndex);
        this.RegisterListener(EventID.OnHold, OnHold);
        this.RegisterListener(EventID.AddCoin, OnAddCoin);
        ShowPoints();
        parentTalentPoints.SetActive(true);
    }

    void OnHold(object? payload)
    {
        if (payload is IntAndFloat { intVal: SecondFinger })
            OnActiveTalentByUI();
    }

    /// <summary>
    /// With 30 coins left over, 250 dealt with and 440 now, 220 coins give 2 points and leave 20.
    /// Points beyond MostPoints are lost.
    /// </summary>
    void OnAddCoin(object? _)
    {
        (var gained, points) = Math.DivRem(points + GP_Datas.coinCount - spendCoins, coinPerPoint);
        // Must happen even when no point is gained, since the remainder already contains these
        // coins and would count them twice.
        spendCoins = GP_Datas.coinCount;
        if (gained < 1)
            return;
        pointCount = Math.Min(pointCount + gained, MostPoints);
        ShowPoints();
    }

    void ShowPoints()
    {
        // Writes into the existing box, so shownPoints must stay a boxed int.
        Unsafe.Unbox<int>(shownPoints) = pointCount;
        this.PostEvent(EventID.OnPlayerChangeTalentPoint, shownPoints);
        for (var i = 0; i < parentTalentPoints.ChildCount; i++)
            parentTalentPoints.Child(i).SetActive(i < pointCount);
    }

    void Drop()
    {
        if (TalentKinds.Take(talentIndex, Position) is not { } dropped)
            return;
        // A zone gets its callback and its player before it is switched on, and stays in the list
        // until that callback removes it.
        if (dropped.Get<Talent_Invisible>() is { } zone)
        {
            (zone.poolCallback, zone.player) = (onZoneEnded, Object);
            allZoneInvisible.Add(zone);
        }
        dropped.SetActive(true);
    }

    IEnumerable<Wait> FireRockets()
    {
        AudioManager.PlayOneShot(AllClipName.Sfx_EnemyShoot19);
        for (var left = Player_Get_Datas.GetMaxCountRockets(); left > 0; left--)
        {
            // The point is already spent, so pointCount is the index of the marker just hidden:
            // from 2 points, rockets leave from Child(1). The limit guards against fewer markers
            // than points.
            var from = parentTalentPoints.Child(Math.Min(pointCount, parentTalentPoints.ChildCount - 1)).Position with { Z = GameLayer.layerPlayer };
            var angle = Chance.Range(-RocketSpread, RocketSpread);
            Shots.Launch(TalentKinds.Rocket, from, angle, null, BulletForceType.Ally, null, targetLayer, RocketSpeed, RocketLife, onRocketHit, null, false);
            Effects.Show(TalentKinds.RocketStart, from, angle);
            yield return Wait.Seconds(RocketPause);
        }
    }

    // Others switch the hit box too, at a death and at the end of a stage: it comes back only once, and only to a living ship.
    void SetInvisible(bool invisible)
    {
        // Inside a zone each frame switches the hit box off again; outside, only the first frame
        // after the ship was hidden gets past this line.
        if (reborning || !invisible && !healthScript.invisible)
            return;
        healthScript.invisible = physicsScript.invisible = invisible;
        hitBox.Enabled = !invisible && healthScript.isAlive;
    }
}
