/*
 * Passes calls without arguments on to SetBoxShield of up to two plates, skipping an unset one.
 * Switching on can still leave a collider disabled, because Shield_Sub also asks for the
 * ShieldPiercer ability.
 */
namespace Quorvane.Enemies;

/// <summary>Lets clips open and close the shields of their enemy.</summary>
public sealed class Shield_Events : Component
{
    public Shield_Sub? shield1, shield2;

    public void ShieldsOn()
    {
        ShieldOn1();
        ShieldOn2();
    }

    public void ShieldsOff()
    {
        ShieldOff1();
        ShieldOff2();
    }

    public void ShieldOn1() => shield1?.SetBoxShield(true);
    public void ShieldOn2() => shield2?.SetBoxShield(true);
    public void ShieldOff1() => shield1?.SetBoxShield(false);
    public void ShieldOff2() => shield2?.SetBoxShield(false);
}
