/*
 * Checks a boss made of links that run along a path. One test measures the spacing of the links
 * and the common switching of the guns over two laps; the other kills the boss during its entrance
 * and counts one explosion and one wreck for each link.
 */
using System.Linq;
using Quorvane.Bosses;
using Quorvane.Bosses.Second;
using Quorvane.Combat;
using Quorvane.Core;

namespace Quorvane.Tests.Bosses;

[Collection("Host")]
public class FurnaceChainTests() : BossFight<MB9_Director>(37009)
{
    [Fact]
    public void The_links_keep_their_distances_and_the_guns_follow_the_marks_in_every_lap()
    {
        field.Run(14);
        var links = director.listChilds;
        for (var i = 1; i < links.Length; i++)
            Assert.InRange(Vector2.Distance(links[i].Position.XY(), links[i - 1].Position.XY()), 1.2f, 2.1f);

        var (changes, on) = (0, director.goGun[0].ActiveSelf);
        var lap = director.trellmark.path.length / director.speed;
        // Path length over speed is the lap time in seconds. A length of 30 at speed 3 would give
        // 10 seconds, so two laps would take 1200 frames.
        for (var i = 0; i < lap * 2 * 60; i++)
        {
            field.Frame();
            Assert.All(director.goGun, gun => Assert.Equal(director.goGun[0].ActiveSelf, gun.ActiveSelf));
            if (on == director.goGun[0].ActiveSelf)
                continue;
            // The last seen state is flipped along with the count, so a switch counts once and not
            // in every frame that follows it.
            on = !on;
            changes++;
        }
        // The two laps are counted from wherever the chain stands after 14 seconds, so a switch
        // close to either end of the count may fall in or out.
        Assert.InRange(changes, 7, 9);
    }

    [Fact]
    public void Killed_while_it_still_comes_in_every_link_explodes_and_the_wrecks_burn_out()
    {
        var head = director.listChilds[0];
        // The head is still above 6 during the entrance. The limit of 1000 frames keeps the loop
        // from running forever if it never gets that low.
        for (var i = 0; i < 1000 && head.Position.Y > 6; i++)
            field.Frame();
        Kill(boss);

        var effects = All<Sub_Effect>();
        Assert.Equal(director.listChilds.Length, effects.Count(effect => effect.GetID() == 91003));
        Assert.Equal(director.listChilds.Length, Wrecks());
        field.Run(5);
        Assert.Equal(0, Wrecks());
    }

    static int Wrecks() => All<Smoulder>().Count;
}
