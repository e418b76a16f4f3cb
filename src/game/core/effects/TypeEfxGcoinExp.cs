namespace Quorvane.Core;

/// <summary>What flies to its counter.</summary>
public enum TypeEfxGcoinExp { Gcoin, Gem, Energy, Key0, Key1, Key2, Ticket }
