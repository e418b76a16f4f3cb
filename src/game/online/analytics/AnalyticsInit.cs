namespace Quorvane.Online;

/// <summary>Starts the analytics in the first frame of the program. Every scene brings one, and the first stays.</summary>
public sealed class AnalyticsInit : Component
{
    public static AnalyticsInit? Instance { get; private set; }

    public override void OnCreate()
    {
        if (Exists(Instance))
        {
            Enabled = false;
            Object.Destroy();
            return;
        }
        Instance = this;
        Object.SurviveLoads();
    }

    public override void OnStart()
    {
        if (AnalyticsClient.IsInitialized)
            return;
        AnalyticsClient.Init(() =>
        {
            if (AnalyticsClient.IsInitialized)
                AnalyticsClient.ActivateApp();
        });
    }

    public override void OnQuit() => AnalyticsClient.Flush();

    [ProcessReset]
    static void ResetStatics() => Instance = null;
}
