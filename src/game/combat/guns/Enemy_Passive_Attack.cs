namespace Quorvane.Combat;

/// <summary>Lets the owner's clips fire a passive gun, one set of barrels after the other.</summary>
public sealed class Enemy_Passive_Attack : GunAdapter
{
    /// <summary>The sets; their children are the barrels.</summary>
    public SceneObject[] allBarrels = [];

    int countBarrel;

    void StartShoot() => startShootEvent?.Invoke();

    void Shoot()
    {
        if (allBarrels.Length == 0)
            return;
        var barrels = allBarrels[countBarrel];
        for (var i = 0; i < barrels.ChildCount; i++)
            attackScript.ShootOnBarrel(barrels.Child(i));
        countBarrel = (countBarrel + 1) % allBarrels.Length;
    }

    void EndShoot()
    {
        countBarrel = 0;
        stopShootEvent?.Invoke();
    }
}
