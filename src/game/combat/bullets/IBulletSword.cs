namespace Quorvane.Combat;

/// <summary>A hanging blade that waits for its master's word.</summary>
public interface IBulletSword
{
    void SwordLaunch();
    void SwordRevoke();
}
