/*
 * Builds the title scene and the widgets that its routines switch on and off. Build creates the
 * start object with the preload component first, then the common scene parts and the title itself.
 * Layout leaves the splashes, the progress bar, the start button, the update button and the
 * choices inactive; OnStart, the update check and the loading of home show each of them when its
 * turn comes.
 */
using Quorvane.Core;

namespace Quorvane.Shell;

public sealed partial class Menu_Manager
{
    /// <summary>
    /// Shared by the progress bar and the start button, which take turns in the same place.
    /// </summary>
    const float StartY = -6.7f;

    readonly SceneObject[] splashes = new SceneObject[2];
    SceneObject parentProgress = null!, choices = null!, busy = null!;
    Sprite progress = null!;
    Label textProgress = null!, textStatus = null!, textVersion = null!;
    Button btnStart = null!, btnMusic = null!, btnUpdateGame = null!;
    Popup_Update popupUpdate = null!;
    Popup_ChangeLanguages popupLanguages = null!;

    protected override void Layout()
    {
        // Each picture leaves another place for the name.
        AddSplash(0, 6.3f, 9);
        AddSplash(1, 7, 8);

        var shade = Object.Edge(Anchor.Bottom).Picture(0, -7.4f, "ui/shade");
        (shade.Size, shade.FlipY) = (new Vector2(16, 5), true);
        parentProgress = Object.Group(0, StartY, "Progress");
        textStatus = parentProgress.Caption(0, -0.6f, "", 3.6f, 9.6f);
        // The frame is 0.14 longer than the fill, which leaves a rim of 0.07 at either end.
        parentProgress.Sliced(0, 0, BarLength + 0.14f, 0.32f, "ui/bar");
        progress = parentProgress.Sliced(0, 0, BarLength, 0.2f, "ui/bar-fill");
        progress.Color = Palette.Cyan;
        textProgress = parentProgress.Caption(0, -1.1f, "", 3.4f);
        busy = parentProgress.BusyMark(0, 1.5f, 1);
        parentProgress.SetActive(false);

        btnStart = Object.Button(0, StartY, 5.6f, 1.7f, Look.Gold, "txt_start", OnPressedButtonStart);
        btnStart.SetActive(false);

        var foot = Object.Edge(Anchor.Bottom);
        textVersion = foot.Caption(0, -9.15f, "", 2.8f);
        btnUpdateGame = foot.Button(0, -8.35f, 4.2f, 0.85f, Look.Blue, "txt_update", Popup_Update.OnPressedButtonUpdate, "menu/upgrade");
        btnUpdateGame.SetActive(false);
        choices = foot.Group(0, 0, "Choices");
        choices.RoundButton(-4.4f, -8.7f, 1.15f, "menu/language", OnPressedButtonLanguages);
        // Kept in a field because ShowMusic swaps its icon when the sound is muted.
        btnMusic = choices.RoundButton(4.4f, -8.7f, 1.15f, "menu/sound", OnPressedButtonMusic);
        choices.SetActive(false);
        popupUpdate = Popup.Make<Popup_Update>(Object);
        popupLanguages = Popup.Make<Popup_ChangeLanguages>(Object);
    }

    void AddSplash(int index, float nameY, float nameSize)
    {
        var splash = Object.Group(0, 0, "Splash");
        // Splashes count from 0 but their pictures from 1, so index 0 shows terrain/title/1.
        splash.Backdrop($"terrain/title/{index + 1}");
        splash.Edge(Anchor.Top).Picture(0, nameY, "ui/logo", nameSize);
        splash.SetActive(false);
        splashes[index] = splash;
    }

    [Registers]
    static void Register() => Scenes.Add((int)LoadingManager.Scene.Menu, "Menu", Build);

    static void Build()
    {
        // For a player still in the opening, Preload_Behaviour asks for another scene. Build does
        // not look at that and makes the title all the same.
        new SceneObject("Start").Add<GraphicsAutoQualityLevel>().Add<GameSetupTargetFrameRate>().Add<Preload_Behaviour>();
        SceneParts.Add();
        new SceneObject("Title") { Layer = Layer.UI }.Part<Menu_Manager>(0, 0);
    }
}
