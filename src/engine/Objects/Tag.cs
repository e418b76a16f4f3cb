/*
 * Lists the values a tag can take; None, being zero, is the default.
 */
namespace Quorvane.Engine;

public enum Tag { None, Player, Enemy, Boss, Shield, Item, SpeedBoost }
