using System.Linq;
using Quorvane.Data;

namespace Quorvane.Hangar;

/// <summary>The ships and the drones in the order in which the hangar shows them.</summary>
public static class Data_Players
{
    public static readonly Player_Info[]
        Ships = List("ships", FleetIds.FirstShip, Player_Get_Datas.CountPlayers),
        Drones = List("drones", FleetIds.FirstDrone, Drone_Get_Datas.CountDrones);

    static Player_Info[] List(string folder, int first, int count) =>
        Enumerable.Range(first, count).Select(id => new Player_Info(id, $"{folder}/{id}/portrait")).ToArray();
}
