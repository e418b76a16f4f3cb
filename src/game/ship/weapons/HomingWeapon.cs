namespace Quorvane.Ship;

/// <summary>Missiles from both sides of the ship, each after an enemy of its own; more salvos with more power.</summary>
public abstract class HomingWeapon : PulseWeapon
{
    const int MostBarrages = 12;

    /// <summary>Salvos that still have to leave, and whom they may go after.</summary>
    sealed class Barrage
    {
        public readonly List<Collider> targets = [];
        public int salvos;
        public float next;
    }

    public SceneObject[] posAttacks = [];

    readonly Barrage[] barrages = new Barrage[MostBarrages];
    MissileLauncher normal = null!, main = null!;
    int latest;

    protected abstract int idWeapon { get; }
    protected abstract int Salvos { get; }

    /// <summary>Seconds between the salvos of one attack.</summary>
    protected abstract float SalvoPause { get; }
    protected abstract float NormalSpeed { get; }
    protected abstract float MainSpeed { get; }

    /// <summary>Missiles of the main attack.</summary>
    protected abstract int MainCount { get; }

    public override void OnCreate()
    {
        base.OnCreate();
        normal = new MissileLauncher(this, () => PulseDamage);
        main = new MissileLauncher(this, () => GetMainCannonDamage);
        for (var i = 0; i < barrages.Length; i++)
            barrages[i] = new Barrage();
    }

    protected override void OnBeat()
    {
        base.OnBeat();
        foreach (var barrage in barrages)
            for (; barrage.salvos > 0 && Time.Reached(barrage.next); barrage.next = Time.Now + SalvoPause)
            {
                barrage.salvos--;
                Fire(barrage);
            }
    }

    public override void OnDisable()
    {
        foreach (var barrage in barrages)
            barrage.salvos = 0;
    }

    protected override void NormalAttack()
    {
        latest = (latest + 1) % barrages.Length;
        var barrage = barrages[latest];
        normal.FindTargets(barrage.targets);
        barrage.salvos = Salvos;
        barrage.next = Time.Now;
    }

    protected override void MainCannonAttack() => main.LaunchFan(idWeapon, MainCount, MainSpeed);

    void Fire(Barrage barrage)
    {
        var fired = false;
        foreach (var from in posAttacks)
        {
            // A preview has nobody to shoot at and fires all the same.
            if (barrage.targets.Count == 0 && !demo)
                barrage.salvos = 0;
            else
            {
                normal.Launch(idWeapon, from.Position, Next(barrage.targets), 0, NormalSpeed);
                fired = true;
            }
        }
        if (fired)
            ShowShot();
    }

    static SceneObject? Next(List<Collider> targets)
    {
        if (targets.Count == 0)
            return null;
        var target = targets[0].Object;
        targets.RemoveAt(0);
        return target;
    }
}
