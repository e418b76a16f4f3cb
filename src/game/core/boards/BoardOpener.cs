namespace Quorvane.Core;

/// <summary>Opens a board when the scene begins.</summary>
public sealed class BoardOpener : Component
{
    public BoardID id;

    public override void OnStart() => this.PostEvent(EventID.OpenBoard, new BoardEvent(id));
}
