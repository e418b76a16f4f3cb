namespace Quorvane.Combat;

/// <summary>The gun of rocket launchers.</summary>
public sealed class Rocket_Attack : Gun_Attack;
