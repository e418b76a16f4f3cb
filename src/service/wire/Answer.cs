using System.Text.Json.Serialization;

namespace Quorvane.Service;

/// <summary>
/// What every call answers. After a write in a room, path, revision and value are those of the whole room;
/// so a request for a seat learns here which room it got. Outside rooms the revision is 0.
/// </summary>
public sealed record Answer(bool Ok, Refusal? Error, string? Path, long Revision, Json Value)
{
    /// <summary>The call named a key or a gift code that doesn't exist. For whoever limits guessing; it doesn't travel.</summary>
    [JsonIgnore]
    public bool GuessedWrong { get; init; }

    public static Answer Done(string? value = null) => new(true, null, null, 0, new Json(value));
    public static Answer Refused(Refusal why) => new(false, why, null, 0, default);
}
