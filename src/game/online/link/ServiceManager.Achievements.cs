/*
 * Answers requests for features that the service lacks with a log message: reports go through
 * Decline, which depends on a sign-in, and the two screens through ShowAfterSignIn, which starts
 * one if needed.
 */
namespace Quorvane.Online;

// The service has no achievements, leaderboards, event counters or statistics, and a signed-in player is told so.
public sealed partial class ServiceManager
{
    public void ReportProgresschivement(string id, double progress, Action<bool>? callback) => Decline("achievements", callback);
    public void IncrementingAchievement(string id, int steps, Action<bool>? callback) => Decline("achievements", callback);
    public void RecordingEvent(string id, uint step) => Decline("event counters", null);
    public void ReportScore(string id, int score, Action<bool>? callback) => Decline("leaderboards", callback);
    public void ShowAchievementUI() => ShowAfterSignIn("achievements");
    public void ShowLeaderboardUI(string? id = null) => ShowAfterSignIn("leaderboards");
    public void SetupAchivement() => SayNone("statistics");

    static void Decline(string what, Action<bool>? callback)
    {
        // Without a sign-in the callback isn't invoked at all, so a caller mustn't wait for it.
        if (!isSignin)
            return;
        SayNone(what);
        callback?.Invoke(false);
    }

    void ShowAfterSignIn(string what)
    {
        if (isSignin)
            SayNone(what);
        else
            SignIn(_ => SayNone(what));
    }

    static void SayNone(string what) => Log.Message($"The service has no {what}");
}
