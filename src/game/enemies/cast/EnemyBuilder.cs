/*
 * Turns each row of Cast.All into a factory registered under the row's id. Build starts from the
 * components EnemySet gives an enemy, then sets movement, health, bar, shadow, explosions and guns
 * from the row. The row's extras run last, on the finished EnemyParts, so they can look up
 * components and override what was set before.
 */
using Quorvane.Combat;
using Quorvane.Core;

namespace Quorvane.Enemies;

/// <summary>Makes the templates of the cast from its rows.</summary>
public static class EnemyBuilder
{
    const float Medium = 1.65f, Large = 2.6f, Drift = 0.28f, BelowPicture = -12;

    /// <summary>They come in crowds, so their bullets hurt less than those of a boss with the same gun.</summary>
    const float ShotDamage = 240;

    /// <summary>Seconds to the first shot: few live much longer.</summary>
    const float FirstShot = 0.65f;

    static readonly AllClipName[] smallSounds =
        [AllClipName.Sfx_Destroy1, AllClipName.Sfx_Destroy2, AllClipName.Sfx_Destroy3, AllClipName.Sfx_Destroy4, AllClipName.Sfx_Destroy5];
    static readonly AllClipName[] mediumSounds =
        [AllClipName.Sfx_Destroy6, AllClipName.Sfx_Destroy7, AllClipName.Sfx_Destroy8, AllClipName.Sfx_Destroy9, AllClipName.Sfx_Destroy10];
    static readonly AllClipName[] largeSounds = [AllClipName.Sfx_Destroy12, AllClipName.Sfx_Destroy13, AllClipName.Sfx_Destroy14];

    [Registers]
    static void Register()
    {
        foreach (var kind in Cast.All)
            Templates.Add(kind.Id, () => Build(kind));
    }

    public static SceneObject Build(EnemyKind kind)
    {
        var art = Assets.Get<Art>(kind.Art);
        var root = kind.DiesSlowly ? EnemySet.Make<Enemy_Appear, Enemy_DestroyDelayed>(kind.Name, kind.Id) : EnemySet.Make(kind.Name, kind.Id);
        // The ship flies over guns that stand on the ground.
        var tag = kind.IsWall ? Tag.Shield : kind.IsPinned && kind.Guns.Length > 0 ? Tag.Boss : Tag.Enemy;
        var body = EnemySet.AddBody(root, art, kind.Scale, kind.Body, tag);
        // Size in the scene, from a unit square if there is no art: a 1.2 by 0.8 drawing at scale
        // 1.5 counts as 1.8 by 1.2.
        var size = (art?.Size ?? Vector2.One) * kind.Scale;

        var movement = root.Get<Enemy_Movement>()!;
        // A formation comes in quickly, drifts together while it fires, and flies on.
        movement.listSpeeds = [kind.Speed * 1.6f, Drift, kind.Speed];
        movement.isTurret = kind.IsPinned;
        movement.border.Z = BelowPicture;

        root.Get<Enemy_Health>()!.armor = kind.Armor;
        // A wall takes no damage, so a bar would have nothing to show.
        if (kind.IsWall)
            root.Get<Enemy_Health>()!.noDamage = true;
        else
            EnemySet.AddBar(root, size.Y / 2);

        if (kind.IsPinned)
            root.Get<SortGroup>()!.Order = -1;
        else if (Host.HasPicture)
            Shadow.Cast(root, body);

        AddExplosion(root, kind, MathF.Max(size.X, size.Y));
        var parts = new EnemyParts(root, body);
        // Guns must be in the list before the extras run, because Helicopter and Cover take
        // Guns[0].
        foreach (var mount in kind.Guns)
            parts.Guns.Add(AddGun(body, mount));
        foreach (var extra in kind.Extras)
            extra(parts);
        return root;
    }

    static SceneObject AddGun(SceneObject body, Mount mount)
    {
        var gun = new SceneObject("gun " + mount.Preset, body) { LocalPosition = new Vector3(mount.X, mount.Y, -0.01f), Layer = Layer.Default };
        if (mount.Aimed)
            gun.Add<Enemy_LookAtPlayer>().parentRotate = gun;
        // The preset goes on first, since the lines below overwrite values of the Gun_Attack it
        // brings; a gun without one keeps its own damage and start time.
        GunPresets.Mount(mount.Preset, gun, drawn: mount.Drawn);
        if (gun.Get<Gun_Attack>() is { } attack)
            (attack.bltDamage, attack.timeStart) = (ShotDamage, FirstShot);
        return gun;
    }

    static void AddExplosion(SceneObject root, EnemyKind kind, float size)
    {
        var explosion = root.Add<Enemy_EfxDestroyed>();
        // The longer side decides, and a limit belongs to the class above it: 1.64 is small, 1.65
        // medium, 2.6 large. Being pinned or having its own Explosions changes the effects below,
        // but not the sound.
        explosion.soundDestroy = size < Medium ? smallSounds : size < Large ? mediumSounds : largeSounds;
        explosion.allDestroyEffects = kind.Explosions
            ?? (kind.IsPinned ? [91009, 91011] : size < Medium ? [91009, 91008] : size < Large ? [91009] : [Effects.Staged]);
    }
}
