namespace Quorvane.Core;

/// <summary>The supply that the ship picks up in challenges.</summary>
public sealed class Sub_Supply : Sub_Object;
