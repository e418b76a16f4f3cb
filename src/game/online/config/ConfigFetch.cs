namespace Quorvane.Online;

/// <summary>Asks for the configuration while its screen is shown and none has arrived: one request at a time, and ever more rarely while they fail.</summary>
public sealed class ConfigFetch : Component
{
    const float FirstPause = 0.5f, LongestPause = 10;

    float pause, nextAt;

    public bool isRunning { get; private set; }

    public override void OnEnable() => (pause, nextAt) = (FirstPause, 0);

    public override void OnFrame()
    {
        if (!GameConfig.isEmpty || isRunning || Time.Real < nextAt || !FirebaseDatabaseManager.CanActive())
            return;
        isRunning = true;
        GameConfig.Download(OnAnswer);
    }

    void OnAnswer(DbSnapshot? snapshot)
    {
        isRunning = false;
        if (!GameConfig.isEmpty)
            return;
        Log.Message(snapshot is { HasValue: false } ? "GetGameConfig No Data!" : "GetGameConfig Failed!");
        nextAt = Time.Real + pause;
        pause = Math.Min(2 * pause, LongestPause);
    }
}
