namespace Quorvane.Service;

/// <summary>One connection's watch on one room.</summary>
sealed class RoomWatch(Session session, string player, string room, long revision)
{
    public string Id { get; } = Guid.CreateVersion7().ToString("N");
    public Session Session => session;
    public string Player => player;
    public string Room => room;

    /// <summary>Of the last state that it was told.</summary>
    public long Revision { get; set; } = revision;

    public bool IsMatch { get; set; }

    /// <summary>When the player last told the match a score, or was last missed for not doing so.</summary>
    public DateTimeOffset? LastReport { get; set; }
}
