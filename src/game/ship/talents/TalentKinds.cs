using Quorvane.Combat;
using Quorvane.Core;

namespace Quorvane.Ship;

/// <summary>The six talents by their number, and what each brings into the field.</summary>
public static class TalentKinds
{
    public const int None = -1, Mine = 0, Rockets = 1, Stun = 2, Zone = 3, Laser = 4, MegaBomb = 5, Count = 6;

    /// <summary>Pool ids of a rocket, of the puff in which it starts, and of the mine's wave.</summary>
    public const int Rocket = 80005, RocketStart = 94007, MineBlast = 94002;

    /// <summary>The pool id of what each talent sends out.</summary>
    static readonly int[] objects = [94001, Rocket, 94003, 94004, 94005, 94006];

    /// <summary>The small mine lies before the ship that drops it; all else lies behind, so that the player never loses sight of the ship.</summary>
    public static readonly Vector3 Behind = new(0, 0, 0.7f);

    /// <summary>Pictures go from none over the talents to the padlock, which also stands for numbers that are no talent.</summary>
    public static string IconOf(int talent) => $"talents/{(talent is >= None and < Count ? talent : Count) + 1}";

    /// <summary>The object of a talent, still inactive; null for a number that is no talent.</summary>
    public static SceneObject? Take(int talent, Vector3 ship) =>
        talent is >= 0 and < Count ? PoolingManager.GetObject(objects[talent], talent == Mine ? ship - Behind : ship + Behind) : null;

    /// <summary>Makes the first copies before the battle.</summary>
    public static void Prepare(int talent)
    {
        if (talent is >= 0 and < Count)
            PoolingManager.Prepare(objects[talent]);
        if (talent == Mine)
            PoolingManager.Prepare(MineBlast);
    }

    [Registers]
    static void Register()
    {
        Add(objects[Mine], 0, AllClipName.Sfx_CollectBomb, on => TalentLooks.AddMine(on).Add<Talent_DropBomb>());
        Add(MineBlast, 1.2f, AllClipName.Sfx_Destroy13, on => TalentLooks.AddMineBlast(on), 16, 0.2f);
        Add(RocketStart, 0.6f, AllClipName.None, on => TalentLooks.AddRocketStart(on));
        Add(objects[Stun], 1, AllClipName.Sfx_Destroy17, on => TalentLooks.AddStun(on).Add<Talent_Stun>(), 10, 0.1f);
        Add(objects[Zone], 0, AllClipName.Sfx_SpeedBoostEnd, on => TalentLooks.AddZone(on).Add<Talent_Invisible>());
        Add(objects[Laser], 0, AllClipName.Sfx_BossLaser2, AddLaser);
        Add(objects[MegaBomb], 1.8f, AllClipName.Sfx_FullExplosive, on => TalentLooks.AddMegaBomb(on).Add<Talent_MegaBomb>(), 34, 0.32f);
    }

    static void AddLaser(SceneObject on)
    {
        var holder = new SceneObject("laser", on);
        var laser = holder.Add<Talent_Lasers>();
        var beam = TalentLooks.AddLaser(holder);
        (laser.plasmaPoint, laser.size) = (beam.Object, beam.size);
    }

    /// <param name="life">Seconds until it goes back to the pool; 0: it sees to that itself.</param>
    static void Add(int id, float life, AllClipName sound, Action<SceneObject> furnish, int shake = 0, float level = 0) => Templates.Add(id, () =>
    {
        var root = new SceneObject(id.ToString());
        root.Add<ObjectPool>().id = id;
        root.Add<Sub_Effect>();
        root.Add<SortGroup>();
        if (life > 0)
            root.Add<Effect_Timer>().SetLifeTime(life);
        var bang = root.Add<Bang>();
        (bang.sound, bang.steps, bang.level) = (sound, shake, level);
        furnish(root);
        return root;
    });
}
