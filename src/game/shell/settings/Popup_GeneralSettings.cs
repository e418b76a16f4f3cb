using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Stage;

namespace Quorvane.Shell;

/// <summary>Sound, steering and picture. All counts at once but the size of the picture, which changes when the popup closes.</summary>
public sealed class Popup_GeneralSettings : Popup
{
    const float Head = 1.9f, Foot = 2.3f, ScreenRow = 0.8f;

    /// <summary>So far above the middle, the panel covers the title of the screen behind it.</summary>
    const float Raised = 0.35f;

    PlaySettings settings = null!;
    Slider sliderGraphics = null!, sliderFullScreen = null!;
    Label textGraphics = null!;
    int graphicsLv;

    public override void OnEnable()
    {
        base.OnEnable();
        settings.Refresh();
        sliderGraphics.Value = GameDatas.GraphicsLevel;
    }

    // F11 switches it too.
    public override void OnFrame()
    {
        if (sliderFullScreen.Value > 0.5f != Screen.IsFull)
            sliderFullScreen.Show(Screen.IsFull ? 1 : 0);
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

    protected override void Layout(SceneObject window)
    {
        const float height = Head + PlaySettings.Height + ScreenRow + ControlsList.Height + 0.3f + Foot;
        var panel = window.Panel(0, Raised, 10.1f, height);
        panel.Heading(0, height / 2 - 1.05f, "txt_general", 5, 7.6f, Align.Centre);
        settings = panel.Part<PlaySettings>(0, height / 2 - Head - PlaySettings.Height / 2);
        sliderFullScreen = settings.AddSwitchBelow("txt_fullscreen", on => Screen.IsFull = on);
        panel.Inset(0, Foot - height / 2 + ControlsList.Height / 2, 9.7f, ControlsList.Height).Part<ControlsList>(0, 0);
        textGraphics = settings.AddOwn("txt_graphics", GameDatas.percentGraphics.Length - 1, ShowGraphics, out sliderGraphics);
        panel.Button(0, -height / 2 + 1.2f, 3.8f, 1.2f, Look.Gold, "txt_ok", OnPressedButtonExit);
    }
}
