namespace Quorvane.Core;

/// <summary>
/// Base of all that is put together in code for the eye: boards, popups, rows and cells. <see cref="Layout"/> says what lies where;
/// it runs once, before any other callback, and stands in a file of its own when it is long.
/// </summary>
public abstract class Widget : Component
{
    protected virtual void Layout() { }

    /// <summary>Makes an object with this widget and its parts. Nothing of it runs before all is in place.</summary>
    internal static T Make<T>(SceneObject? parent, Action<SceneObject>? before = null, bool active = true) where T : Widget, new()
    {
        T? widget = null;
        Templates.Make(() =>
        {
            var root = new SceneObject(typeof(T).Name, parent) { Layer = Layer.UI };
            before?.Invoke(root);
            widget = root.Add<T>();
            widget.Layout();
            if (!active)
                root.SetActive(false);
            return root;
        }, typeof(T).Name);
        return widget!;
    }
}
