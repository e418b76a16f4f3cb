using Quorvane.Data;

namespace Quorvane.Campaign;

/// <summary>A reward of a run. The player has it already; the results screen only unwraps it.</summary>
/// <param name="Index">Its kind, in the order of <see cref="Shop_Pack"/>.</param>
/// <param name="CardOf">The drone or ship that cards belong to, counted from 0.</param>
public sealed record RunGift(int Index, int Amount, Device? Device = null, int CardOf = 0, string Tag = "");
