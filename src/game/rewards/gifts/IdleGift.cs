using System.Linq;
using Quorvane.Core;
using Quorvane.Data;

namespace Quorvane.Rewards;

/// <summary>The gift that grows by itself, also while the game is closed, until it is full. VIP levels add to what it holds.</summary>
public static class IdleGift
{
    /// <summary>Coins a minute without any bonus.</summary>
    const int BaseRate = 7;
    const int DroneExpRate = 5, ItemKinds = 4, DeviceTypes = 5, FirstDevice = 1011;
    const int VipOfItems = 2, VipOfDroneExp = 3, VipOfLongTime = 4, VipOfDevices = 5;
    const int UsualTime = 36000, LongTime = 72000;
    const float Blanks = 65;
    const string Start = "TimeRewardGifts";

    static readonly Luck items = new("ITEM", 90), devices = new("DEVICE", 200);

    /// <summary>Saved under two keys: the periods that were drawn already, and what they brought.</summary>
    sealed class Luck(string name, int minutes)
    {
        readonly string periods = name + "_TIME_NUMBERS", won = name + "_SAVE_COUNT";

        public int Won => Store.GetInt(won);

        /// <summary>Draws the periods that have passed since the last time.</summary>
        public void Draw(double seconds)
        {
            var (old, now) = (Store.GetInt(periods), (int)(seconds / 60 / minutes));
            if (old >= now)
                return;
            Store.Set(periods, now);
            for (; old < now; old++)
                if (Chance.Range(0f, 100) >= Blanks)
                    Store.Set(won, Won + 1);
        }

        public void Clear()
        {
            Store.Set(periods, 0);
            Store.Set(won, 0);
        }
    }

    /// <summary>Coins a minute.</summary>
    public static int RateCoins => GameDatas.TimeRewards + BaseRate;

    /// <summary>Seconds after which nothing is added any more.</summary>
    public static int MaxTime => GameDatas.PlayerVipLevel < VipOfLongTime ? UsualTime : LongTime;

    public static double Time => Math.Min(Waiting.SinceFirst(Start), MaxTime);
    public static bool IsFull => Store.Has(Start) && Time >= MaxTime;
    public static int Coins => (int)(Time * RateCoins / 60);

    public static void Begin()
    {
        if (!Store.Has(Start))
            Restart();
    }

    public static void Restart() => MyLibrary.UpdateSystemTimeSaved(Start);

    /// <summary>Kinds and amounts that have gathered. Which items and devices they are is only drawn when they are taken.</summary>
    public static List<(int Index, int Amount)> GetContent()
    {
        var (time, vip) = (Time, GameDatas.PlayerVipLevel);
        if (vip >= VipOfItems)
            items.Draw(time);
        if (vip >= VipOfDevices)
            devices.Draw(time);
        (int, int)[] all =
        [
            (Granting.Coins, Coins), (Granting.DroneExp, vip >= VipOfDroneExp ? (int)(time * DroneExpRate / 60) : 0),
            (Granting.Items, vip >= VipOfItems ? items.Won : 0), (Granting.Devices, vip >= VipOfDevices ? devices.Won : 0),
        ];
        return [.. all.Where(one => one.Item2 > 0)];
    }

    /// <summary>Gives all of it, so many times, and begins anew; null while there isn't a single coin.</summary>
    public static IReadOnlyList<Reward>? Collect(int multiple)
    {
        if (Coins < 1)
            return null;
        var tag = multiple == 1 ? "" : LanguageManager.GetText("txt_bonustimes", multiple);
        var rewards = new List<Reward>();
        foreach (var (index, amount) in GetContent())
            switch (index)
            {
                case Granting.Items:
                    rewards.AddRange(Granting.Spread(amount, ItemKinds)
                        .Select(item => new Reward(Granting.Items + item.Place, item.Count * multiple, Tag: tag)));
                    break;
                case Granting.Devices:
                    rewards.AddRange(Granting.Spread(amount, DeviceTypes).Select(device =>
                        new Reward(index, device.Count * multiple,
                            new Device(device.Place * 1000 + FirstDevice, Device_Saved_Data.DeviceLevelDefault, 0, -1), Tag: tag)));
                    break;
                default:
                    rewards.Add(new Reward(index, amount * multiple, Tag: tag));
                    break;
            }
        Restart();
        items.Clear();
        devices.Clear();
        foreach (var reward in rewards)
            Save(reward);
        return rewards;
    }

    // A cell stands for several devices of a type here, and each is a device of its own.
    static void Save(Reward reward)
    {
        if (reward.Device is not { } device)
        {
            Granting.Save(reward);
            return;
        }
        for (var i = 0; i < reward.Amount; i++)
            Granting.Save(reward with { Device = new Device(device.id, device.lv, device.rank, -1) });
    }
}
