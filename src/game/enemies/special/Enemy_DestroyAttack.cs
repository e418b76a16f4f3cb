using Quorvane.Combat;
using Quorvane.Core;

namespace Quorvane.Enemies;

/// <summary>Swells when the ship is near enough, and bursts into a ring of bullets.</summary>
public sealed class Enemy_DestroyAttack : ShipHunter
{
    const int MoreFragments = 3;
    const float MoreSpeed = 4;

    [Plays("Die", ends: nameof(Attack))] public Animator anim = null!;
    public Fragments fragments = null!;
    public int numberFragment = 6;

    bool isAttack;

    public Enemy_DestroyAttack() => radius = 12;

    public override void OnEnable() => isAttack = false;

    public override void OnFrame()
    {
        if (isAttack || Time.Scale == 0)
            return;
        if (IsOutside)
        {
            // Those that are still on their way in come from far above.
            if (parentMove.Position.Y < border.W)
                Leave();
        }
        else if (HasTarget && Distance < radius)
        {
            anim.Trigger("Die");
            isAttack = true;
        }
    }

    /// <summary>The end of its death clip.</summary>
    public void Attack()
    {
        fragments.Scatter(parentMove.Position with { Z = GameLayer.layerBullet }, Chance.Range(numberFragment, numberFragment + MoreFragments + 1), MoreSpeed);
        parentMove.Get<Enemy_Destroy>()!.Destroy(DestroyType.WhenDie);
    }
}
