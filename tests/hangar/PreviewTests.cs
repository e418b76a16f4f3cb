/*
 * Drives the ship board by scripted taps and compares how many shots of one id two of them
 * release, by noting the active shots just before a tap and counting the new ones after it.
 */
using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Tests.Shell;

namespace Quorvane.Tests.Hangar;

[Collection("Host")]
public class PreviewTests
{
    // Hornet, Crescent and Crown, each with the shot that its rank adds or multiplies.
    [Theory]
    [InlineData("2 -4.6", 88004, 0, 4)]
    [InlineData("-4 -6.7", 88007, 1, 3)]
    [InlineData("4 -6.7", 82006, 3, 7)]
    public void A_pressed_rank_fires_its_pattern_even_without_a_point_in_the_lab(string cell, int shot, int atFirst, int atLast)
    {
        var visit = new Visit("BoardPlayers", () => Tech_Datas.SetTechStatPoints(1, 0), $"200 tap {cell}", "230 tap 4.1 0.8", "500 tap 2 0", "800 tap 2 -2.3");
        // Tuple items run from left to right, so the visit only moves forward: to 499 and 520,
        // then to 799 and 820.
        Assert.Equal((atFirst, atLast), (Fired(500), Fired(800)));

        int Fired(int press)
        {
            visit.Until(press - 1);
            var before = Flying();
            visit.Until(press + 20);
            return Flying().FindAll(one => !before.Contains(one)).Count;
        }

        List<ObjectPool> Flying()
        {
            var all = new List<ObjectPool>();
            Scenes.All(all);
            return all.FindAll(one => one.id == shot && one.ActiveInTree);
        }
    }
}
