using System.Linq;
using Quorvane.Core;
using Quorvane.Service;

namespace Quorvane.Online;

/// <summary>The tournament in the online database. Reads answer null when they fail; a new read stops the last one of its kind.</summary>
public static class Survival
{
    public const string path = "Rank/Survival/", dataPath = path + "PlayerDatas/", setupPath = path + "Setup/";

    internal const string Ended = "The tournament is ended.";

    const int Best = 50;
    const float PauseBeforeRetry = 2;

    static Routine loadSetup, loadDatas, loadData, entering;

    /// <summary>The run that is still to reach the list.</summary>
    static (SurvivalPlayerData Run, Action<bool> Complete)? waiting;

    public static string idMine => ServiceManager.user.id;
    public static string playerName => ServiceManager.user.userName;

    public static void LoadSetup(Action<SurvivalSetup?>? callBack)
    {
        loadSetup.Stop();
        loadSetup = FirebaseDatabaseManager.Instance.DownloadDatabse(setupPath, snapshot => callBack?.Invoke(snapshot?.Read<SurvivalSetup>()));
    }

    /// <summary>The best entries, sorted; null also while there is none.</summary>
    public static void LoadDatas(Action<List<SurvivalPlayerData>?>? callBack)
    {
        loadDatas.Stop();
        loadDatas = FirebaseDatabaseManager.Instance.DownloadDatabseQueryRank(dataPath, nameof(SurvivalPlayerData.countKilled), Best, snapshot =>
        {
            var entries = snapshot?.Read<Dictionary<string, SurvivalPlayerData>>()?.Values.ToList();
            if (entries is { Count: > 0 and <= Best } && entries.TrueForAll(entry => entry != null))
                SortData(entries);
            else
                entries = null;
            callBack?.Invoke(entries);
        });
    }

    /// <summary>The most kills first; of equal ones, the one that needed fewer coins.</summary>
    public static void SortData(List<SurvivalPlayerData> list) =>
        list.Sort((a, b) => a.countKilled != b.countKilled ? b.countKilled.CompareTo(a.countKilled) : a.goldCollected.CompareTo(b.goldCollected));

    public static void LoadData(Action<SurvivalPlayerData?>? callBack) => LoadData(idMine, callBack);

    public static void LoadData(string id, Action<SurvivalPlayerData?>? callBack)
    {
        if (id == "")
        {
            callBack?.Invoke(null);
            return;
        }
        loadData.Stop();
        loadData = FirebaseDatabaseManager.Instance.DownloadDatabse(dataPath + id, snapshot => callBack?.Invoke(snapshot?.Read<SurvivalPlayerData>()));
    }

    /// <summary>
    /// Uploads a run as soon as there is a connection, unless a newer one takes its place before.
    /// One from the lobby, which asks for no sign-in, counts too: the player is signed in behind the scenes.
    /// </summary>
    public static void Enter(SurvivalPlayerData run, Action<bool> complete)
    {
        waiting?.Complete(false);
        waiting = (run, complete);
        if (!entering.Running)
            entering = FirebaseDatabaseManager.Instance.Begin(SendWaiting());
    }

    /// <summary>Replaces the player's entry, also by a worse one. Before a sign-in nothing is sent.</summary>
    public static void UploadData(SurvivalPlayerData data, Action<bool>? complete)
    {
        Sign(data);
        UploadData(idMine, data, complete);
    }

    public static void UploadData(string id, SurvivalPlayerData data, Action<bool>? complete)
    {
        if (id == "")
        {
            complete?.Invoke(false);
            return;
        }
        data.id = id;
        FirebaseDatabaseManager.Instance.UploadDatabase(dataPath + id, JsonParse.ToJson(data), complete);
    }

    static void Sign(SurvivalPlayerData data) => (data.id, data.playerName) = (idMine, ForeignText.Line(playerName, Lengths.Name));

    static IEnumerable<Wait> SendWaiting()
    {
        while (waiting is { } entry)
        {
            yield return Wait.Until(FirebaseDatabaseManager.CanActive);
            if (!ServiceManager.IsSignInService())
            {
                var hasTried = false;
                ServiceManager.SignInService(_ => hasTried = true);
                yield return Wait.Until(() => hasTried);
            }
            var problem = ServiceManager.IsSignInService() ? (Refusal?)null : ServiceManager.Failure ?? Refusal.Unavailable;
            if (problem == null)
            {
                Sign(entry.Run);
                var request = FirebaseDatabaseManager.Ask(link => link.Set(dataPath + idMine, new Json(JsonParse.ToJson(entry.Run))));
                yield return FirebaseDatabaseManager.WaitTask(request);
                problem = request.Result.Error;
            }
            // A write that has no answer may have happened; the same entry twice does no harm.
            if (problem is Refusal.Unavailable or Refusal.Limited)
            {
                yield return Wait.RealSeconds(PauseBeforeRetry);
                continue;
            }
            if (!ReferenceEquals(waiting?.Run, entry.Run))
                continue;
            waiting = null;
            entry.Complete(problem == null);
            if (problem != Refusal.Denied || !ServiceManager.IsSignInService())
                continue;
            yield return Wait.Until(() => LoadingManager.Current != LoadingManager.Scene.Game && !FadeScreen.IsFading);
            FloatingText.Show(Ended);
        }
    }

    [ProcessReset]
    static void ResetStatics() => (loadSetup, loadDatas, loadData, entering, waiting) = (default, default, default, default, null);
}
