namespace Quorvane.Ship;

/// <summary>Salvo after salvo, as many as the power level allows.</summary>
public sealed class Player_Attack_7 : HomingWeapon
{
    public Player_Attack_7() => timeNormalAttack = 0.35f;

    protected override int idWeapon => 82002;
    protected override int Salvos => Level + 1;
    protected override float SalvoPause => 0.2f;
    protected override float NormalSpeed => isSuper ? 40 : 20;
    protected override float MainSpeed => NormalSpeed;
    protected override int MainCount => rank switch { 3 => 10, 4 => 15, _ => 5 };
}
