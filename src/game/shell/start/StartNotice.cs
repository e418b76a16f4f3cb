/*
 * Shows one notice as a scene of its own and runs an action when it ends. The Tell methods pack
 * the texts and the action into a Content; Show keeps it in a static field and loads the scene,
 * whose widget reads it both to lay itself out and to decide in each frame whether to go on.
 */
using System.IO;
using Quorvane.Core;

namespace Quorvane.Shell;

/// <summary>A scene with nothing but one notice, for what the player must know before the game begins.</summary>
public sealed class StartNotice : Widget
{
    const int Index = 6;

    /// <summary>A second start ends by itself, also when nobody presses the button.</summary>
    const float SecondStartSeconds = 10;

    /// <summary>
    /// Seconds is infinite unless given, and age never reaches that, so such a notice waits for a
    /// key or the button.
    /// </summary>
    sealed record Content(string Heading, string Text, string Place, Action Then, float Seconds = float.PositiveInfinity);

    static Content shown = null!;

    float age;

    public static void TellRunning() => Show(new("txt_running", "txt_running_desc", "", App.Quit, SecondStartSeconds));

    public static void TellDamage(StoreDamage damage, Action then) => Show(new("txt_damaged", damage.IsLost ? "txt_damaged_lost" : "txt_damaged_copy",
        $"{Path.GetDirectoryName(damage.KeptAs)}{Path.DirectorySeparatorChar}\n{Path.GetFileName(damage.KeptAs)}", then));

    public override void OnFrame()
    {
        age += Time.RealDelta;
        if (age >= shown.Seconds || Input.Down(Key.Escape) || Input.Down(Key.Enter))
            shown.Then();
    }

    protected override void Layout()
    {
        // Half the panel's height, from which the outer pieces are placed. With a place to show,
        // the panel is 9 high instead of 5.8, to fit the caption and the inset.
        var half = shown.Place == "" ? 2.9f : 4.5f;
        Object.Picture(0, half + 1.6f, "ui/logo", 7);
        var panel = Object.Panel(0, 0, 10.1f, 2 * half);
        panel.Heading(0, half - 0.95f, shown.Heading, 5, 9.2f, Align.Centre);
        panel.Body(0, half - 2.45f, shown.Text, 4.2f, 9, Align.Centre);
        panel.Button(0, 1.15f - half, 3.8f, 1.2f, Look.Gold, "txt_ok", shown.Then);
        if (shown.Place == "")
            return;
        panel.Caption(0, 0.6f, "txt_damaged_kept", 3.2f, 9);
        // A path may contain characters that would be read as markup, so it is escaped.
        panel.Inset(0, -1, 9.2f, 2.3f).SoftBody(0, 0, Markup.Escape(shown.Place), 3.4f, 8.7f, Align.Centre);
    }

    static void Show(Content content)
    {
        // Has to be set before the scene loads, because Layout reads it at once.
        shown = content;
        Scenes.Add(Index, "Notice", () =>
        {
            SceneParts.Add();
            var root = new SceneObject("Notice") { Layer = Layer.UI };
            root.World();
            root.Part<StartNotice>(0, 0);
        });
        Scenes.Load(Index);
    }

    [ProcessReset]
    static void ResetStatics() => shown = null!;
}
