/*
 * Turns pick-up events into pictures that fly to the display, and applies the effect when they
 * land. OnStart ties each event to one of two flights: MoveItem for icons that grow first and then
 * go to a timer or box, and MoveToTarget for lights that go straight to the interface. Both take
 * an action and run it at the end of the flight. BattleHud fills the targets, and
 * GP_Display.OnStart sets deltaPosCam, before the first pick-up.
 */
using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Ship;

namespace Quorvane.Stage;

/// <summary>Carries what the ship has picked up to its place in the display. Health, power and overdrive count only when they arrive there.</summary>
public sealed class FlyIns : Component
{
    /// <summary>
    /// These ids must match the templates that FlyingIcons registers.
    /// </summary>
    const int Overdrive = 90017, Health = 90018, Power = 90019;
    const int Super = 93005, Card = 93008, Droid = 93009, Star = 93012;
    const float Speed = 20, Small = 0.2f, Large = 1.4f, ShrinkSpeed = 4;

    public HealthBar hpBar = null!;
    public PowerPips parentPointLv = null!;
    public SkillButton btnSkill = null!;
    public SuperTimer superTimer = null!;
    public ItemTimer droidTimer = null!;
    public ItemBox itemBox = null!, luckyStarBox = null!;

    /// <summary>How much lower the battle sees what the interface shows.</summary>
    public float deltaPosCam;

    public override void OnStart()
    {
        this.RegisterListener(EventID.OnPlayerSupperUp, OnSuperPower);
        this.RegisterListener(EventID.OnCallDroid1, OnDroid);
        this.RegisterListener(EventID.OnGetDroneCard, found => Fly(Card, ((Vec3AndFloat)found!).pos, itemBox, SetCardBox));
        this.RegisterListener(EventID.OnGetLuckyStar, found => Fly(Star, ((Vec3AndFloat)found!).pos, luckyStarBox, SetLuckyStarBox));
        this.RegisterListener(EventID.OnGetItemHp, OnHealth);
        this.RegisterListener(EventID.OnGetItemLvUp, OnPower);
        // The button can move, so its position is read at the pick-up; the light keeps that goal
        // for its whole flight.
        this.RegisterListener(EventID.OnGetItemOverdrive, place => StartRoutine(MoveToTarget(Overdrive, (Vector3)place!, btnSkill.Position, AddOverdrive)));
    }

    public void SetCardBox() => itemBox.Show(GP_Datas.countDroneCard);
    public void SetLuckyStarBox() => luckyStarBox.Show(GP_Datas.luckyStar ? 1 : 0);

    void OnSuperPower(object? payload)
    {
        var ((from, duration), began) = ((Vec3AndFloat)payload!, Time.Now);
        // The effect began at the pick-up, so the timer is also told how long the flight took.
        Fly(Super, from, superTimer, () => superTimer.Add(duration, Time.Now - began));
    }

    void OnDroid(object? payload)
    {
        var ((from, duration), began) = ((Vec3AndFloat)payload!, Time.Now);
        // Takes off the time of the flight: 8 seconds with 1.2 in the air leave 6.8 to show.
        Fly(Droid, from, droidTimer, () => droidTimer.Run(duration - (Time.Now - began)));
    }

    void OnHealth(object? place)
    {
        // Bullets turn into coins at the pick-up, while the health waits for the light.
        BulletCoins.Convert(this);
        StartRoutine(MoveToTarget(Health, (Vector3)place!, hpBar.Position, Heal));
    }

    void OnPower(object? place)
    {
        // At full power no light flies, and nothing is raised on arrival.
        if (parentPointLv.Level != Player_Get_Datas.GetMaxPowerUpPoints())
            StartRoutine(MoveToTarget(Power, (Vector3)place!, parentPointLv.Next, LevelUp));
    }

    static void Heal()
    {
        // The ship may have been lost while the light was in the air.
        if (GP_Datas.IsShipAlive)
            GP_Datas.Instance.player.Get<IHealth>()?.GainHealth(Player_Get_Datas.GetGainHpItem());
    }

    void LevelUp()
    {
        if (!GP_Datas.IsShipAlive)
            return;
        // Raised before the event, which carries the new level to the pips; they flash after that.
        GP_Datas.Instance.player.GetInChildren<Player_Ingame>(true)?.currentPlayer?.LevelUp();
        this.PostEvent(EventID.OnPlayerUpdateLevel, Player_Ingame.Level);
        parentPointLv.Flash();
    }

    void AddOverdrive() => this.PostEvent(EventID.OnPlayerAddOverdrive, 1);

    void Fly(int icon, Vector3 from, Component to, Action arrived) => StartRoutine(MoveItem(icon, from, to.Position, arrived));

    /// <summary>An icon grows over the ship, waits for a moment and flies off.</summary>
    IEnumerable<Wait> MoveItem(int id, Vector3 start, Vector3 end, Action arrived)
    {
        // If the pool has no object to give, the flight is left out but the effect still comes.
        if (PoolingManager.GetObject(id, start) is { } icon)
        {
            icon.Scale = new Vector2(Small);
            icon.SetActive(true);
            // Growth speeds up from frame to frame, by less when time runs slowly and not at all
            // when it stands still.
            for (var speed = 0.6f; icon.Scale.X < Large; speed += 0.2f * Time.Scale)
            {
                Resize(icon, Large, speed);
                yield return Wait.Frame;
            }
            yield return Wait.Seconds(0.1f);
            // The goal isn't lowered by deltaPosCam as below, because the timers and boxes lie in
            // the battle picture, not in the interface.
            while (!Step(icon, end with { Z = start.Z }))
                yield return Wait.Frame;
            while (icon.Scale.X > 1)
            {
                Resize(icon, 1, ShrinkSpeed);
                yield return Wait.Frame;
            }
            PoolingManager.PoolObject(icon);
        }
        arrived();
    }

    /// <summary>A light flies straight to an element of the interface.</summary>
    IEnumerable<Wait> MoveToTarget(int id, Vector3 start, Vector3 end, Action arrived)
    {
        if (PoolingManager.GetObject(id, start) is { } light)
        {
            light.SetActive(true);
            // The light flies in the battle but aims at the interface, whose camera stands
            // elsewhere. With deltaPosCam at 0.5, an element at height 9 is met at 8.5.
            while (!Step(light, new Vector3(end.X, end.Y - deltaPosCam, start.Z)))
                yield return Wait.Frame;
            PoolingManager.PoolObject(light);
        }
        arrived();
    }

    static void Resize(SceneObject icon, float size, float speed) =>
        icon.Scale = new Vector2(Maths.MoveTowards(icon.Scale.X, size, speed * Time.Delta));

    /// <summary>
    /// Moves one frame's share of the way and tells whether the end is reached, so the callers can
    /// loop on it.
    /// </summary>
    static bool Step(SceneObject flying, Vector3 end)
    {
        flying.Position = Maths.MoveTowards(flying.Position, end, Speed * Time.Delta);
        return Maths.Same(flying.Position, end);
    }
}
