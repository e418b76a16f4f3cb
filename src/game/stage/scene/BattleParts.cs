namespace Quorvane.Stage;

/// <summary>The places of the battle scene that its parts hang themselves on while it is put together.</summary>
/// <param name="Stage">Carries the components that direct the run.</param>
/// <param name="Ship">Root of the player's ships.</param>
/// <param name="Maps">Holds the terrain.</param>
/// <param name="GameCamera">Holder of the main camera; the display lowers it on tall pictures.</param>
/// <param name="MainCamera">Sees the battle.</param>
/// <param name="InterfaceCamera">Sees the interface, and through it fingers press buttons.</param>
public sealed record BattleParts(SceneObject Stage, SceneObject Ship, SceneObject Maps, SceneObject GameCamera, Camera MainCamera, Camera InterfaceCamera);
