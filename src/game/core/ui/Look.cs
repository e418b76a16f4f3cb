namespace Quorvane.Core;

/// <summary>What a button promises: the one main action, another action, something to collect, something to lose, or nothing now.</summary>
public enum Look { Gold, Blue, Green, Red, Grey }
