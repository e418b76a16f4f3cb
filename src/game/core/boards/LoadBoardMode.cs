namespace Quorvane.Core;

/// <summary>Whether a board takes the place of the top one or lies in front of it.</summary>
public enum LoadBoardMode { Single, Additive, PopUp }
