/*
 * Checks how the device inventory travels between the text under DATA_DEVICES and
 * Device_Saved_Data, and what Device_Get_Data derives from a device. The constructor makes a new
 * Host, and xUnit builds the class anew for each case, so a test first writes its inventory text
 * into the static Store and then asks the data classes about it. In the text each record ends with
 * #, and its last field is the instanceId by which devices are looked up.
 */
using System.Linq;
using Quorvane.Data;

namespace Quorvane.Tests.Data;

[Collection("Host")]
public class DeviceTests
{
    public DeviceTests() => _ = new Host(new HostOptions { Setup = Game.Setup });

    [Fact]
    public void A_change_right_after_a_restore_keeps_the_inventory()
    {
        Store.Set("DATA_DEVICES", "4013:2:3:0#1011:0:0:1#2011:9:3:3#");
        Device_Saved_Data.RefreshDatas();
        // Built anew from the same four numbers, so removal has to match by value and not by
        // reference.
        Device_Saved_Data.RemoveDevice(new Device(1011, 0, 0, 1));
        Device_Saved_Data.Backup();
        Assert.Equal("4013:2:3:0#2011:9:3:3#", Store.GetString("DATA_DEVICES"));

        var added = new Device(5011, 0, 0, 0);
        Device_Saved_Data.AddDevice(added, true);
        // Instances 0 and 3 are still held, so the new device gets the freed number 1.
        Assert.Equal(1, added.instanceId);
    }

    [Theory]
    [InlineData(1011, "Armour")]
    [InlineData(5015, "Repair")]
    public void A_device_of_any_rank_has_the_short_name_of_its_kind(int id, string name) => Assert.Equal(name, Device_Get_Data.GetStringShortName(id));

    [Fact]
    public void Damaged_records_are_left_out()
    {
        Store.Set("DATA_DEVICES", "1011:0:0:0#nonsense#1011:0:0#9011:0:0:4#3015:99:99:5#1012:0:0:0#");
        // Instance 0 occurs twice and is listed once; the record with both 99s is kept as 5, its
        // numbers pulled into range.
        Assert.Equal([0, 5], Device_Saved_Data.GetAllDevices().Keys);
        Assert.Equal(3, Log.WarningCount);
        Assert.Equal(36 + 0.7f * 10, Device_Get_Data.GetStatValue1(Device_Saved_Data.GetDevice(5)!), 0.001f);
    }

    [Fact]
    public void Stats_follow_rank_and_level()
    {
        Assert.Equal(51, Device_Get_Data.GetStatValue1(new Device(2014, 9, 3, 0)), 0.001f);
        Assert.Equal(0.4f, Device_Get_Data.GetStatValue1(new Device(5015, 9, 4, 0)), 0.001f);
        Assert.Equal(0.1f, Device_Get_Data.GetStatValue2(new Device(1011, 0, 0, 0)), 0.001f);
    }

    [Fact]
    public void The_list_shows_the_best_rank_first_and_what_is_worn_is_not_new()
    {
        Store.Set("DATA_DEVICES", "1015:3:4:0#2011:0:0:1#3015:1:4:2#");
        Player_Device_Saved_Datas.SetPlayerDevices(10002, [-1, 1, -1, -1]);
        Assert.Equal([2, 0, 1], Device_Saved_Data.GetListSortDefault().Select(device => device.instanceId));
        Assert.Equal([2, 0], Device_Saved_Data.GetListDevices(FilterType.NotUse, 0, false).Select(device => device.instanceId));
        Assert.Equal("P2", Device_Get_Data.GetStringStatus(1));
        // Nothing was stored about device 0, so a missing mark reads as new, while wearing device
        // 1 ends its newness.
        Assert.Equal((true, false), (Device_Get_Data.IsDeviceNew(0), Device_Get_Data.IsDeviceNew(1)));

        // Thousands of new ones would make a backup too large.
        Device_Get_Data.SetDeviceNew(1, true);
        Assert.Equal((true, false), (Device_Get_Data.IsDeviceNew(0), Store.Has("IsDeviceNew1")));
    }
}
