namespace Quorvane.Engine;

public enum TouchPhase { Began, Moved, Still, Ended, Cancelled }

/// <summary>One finger in one frame, in pixels of the screen.</summary>
public readonly record struct Touch(int Id, Vector2 Position, TouchPhase Phase);
