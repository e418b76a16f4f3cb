namespace Quorvane.Engine;

public static class Existence
{
    /// <summary>
    /// The one test for "is there something?": false for null, for a destroyed object or component,
    /// and for an interface whose component is destroyed.
    /// </summary>
    public static bool Exists(object? x) => x switch
    {
        null => false,
        Component component => !component.Gone,
        SceneObject sceneObject => !sceneObject.Gone,
        _ => true,
    };
}
