namespace Quorvane.Core;

/// <summary>Each board alone, with the others of its scene behind its buttons.</summary>
static class BoardGallery
{
    [Registers]
    static void Register()
    {
        foreach (var board in BoardList.All)
            Gallery.Add(board.Name, () =>
            {
                SceneParts.Add();
                var manager = new SceneObject("Boards").Add<BoardManager>();
                foreach (var other in BoardList.All)
                    if (other.Scene == board.Scene)
                        manager.Add(other.Id, other.Builder);
                manager.Add<BoardOpener>().id = board.Id;
            });
    }
}
