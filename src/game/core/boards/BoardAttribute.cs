namespace Quorvane.Core;

/// <summary>Names the id under which a board is opened, and the scene that has it.</summary>
[AttributeUsage(AttributeTargets.Class, AllowMultiple = true)]
public sealed class BoardAttribute(BoardID id, LoadingManager.Scene scene = LoadingManager.Scene.Home) : Attribute
{
    public BoardID Id { get; } = id;
    public LoadingManager.Scene Scene { get; } = scene;
}
