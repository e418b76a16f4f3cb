namespace Quorvane.Core;

/// <summary>Marks a static method without arguments that adds scenes, templates or gallery entries at the program's start.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class RegistersAttribute : Attribute;
