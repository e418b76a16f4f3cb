/*
 * Registers gallery entries that put a practice ship on the field and drive one ability of it.
 * Most go through ShipGallery.Show, which hands over the ship once it is ready; Add wraps this for
 * acts that take time and runs them as routines on the ship. The transform entry has no controller
 * and swaps two home figures instead.
 */
using Quorvane.Combat;
using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Hangar;
using Quorvane.Stage;
using static Quorvane.Ship.ShipGallery;

namespace Quorvane.Ship;

/// <summary>The talents, and what a ship could do that no run asks of it.</summary>
static class AbilityGallery
{
    [Registers]
    static void Register()
    {
        for (var talent = 0; talent < TalentKinds.Count; talent++)
        {
            // A for loop has one variable for all its turns, so the lambda needs a copy; otherwise
            // each entry would ask for TalentKinds.Count.
            var shown = talent;
            Gallery.Add($"talent {talent}", () => ShowTalent(shown));
        }
        Add("ship charge of plasma", ship => Charge(ship, Player_TouchAbility.PlasmaLevel));
        Add("ship charge of a bomb", ship => Charge(ship, Player_TouchAbility.BombLevel));
        Add("ship with lasers", RaiseLasers);
        Add("ship fetches an item", ship => Player_Controller.MoveItem(90019, Vector3.Zero, ship.Position, null));
        Gallery.Add("drone skill of bursts", () => Show(10001, 1, ship => ship.playerAbilityScript.AttackBursts(3)));
        Gallery.Add("drone that follows", () => Show(10001, 1, AddFollower));
        Gallery.Add("ship transforms", Transform);
    }

    static void Add(string name, Func<Player_Controller, IEnumerable<Wait>> act) =>
        Gallery.Add(name, () => Show(10001, 1, ship => ship.StartRoutine(act(ship))));

    static void ShowTalent(int talent)
    {
        (Stage_Datas.StageTarget, Board_Talents.GetTalentIndex) = (Board_Begin.stageUnlockTalents, talent);
        Show(10001, 1, ship => CombatGallery.Repeat(talent == TalentKinds.Zone ? 5.5f : 3, () =>
        {
            // Each round uses the talent, then adds one point's worth of coins; the event follows
            // the sum so that listeners find the new count.
            ship.playerTalentScript.OnActiveTalentByUI();
            GP_Datas.coinCount += Player_Talent.coinPerPoint;
            ship.PostEvent(EventID.AddCoin);
        }));
    }

    static IEnumerable<Wait> Charge(Player_Controller ship, int level)
    {
        // Holds the charge for 2.5 seconds at the given level before it bursts.
        var charge = ship.playerIngameScript.Get<Player_TouchAbility>()!;
        charge.StartSkill(level);
        yield return Wait.Seconds(2.5f);
        charge.BurstSkill();
    }

    static void AddFollower(Player_Controller ship)
    {
        var drone = new SceneObject("follower").Picture(0, 0, "drones/20003/body").Object;
        // Stays inactive until the target is set, because Drone_Movement reads it in each frame
        // without a null check.
        drone.SetActive(false);
        drone.Add<Drone_Movement>().target = ship.parentDrones.Child(0);
        drone.SetActive(true);
    }

    static IEnumerable<Wait> RaiseLasers(Player_Controller ship)
    {
        var lasers = ship.Add<Player_5_Lasers>();
        lasers.allParentLevels = Array.ConvertAll([0, -0.7f, 0.7f], (float x) => DroneKinds.AddBeam(ship.Object.Group(x, 0.5f), 1).Object);
        // Runs without end, a second a level: 0, 1, 2, then (2 + 1) % 3 = 0 again.
        for (var level = 0; ; level = (level + 1) % lasers.allParentLevels.Length)
        {
            lasers.SetLaserLevel(level);
            yield return Wait.Seconds(1);
        }
    }

    static void Transform()
    {
        SceneParts.Add();
        var (shown, other) = (Templates.Make("Prefabs/HomePlayers/Player_10001")!, Templates.Make("Prefabs/HomePlayers/Player_10002")!);
        other.Child(0).SetActive(false);
        var change = new SceneObject("show").Add<Player_Animations>();
        CombatGallery.Repeat(2, () =>
        {
            // The swap after each change makes the next round turn the figures back.
            change.DoChangePlayer(shown, other);
            (shown, other) = (other, shown);
        });
    }
}
