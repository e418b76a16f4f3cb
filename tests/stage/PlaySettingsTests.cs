/*
 * Checks that the settings page follows a gamepad that is plugged in and pulled out while the page
 * is open.
 */
using System.Linq;
using Quorvane.Core;
using Quorvane.Stage;

namespace Quorvane.Tests.Stage;

[Collection("Host")]
public class PlaySettingsTests
{
    sealed class Desk : Machine
    {
        public bool HasGamepad;
        public override bool CanRumble => HasGamepad;
    }

    [Fact]
    public void The_switch_for_vibration_comes_and_goes_with_a_gamepad()
    {
        var desk = new Desk();
        var host = new Host(new HostOptions { Machine = desk, Setup = Game.Setup });
        var settings = new SceneObject("Root") { Layer = Layer.UI }.Part<PlaySettings>(0, 0);
        // Going from false to true and back on the same page tests both the adding and the removal
        // of the switch, each within one frame.
        foreach (var connected in (bool[])[false, true, false])
        {
            desk.HasGamepad = connected;
            host.Frame();
            var labels = new List<Label>();
            settings.Object.GetAll(labels, false);
            Assert.Equal(connected, labels.Any(label => label.Text == LanguageManager.GetText("txt_vibration")));
        }
    }
}
