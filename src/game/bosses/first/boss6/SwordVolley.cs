using Quorvane.Combat;
using Quorvane.Core;
using Quorvane.Data;

namespace Quorvane.Bosses.First;

/// <summary>Eight swords that are hung in the air pair by pair, from the middle outwards, and then fly at the ship one after another.</summary>
public sealed class SwordVolley : Component
{
    const int Sword = 80081, Pairs = 4;
    const float FirstPair = 0.75f, Gap = 1.5f, Depth = 5, PairTime = 0.2f, Life = 15;

    public Layer playerLayer;

    /// <summary>Seconds from the last sword in the air to the first that flies, and between two of them.</summary>
    public float delaySword = 1, shotRate = 0.3f;
    public float swordStartSpd = 8;

    /// <summary>Before the run makes it stronger.</summary>
    public float swordDamage = 800;

    /// <summary>Height of the innermost pair. With a rise each pair steps up further than the one before, and they form a V.</summary>
    public float height = 3, rise;
    public AllClipName hangSound = AllClipName.None, launchSound = AllClipName.None;

    readonly List<IBulletSword> listSwords = [];
    readonly Damager bltDamager = new();
    Action<SceneObject, Vector3>? collided;
    Routine spawnSwordCoroutine;

    /// <summary>Breaks off the volley that is under way; its swords fly with the new ones.</summary>
    /// <param name="strength">What the damage is multiplied by.</param>
    public void Begin(float strength = 1)
    {
        bltDamager.damage = Enemy_Get_Datas.GetDamagePowered(strength * swordDamage);
        spawnSwordCoroutine.Stop();
        spawnSwordCoroutine = StartRoutine(SpawnSwords());
    }

    /// <summary>Takes back the swords that are out.</summary>
    public void Revoke()
    {
        foreach (var sword in listSwords)
            sword.SwordRevoke();
        listSwords.Clear();
    }

    IEnumerable<Wait> SpawnSwords()
    {
        var y = height;
        for (var i = 0; i < Pairs; i++)
        {
            y += rise * i;
            Hang(FirstPair + Gap * i, y);
            Hang(-FirstPair - Gap * i, y);
            Play(hangSound);
            yield return Wait.Seconds(PairTime);
        }
        yield return Wait.Seconds(delaySword);
        for (var i = 0; i < listSwords.Count; i++)
        {
            listSwords[i].SwordLaunch();
            yield return Wait.Seconds(shotRate);
            Play(launchSound);
        }
        listSwords.Clear();
    }

    void Hang(float x, float y)
    {
        var sword = Shots.Launch(Sword, new Vector3(x, y, Depth), 180, null, BulletForceType.Enemy, null, playerLayer,
            swordStartSpd, Life, collided ??= OnBulletSwordCollided, null, false);
        if (sword != null)
            listSwords.Add(sword.Get<IBulletSword>()!);
    }

    static void Play(AllClipName sound)
    {
        if (sound != AllClipName.None)
            AudioManager.PlayOneShot(sound);
    }

    void OnBulletSwordCollided(SceneObject target, Vector3 place) => Hits.Hurt(target, bltDamager);
}
