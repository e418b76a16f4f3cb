namespace Quorvane.Core;

/// <summary>A place on the edge of the picture.</summary>
public enum Anchor { None, Center, Bottom, BottomLeft, BottomRight, Top, TopLeft, TopRight, Left, Right }
