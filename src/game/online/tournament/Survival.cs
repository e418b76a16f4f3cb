using System.Linq;
using Quorvane.Core;
using Quorvane.Service;

namespace Quorvane.Online;

/// <summary>The tournament in the online database. Reads answer null when they fail; a new read stops the last one of its kind.</summary>
public static class Survival
{
    public const string path = "Rank/Survival/", dataPath = path + "PlayerDatas/", setupPath = path + "Setup/";

    const int Best = 50;

    static Routine loadSetup, loadDatas, loadData;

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

    /// <summary>Uploads a run. One from the lobby, which asks for no sign-in, counts too: the player is signed in behind the scenes.</summary>
    public static void Enter(SurvivalPlayerData run, Action<bool> complete)
    {
        if (ServiceManager.IsSignInService())
            UploadData(run, complete);
        else
            ServiceManager.SignInService(_ => UploadData(run, complete));
    }

    /// <summary>Replaces the player's entry, also by a worse one. Before a sign-in nothing is sent.</summary>
    public static void UploadData(SurvivalPlayerData data, Action<bool>? complete)
    {
        data.playerName = ForeignText.Line(playerName, Lengths.Name);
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

    [ProcessReset]
    static void ResetStatics() => loadSetup = loadDatas = loadData = default;
}
