using Quorvane.Combat;
using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Enemies;

namespace Quorvane.Bosses;

/// <summary>
/// Base of the directors. A fight is a row of turns. A turn ends when its one health part, hit through boxes over the
/// body, is dead, or when all guns of its list are. Nothing resets a director: it serves one fight.
/// </summary>
public abstract class BossDirector : BossEntrance
{
    const int HullExplosion = 91006;
    const float BreakTime = 2.15f;

    public Enemy_Destroy parentDestroy = null!;

    /// <summary>Health parts, one a turn, and the boxes that hand hits to the current one.</summary>
    public SceneObject[] allHpParents = [];
    public Obj_Collider[] allObjColliders = [];

    /// <summary>Guns of the turn that are still alive.</summary>
    public int countGunCanHit;
    public int countTurn;

    bool isDefeated;

    /// <summary>Opens the boss to shots: they now wear down the health part of that turn.</summary>
    public void SetHpSource(int index)
    {
        allHpParents[index].SetActive(true);
        allHpParents[index].Get<IAlive>()!.SetDieCallback(OnGunDie);
        OpenHitBoxes(true);
    }

    /// <summary>A health part or a gun of the current turn is dead.</summary>
    public abstract void OnGunDie(SceneObject part);

    /// <summary>The fight is won. A timer and a clip may both say so; it pays once.</summary>
    public void Defeat()
    {
        if (isDefeated)
            return;
        isDefeated = true;
        OnDefeat();
    }

    protected virtual void OnDefeat()
    {
        VibrateCamera.ActionVibrateStatic(50, 0.2f);
        PayAndStay();
    }

    /// <summary>Drops the loot and counts the kill; its object stays in the scene.</summary>
    protected void PayAndStay()
    {
        parentDestroy.OnBusrtItems();
        parentDestroy.OnDefeated(pool: false);
    }

    protected void OpenHitBoxes(bool on)
    {
        foreach (var box in allObjColliders)
            box.Get<Collider>()!.Enabled = on;
    }

    /// <summary>The health part of that turn is dead. The boxes stay closed until the next one is opened.</summary>
    protected void CloseHpSource(int index)
    {
        OpenHitBoxes(false);
        if (index + 1 >= allHpParents.Length)
            return;
        allHpParents[index].SetActive(false);
        foreach (var box in allObjColliders)
        {
            box.rootTransform = allHpParents[index + 1];
            box.Init(true);
        }
    }

    /// <summary>Opens guns to shots that have been there from the start, with their colliders off.</summary>
    protected void OpenGuns(SceneObject[] guns)
    {
        countGunCanHit = guns.Length;
        foreach (var gun in guns)
        {
            gun.Child(0).Get<Collider>()!.Enabled = true;
            gun.Get<IAlive>()!.SetDieCallback(OnGunDie);
        }
    }

    /// <summary>Brings the guns of a turn out and opens them to shots.</summary>
    protected void ArmGuns(SceneObject[] guns)
    {
        countGunCanHit = guns.Length;
        foreach (var gun in guns)
        {
            gun.SetActive(true);
            gun.Get<IAlive>()!.SetDieCallback(OnGunDie);
        }
    }

    /// <summary>What the death of every part brings; true when the last gun of a turn is gone.</summary>
    protected bool CountDeath()
    {
        AudioManager.PlayOneShot(AllClipName.Sfx_Destroy6);
        return CountQuietDeath();
    }

    protected bool CountQuietDeath()
    {
        VibrateCamera.ActionVibrateStatic(20, 0.12f);
        countGunCanHit = Math.Max(0, countGunCanHit - 1);
        return countGunCanHit == 0;
    }

    /// <summary>Makes the beams of some guns hurt what they touch.</summary>
    protected static void LoadBeams(SceneObject[] guns, float damage)
    {
        var damager = new Damager(Enemy_Get_Datas.GetDamagePowered(damage));
        foreach (var gun in guns)
            gun.GetInChildren<Beam>(true)!.impactCallback = target => Hits.Hurt(target, damager);
    }

    /// <summary>Begins the explosion of a whole hull. What a routine does after it happens when the hull breaks.</summary>
    protected static Wait BlowUp(Vector3 place)
    {
        VibrateCamera.ActionVibrateStatic(100, 0.15f);
        Effects.Show(HullExplosion, place);
        return Wait.Seconds(BreakTime);
    }
}
