/*
 * Ends the first turn and then watches both flamers frame by frame for 21 seconds. For each it
 * keeps the length of the current warning and whether it burned in the last frame; together they
 * must start six flames.
 */
using Quorvane.Bosses.First;
using Quorvane.Core;

namespace Quorvane.Tests.Bosses;

[Collection("Host")]
public class WalkerTests() : BossFight<Boss3_Director>(39003)
{
    [Fact]
    public void A_line_shows_where_flames_will_be_before_each_of_them()
    {
        field.Run(8);
        Kill(director.allGunCanHitTurn1);

        Boss3_Flamer[] flamers = [director.gun3L, director.gun3R];
        var (shown, burning, flames) = (new int[2], new bool[2], 0);
        for (var frame = 0; frame < 21 * 60; frame++)
        {
            field.Frame();
            for (var i = 0; i < flamers.Length; i++)
            {
                var burns = flamers[i].isBurning;
                // This is the frame in which a flame starts. The warning count is read here,
                // before the line below sets it back to 0.
                if (burns && !burning[i])
                {
                    flames++;
                    Assert.True(shown[i] >= 45, $"only {shown[i]} frames");
                }
                burning[i] = burns;
                // A frame without the line also resets the count, so the 45 frames, or 0.75
                // seconds, must be unbroken.
                shown[i] = flamers[i].warning.strength > 0 && !burns ? shown[i] + 1 : 0;
            }
        }
        Assert.Equal(6, flames);
    }
}
