namespace Quorvane.Ship;

/// <summary>Up to three salvos of missiles at once.</summary>
public sealed class Player_Attack_5 : HomingWeapon
{
    protected override int idWeapon => 82001;
    protected override int Salvos => Math.Min(Level + 1, 3);
    protected override float SalvoPause => 0;
    protected override float NormalSpeed => 15;
    protected override float MainSpeed => 40;
    protected override int MainCount => rank switch { 3 => 7, 4 => 10, _ => 5 };
}
