namespace Quorvane.Tests;

/// <summary>The test assembly can also be started by a test, as the process that is killed while it writes.</summary>
static class Program
{
    static void Main(string[] args)
    {
        if (args is ["write-profile", var folder])
            ProfileWriter.Run(folder);
    }
}
