using System.Linq;

namespace Quorvane.Core;

/// <summary>Shows one thing alone: an entry of the gallery, a template, a rig, a sound, or a drawing in the views by which drawings are judged.</summary>
public static class GalleryScene
{
    public const string Name = "Gallery";
    const int Index = 90;
    const string RigFolder = "rigs", SoundFolder = "Audio/";

    static Action? shown;

    /// <summary>All names that can be shown.</summary>
    public static IEnumerable<string> Names =>
    [
        .. Gallery.Names,
        .. BoardList.All.Select(board => board.Id.ToString()),
        .. Templates.Ids.Order().Select(id => id.ToString()),
        .. Assets.Files(RigFolder, ".json"),
        .. Assets.PathsOf<Sound>().Select(path => path[SoundFolder.Length..]).Order(StringComparer.Ordinal),
        .. Assets.PathsOf<Art>().Order(StringComparer.Ordinal),
    ];

    /// <summary>Decides what the scene will show; false when there is nothing of that name.</summary>
    public static bool Choose(string name)
    {
        shown = null;
        if (Gallery.Names.Contains(name, StringComparer.OrdinalIgnoreCase))
            shown = () => Gallery.Show(name);
        else if (int.TryParse(name, out var id) && Templates.Has(id))
            shown = () => ShowTemplate(id);
        else if (Assets.Find<Art>(name) is { } art)
            shown = () => DrawingViews.Build(art);
        else if (Assets.Find<Sound>(SoundFolder + name) is { } sound)
            shown = () => SoundView.Build(sound);
        else if (Assets.Files(RigFolder, ".json").Contains(name))
            shown = () => RigView.Build(name);
        return shown != null;
    }

    [Registers]
    static void Register() => Scenes.Add(Index, Name, () => shown?.Invoke());

    static void ShowTemplate(int id)
    {
        SceneParts.Add();
        var ground = new SceneObject("Ground") { Position = new Vector3(0, 0, 100) }.Add<Sprite>();
        ground.Art = Assets.Get<Art>("terrain/harbour/far");
        Templates.Make(id);
    }

    [ProcessReset]
    static void ResetStatics() => shown = null;
}
