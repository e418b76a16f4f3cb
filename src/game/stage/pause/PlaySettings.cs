using Quorvane.Core;
using Quorvane.Data;

namespace Quorvane.Stage;

/// <summary>What can be set in a pause as well as at home: sound, steering, and the buttons in play. Whoever shows it adds one row of its own.</summary>
public sealed class PlaySettings : Widget
{
    public const float Height = 8 * Pitch + 0.3f, OwnY = 1.5f * Pitch;

    const float Pitch = 0.9f, Left = -4.6f, Right = 4.55f, SliderWidth = 4.8f;

    Slider sliderMusic = null!, sliderSound = null!, sliderVibrate = null!, sliderAuto = null!, sliderAutoPosition = null!;
    SteeringChoice steering = null!;
    SideChoice side = null!;
    SceneObject rowVibrate = null!;

    /// <summary>Fills the free row with a slider over whole steps, and gives the text that shows its value.</summary>
    public Label AddOwn(string name, int last, Action<float> change, out Slider slider)
    {
        Object.Body(Left, OwnY, name, 3.6f, 3.2f);
        slider = Object.Slider(Right - SliderWidth / 2, OwnY, SliderWidth, change, last, 1);
        return Object.Number(Right - SliderWidth - 0.72f, OwnY, "", 4.2f);
    }

    /// <summary>One more switch, in a row below its height.</summary>
    public Slider AddSwitchBelow(string name, Action<bool> change)
    {
        // That of the vibration stays the last, since it may be missing.
        rowVibrate.LocalPosition -= new Vector3(0, Pitch, 0);
        return Object.Switch(Right - 0.75f, Row(7, name), change);
    }

    public override void OnFrame()
    {
        if (rowVibrate.ActiveSelf != App.CanRumble)
            ShowVibration(App.CanRumble);
    }

    public void Refresh()
    {
        sliderMusic.Show(AudioManager.VolumeMusic);
        sliderSound.Show(AudioManager.VolumeSound);
        sliderVibrate.Show(GameVibration.vibrate ? 1 : 0);
        sliderAuto.Show(GameDatas.AutoChangePlayer);
        sliderAutoPosition.Show(GameDatas.AutoChangePosition);
        steering.Refresh();
        side.Refresh();
    }

    protected override void Layout()
    {
        sliderMusic = Object.Slider(Right - SliderWidth / 2, Row(0, "txt_music", 4), SliderWidth, value => AudioManager.VolumeMusic = value);
        sliderSound = Object.Slider(Right - SliderWidth / 2, Row(1, "txt_sound", 4), SliderWidth, value => AudioManager.VolumeSound = value);
        steering = Object.Part<SteeringChoice>(Right - 3.05f, Row(3, "txt_steering", 2.9f));
        side = Object.Part<SideChoice>(Right - 2.02f, Row(4, "txt_buttonside", 4.9f));
        sliderAuto = Object.Switch(Right - 0.75f, Row(5, "txt_autotransform"), on => GameDatas.AutoChangePlayer = on ? 1 : 0);
        sliderAutoPosition = Object.Switch(Right - 0.75f, Row(6, "txt_gatherbuttons"), on => GameDatas.AutoChangePosition = on ? 1 : 0);
        rowVibrate = Object.Group(0, -3.5f * Pitch, "Vibration");
        rowVibrate.Body(Left, 0, "txt_vibration", 3.6f, 7.4f);
        sliderVibrate = rowVibrate.Switch(Right - 0.75f, 0, on => GameVibration.vibrate = on);
        if (!App.CanRumble)
            ShowVibration(false);
    }

    // Without its row, the others stand in the middle of the room for all.
    void ShowVibration(bool on)
    {
        rowVibrate.SetActive(on);
        Object.LocalPosition += new Vector3(0, on ? Pitch / 2 : -Pitch / 2, 0);
    }

    float Row(int row, string name, float width = 7.4f)
    {
        var y = (3.5f - row) * Pitch;
        Object.Body(Left, y, name, 3.6f, width);
        return y;
    }
}
