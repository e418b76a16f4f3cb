using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Stage;

namespace Quorvane.Shell;

/// <summary>Sound, steering and picture. All counts at once but the size of the picture, which changes when the popup closes.</summary>
public sealed class Popup_GeneralSettings : Popup
{
    const float Width = 10.1f, RowPitch = 1.12f, Left = -4.55f, Right = 4.5f, SliderWidth = 4.6f;

    Slider sliderMusic = null!, sliderSound = null!, sliderVibrate = null!, sliderAuto = null!, sliderAutoPosition = null!, sliderGraphics = null!;
    SteeringChoice steering = null!;
    SideChoice side = null!;
    Label textGraphics = null!;
    int graphicsLv;

    public override void OnEnable()
    {
        base.OnEnable();
        sliderMusic.Value = AudioManager.VolumeMusic;
        sliderSound.Value = AudioManager.VolumeSound;
        sliderVibrate.Value = GameVibration.vibrate ? 1 : 0;
        sliderAuto.Value = GameDatas.AutoChangePlayer;
        sliderAutoPosition.Value = GameDatas.AutoChangePosition;
        sliderGraphics.Value = graphicsLv = GameDatas.GraphicsLevel;
        ShowGraphics(graphicsLv);
        steering.Refresh();
        side.Show(GameDatas.UILeftRight);
    }

    public override void OffBoard()
    {
        GameDatas.GraphicsLevel = graphicsLv;
        base.OffBoard();
    }

    void ShowGraphics(float level)
    {
        graphicsLv = (int)level;
        textGraphics.Text = $"{GameDatas.percentGraphics[graphicsLv] * 100:0}%";
    }

    void OnSide(int picked)
    {
        GameDatas.UILeftRight = picked;
        side.Show(picked);
    }

    protected override void Layout(SceneObject window)
    {
        const int rows = 8;
        const float height = rows * RowPitch + 3.9f;
        window.Panel(0, 0, Width, height);
        window.Heading(0, height / 2 - 0.9f, "txt_general", 5, 7.6f, Align.Centre);
        var y = height / 2 - 2.1f;
        float Row(string text)
        {
            window.Body(Left, y, text, 3.9f, 4);
            return (y -= RowPitch) + RowPitch;
        }

        sliderMusic = window.Slider(Right - SliderWidth / 2, Row("txt_music"), SliderWidth, value => AudioManager.VolumeMusic = value);
        sliderSound = window.Slider(Right - SliderWidth / 2, Row("txt_sound"), SliderWidth, value => AudioManager.VolumeSound = value);
        steering = window.Part<SteeringChoice>(Right - 2.26f, Row("txt_steering"));
        side = window.Part<SideChoice>(Right - 1.49f, Row("txt_buttonside"));
        side.onPick = OnSide;
        sliderAuto = window.Switch(Right - 0.75f, Row("txt_autotransform"), on => GameDatas.AutoChangePlayer = on ? 1 : 0);
        sliderAutoPosition = window.Switch(Right - 0.75f, Row("txt_gatherbuttons"), on => GameDatas.AutoChangePosition = on ? 1 : 0);
        sliderVibrate = window.Switch(Right - 0.75f, Row("txt_vibration"), on => GameVibration.vibrate = on);
        var row = Row("txt_graphics");
        textGraphics = window.Number(Right - SliderWidth - 0.75f, row, "", 4.2f);
        sliderGraphics = window.Slider(Right - SliderWidth / 2, row, SliderWidth, ShowGraphics, GameDatas.percentGraphics.Length - 1, 1);
        window.Button(0, -height / 2 + 1.05f, 3.8f, 1.2f, Look.Gold, "txt_ok", OnPressedButtonExit);
    }
}
