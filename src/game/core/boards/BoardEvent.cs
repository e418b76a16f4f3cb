namespace Quorvane.Core;

/// <summary>Asks for a board.</summary>
public sealed record BoardEvent(BoardID id, LoadBoardMode mode = LoadBoardMode.Single);
