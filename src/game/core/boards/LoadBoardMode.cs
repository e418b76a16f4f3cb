namespace Quorvane.Core;

/// <summary>Single takes the place of the top board, Alone that of all open boards; the other two lie over them.</summary>
public enum LoadBoardMode { Single, Additive, PopUp, Alone }
