/*
 * Checks that EventDispatcher calls listeners in the order they registered, lets them leave during
 * a call, and forgets them with their scene.
 */
using Quorvane.Core;

namespace Quorvane.Tests.Core;

[Collection("Host")]
public class EventDispatcherTests
{
    readonly List<string> heard = [];
    readonly Host host = new(new HostOptions());

    void First(object? payload) => heard.Add("first " + payload);

    void Once(object? payload)
    {
        heard.Add("once");
        // Leaves in the middle of PostEvent; the listeners behind it must still be called.
        EventDispatcher.Instance.RemoveListener(EventID.AddCoin, Once);
    }

    [Fact]
    public void Listeners_hear_in_order_and_may_leave_while_they_hear()
    {
        var events = EventDispatcher.Instance;
        events.RegisterListener(EventID.AddCoin, Once);
        events.RegisterListener(EventID.AddCoin, First);
        events.RegisterListener(EventID.AddCoin, First);
        events.PostEvent(EventID.AddCoin, 1);
        // Takes away one of the two registrations, so event 1 is heard twice by First and event 2
        // once.
        events.RemoveListener(EventID.AddCoin, First);
        events.PostEvent(EventID.AddCoin, 2);
        Assert.Equal(["once", "first 1", "first 1", "first 2"], heard);
    }

    [Fact]
    public void Listeners_go_with_their_scene()
    {
        Scenes.Add(0, "a", () => { });
        EventDispatcher.Instance.RegisterListener(EventID.AddCoin, First);
        Scenes.Load(0);
        host.Frame();
        Assert.False(EventDispatcher.HasInstance());
        // Asking for Instance after the scene has gone gives a new dispatcher, which knows none of
        // the old listeners.
        EventDispatcher.Instance.PostEvent(EventID.AddCoin);
        Assert.Empty(heard);
    }
}
