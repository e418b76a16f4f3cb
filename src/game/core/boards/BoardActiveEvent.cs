namespace Quorvane.Core;

/// <summary>Asks to show or hide a board without touching the stack.</summary>
public sealed record BoardActiveEvent(BoardID id, bool actived);
