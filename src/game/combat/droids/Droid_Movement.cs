using Quorvane.Core;
using Quorvane.Stage;

namespace Quorvane.Combat;

/// <summary>
/// What both ways of a droid's flight share: it roams, hovers near enemies, and leaves upwards when its time is over.
/// </summary>
public abstract class Droid_Movement : Component
{
    const float RoamTime = 2, RoamX = 4.5f, RoamY = 8, ExitY = 15, HoverY = 7.5f;

    static readonly List<Collider> found = [];

    /// <summary>What it looks for, and what it hovers near.</summary>
    public Layer targetLayer, enemyLayer = Layer.Enemy;
    public float speed = 3;

    protected SceneObject? player, target, enemy;
    protected Vector3 freePosition;
    protected bool isTimeOut;

    float timeToMove, timeToOut;

    public override void OnEnable()
    {
        isTimeOut = false;
        timeToOut = Time.Now + Droid_Data_Balance.GetDroidTimeOut(Get<IPooling>()?.GetID() ?? 0);
        target = enemy = null;
    }

    public override void OnStart() => GetPlayer();

    public override void OnPhysics()
    {
        if (isTimeOut || Time.Now <= timeToOut)
            return;
        freePosition = new Vector3(Chance.Range(-ExitWidth, ExitWidth), ExitY, Position.Z);
        isTimeOut = true;
        OnTimeOut();
    }

    public virtual void GetPlayer() => player = GP_Datas.Instance.player;

    /// <summary>Takes the first thing on the screen that it may look for.</summary>
    public virtual void GetTarget(Layer layer)
    {
        if (Physics.InBox(Field.Middle, Field.Size, 0, layer) is { } first)
            target = first;
    }

    /// <summary>Half the width in which it leaves, and how far from an enemy it hovers.</summary>
    protected abstract float ExitWidth { get; }
    protected abstract Vector3 Hover { get; }
    protected abstract float RoamRadius { get; }

    /// <summary>Above this the place beside something lies below it.</summary>
    protected abstract float UpperHalf { get; }

    protected virtual void OnTimeOut() { }

    protected void MoveTo(Vector3 goal, float by) => Position = Maths.MoveTowards(Position, goal, by * Time.Delta);

    /// <summary>Where to fly while it has no target of its own: near an enemy, else about.</summary>
    protected Vector3 RoamingPlace()
    {
        if (!IsNear(enemy))
            enemy = FindEnemy();
        return enemy != null ? enemy.Position with { Z = Position.Z } + Hover : GetBorderPosition(freePosition, RoamRadius);
    }

    /// <summary>A place beside another, towards the middle of the screen.</summary>
    protected Vector3 GetBorderPosition(Vector3 center, float radius) => center + new Vector3(
        center.X > 0 ? -radius / 2 : radius / 2, center.Y > UpperHalf ? -radius * 0.866f : radius * 0.866f, 0);

    protected void Roam()
    {
        if (Time.Now <= timeToMove)
            return;
        timeToMove = Time.Now + RoamTime;
        freePosition = new Vector3(Chance.Range(-RoamX, RoamX), Chance.Range(-RoamY, RoamY), player?.Position.Z ?? 0);
    }

    protected static bool IsSeen(SceneObject? thing) => Exists(thing) && thing!.ActiveInTree && Field.Holds(thing.Position);

    SceneObject? FindEnemy()
    {
        Physics.AllInBox(Field.Middle, Field.Size, 0, enemyLayer, found);
        foreach (var collider in found)
            if (IsNear(collider))
                return collider;
        return null;
    }

    static bool IsNear(SceneObject? thing) => IsSeen(thing) && MathF.Abs(thing!.Position.Y) < HoverY;
}
