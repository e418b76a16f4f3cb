/*
 * Plays the opening of a device box, then shows the device's name, rank, level and stats.
 * SetDevice prepares the gift, hides the result and starts a short wait. The box opens when that
 * wait ends or when the player presses exit, whichever comes first. OnOpened, hooked to the gift
 * in Layout, then fills and reveals the panel.
 */
using Quorvane.Campaign;
using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Hangar;

namespace Quorvane.Rewards;

/// <summary>Opens a device box that was bought. The device is the player's already.</summary>
public sealed class UnboxingBoxDevice : Popup
{
    const float Pause = 0.5f;

    Device device = null!;
    Gift_Behaviour gift = null!;
    Sprite rays = null!;
    SceneObject parentBoxDevice = null!;
    Label textName = null!, textRank = null!, textLevel = null!;
    Device_Stats stats = null!;
    Button btnCollect = null!;

    /// <param name="box">The picture of the box.</param>
    public void SetDevice(int box, Device device)
    {
        this.device = device;
        gift.ResetGift();
        gift.SetBoxSprite(Assets.Get<Art>($"icons/device-boxes/{box}"), 1);
        // The kind of reward is a base number plus the rank, so rank 2 gives Granting.Devices + 2.
        // The same rank picks the colour from Palette.Ranks and must be an index there.
        gift.rewards.Show(Granting.Devices + device.rank, 1, device);
        // The panel may still hold the texts of an earlier device, so it stays hidden until
        // OnOpened has written the new ones.
        parentBoxDevice.SetActive(false);
        btnCollect.SetActive(false);
        // Alpha 0 hides the rays during the wait; OnOpened raises it to 0.5.
        rays.Color = Palette.Ranks[device.rank].WithAlpha(0);
        SetActive(true);
        StartRoutine(Unboxing());
    }

    /// <summary>The first press opens the box at once, the next one closes.</summary>
    public override void OnPressedButtonExit()
    {
        if (gift.IsRewarded())
            base.OnPressedButtonExit();
        else
            gift.Unbox(true);
    }

    IEnumerable<Wait> Unboxing()
    {
        yield return Wait.RealSeconds(Pause);
        // A press may have opened the box during the pause, and it must not be opened twice.
        if (!gift.IsRewarded())
            gift.Unbox(false);
    }

    void OnOpened(Gift_Behaviour opened)
    {
        AudioManager.PlayOneShot(AllClipName.Sfx_Victory);
        rays.Color = Palette.Ranks[device.rank].WithAlpha(0.5f);
        textName.Text = Device_Get_Data.GetStringName(device.id);
        textRank.Text = Device_Get_Data.GetStringRank(device.rank);
        textRank.Color = Palette.Ranks[device.rank];
        textLevel.Text = $"Lvl. {Device_Get_Data.GetStringLv(device.lv)}";
        stats.SetDeviceStats(device);
        parentBoxDevice.SetActive(true);
        btnCollect.SetActive(true);
    }

    protected override void Layout(SceneObject window)
    {
        window.Veil();
        rays = window.Picture(0, 3, "ui/rays", 15);
        rays.Glow = 1;
        rays.Add<Rotate>().speedRotate = 6;
        gift = window.Part<Gift_Behaviour>(0, 3);
        gift.Scale = new Vector2(2.2f);
        gift.onOpened = OnOpened;
        parentBoxDevice = window.Panel(0, -2.2f, 8.8f, 3.9f);
        textRank = parentBoxDevice.Text(-3.7f, 1.25f, "", TextStyles.Number, 6.6f);
        textName = parentBoxDevice.Heading(-3, 1.25f, "", 4.8f);
        textLevel = parentBoxDevice.Text(4, 1.25f, "", TextStyles.Number, 4, 0, Align.Right);
        stats = parentBoxDevice.Part<Device_Stats>(-4.1f, -0.35f);
        // Collecting uses the exit handler and grants nothing itself; it closes the popup once the
        // gift counts as rewarded.
        btnCollect = window.Button(0, -6.1f, 5.6f, 1.7f, Look.Gold, "txt_collect", OnPressedButtonExit);
    }
}
