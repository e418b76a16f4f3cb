using Quorvane.Core;

namespace Quorvane.Tests.Core;

/// <summary>A small scene with touches, driven by a script whose places are units of the frame.</summary>
static class Scene
{
    public static Host Begin(Action build, params string[] script)
    {
        var host = new Host(new HostOptions { InputScript = script, Setup = Game.Setup });
        Scenes.Add(99, "Test", () =>
        {
            SceneParts.Add();
            build();
        });
        Scenes.Load(99);
        host.Frame();
        return host;
    }

    public static void Run(this Host host, int frames)
    {
        for (var i = 0; i < frames; i++)
            host.Frame();
    }
}
