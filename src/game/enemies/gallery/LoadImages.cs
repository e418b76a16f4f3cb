using System.IO;

namespace Quorvane.Enemies;

/// <summary>Shows an image file from the content folder on the sprite beside it. One that is missing, broken or elsewhere leaves the sprite as it is.</summary>
public sealed class LoadImages : Component
{
    public string fileName = "Earth.png";

    public override void OnStart()
    {
        var folder = Path.GetFullPath(Path.Combine(Assets.Folder, "pictures")) + Path.DirectorySeparatorChar;
        var url = Path.GetFullPath(fileName, folder);
        try
        {
            if (url.StartsWith(folder, StringComparison.Ordinal) && File.ReadAllBytes(url) is var bytes && Art.Decode(bytes) is { } art)
            {
                Log.Message($"{bytes.Length}");
                Get<Sprite>()!.Art = art;
                return;
            }
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Message(e.Message);
        }
        Log.Warning($"{fileName} is no picture of the game");
    }
}
