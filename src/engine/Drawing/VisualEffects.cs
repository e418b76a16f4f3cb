namespace Quorvane.Engine;

/// <summary>All trails and particles at work.</summary>
static class VisualEffects
{
    /// <summary>Looks may differ from run to run; rules may not. So effects have numbers of their own.</summary>
    public static readonly RandomStream Chance = new(1);

    public static readonly Roll<VisualEffect> All = new();

    public static void Advance()
    {
        All.CloseHoles();
        if (!Host.HasPicture)
            return;
        for (var i = 0; i < All.Count; i++)
            All[i]!.Advance();
    }

    public static void Step()
    {
        for (var i = 0; i < All.Count; i++)
            All[i]?.Step();
    }

    [ProcessReset]
    static void ResetStatics()
    {
        All.Clear();
        Chance.Seed(1);
    }
}
