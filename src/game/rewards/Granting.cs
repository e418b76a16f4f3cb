using Quorvane.Core;
using Quorvane.Data;

namespace Quorvane.Rewards;

/// <summary>Puts rewards into the stores that own them. It shows nothing.</summary>
public static class Granting
{
    /// <summary>First reward index of the battle items, the devices and the keys.</summary>
    public const int Items = 2, Devices = 8, Keys = 16;
    public const int Coins = 0, Gems = 1, Overdrive = 6, Energy = 7, DroneExp = 13, DroneCards = 14, ShipCards = 15, WingCoins = 19, VipPoints = 20, TimeRewards = 21;

    const int DeviceTypes = 5;

    /// <param name="index">The kind, in the order of <see cref="Shop_Pack"/>.</param>
    /// <param name="value">The amount; a device always comes alone.</param>
    /// <param name="idDrone">Whose cards they are: a drone or ship, counted from 0.</param>
    public static void SaveDataReward(int index, int value, Device? device = null, int idDrone = 0)
    {
        switch (index)
        {
            case Coins:
                GameDatas.Coins += value;
                Tell(TypeResource.Coins);
                break;
            case Gems:
                GameDatas.Gems += value;
                Tell(TypeResource.Gems);
                break;
            case >= Items and < Overdrive:
                Stage_Datas.SetItemCount(index - Items, Stage_Datas.GetItemCount(index - Items) + value);
                break;
            case Overdrive:
                GameDatas.OverDrive += value;
                break;
            case Energy:
                GameDatas.Energy += value;
                Tell(TypeResource.Energy);
                break;
            case >= Devices and < DroneExp when device != null:
                Device_Saved_Data.AddDevice(device, true);
                Device_Saved_Data.Backup();
                break;
            case DroneExp:
                Drone_Saved_Datas.SetDroneExp(Drone_Saved_Datas.GetDroneExp() + value);
                break;
            case DroneCards:
                Drone_Saved_Datas.SetDroneCards(idDrone + 20001, Drone_Saved_Datas.GetDroneCards(idDrone + 20001) + value);
                break;
            case ShipCards:
                Player_Saved_Datas.SetPlayerCards(idDrone + 10001, Player_Saved_Datas.GetPlayerCards(idDrone + 10001) + value);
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

    /// <summary>A new device of the rank that a reward index stands for, of any type.</summary>
    public static Device DrawDevice(int index) =>
        new(Chance.Range(1, DeviceTypes + 1) * 1000 + index + 3, Device_Saved_Data.DeviceLevelDefault, index - Devices, -1);

    static void Tell(TypeResource kind) => EventDispatcher.Instance.PostEvent(EventID.GRUpdate, kind);
}
