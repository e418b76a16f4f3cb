using System.Text.Json.Serialization;

namespace Quorvane.Service;

/// <summary>A versus room and its rules. The members stand in the order of their arrival. Each change says whether it was one.</summary>
sealed class Room : IShape
{
    const int BotIdLength = 16;

    public static readonly int[] Sizes = [2, 4, 6];

    public string roomId = "", master = "";
    public int max;
    public bool start;
    public OrderedDictionary<string, Member> players = [];
    public OrderedDictionary<string, Chat> playerChats = [];
    public OrderedDictionary<string, Score> playerScores = [];

    [JsonIgnore]
    public long Revision;

    /// <summary>The people that the database knows to be in it.</summary>
    [JsonIgnore]
    public string[] StoredPeople = [];

    /// <summary>When its master became that, or last added a bot; null when that was in the change that is not yet stored.</summary>
    [JsonIgnore]
    public DateTimeOffset? IdleSince;

    /// <summary>A master has added no bots for so long that any member may.</summary>
    [JsonIgnore]
    public bool HadIdleMaster;

    /// <summary>Who was alive when the match lost sight of them. They count as dead until they show up again.</summary>
    [JsonIgnore]
    public HashSet<string> Missing = [];

    public static string PathOf(string id) => $"{TreePath.Rooms}/{id}";

    public IEnumerable<string> People() => players.Where(member => !member.Value.isBot).Select(member => member.Key);
    public bool Has(string id) => players.ContainsKey(id);
    public bool HasBot(string id) => players.TryGetValue(id, out var member) && member.isBot;
    public bool MayAddBots(string id) => master == id || HadIdleMaster && Has(id);
    public bool IsOpenTo(string id) => !start || Has(id);
    public bool MayWatch(string id) => Has(id) || start && playerScores.ContainsKey(id);

    /// <summary>A room without a person is no more, unless somebody may come back.</summary>
    public string? State() => People().Any() || Missing.Count > 0 ? Shapes.Write(this) : null;

    public bool IsSound() => players != null && AreSound(players) && AreSound(playerChats) && AreSound(playerScores)
        && players.All(member => !member.Value.isBot || member.Key.Length == BotIdLength && member.Key.All(char.IsAsciiDigit));

    public bool Seat(string id, string? name, bool isBot = false)
    {
        if (start || !players.TryAdd(id, new Member(id, name, 0, isBot)))
            return false;
        playerChats[id] = new Chat(id, name, null, null);
        playerScores[id] = new Score(id, name, 0, true);
        NameMaster();
        if (isBot)
            IdleSince = null;
        start = players.Count >= max;
        return true;
    }

    public bool AddBotsOf(Room sent)
    {
        var added = false;
        foreach (var (id, member) in sent.players)
            added |= member.isBot && Seat(id, member.playerName, isBot: true);
        return added;
    }

    /// <summary>In a match the leaver's score stays, marked dead, so that nobody misses it.</summary>
    public bool Leave(string id)
    {
        var wasMissing = Missing.Remove(id);
        if (!players.Remove(id))
            return wasMissing;
        playerChats.Remove(id);
        if (start)
            playerScores[id] = playerScores[id] with { isLife = false };
        else
            playerScores.Remove(id);
        NameMaster();
        return true;
    }

    /// <summary>The connection of a member has been gone for too long. Who was alive in a match may come back to it.</summary>
    public bool Lose(string id)
    {
        var isMissed = start && Has(id) && (playerScores[id].isLife || Missing.Contains(id));
        if (!Leave(id))
            return false;
        if (isMissed)
            Missing.Add(id);
        return true;
    }

    /// <summary>Nobody is in it any more, nor expected back.</summary>
    public void Close()
    {
        players.Clear();
        Missing.Clear();
    }

    /// <summary>Seats somebody again whose score is in the match.</summary>
    public bool Return(string id)
    {
        if (!start || Has(id) || !playerScores.TryGetValue(id, out var score))
            return false;
        players.Add(id, new Member(id, score.playerName, 0, false));
        playerChats[id] = new Chat(id, score.playerName, null, null);
        playerScores[id] = score with { isLife = Missing.Remove(id) };
        NameMaster();
        return true;
    }

    /// <summary>The master of a room that waits goes to the end of the line, if another person stands in it.</summary>
    public bool GiveWay()
    {
        if (start || People().Count() < 2)
            return false;
        HadIdleMaster = true;
        MoveToEnd(master);
        return true;
    }

    /// <summary>A person who reports nothing in a match counts as dead until the next report, and leaves the bots to others.</summary>
    public bool CountOut(string id)
    {
        if (!start || !Has(id) || !playerScores[id].isLife)
            return false;
        Missing.Add(id);
        playerScores[id] = playerScores[id] with { isLife = false };
        MoveToEnd(id);
        return true;
    }

    /// <summary>No score falls and nobody comes back to life but who was missing, so a write that arrives late does no harm.</summary>
    public bool Post(string id, Score score)
    {
        var old = playerScores[id];
        if (score.scores < old.scores || score.isLife && !old.isLife && !Missing.Contains(id))
            return false;
        return Missing.Remove(id) | Put(playerScores, id, score with { playerId = id });
    }

    public bool Say(string id, Chat chat) => Put(playerChats, id, chat with { playerId = id });

    void MoveToEnd(string id)
    {
        players.Remove(id, out var member);
        players.Add(id, member!);
        NameMaster();
    }

    void NameMaster()
    {
        var first = People().FirstOrDefault("");
        if (first != master)
            (master, IdleSince) = (first, null);
    }

    static bool Put<T>(OrderedDictionary<string, T> entries, string id, T entry) where T : IEquatable<T>
    {
        var isNews = !entries[id].Equals(entry);
        entries[id] = entry;
        return isNews;
    }

    static bool AreSound<T>(OrderedDictionary<string, T>? entries) where T : IShape => entries?.Values.All(entry => entry?.IsSound() == true) != false;
}
