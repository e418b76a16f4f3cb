using Quorvane.Combat;
using Quorvane.Core;
using Quorvane.Hangar;

namespace Quorvane.Stage;

/// <summary>With the right upgrade, a health pick-up turns every enemy bullet in the picture into a coin.</summary>
static class BulletCoins
{
    public static void Convert(Component sender)
    {
        if (Board_Items.GetStatPoints(3, 4) == 0)
            return;
        var found = new List<Collider>();
        Physics.AllInBox(Vector2.Zero, TargetFinder.TallField, 0, Layer.Bullet, found);
        foreach (var collider in found)
        {
            if (collider.Get<IBullet>() is not { } bullet || bullet.GetBulletForce() != BulletForceType.Enemy)
                continue;
            sender.PostEvent(EventID.BusrtGolds, new BurstGold(1, collider.Object));
            bullet.Revoke();
        }
    }
}
