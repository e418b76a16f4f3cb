namespace Quorvane.Core;

/// <summary>An empty screen for an entry of the gallery.</summary>
public static class GalleryPage
{
    public static SceneObject Make()
    {
        SceneParts.Add();
        var root = new SceneObject("Root") { Layer = Layer.UI };
        root.Add<SortGroup>();
        root.TouchShield();
        root.Add<Entrance>();
        root.World();
        return root;
    }

    /// <summary>A page with a title and a line on what to look for.</summary>
    public static SceneObject Make(string title, string hint)
    {
        var root = Make();
        root.Title(0, 8.2f, title);
        root.Caption(0, 7.3f, hint, 3, 10);
        return root;
    }

    /// <summary>Does something by itself some frames later, for pictures of things that only show when pressed.</summary>
    public static void Later(this SceneObject page, int frames, Action what) => page.With<Timer>(timer => (timer.frames, timer.what) = (frames, what));

    /// <summary>The same again and again.</summary>
    public static void Repeat(this SceneObject page, int frames, Action what) =>
        page.With<Timer>(timer => (timer.frames, timer.what, timer.repeats) = (frames, what, true));

    /// <summary>One of the nine named fields of a page, row by row.</summary>
    public static SceneObject Field(this SceneObject page, int index, string name)
    {
        var field = page.Panel((index % 3 - 1) * 3.45f, 4.3f - index / 3 * 4.9f, 3.3f, 4.7f);
        field.Caption(0, -1.85f, name, 2.8f, 2.6f);
        return field.Group(0, 0.4f, name);
    }

    /// <summary>Adds a component and sets its fields.</summary>
    public static T With<T>(this SceneObject target, Action<T> set) where T : Component, new()
    {
        var part = target.Add<T>();
        set(part);
        return part;
    }

    // No routine starts while a scene is being built.
    sealed class Timer : Component
    {
        public int frames;
        public Action? what;
        public bool repeats;

        public override void OnStart() => this.InvokeUnscale(Act, frames / 60f);

        void Act()
        {
            what!();
            if (repeats)
                OnStart();
        }
    }
}
