namespace Quorvane.Core;

/// <summary>How a button answers a press.</summary>
public enum ButtonType { None, ScaleIn, ScaleOut, Animator }
