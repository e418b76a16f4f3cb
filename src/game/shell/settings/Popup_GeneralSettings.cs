using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Stage;

namespace Quorvane.Shell;

/// <summary>Sound, steering and picture. All counts at once but the size of the picture, which changes when the popup closes.</summary>
public sealed class Popup_GeneralSettings : Popup
{
    const float Head = 1.6f, Foot = 2.1f;

    PlaySettings settings = null!;
    Slider sliderGraphics = null!;
    Label textGraphics = null!;
    int graphicsLv;

    public override void OnEnable()
    {
        base.OnEnable();
        settings.Refresh();
        sliderGraphics.Value = GameDatas.GraphicsLevel;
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
        const float height = Head + PlaySettings.Height + Foot;
        window.Panel(0, 0, 10.1f, height);
        window.Heading(0, height / 2 - 0.95f, "txt_general", 5, 7.6f, Align.Centre);
        settings = window.Part<PlaySettings>(0, (Foot - Head) / 2);
        textGraphics = settings.AddOwn("txt_graphics", GameDatas.percentGraphics.Length - 1, ShowGraphics, out sliderGraphics);
        window.Button(0, -height / 2 + 1.15f, 3.8f, 1.2f, Look.Gold, "txt_ok", OnPressedButtonExit);
    }
}
