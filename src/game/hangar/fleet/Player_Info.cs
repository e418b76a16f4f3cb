namespace Quorvane.Hangar;

/// <summary>One ship or drone of the hangar's lists.</summary>
/// <param name="Sprite">Path of its picture.</param>
/// <param name="Actived">Whether it is released: its cell can be pressed, and its cards are offered.</param>
/// <param name="Show">Whether it has a cell at all.</param>
public sealed record Player_Info(int id, string Sprite, bool Actived = true, bool Show = true);
