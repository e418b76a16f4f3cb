namespace Quorvane.Core;

/// <summary>Who drives a button: the pointer alone, or every finger, so that several can be held at once.</summary>
public enum TouchType { Single, Multiple }
