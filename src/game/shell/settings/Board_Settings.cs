/*
 * Gathers the play settings, a graphics slider, the language and the profile on one board.
 * OnEnable loads the stored values into the controls. Moving the graphics slider changes only the
 * percentage beside it; the level is stored in CloseBoard, which both Escape and the back button
 * reach.
 */
using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Online;
using Quorvane.Stage;

namespace Quorvane.Shell;

/// <summary>The settings on one panel. Home opens <see cref="Board_Setting"/>; this form stands in the gallery.</summary>
public sealed class Board_Settings : Board
{
    PlaySettings settings = null!;
    Slider sliderGraphics = null!;
    Label textGraphics = null!;
    Button btnLanguage = null!;
    Popup popupLanguages = null!, popupBackup = null!;

    public static string GetTextLevel(int lv) => LanguageManager.GetText("txt_stagemode_" + lv);

    public override void OnEnable()
    {
        settings.Refresh();
        sliderGraphics.Value = GameDatas.GraphicsLevel;
        btnLanguage.Text = LanguageManager.language.ToString();
    }

    public override void CloseBoard()
    {
        // Must read the slider as a whole number, because the level is an index into
        // percentGraphics.
        GameDatas.GraphicsLevel = (int)sliderGraphics.Value;
        base.CloseBoard();
    }

    public override void Escape() => CloseBoard();

    void OnPressedButtonChangeLanguage() => popupLanguages.SetActive(true);
    void OnPressedButtonBackup() => popupBackup.SetActive(true);
    /// <summary>
    /// The entries of percentGraphics are shares of one, so an entry of 0.75 would read 75%.
    /// </summary>
    void ShowGraphics(float level) => textGraphics.Text = $"{GameDatas.percentGraphics[(int)level] * 100:0}%";

    protected override void Layout()
    {
        Object.World("platforms");
        Object.Edge(Anchor.Top).Title(0, 7.2f, "txt_settings");
        settings = Object.Panel(0, 1.4f, 10.1f, PlaySettings.Height + 0.6f).Part<PlaySettings>(0, 0);
        // The slider's top level is the last index of percentGraphics, which keeps the lookup in
        // ShowGraphics inside the array.
        textGraphics = settings.AddOwn("txt_graphics", GameDatas.percentGraphics.Length - 1, ShowGraphics, out sliderGraphics);
        btnLanguage = Object.Button(-2.6f, -3.7f, 4.9f, 1.2f, Look.Blue, "txt_language", OnPressedButtonChangeLanguage, "menu/language");
        Object.Button(2.6f, -3.7f, 4.9f, 1.2f, Look.Blue, "txt_profile", OnPressedButtonBackup, "menu/cloud");
        Object.Edge(Anchor.Bottom).Button(-3.45f, -8.6f, 3, 1.2f, Look.Blue, "txt_back", Escape, "menu/back");
        popupLanguages = Popup.Make<Popup_ChangeLanguages>(Object);
        popupBackup = Popup.Make<Board_Profile>(Object);
    }
}
