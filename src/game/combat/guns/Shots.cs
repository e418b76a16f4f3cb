using Quorvane.Core;

namespace Quorvane.Combat;

/// <summary>How every gun takes a bullet from the pool and sends it off, and how a shot sounds.</summary>
public static class Shots
{
    const AllClipName FirstFoe = AllClipName.Sfx_EnemyShoot1, LastFoe = AllClipName.Sfx_EnemyShoot30;
    const int Tones = 6, Variety = 3;

    const float Detune = 0.02f;

    // Only for the ear: the game's own chance must not depend on it.
    static readonly RandomStream ear = new(11);
    static int played;

    /// <param name="carrier">What the bullet travels with; null: nothing.</param>
    /// <returns>The bullet, or null when the pool has none of that kind.</returns>
    public static SceneObject? Launch(int id, SceneObject barrel, float angle, SceneObject? carrier, BulletForceType force, SceneObject? target,
        Layer targetLayer, float speed, float lifetime, Action<SceneObject, Vector3>? onCollision, Action<SceneObject, Vector3>? onDestroy)
    {
        var from = barrel.Position with { Z = GameLayer.layerBullet };
        var bullet = Launch(id, from, angle, carrier, force, target, targetLayer, speed, lifetime, onCollision, onDestroy, false);
        if (bullet != null)
            MuzzleFlash.Show(barrel, force);
        return bullet;
    }

    public static SceneObject? Launch(int id, Vector3 from, float angle, SceneObject? carrier, BulletForceType force, SceneObject? target,
        Layer targetLayer, float speed, float lifetime, Action<SceneObject, Vector3>? onCollision, Action<SceneObject, Vector3>? onDestroy, bool throughShield)
    {
        var bullet = PoolingManager.GetObject(id, from, angle);
        if (bullet?.Get<IBullet>() is not { } contract)
            return null;
        if (carrier != null)
            bullet.SetParent(carrier);
        contract.SetBullet(force, target, targetLayer, speed, lifetime, angle, onCollision, onDestroy, throughShield);
        bullet.SetActive(true);
        return bullet;
    }

    /// <summary>Plays the sound of a shot; enemy guns change their tone a little from shot to shot.</summary>
    public static void Play(AllClipName clip)
    {
        if (clip is >= FirstFoe and <= LastFoe)
        {
            var tone = (clip - FirstFoe) % Tones;
            clip += (tone + played++ % Variety) % Tones - tone;
        }
        AudioManager.PlayOneShot(clip);
    }

    /// <summary>Plays a shot that is heard many times in a row, never quite in the same tone.</summary>
    public static void PlayRapid(AllClipName clip) => AudioManager.PlayOneShot(clip, 1, ear.Range(1 - Detune, 1 + Detune));

    [ProcessReset]
    static void ResetStatics()
    {
        played = 0;
        ear.Seed(11);
    }
}
