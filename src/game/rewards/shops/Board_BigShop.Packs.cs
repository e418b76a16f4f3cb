using System.Linq;
using Quorvane.Data;
using Quorvane.Hangar;

namespace Quorvane.Rewards;

// What the sale can offer. Saved offers name the packs by their place in these tables.
public partial class Board_BigShop
{
    static readonly DataPack[] ResourcePacks =
    [
        new(Granting.Energy, 100, 100, 2, TypeResource.Gems, freeValues: 20),
        new(Granting.DroneExp, 12000, 10000, 2, TypeResource.Coins, freeValues: 5000),
        new(Granting.Overdrive, 5, 10000, 2, TypeResource.Coins),
        new(Granting.Items, 5, 6000, 2, TypeResource.Coins),
        new(Granting.Items + 1, 5, 6000, 2, TypeResource.Coins),
        new(Granting.Items + 2, 5, 6000, 2, TypeResource.Coins),
        new(Granting.Items + 3, 5, 6000, 2, TypeResource.Coins),
        new(Granting.WingCoins, 1, 40, 1, TypeResource.Gems),
    ];

    static readonly DataPack[] DevicePacks =
    [
        new(Granting.Devices, 1, 180, 1, TypeResource.Gems, freeValues: 1),
        new(Granting.Devices, 1, 600, 1, TypeResource.Gems, freeValues: 1),
        new(Granting.Devices, 1, 3000, 1, TypeResource.Gems, freeValues: 1),
    ];

    static readonly DataPack[] DronePacks =
    [
        .. Data_Players.Drones.Where(drone => drone.Actived)
            .Select(drone => new DataPack(Granting.DroneCards, 6, 500, 1, TypeResource.Gems, freeValues: 1, cardOf: drone.id - FleetIds.FirstDrone)),
        .. Data_Players.Ships.Where(ship => ship.Actived)
            .Select(ship => new DataPack(Granting.ShipCards, 6, 1250, 1, TypeResource.Gems, freeValues: 1, cardOf: ship.id - FleetIds.FirstShip)),
    ];

    static readonly DataPack[][] packs = [ResourcePacks, DevicePacks, DronePacks];

    /// <summary>Weights of the ranks C, B, A and S in the free box and in the three boxes for gems.</summary>
    static readonly int[][] deviceRates = [[1], [8, 30], [3, 15, 40], [0, 1, 30, 80]];

    /// <summary>The row of <see cref="deviceRates"/>, and the picture, of the box in an offer.</summary>
    static int BoxOf(SaleOffer offer) => offer.IsFree ? 0 : offer.PackIndex + 1;
}
