/*
 * Fills two rows from a device's type and computed values, and blanks a row when there is no
 * device or its value is not above zero, so nothing of the last device stays behind.
 */
using Quorvane.Core;
using Quorvane.Data;

namespace Quorvane.Hangar;

/// <summary>What a device does for its ship: its main stat and a second one.</summary>
public sealed class Device_Stats : Widget
{
    const float RowPitch = 0.92f;

    readonly Sprite[] icons = new Sprite[2];
    readonly Label[] headers = new Label[2], details = new Label[2];

    public void SetDeviceStats(Device? device)
    {
        Show(0, device, device == null ? 0 : Device_Get_Data.GetStatValue1(device), "txt_devicestat_");
        Show(1, device, device == null ? 0 : Device_Get_Data.GetStatValue2(device), "txt_devicesubstat_");
    }

    void Show(int row, Device? device, float value, string key)
    {
        var shown = device != null && value > 0;
        // Each row has its own run of five pictures, and types count from 1: type 3 gives 0 * 5 +
        // 3 - 1 = 2 in the first row and 7 in the second.
        icons[row].Show(shown ? $"icons/device-stats/{row * 5 + device!.Type - 1}" : "");
        headers[row].SetText(shown ? $"{key}name_{device!.Type}" : "");
        details[row].SetText(shown ? LanguageManager.GetText($"{key}desc_{device!.Type}", value) : "");
    }

    protected override void Layout()
    {
        for (var row = 0; row < 2; row++)
        {
            var y = (0.5f - row) * RowPitch;
            icons[row] = Object.Icon(0.35f, y, "", 0.7f);
            headers[row] = Object.Caption(0.95f, y + 0.2f, "", 2.9f, align: Align.Left);
            details[row] = Object.Body(0.95f, y - 0.18f, "", 3.7f, 5.8f);
        }
    }
}
