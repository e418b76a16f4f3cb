using Quorvane.Core;
using Quorvane.Enemies;

namespace Quorvane.Stage;

/// <summary>Moves a pick-up: it flies out, sinks, and rushes to whoever pulls it.</summary>
public sealed class Item_Movement : Component
{
    const float speedDefault = 3, speedMoveDown = 2, FastestFall = 2.5f;
    const float PullRange = 6, Snatch = 0.85f, Rush = 5;

    /// <summary>How far out a pick-up may lie to come along after a victory.</summary>
    static readonly Vector2 inSight = new(6.8f, 10.8f);

    /// <summary>Coins fly faster, and as far as the magnet reaches.</summary>
    public bool isCoin;

    /// <summary>It flies out to where it will begin to sink.</summary>
    public bool isBurst;

    /// <summary>A collector has claimed it.</summary>
    public bool forceTarget;

    SceneObject? player;
    Vector3 target;
    float speed = speedDefault;
    bool isVictory, isPlayerActive;

    static SceneObject Ship => GP_Datas.Instance.player;

    public void BurstOut(Vector2 center, Vector2 target)
    {
        Position = center.WithZ(GameLayer.layerItem);
        this.target = target.WithZ(GameLayer.layerItem);
        isBurst = true;
        speed = speedDefault;
    }

    public void CollectTo(SceneObject target)
    {
        forceTarget = true;
        player = target;
    }

    /// <summary>Goes to the ship of a cleared stage at once, if it would have come along.</summary>
    public void Hurry()
    {
        isVictory = true;
        if (isPlayerActive && IsPulled(out _))
            Arrive();
    }

    public override void OnCreate()
    {
        this.RegisterListener(EventID.OnVictory, _ => isVictory = true);
        this.RegisterListener(EventID.OnPlayerDie, _ => isPlayerActive = false);
        this.RegisterListener(EventID.OnReborn, _ => isPlayerActive = true);
    }

    public override void OnEnable()
    {
        player = Ship;
        forceTarget = isVictory = false;
        isPlayerActive = GP_Datas.IsShipAlive;
    }

    public override void OnDisable() => isBurst = false;

    public override void OnFrame()
    {
        var step = 2 * Time.Delta * (MapController.IsRushing ? Rush : 1);
        if (step == 0)
            return;
        if (isPlayerActive && Exists(player))
        {
            if (player != Ship && (!player!.ActiveInTree || player.Position.Y >= Field.Top))
            {
                ReturnToShip();
                return;
            }
            if (IsPulled(out var distance))
            {
                Fly(distance, step);
                return;
            }
        }
        if (!isBurst)
        {
            speed = Math.Min(speedMoveDown + 2 * Time.Delta, FastestFall);
            Position -= new Vector3(0, speed * step, 0);
            return;
        }
        Position = Maths.MoveTowards(Position, target, speed * step);
        if (Maths.Same(Position, target))
        {
            speed = 0;
            isBurst = false;
        }
    }

    void ReturnToShip()
    {
        player = Ship;
        forceTarget = false;
        isPlayerActive = GP_Datas.IsShipAlive;
    }

    bool IsPulled(out float distance)
    {
        distance = Vector2.Distance(Position.XY(), player!.Position.XY());
        if (distance <= (isCoin ? Items_Manager.GetMagnetRadius : PullRange) || forceTarget)
            return true;
        return isVictory && Math.Abs(Position.X) <= inSight.X && Math.Abs(Position.Y) <= inSight.Y;
    }

    void Fly(float distance, float step)
    {
        isBurst = false;
        if (isCoin)
            speed = isVictory ? Math.Min(speed + 120 * Time.Delta, 500) : Math.Min(speed + 102 * Time.Delta, 250);
        else
            speed = isVictory || distance <= Snatch ? Math.Min(speed + 65 * Time.Delta, 200) : speedDefault;
        var collector = player!.Position with { Z = GameLayer.layerItem };
        Position = Maths.MoveTowards(Position, collector, speed * step);

        // Usually the ship takes it on contact, but after a cleared stage it touches nothing any more.
        if (player != Ship || !Maths.Same(Position, collector))
            return;
        Arrive();
    }

    void Arrive()
    {
        this.PostEvent(EventID.CollectItems, Object);
        PoolingManager.PoolObject(Object);
    }
}
