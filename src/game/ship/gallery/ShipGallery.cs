/*
 * Registers an entry for each ship, drone and special act, and builds the scene that it plays in.
 * Show sets up the ground, the player root with a pair of ships, and three targets, then leaves
 * the rest to ShipShow, which sets the power, starts the fire and calls the entry's act.
 * ShowPreview takes a shorter way with a preview figure and PreviewShow.
 */
using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Stage;

namespace Quorvane.Ship;

/// <summary>Each ship firing at targets at low, middle and full power and in super power, and what else a ship can do.</summary>
static class ShipGallery
{
    static readonly Vector3 start = new(0, -5.5f, 5);

    [Registers]
    static void Register()
    {
        foreach (var id in ShipKinds.Ids)
        {
            foreach (var power in (int[])[1, 5])
                Gallery.Add($"ship {id} power {power}", () => Show(id, power));
            Gallery.Add($"ship {id} power 10", () => Show(id, 10, ship => ship.playerIngameScript.currentPlayer!.SetPlayerRank(4)));
            Gallery.Add($"ship {id} super", () => Show(id, 5, ship => ship.playerIngameScript.currentPlayer!.SuperPowerUp()));
        }
        for (var id = 20001; id <= 20009; id++)
        {
            // The lambdas run after the loop has moved on, so they hold a copy of the id.
            var drone = id;
            Gallery.Add($"drone {id}", () => Show(10002, 0, ship => AddDrones(ship, drone)));
            Gallery.Add($"drone {id} skill", () => Show(10001, 1, ship =>
            {
                AddDrones(ship, drone);
                ship.UseDroneSkill(0);
            }));
        }
        Gallery.Add("overdrive", () => Show(10001, 5, ship => ship.UsePlayerSkill()));
        Gallery.Add("ship change", () => Show(10001, 3, ship => ship.ChangePlayerTypes(false, null)));
        Gallery.Add("ship hurt", () => Show(10001, 3, ship => ship.Get<Sub_Player>()!.TakeDamage(new Damager(90), false)));
        Gallery.Add("ship charge", () => Show(10001, 3, ship => ship.playerIngameScript.Get<Player_TouchAbility>()!.StartSkill()));
        foreach (var drone in (int[])[20001, 20002, 20003, 20004, 20005])
            Gallery.Add($"preview {drone}", () => ShowPreview(drone));
        Gallery.Add("ship shocked", () => Show(10001, 3, ship => ship.PostEvent(EventID.EMPAttack)));
    }

    static void AddDrones(Player_Controller ship, int id)
    {
        for (var slot = 0; slot < 2; slot++)
        {
            // AttackDroneSkill looks up the drone of a slot in this saved data, so the object
            // alone would not be enough.
            Drone_Saved_Datas.SetDroneUsed(slot, id);
            var drone = Templates.Make("Prefabs/Drones/Drone_" + id, ship.parentDrones.Child(slot), false)!;
            // The place is set before the drone is switched on, so a flight that begins on
            // enabling starts from below, left for slot 0 and right for slot 1.
            drone.LocalPosition = new Vector3(slot == 0 ? -20 : 20, -20, 0);
            drone.SetActive(true);
        }
    }

    static void ShowPreview(int drone)
    {
        SceneParts.Add();
        // PreviewShow reads its fields in OnStart, so they are filled in at once; rank 3 gives the
        // middle row of the skill tables.
        var show = new SceneObject("show").Add<PreviewShow>();
        (show.preview, show.drone, show.rank) = (Templates.Make("Prefabs/PreviewPlayers/Player_10002")!, drone, 3);
    }

    public static void Show(int id, int power, Action<Player_Controller>? act = null)
    {
        SceneParts.Add();
        var ground = new SceneObject("ground") { Position = new Vector3(0, 0, 50) }.Add<Sprite>();
        (ground.Art, ground.Size) = (Assets.Get<Art>("terrain/harbour/far"), new Vector2(19.2f));
        var root = PlayerRoot.Build();
        root.Position = start;
        var controller = root.Get<Player_Controller>()!;
        GP_Datas.Instance.player = root;
        // The shown ship comes first and its partner second. The partner is 10002, except for
        // 10002 itself, which gets 10001, so no ship is paired with itself.
        foreach (var ship in (int[])[id, id == 10002 ? 10001 : 10002])
            Templates.Make("Prefabs/Players/Player_" + ship, controller.parentPlayers);
        controller.parentPlayers.Child(1).SetActive(false);

        // The act waits for ShipShow.Begin, 0.8 seconds after its start, when level and game state
        // are set.
        var show = new SceneObject("show").Add<ShipShow>();
        (show.controller, show.power, show.act) = (controller, power, act);
        PracticeTarget.Put(-3, 5.5f);
        PracticeTarget.Put(0, 6.5f);
        PracticeTarget.Put(3, 5.5f);
    }
}
