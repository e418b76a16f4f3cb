namespace Quorvane.Combat;

/// <summary>Who decides when a gun fires: nobody, itself, another component round by round, or that one shot by shot.</summary>
public enum GunType { None, Auto, Sync, Passive }
