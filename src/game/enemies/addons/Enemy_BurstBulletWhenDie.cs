using Quorvane.Combat;

namespace Quorvane.Enemies;

/// <summary>One death in ten throws out three fragments.</summary>
public sealed class Enemy_BurstBulletWhenDie : Fragments
{
    const int Thrown = 3, Odds = 10;

    public override void OnCreate() => Get<Enemy_Destroy>()!.onDestroyed += BurstAtTimes;

    void BurstAtTimes()
    {
        if (Chance.Range(0, Odds) == Odds - 1)
            Scatter(Position, Thrown);
    }
}
