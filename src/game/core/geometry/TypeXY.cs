namespace Quorvane.Core;

/// <summary>Which coordinate of a point is given.</summary>
public enum TypeXY { X, Y }
