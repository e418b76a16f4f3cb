using Quorvane.Core;

namespace Quorvane.Online;

/// <summary>Starts the analytics when the first event needs them, and keeps the program until the last one is written.</summary>
public sealed class AnalyticsInit : Singleton<AnalyticsInit>
{
    public override void OnCreate()
    {
        if (AnalyticsClient.IsInitialized)
            return;
        AnalyticsClient.Init();
        AnalyticsClient.ActivateApp();
    }

    public override void OnQuit()
    {
        base.OnQuit();
        AnalyticsClient.Flush();
    }
}
