namespace Quorvane.Engine;

/// <summary>The frame's pass over all animators, visual particles and trails.</summary>
static class Animation
{
    public static void Run() { }
    public static void Clear() { }
}
