namespace Quorvane.Combat;

/// <summary>Sweeps its gun from one side to the other while it fires, rests, and begins anew.</summary>
public sealed class Turret_AngleFixed_Attack : Component
{
    const float TurnSpeed = 30, Arrived = 0.001f;

    public SceneObject parentRotate = null!;
    public Gun_Attack attackScript = null!;

    /// <summary>Turns of a cycle; the first one only brings the turret to its start.</summary>
    public int countTurnRotate = 3;

    /// <summary>Seconds of rest.</summary>
    public float timeTurn = 2;
    public float angleFixed = 40;

    public override void OnEnable() => StartRoutine(Sweep());
    public override void OnDisable() => StopRoutines();

    IEnumerable<Wait> Sweep()
    {
        while (true)
        {
            var target = -angleFixed;
            for (var i = 0; i < countTurnRotate; i++, target = -target)
            {
                while (MathF.Abs(Maths.Turn(parentRotate.Angle, target)) > Arrived)
                {
                    parentRotate.Angle = Maths.MoveTowardsAngle(parentRotate.Angle, target, TurnSpeed * Time.Delta);
                    yield return Wait.Frame;
                }
                if (i == 0)
                    attackScript.StartSyncAttack(true);
            }
            attackScript.StopSyncAttack();
            yield return Wait.Seconds(timeTurn);
        }
    }
}
