/*
 * Adds gallery entries that show the drone crafting popup with chosen cards and ranks. Add wraps
 * the setup in a callback that writes the saved values and then puts a CraftShow on the scene,
 * whose OnStart opens the popup.
 */
using Quorvane.Core;
using Quorvane.Data;

namespace Quorvane.Hangar;

/// <summary>States of the hangar that a player needs days for.</summary>
static class HangarGallery
{
    const int First = 20001, Second = 20002;

    [Registers]
    static void Register()
    {
        Add("craft, a drone to build", Second, cards: 80, rank: Fleet.FirstRank);
        Add("craft, ready", First, cards: 95, rank: Fleet.FirstRank);
        Add("craft, last rank", First, cards: 200, rank: 3);
    }

    static void Add(string name, int drone, int cards, int rank) => Gallery.Add(name, () =>
    {
        GameDatas.Gems = 5000;
        Drone_Saved_Datas.SetDroneCards(drone, cards);
        Drone_Saved_Datas.SetDroneRank(drone, rank);
        SceneParts.Add();
        // The drone has to be set before OnStart reads it for the popup and its portrait.
        new SceneObject("Show").Add<CraftShow>().drone = drone;
    });

    sealed class CraftShow : Component
    {
        public int drone;

        public override void OnStart()
        {
            var popup = Popup.Make<Popup_DroneCraft>(Object);
            (popup.onCraft, popup.onGetCards) = (() => Fleet.Drones.Craft(drone), () => { });
            popup.SetPopup(drone, $"drones/{drone}/portrait");
        }
    }
}
