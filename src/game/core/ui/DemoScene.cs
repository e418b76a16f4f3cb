namespace Quorvane.Core;

/// <summary>A first look at what the engine draws.</summary>
public static class DemoScene
{
    public const string Name = "Demo";
    const int Index = 91;

    [Registers]
    static void Register() => Scenes.Add(Index, Name, Build);

    static void Build()
    {
        new SceneObject("Camera").Add<Camera>();
        Show("terrain/harbour/far", 0, 0, 100);
        Show("enemies/gunship", -2.5f, 5);
        Show("ships/10001/portrait", 0, -3);
    }

    static Sprite Show(string path, float x, float y, float z = 0)
    {
        var sprite = new SceneObject(path) { Position = new Vector3(x, y, z) }.Add<Sprite>();
        sprite.Art = Assets.Get<Art>(path);
        return sprite;
    }
}
