namespace Quorvane.Service;

/// <summary>Who may do what. Whatever the table doesn't list is denied; an administrator may do everything.</summary>
static class Rights
{
    const string OneRoom = TreePath.Rooms + "/*";

    /// <summary>Judges a call by its caller and its record; the id is the key that stands at "{id}" in the path.</summary>
    delegate bool Who(Call call, string id);

    /// <summary>"*" and "{id}" stand for one key, "**" at the end for a record and all that is in it.</summary>
    sealed record Row(string Pattern, Who? Get = null, Who? Top = null, Who? Set = null, Who? Delete = null, Who? Watch = null, Who? Unwatch = null)
    {
        public readonly string[] Keys = Pattern.Split('/');

        public Who? this[Verb verb] => verb switch
        {
            Verb.Get => Get,
            Verb.Top => Top,
            Verb.Set => Set,
            Verb.Delete => Delete,
            Verb.Watch => Watch,
            _ => Unwatch,
        };
    }

    static readonly Row[] table =
    [
        new("GameConfig/**", Get: Anyone),
        new("BackupDatas/{id}/**", Get: Owner),
        new("BackupDatas/{id}", Set: Owner, Delete: Owner),
        new("Backup/{id}/**", Get: Owner),
        new("Backup/{id}", Delete: Owner),
        new("Rank/Survival/Setup/**", Get: Players),
        new("Rank/Survival/PlayerDatas", Top: PlayersByKills),
        new("Rank/Survival/PlayerDatas/*/**", Get: Players),
        new("Rank/Survival/PlayerDatas/{id}", Set: OwnerWhileThePeriodRuns, Delete: OwnerWhileThePeriodRuns),
        new("GiftCode/*", Get: Players),
        new("GiftCode/*/listReceived/{id}", Set: Owner),
        new(TreePath.Rooms, Get: Players),
        new(OneRoom + "/**", Get: MembersOrWhileItWaits),
        new(OneRoom, Set: Players, Watch: MembersAndLostOnes, Unwatch: Players),
        new(OneRoom + "/start", Set: Members),
        new(OneRoom + "/players/{id}", Delete: Owner),
        new(OneRoom + "/playerScores/{id}", Set: SpeakerOnceStarted, Delete: Owner),
        new(OneRoom + "/playerChats/{id}", Set: Speaker, Delete: Owner),
    ];

    /// <summary>The test that the call must pass once its record is loaded; null when it is denied whatever is stored.</summary>
    public static Predicate<Call>? For(Call call)
    {
        if (call.IsAdministrator)
            return _ => true;
        if (Array.Find(table, row => row[call.Verb] != null && Matches(row.Keys, call.Path.Keys)) is not { } row)
            return null;
        var who = row[call.Verb]!;
        if (call.Caller == null && who != Anyone)
            return null;
        var id = Array.IndexOf(row.Keys, "{id}") is >= 0 and var at ? call.Path.Keys[at] : "";
        return loaded => who(loaded, id);
    }

    static bool Anyone(Call call, string id) => true;
    static bool Players(Call call, string id) => call.Caller != null;
    static bool PlayersByKills(Call call, string id) => Players(call, id) && call.Property == nameof(Entry.countKilled);
    static bool Owner(Call call, string id) => id == call.CallerId;
    static bool OwnerWhileThePeriodRuns(Call call, string id) => Owner(call, id) && call.PeriodRuns;
    static bool Members(Call call, string id) => call.Room?.Has(call.CallerId) == true;
    static bool MembersAndLostOnes(Call call, string id) => call.Room?.MayWatch(call.CallerId) == true;
    static bool MembersOrWhileItWaits(Call call, string id) => call.Room?.IsOpenTo(call.CallerId) != false;

    // A member speaks for itself, and the master for the bots too.
    static bool Speaker(Call call, string id) => Members(call, id) && (Owner(call, id) || call.Room!.master == call.CallerId && call.Room.HasBot(id));
    static bool SpeakerOnceStarted(Call call, string id) => Speaker(call, id) && call.Room!.start;

    static bool Matches(string[] pattern, string[] keys)
    {
        if (pattern[^1] == "**" ? keys.Length < pattern.Length - 1 : keys.Length != pattern.Length)
            return false;
        for (var i = 0; i < pattern.Length; i++)
            if (pattern[i] is not ("*" or "**" or "{id}") && pattern[i] != keys[i])
                return false;
        return true;
    }
}
