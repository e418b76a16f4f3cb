using Quorvane.Core;
using Quorvane.Data;

namespace Quorvane.Combat;

/// <summary>Balls that each hold up to three enemies in bolts, and hurt them in every physics step.</summary>
public sealed class Lightning_Ball : Component
{
    public const int MostTargets = 3;

    /// <summary>The ship whose main cannon decides the damage, and in how many steps the bolts deal as much.</summary>
    const int ShipIndex = 3, Steps = 80;

    public sealed record BallLightning(SceneObject point, Lightning[] allLightnings)
    {
        public readonly List<SceneObject> targets = [];
    }

    public Layer targetLayer = Layer.Enemy;
    public BallLightning[] allBallLightning = [];

    /// <summary>How far a ball finds and holds targets.</summary>
    public float ranger;

    readonly Damager damager = new();
    readonly List<Collider> found = [];

    public override void OnEnable()
    {
        damager.damage = Player_Get_Datas.GetMainCannonDamage(ShipIndex) / Steps;
        foreach (var ball in allBallLightning)
            ball.targets.Clear();
    }

    public override void OnDisable()
    {
        foreach (var ball in allBallLightning)
            HideBolts(ball, 0);
    }

    public override void OnPhysics()
    {
        Search();
        foreach (var ball in allBallLightning)
            Attack(ball);
    }

    // A ball that has become full ends the search of this step for all.
    void Search()
    {
        foreach (var ball in allBallLightning)
        {
            if (ball.targets.Count >= MostTargets)
                continue;
            Physics.AllInCircle(ball.point.Position.XY(), ranger, targetLayer, found);
            foreach (var collider in found)
            {
                if (ball.targets.Contains(collider.Object) || !IsAlive(collider.Object))
                    continue;
                ball.targets.Add(collider.Object);
                if (ball.targets.Count == MostTargets)
                    return;
            }
        }
    }

    void Attack(BallLightning ball)
    {
        var used = 0;
        for (var i = ball.targets.Count - 1; i >= 0; i--)
        {
            var target = ball.targets[i];
            var isHeld = IsAlive(target) && Vector2.Distance(Position.XY(), target.Position.XY()) <= ranger;
            if (!isHeld || target.Parent!.Get<IDamageable>() is not { } victim)
            {
                ball.targets.RemoveAt(i);
                continue;
            }
            ball.allLightnings[used++].SetLightning(ball.point.Position, target.Position);
            victim.TakeDamage(damager, false);
        }
        HideBolts(ball, used);
    }

    static bool IsAlive(SceneObject target) => Exists(target) && target.ActiveInTree && target.Parent?.Get<IAlive>()?.IsAlive() == true;

    static void HideBolts(BallLightning ball, int from)
    {
        for (var i = from; i < ball.allLightnings.Length; i++)
            ball.allLightnings[i].SetLightning();
    }
}
