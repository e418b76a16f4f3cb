/*
 * Hunt starts a routine that flies the saw from one enemy to the next, while OnFrame only turns
 * it. GetEnemy picks each target, and visited both bars repeats and limits the chain. The routine
 * ends by returning the object to the pool.
 */
using Quorvane.Combat;
using Quorvane.Core;
using Quorvane.Data;

namespace Quorvane.Ship;

/// <summary>A saw that hunts by itself: from enemy to enemy, each only once, until it finds no other.</summary>
public sealed class HunterSaw : Component
{
    const int numberTargets = 9;
    const float HuntSpeed = 15, LeaveSpeed = 12, Reach = 0.5f, FirstRange = 20, NextRange = 10, LeaveWay = 20, Spin = 720;

    /// <summary>
    /// Shared by all saws: GetEnemy clears, fills and reads it without a yield between, so nothing
    /// in it has to last.
    /// </summary>
    static readonly List<Collider> found = [];

    readonly HashSet<SceneObject> visited = [];

    /// <summary>Lets it go after a pause; without any enemy it leaves over the ship.</summary>
    public void Hunt(SceneObject ship, float delay)
    {
        visited.Clear();
        StartRoutine(ControlMainCannonBullet(ship, delay));
    }

    public override void OnFrame() => LocalAngle += Spin * Time.Delta;

    IEnumerable<Wait> ControlMainCannonBullet(SceneObject ship, float delay)
    {
        if (delay > 0)
            yield return Wait.Seconds(delay);
        while (visited.Count < numberTargets && GetEnemy(visited.Count == 0 ? FirstRange : NextRange) is { } enemy)
        {
            // Marked before the chase, so a target that dies on the way still counts towards the
            // nine.
            visited.Add(enemy.Object);
            while (TargetCanAttack(enemy) && Vector2.Distance(Position.XY(), enemy.Position.XY()) > Reach)
            {
                MoveTo(enemy.Position, HuntSpeed);
                yield return Wait.Frame;
            }
        }
        if (visited.Count == 0)
        {
            // Read once, so the ship's later moves don't shift the exit.
            var exit = ship.Position + new Vector3(0, LeaveWay, 0);
            while (Vector2.Distance(Position.XY(), exit.XY()) > 0.01f)
            {
                MoveTo(exit, LeaveSpeed);
                yield return Wait.Frame;
            }
        }
        PoolingManager.PoolObject(Object);
    }

    /// <summary>
    /// Keeps the saw's own depth, so arrival must be measured in X and Y: a gap in Z would never
    /// close.
    /// </summary>
    void MoveTo(Vector3 place, float speed) => Position = Maths.MoveTowards(Position, place with { Z = Position.Z }, speed * Time.Delta);

    Collider? GetEnemy(float radius)
    {
        found.Clear();
        Physics.AllInCircle(Position.XY(), radius, Layer.Enemy, found);
        return TargetFinder.Nearest(Position.XY(), found, radius + 1, Enemy_Data_Balance.listStaticEmemies, visited, firstWins: true);
    }

    static bool TargetCanAttack(Collider target) => Exists(target) && target.Get<Obj_Collider>()?.GetIAlive()?.IsAlive() == true;
}
