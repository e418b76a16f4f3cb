/*
 * Checks which touches reach the ship and which belong to the interface. Begin sets up a camera,
 * touches and one button around x = 4, then listens to the dispatcher and plays the whole script,
 * so tests only compare the calls noted in order.
 */
using Quorvane.Core;

namespace Quorvane.Tests.Core;

[Collection("Host")]
public class ShipFingerTests
{
    static readonly List<string> calls = [];

    static void Begin(params string[] script)
    {
        calls.Clear();
        var host = new Host(new HostOptions { InputScript = script });
        Scenes.Add(99, "Test", () =>
        {
            var camera = SceneParts.AddCamera("Camera");
            SceneParts.AddTouches(camera, camera);
            new SceneObject("Button") { Layer = Layer.UI, Position = new Vector3(4, 0, 0) }.Pressable(2, 2, () => calls.Add("click"));
        });
        Scenes.Load(99);
        host.Frame();
        var dispatcher = EventDispatcher.Instance;
        dispatcher.RegisterListener(EventID.OnTouchDown, at => calls.Add($"down {((Vector3)at!).X:0}"));
        dispatcher.RegisterListener(EventID.OnTouchUp, at => calls.Add($"up {((Vector3)at!).X:0}"));
        dispatcher.RegisterListener(EventID.OnHold, hold =>
        {
            // Other holds are ignored; in the first test the value is 8, which matches fingers at
            // 4 and -4.
            if (hold is IntAndFloat { intVal: 2 } second)
                calls.Add($"second {second.floatVal:0}");
        });
        host.Run(60);
    }

    [Fact]
    public void A_finger_beside_the_interface_steers_and_a_second_one_is_told_once()
    {
        Begin("10 down -3 0", "12 move 4 0 10", "30 down2 -4 0", "40 up2", "45 up");
        Assert.Equal(["down -3", "second 8", "up 4"], calls);
    }

    /// <summary>
    /// The second finger lands on the button at 4 in both cases. It is reported if the steering
    /// finger has already slid there, with 0 between them, but not if that finger stopped at 0. No
    /// up is expected because the first finger is never lifted.
    /// </summary>
    [Theory]
    [InlineData(4, new[] { "down -3", "second 0" })]
    [InlineData(0, new[] { "down -3" })]
    public void A_button_under_the_steering_finger_takes_no_second_one_from_the_ship(int finger, string[] told)
    {
        Begin("10 down -3 0", $"12 move {finger} 0 10", "30 down2 4 0", "40 up2");
        Assert.Equal(told, calls);
    }

    [Fact]
    public void A_finger_that_slides_off_a_button_never_steers()
    {
        Begin("10 down 4 0", "12 move -3 0 10", "40 up");
        Assert.Empty(calls);
    }
}
