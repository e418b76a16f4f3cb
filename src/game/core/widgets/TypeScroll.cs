namespace Quorvane.Core;

/// <summary>The way a list scrolls.</summary>
public enum TypeScroll { vertical, horizoltal }
