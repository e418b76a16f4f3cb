namespace Quorvane.Engine; 
/// <summary>The one test for "is there something?".</summary>
public static class Existence { public static bool Exists(object? x) => x is not null; }
