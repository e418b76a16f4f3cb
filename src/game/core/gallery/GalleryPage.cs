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
}
