using System.Linq;
using Quorvane.Core;
using Quorvane.Data;

namespace Quorvane.Rewards;

/// <summary>Puts rewards into the stores that own them. It shows nothing.</summary>
public static class Granting
{
    /// <summary>First reward index of the battle items, the devices and the keys.</summary>
    public const int Items = 2, Devices = 8, Keys = 16;
    public const int Coins = 0, Gems = 1, Overdrive = 6, Energy = 7, DroneExp = 13, DroneCards = 14, ShipCards = 15, WingCoins = 19, VipPoints = 20,
        TimeRewards = 21;

    const int DeviceTypes = 5;

    /// <param name="index">The kind, in the order of <see cref="Shop_Pack"/>.</param>
    /// <param name="value">The amount; a device always comes alone.</param>
    /// <param name="idDrone">Whose cards they are: a drone or ship, counted from 0.</param>
    public static void SaveDataReward(int index, int value, Device? device = null, int idDrone = 0)
    {
        Save(new Reward(index, value, device, idDrone));
        Tell(index);
    }

    /// <summary>Lets the counters run to what the player has now.</summary>
    public static void Tell(int index)
    {
        if (index is Coins or Gems or Energy)
            EventDispatcher.Instance.PostEvent(EventID.GRUpdate,
                index switch { Coins => TypeResource.Coins, Gems => TypeResource.Gems, _ => TypeResource.Energy });
    }

    /// <summary>Gives a reward to the player. The counters wait until a screen shows it and calls <see cref="Tell"/>.</summary>
    public static void Save(Reward reward)
    {
        var (index, value, device, idDrone, _) = reward;
        value = Math.Clamp(value, -ProfileRanges.Top, ProfileRanges.Top);
        switch (index)
        {
            case Coins:
                GameDatas.Coins += value;
                break;
            case Gems:
                GameDatas.Gems += value;
                break;
            case >= Items and < Overdrive:
                Stage_Datas.SetItemCount(index - Items, Stage_Datas.GetItemCount(index - Items) + value);
                break;
            case Overdrive:
                GameDatas.OverDrive += value;
                break;
            case Energy:
                GameDatas.Energy += value;
                break;
            case >= Devices and < DroneExp when device != null:
                Device_Saved_Data.AddDevice(device, true);
                Device_Saved_Data.Backup();
                break;
            case DroneExp:
                Drone_Saved_Datas.SetDroneExp(Drone_Saved_Datas.GetDroneExp() + value);
                break;
            case DroneCards:
                Drone_Saved_Datas.SetDroneCards(idDrone + FleetIds.FirstDrone, Drone_Saved_Datas.GetDroneCards(idDrone + FleetIds.FirstDrone) + value);
                break;
            case ShipCards:
                Player_Saved_Datas.SetPlayerCards(idDrone + FleetIds.FirstShip, Player_Saved_Datas.GetPlayerCards(idDrone + FleetIds.FirstShip) + value);
                break;
            case Keys:
                GameDatas.KeyCount0 += value;
                break;
            case Keys + 1:
                GameDatas.KeyCount1 += value;
                break;
            case Keys + 2:
                GameDatas.KeyCount2 += value;
                break;
            case WingCoins:
                GameDatas.WingCoins += value;
                break;
            case VipPoints:
                GameDatas.VipPoints += value;
                break;
            case TimeRewards:
                GameDatas.TimeRewards += value;
                break;
        }
    }

    /// <summary>Draws every kind of a bundle and gives it to the player.</summary>
    /// <param name="draw">For a bundle whose kinds don't become the usual rewards.</param>
    public static List<Reward> Give(Shop_Pack bundle, Func<int, int, IEnumerable<Reward>>? draw = null) =>
        Give(Shop_Pack.GetListIndexRewards(bundle).SelectMany(index => (draw ?? Draw)(index, Shop_Pack.GetValueByIndex(bundle, index))));

    public static List<Reward> Give(IEnumerable<Reward> rewards)
    {
        var given = rewards.ToList();
        given.ForEach(Save);
        return given;
    }

    /// <summary>Shares an amount out by chance; places that got nothing are left out.</summary>
    public static IEnumerable<(int Place, int Count)> Spread(int amount, int places)
    {
        var counts = new int[places];
        for (; amount > 0; amount--)
            counts[Chance.Range(0, places)]++;
        return counts.Select((count, place) => (place, count)).Where(one => one.count > 0);
    }

    /// <summary>A new device of the rank that a reward index stands for, of any type.</summary>
    public static Device DrawDevice(int index) =>
        new(Chance.Range(1, DeviceTypes + 1) * 1000 + index + 3, Device_Saved_Data.DeviceLevelDefault, index - Devices, -1);

    /// <summary>The rewards that an amount of a kind becomes: each device is one by itself, cards belong to one drone or ship.</summary>
    public static IEnumerable<Reward> Draw(int index, int amount)
    {
        if (index is >= Devices and < DroneExp)
        {
            for (var i = 0; i < amount; i++)
                yield return new Reward(index, 1, DrawDevice(index));
            yield break;
        }
        var owners = index switch { DroneCards => Drone_Get_Datas.CountDrones, ShipCards => Player_Get_Datas.CountPlayers, _ => 0 };
        yield return new Reward(index, amount, CardOf: owners > 0 ? Chance.Range(0, owners) : 0);
    }
}
