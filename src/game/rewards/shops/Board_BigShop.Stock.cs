using System.Linq;
using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Online;

namespace Quorvane.Rewards;

// What is on sale, when that changes, and what a purchase does. All of it is saved, so an offer stays until the next restock.
public partial class Board_BigShop
{
    public const int ResourceGroup = 0, DeviceGroup = 1, CardGroup = 2, Groups = 3, CellsInGroup = 3;

    const double maxTime = 43200;
    const int SecondFreeCell = 30;
    const int StarsForWingCoins = 25;
    const string Timer = "ShopTimer", ResetCount = "SHOP_RS_COUNT", FreeCells = "FreeDevices";

    /// <summary>Gems for a restock ahead of time: the first, and all later ones.</summary>
    static readonly int[] resetCosts = [0, 90];

    public static int ResetCost => resetCosts[Math.Min(Store.GetInt(ResetCount), resetCosts.Length - 1)];

    /// <summary>Whether something free waits in the sale.</summary>
    public static bool HasFreeDevice()
    {
        if (!IsStocked())
            return true;
        for (var group = 0; group < Groups; group++)
            for (var cell = 0; cell < CellsInGroup; cell++)
                if (GetOffer(group, cell) is { IsFree: true, Left: > 0 })
                    return true;
        return false;
    }

    /// <summary>Restocks if it is time to. Returns the seconds until the next time.</summary>
    public static double CheckTimer()
    {
        var passed = Waiting.Since(Timer);
        if (passed is >= 0 and < maxTime && IsStocked())
            return maxTime - passed;
        MyLibrary.UpdateSystemTimeSaved(Timer);
        Restock();
        return maxTime;
    }

    public static SaleOffer GetOffer(int group, int cell)
    {
        var index = Store.GetInt(Key("PACK", group, cell));
        var pack = packs[group][index];
        var percent = Store.GetInt(Key("SALEOFF", group, cell));
        var amount = percent == 0
            ? pack.freeValues > 0 ? pack.freeValues : DrawnAmount(index, 1)
            : IsWingCoins(pack) ? DrawnAmount(index, 3) : pack.packValues;
        var fullPrice = IsWingCoins(pack) ? pack.packPrice * amount : pack.packPrice;
        var maxStock = percent == 0 ? 1 : pack.maxStock;
        return new SaleOffer(pack, index, percent, amount, fullPrice * percent / 100, Math.Max(maxStock - Store.GetInt(Key("STOCK", group, cell)), 0),
            maxStock);
    }

    /// <summary>Pays for what a cell offers and gives it to the player.</summary>
    /// <param name="bought">What the player got; null if nothing was bought.</param>
    public static Purchase Buy(int group, int cell, out Reward? bought)
    {
        var (offer, goods) = (GetOffer(group, cell), (Reward?)null);
        var result = offer.Left == 0 ? Purchase.Refused : Wallet.Buy(offer.Pack.typePrice, offer.Price, () =>
        {
            Store.Set(Key("STOCK", group, cell), Store.GetInt(Key("STOCK", group, cell)) + 1);
            Granting.Save(goods = Unpack(group, offer));
            Board_Quest.OnUpdateQuestValue(4, 1);
            FBLogEvents.LogIAPConversionRateEvent(shopSales: "Buy");
        });
        bought = goods;
        return result;
    }

    /// <summary>Restocks at once, for gems. The time of the next usual restock stays.</summary>
    public static Purchase BuyRestock() => Wallet.Buy(TypeResource.Gems, ResetCost, () =>
    {
        Store.Set(ResetCount, Store.GetInt(ResetCount) + 1);
        Restock();
    });

    /// <summary>Fills all cells anew. One group has a free cell, sometimes two have.</summary>
    static void Restock()
    {
        var free = Chance.Range(0, Groups);
        var second = Chance.Range(0f, 100f) < SecondFreeCell ? (free + Chance.Range(1, Groups)) % Groups : free;
        for (var group = 0; group < Groups; group++)
            Restock(group, group == free || group == second ? Chance.Range(0, CellsInGroup) : -1);
    }

    static void Restock(int group, int freeCell)
    {
        var left = Enumerable.Range(0, packs[group].Length).ToList();
        for (var cell = 0; cell < CellsInGroup; cell++)
        {
            var isFree = cell == freeCell;
            var offered = left.FindAll(one => IsOffered(packs[group][one], isFree));
            var index = offered[Chance.Range(0, offered.Count)];
            left.Remove(index);
            var pack = packs[group][index];
            if (group == ResourceGroup && (isFree || IsWingCoins(pack)))
                Store.Set(AmountKey(index), isFree ? Chance.Range(1, 4) : Chance.Range(5, 16));
            if (isFree)
                Store.Set(FreeCells + group, Store.GetInt(FreeCells + group) + 1);
            Store.Set(Key("PACK", group, cell), index);
            Store.Set(Key("SALEOFF", group, cell), isFree ? 0 : DrawPercent(group, pack));
            Store.Set(Key("STOCK", group, cell), 0);
        }
    }

    // Nothing in the game asks for energy, so no one pays for it.
    static bool IsOffered(DataPack pack, bool isFree) => pack.dataIndex switch
    {
        Granting.Energy => isFree,
        Granting.Overdrive => Tech_Datas.HasOverdrive,
        Granting.WingCoins => !isFree && GameDatas.StarCount >= StarsForWingCoins,
        _ => true,
    };

    static int DrawPercent(int group, DataPack pack) => group switch
    {
        CardGroup => Chance.Range(1, 13),
        DeviceGroup => Chance.Range(20, 45),
        _ => IsWingCoins(pack) ? Chance.Range(20, 50) : Chance.Range(75, 91),
    };

    static Reward Unpack(int group, SaleOffer offer)
    {
        if (group != DeviceGroup)
            return new Reward(offer.Pack.dataIndex, offer.Amount, CardOf: offer.Pack.cardOf);
        var kind = Granting.Devices + GetRandomIndex(deviceRates[BoxOf(offer)]);
        return new Reward(kind, 1, Granting.DrawDevice(kind));
    }

    /// <summary>Draws a place in the list; the larger its weight, the more often.</summary>
    static int GetRandomIndex(int[] weights)
    {
        var sum = 0;
        foreach (var weight in weights)
            sum += weight;
        var drawn = Chance.Range(0, sum);
        var index = 0;
        while (drawn >= weights[index])
            drawn -= weights[index++];
        return index;
    }

    /// <summary>Whether every cell names a pack that there is. A new profile has none, a damaged one may name any.</summary>
    static bool IsStocked()
    {
        for (var group = 0; group < Groups; group++)
            for (var cell = 0; cell < CellsInGroup; cell++)
                if ((uint)Store.GetInt(Key("PACK", group, cell), -1) >= packs[group].Length)
                    return false;
        return true;
    }

    static bool IsWingCoins(DataPack pack) => pack.dataIndex == Granting.WingCoins;
    static int DrawnAmount(int index, int otherwise) => Store.GetInt(AmountKey(index), otherwise);
    static string AmountKey(int index) => "ResourcePackValues" + index;
    static string Key(string what, int group, int cell) => $"SHOP_{what}_{group}{cell}";
}
