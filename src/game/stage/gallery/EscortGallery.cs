using Quorvane.Core;

namespace Quorvane.Stage;

/// <summary>The escort ship on its way into the picture.</summary>
static class EscortGallery
{
    [Registers]
    static void Register() => Gallery.Add("escort", () =>
    {
        SceneParts.Add();
        Templates.Make(90039)?.Place(new Vector3(0, -15, 5), 0);
    });
}
