using Quorvane.Data;

namespace Quorvane.Rewards;

/// <summary>One reward as it is granted and shown in a cell of its own.</summary>
/// <param name="Index">Its kind, in the order of <see cref="Shop_Pack"/>.</param>
/// <param name="CardOf">The drone or ship that cards belong to, counted from 0.</param>
public sealed record Reward(int Index, int Amount, Device? Device = null, int CardOf = 0, string Tag = "");
