/*
 * Makes a kill in one challenge dangerous: Items_Manager calls Throw, which works out the damage
 * afresh and sends a ring of bullets at the player's layer.
 */
using Quorvane.Campaign;
using Quorvane.Combat;
using Quorvane.Core;
using Quorvane.Data;

namespace Quorvane.Stage;

/// <summary>In the explosion challenge every kill throws bullets around.</summary>
public sealed class Kill_Fragments : Fragments
{
    const int Explosion = 3, StrongerEnemies = 2;
    const float BaseDamage = 200;

    public Kill_Fragments() => (numberFragment, bltSpeed, targetLayer) = (5, 4.5f, Layer.Player);

    public void Throw(int enemyId, Vector3 at)
    {
        if (GameMode.playMode != PlayMode.Challange || GameMode.indexChallange != Explosion || enemyId >= EnemyIds.Giants)
            return;
        // Level 1 gives 200 * 0.68 = 136, or about 381 with stronger enemies.
        damage = BaseDamage * (Board_Challange.GetChallangeLevel(Explosion) * 0.48f + 0.2f);
        if (GameMode.IsActiveChallangeMissions(StrongerEnemies))
            damage *= 2.8f;
        BurstRing(at with { Z = GameLayer.layerBullet }, Chance.Range(0f, 360f / numberFragment));
    }
}
