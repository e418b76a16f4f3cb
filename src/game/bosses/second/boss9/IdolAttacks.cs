/*
 * Turns clip events into bullets and meteors. Obey puts the four attacks on a
 * Boss9_AnimationEvents: the hand fan and core burst fire at once, while rings and meteors run on
 * as routines of this component, so stopping its routines cuts them short. Bullets go through the
 * DirectShots made in OnCreate, meteors come straight from the pool.
 */
using Quorvane.Combat;
using Quorvane.Core;
using Quorvane.Enemies;
using Quorvane.Stage;

namespace Quorvane.Bosses.Second;

/// <summary>What the furnace idol throws, and its first mask after it. The clips say when.</summary>
public sealed class IdolAttacks : Component
{
    const int RingShot = 80133, Meteor = 80134;
    const int FanShots = 20, RingShots = 8, Meteors = 16;
    const float FanAngle = 150, FanStep = 5, RingTime = 0.1f, MeteorTime = 0.12f, Speed = 8, CoreStep = 20;

    /// <summary>
    /// Every value stays below 45, the gap between two shots of a ring, so the gaps swing to and
    /// fro in steps of 8.
    /// </summary>
    static readonly float[] ringOffsets = [8, 16, 24, 32, 24, 16, 8, 0, 8, 16, 24, 32];

    public SceneObject barrel1Left = null!, barrel1Right = null!, circlePoint = null!, corePoint = null!;
    public int idHandShot = 80135, idCoreShot = 80136;

    /// <summary>Of each bullet, before the run makes it stronger.</summary>
    public float damage = 300;
    public Layer targetLayer;

    DirectShot hand = null!, ring = null!, core = null!;

    /// <summary>
    /// Ids and damage are read once here; changing those fields later does not alter the shots.
    /// </summary>
    public override void OnCreate()
    {
        hand = new DirectShot(idHandShot, damage, targetLayer);
        ring = new DirectShot(RingShot, damage, targetLayer);
        core = new DirectShot(idCoreShot, damage, targetLayer);
    }

    /// <summary>
    /// Assigns rather than adds, so a second call on the same events replaces the handlers instead
    /// of doubling the shots.
    /// </summary>
    public void Obey(Boss9_AnimationEvents events)
    {
        events.onHandAttackEvent = HandFan;
        events.onCircleAttackEvent = () => StartRoutine(RingVolleys());
        events.onDropAttackEvent = () => StartRoutine(DropMeteors());
        events.onCoreAttackEvent = CoreBurst;
    }

    /// <summary>
    /// The random step is a whole number from -10 to 10, so the right hand fires between 100 and
    /// 200 degrees, the left between -200 and -100. Shots may share a direction but differ in
    /// speed.
    /// </summary>
    void HandFan(bool left)
    {
        Shots.Play(AllClipName.Sfx_EnemyShoot9);
        for (var i = 0; i < FanShots; i++)
            hand.Fire(left ? barrel1Left : barrel1Right, (left ? -FanAngle : FanAngle) + FanStep * Chance.Range(-10, 11), Chance.Range(14f, 20f));
    }

    void CoreBurst()
    {
        Shots.Play(AllClipName.Sfx_EnemyShoot5);
        // Taking off 90 makes 0 point up, so without a ship the middle shot goes straight down, at
        // 180.
        var aim = GP_Datas.Instance.player is { } ship ? Maths.AngleOf((ship.Position - corePoint.Position).XY()) - 90 : 180;
        for (var i = -1; i <= 1; i++)
            core.Fire(corePoint, aim + CoreStep * i, Speed);
    }

    /// <summary>
    /// Twelve volleys, 0.1 seconds apart. Offset 8 gives shots at 8, 53, 98 and so on to 323.
    /// </summary>
    IEnumerable<Wait> RingVolleys()
    {
        foreach (var offset in ringOffsets)
        {
            Shots.Play(AllClipName.Sfx_EnemyShoot3);
            for (var i = 0; i < RingShots; i++)
                ring.Fire(circlePoint, offset + 360f / RingShots * i, Speed);
            yield return Wait.Seconds(RingTime);
        }
    }

    static IEnumerable<Wait> DropMeteors()
    {
        for (var i = 0; i < Meteors; i++)
        {
            DropMeteor();
            yield return Wait.Seconds(MeteorTime);
        }
    }

    // They come from beyond one side of the picture and fall towards the other.
    static void DropMeteor()
    {
        var side = Chance.Range(0, 10) < 5 ? -1 : 1;
        var from = new Vector3(side * Chance.Range(8f, 9f), Chance.Range(5, 12), GameLayer.layerBullet);
        // From the right this gives 225 to 239, from the left -59 to -45, as the upper bound 150
        // is left out.
        var angle = 90f + side * Chance.Range(135, 150);
        if (PoolingManager.GetObject(Meteor, from, angle) is not { } meteor || meteor.Get<Enemy_Movement>() is not { } movement)
            return;
        meteor.SetActive(true);
        movement.SetMoveLinearly(from, angle, float.MaxValue, Chance.Range(6.8f, 8f));
    }
}
