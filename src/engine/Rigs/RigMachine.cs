namespace Quorvane.Engine;

/// <summary>The states an animator moves through by itself, by triggers and by bools.</summary>
sealed class RigMachine
{
    public string? Start;
    public readonly Dictionary<string, string> Next = [], Triggers = [];
    public readonly Dictionary<string, (string On, string Off)> Bools = [];
    public readonly HashSet<string> Heard = [];
}
