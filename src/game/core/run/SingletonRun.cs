namespace Quorvane.Core;

/// <summary>What all singletons share: whether the program is ending, and which run of it their instances belong to.</summary>
static class SingletonRun
{
    public static bool Quitting;
    public static int Number { get; private set; }

    [ProcessReset]
    static void ResetStatics()
    {
        Quitting = false;
        Number++;
    }
}
