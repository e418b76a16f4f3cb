/*
 * Checks the timing of the entrance and the shape of the hanging swords. HasAppeared comes first,
 * the collider opens up to a second later, and the eight swords follow.
 */
using System.Linq;
using Quorvane.Bosses.First;
using Quorvane.Combat;

namespace Quorvane.Tests.Bosses;

[Collection("Host")]
public class SmallSwordBearerTests() : BossFight<Boss6_Mini_Director>(39014)
{
    [Fact]
    public void It_is_warned_of_late_opens_after_its_entrance_and_hangs_its_swords_in_a_V()
    {
        Until(() => director.HasAppeared);
        Assert.InRange(Time.Now, 8.4f, 8.7f);
        Assert.False(director.allObjColliders[0].Get<Collider>()!.Enabled);
        Until(() => director.allObjColliders[0].Get<Collider>()!.Enabled, 1);

        Until(() => All<Bullet_Sword>().Count == 8);
        // Only the right half is compared. The swords hang 1.5 apart, and the steps up grow from
        // 0.36 to 0.72 and 1.08, which bends the V.
        var right = All<Bullet_Sword>().Where(sword => sword.Position.X > 0).Select(sword => (sword.Position.X, MathF.Round(sword.Position.Y, 2)));
        Assert.Equal([(0.75f, 2.5f), (2.25f, 2.86f), (3.75f, 3.58f), (5.25f, 4.66f)], right.Order());
    }
}
