using Quorvane.Combat;
using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Enemies;

namespace Quorvane.Bosses.Second;

/// <summary>
/// The chain of furnaces. Its links come in one after the other and then run round a loop, the head breathing fire.
/// All of them share the hit points of the boss.
/// </summary>
public sealed class MB9_Director : BossEntrance
{
    const int LinkExplosion = 91003;
    const float DepthStep = 0.1f;

    /// <summary>Places in the chain of the links that switch the guns on and off.</summary>
    const int StartLink = 1, EndLink = 4;

    /// <summary>The loop, and the way to its start.</summary>
    public Trellmark trellmark = null!, trellmarkAppear = null!;

    /// <summary>Holds the links at the distances that they keep.</summary>
    public SceneObject parent = null!;

    public MB9_Animations animEvents = null!;
    [Plays("Appear", ends: nameof(MB9_Animations.OnAnimationEndedEvent))] public Animator animatorParent = null!;

    public Particles flameParticle = null!;
    public FlameParticles flameParticles = null!;

    /// <summary>Of each flame, before the run makes it stronger.</summary>
    public float damage = 100;

    /// <summary>The links, head first.</summary>
    public SceneObject[] listChilds = [];

    /// <summary>Of every link, in units a second.</summary>
    public float speed = 8;

    /// <summary>All guns of the chain.</summary>
    public SceneObject[] goGun = [];

    /// <summary>Distances along the loop at which they are switched on and off, in rising order.</summary>
    public float[] dstPointStartEvents = [], dstPointEndedEvents = [];

    readonly Damager damager = new();
    float[] listDst = [];

    protected override bool HasFixedTrack => false;
    protected override AllClipName Track => AllClipName.Bgm_Boss1;

    public override void Appear(Action appeared)
    {
        damager.damage = Enemy_Get_Datas.GetDamagePowered(damage);
        listDst = new float[parent.ChildCount];
        for (var i = 1; i < listDst.Length; i++)
            listDst[i - 1] = (parent.Child(i).LocalPosition.Y - parent.Child(i - 1).LocalPosition.Y) * parent.Scale.Y;
        base.Appear(appeared);
        Get<Enemy_Destroy>()!.onDestroyed = OnDestroyed;
        StartAttack();
    }

    public void StartAttack()
    {
        if (ActiveInTree)
            flameParticle.Play();
        flameParticles.collisionCallback = OnParticleCollision;
    }

    public void StopAttack()
    {
        if (ActiveInTree)
            flameParticle.Stop();
    }

    public void OnParticleCollision(SceneObject other) => Hits.Hurt(other, damager);

    public void OnDestroyed()
    {
        StopRoutines();
        StopAttack();
        foreach (var link in listChilds)
            Effects.Show(LinkExplosion, link.Position);
    }

    protected override void OnAppeared() => StartRoutine(EnterAll());

    IEnumerable<Wait> EnterAll()
    {
        yield return animEvents.Play("Appear");
        animatorParent.Enabled = false;
        for (var i = 0; i < listChilds.Length; i++)
        {
            var next = false;
            StartRoutine(DelayMove(listChilds[i], listDst[i], GameLayer.layerBoss + i * DepthStep, () => next = true));
            while (!next)
                yield return Wait.Frame;
        }
    }

    /// <param name="delay">How far the link has gone when the next one follows.</param>
    IEnumerable<Wait> DelayMove(SceneObject objMove, float delay, float zPos, Action release)
    {
        objMove.GetInChildren<HitBox>()!.target.Get<Collider>()!.Enabled = true;
        var appear = false;
        var dstTravelled = 0f;
        Action arrived = () => appear = true;
        while (!appear)
        {
            dstTravelled += speed * Time.Delta;
            if (delay <= dstTravelled)
                release();
            Place(objMove, trellmarkAppear.path.GetPointAtDistance(dstTravelled, EndOfPathInstruction.Stop, arrived), zPos);
            yield return Wait.Frame;
        }

        dstTravelled = 0;
        var (indexHeadPointEvent, indexEndPointEvent) = (0, 0);
        while (true)
        {
            dstTravelled += speed * Time.Delta;
            if (dstTravelled >= trellmark.path.length)
            {
                dstTravelled -= trellmark.path.length;
                indexHeadPointEvent = indexEndPointEvent = 0;
            }
            if (objMove == listChilds[StartLink])
                SwitchGuns(dstPointStartEvents, ref indexHeadPointEvent, dstTravelled, true);
            else if (objMove == listChilds[EndLink])
                SwitchGuns(dstPointEndedEvents, ref indexEndPointEvent, dstTravelled, false);
            Place(objMove, trellmark.path.GetPointAtDistance(dstTravelled, EndOfPathInstruction.Loop, null), zPos);
            yield return Wait.Frame;
        }
    }

    void SwitchGuns(float[] marks, ref int index, float travelled, bool on)
    {
        if (index >= marks.Length || marks[index] > travelled)
            return;
        index++;
        foreach (var gun in goGun)
            gun.SetActive(on);
    }

    // The drawings look down: they turn to where they go.
    static void Place(SceneObject link, Vector3 point, float z)
    {
        var back = (link.Position - point).XY();
        if (back != Vector2.Zero)
            link.Angle = Maths.AngleOf(back) - 90;
        link.Position = point with { Z = z };
    }
}
