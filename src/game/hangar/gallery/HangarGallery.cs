/*
 * Registers gallery entries that put the saved data into advanced states and then show the
 * matching screen. One Add overload sets the common conditions, runs the entry's own preparation
 * and loads the home scene with a wanted board; the other gives a drone cards and a rank and shows
 * the craft popup by itself. The entries write through the same saved data as the game, so opening
 * one overwrites those values.
 */
using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Shell;
using Quorvane.Stage;

namespace Quorvane.Hangar;

/// <summary>States of the hangar that a player needs days for.</summary>
static class HangarGallery
{
    [Registers]
    static void Register()
    {
        Add("craft, a drone to build", FleetIds.SecondDrone, cards: 80, rank: Fleet.FirstRank);
        Add("craft, ready", FleetIds.FirstDrone, cards: 95, rank: Fleet.FirstRank);
        Add("craft, last rank", FleetIds.FirstDrone, cards: 200, rank: 3);
        Add("ships, growing", BoardID.BoardPlayers, GrowShips);
        Add("droids, two within reach", BoardID.BoardDroids, () => GameDatas.StarCount = 130);
        Gallery.Add("ship unfolding", () =>
        {
            SceneParts.Add();
            var ship = Templates.Make("Prefabs/HomePlayers/Player_" + FleetIds.FirstShip)!;
            ship.Scale = new Vector2(3);
            // Kept inactive until the animator and the state name are set, so that LoadAnimation
            // has both when the ship is switched on.
            ship.SetActive(false);
            var entrance = ship.Add<LoadAnimation>();
            (entrance.skeAnim, entrance.stateAppear) = (ship.GetInChildren<Animator>(true)!, "Show");
            ship.SetActive(true);
        });
        Add("devices, full store", BoardID.BoardDevices, FillStore);
        Add("fusion, full store", BoardID.BoardFusion, FillStore);
        Add("battle items, half way", BoardID.BoardDropItems, () =>
        {
            (GameDatas.StarCount, GameDatas.VipPoints, GameDatas.WingCoins) = (60, 60, 120);
            (int Tab, int[] Points)[] held = [(1, [1, 1, 1, 0, 0]), (2, [1, 1, 0, 0, 0]), (101, [1, 5, 2, 0, 0]), (102, [1, 3, 0, 0, 0])];
            // The position in Points is the number of the stat: tab 101 gets 1, 5 and 2 points in
            // stats 0, 1 and 2.
            foreach (var (tab, points) in held)
                for (var stat = 0; stat < points.Length; stat++)
                    Board_Items.SetStatPoints(tab, stat, points[stat]);
        });
    }

    static void GrowShips()
    {
        (GameDatas.Coins, GameDatas.Gems) = (90000, 6600);
        // The remainder keeps the unlocking to the first three ships, while the level goes to each
        // id from FirstShip + 0 up to FirstShip + HighestRank - 1.
        for (var i = 0; i < Fleet.HighestRank; i++)
        {
            Player_Saved_Datas.SetPlayerUnlocked(FleetIds.FirstShip + i % 3);
            Player_Saved_Datas.SetPlayerLevel(FleetIds.FirstShip + i, 30);
        }
        Player_Saved_Datas.SetPlayerCards(FleetIds.FirstShip, 85);
        Player_Saved_Datas.SetPlayerRank(FleetIds.FirstShip + 1, 3);
        Player_Saved_Datas.SetPlayerRank(FleetIds.FirstShip + 2, Fleet.HighestRank);
        FillStore();
    }

    static void FillStore()
    {
        const int types = 5, ranks = 5;
        // Covers each pair of type and rank once, 25 devices in all. For i = 7 the type is 7 % 5 +
        // 1 = 3 and the rank 7 / 5 = 1, so the id is 3000 + 11 + 1 = 3012.
        for (var i = 0; i < types * ranks; i++)
            Device_Saved_Data.AddDevice(new Device((i % types + 1) * 1000 + 11 + i / types, i * 3 % 10, i / types, 0), true);
        var devices = Device_Saved_Data.GetListSortDefault();
        // Marks the devices at 3, 10, 17 and so on as new and clears the mark on the others.
        for (var i = 0; i < devices.Count; i++)
            Device_Get_Data.SetDeviceNew(devices[i].instanceId, i % 7 == 3);
        // Takes the devices at 0, 4 and 8, and the line after the loop takes 1, so none is put on
        // twice. The list needs at least nine entries.
        for (var slot = 0; slot < 3; slot++)
            DeviceRules.PutOn(devices[slot * 4], FleetIds.FirstShip, slot);
        DeviceRules.PutOn(devices[1], FleetIds.FirstShip + 8, 0);
    }

    /// <summary>
    /// The preparation runs after the common settings and so may override them; the wanted board
    /// must be set before the home scene loads.
    /// </summary>
    static void Add(string name, BoardID board, Action prepare) => Gallery.Add(name, () =>
    {
        GP_Tutorials.IndexTutorial = LessonStep.Finished;
        MyLibrary.SetTimeNowLocalTime("LogInDays");
        Board_Devices.wasInstalled.Set();
        prepare();
        Home_Loader.wantedBoard = board;
        LoadingManager.LoadScene(LoadingManager.Scene.Home);
    });

    static void Add(string name, int drone, int cards, int rank) => Gallery.Add(name, () =>
    {
        GameDatas.Gems = 5000;
        Drone_Saved_Datas.SetDroneCards(drone, cards);
        Drone_Saved_Datas.SetDroneRank(drone, rank);
        SceneParts.Add();
        new SceneObject("Show").Add<CraftShow>().drone = drone;
    });

    sealed class CraftShow : Component
    {
        public int drone;

        /// <summary>
        /// The drone is assigned only after Add has returned, so the popup is built at the start
        /// and not on creation, when the field would still be 0.
        /// </summary>
        public override void OnStart()
        {
            var popup = Popup.Make<Popup_DroneCraft>(Object);
            (popup.onCraft, popup.onGetCards) = (() => Fleet.Drones.Craft(drone), () => { });
            popup.SetPopup(drone, $"drones/{drone}/portrait");
        }
    }
}
