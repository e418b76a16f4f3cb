using System.Text.Json.Serialization;

namespace Quorvane.Service;

/// <summary>Why a call failed.</summary>
[JsonConverter(typeof(JsonStringEnumConverter<Refusal>))]
public enum Refusal
{
    /// <summary>The path, or the shape of the value, is wrong.</summary>
    [JsonStringEnumMemberName("invalid")] Invalid,

    /// <summary>No place is left on a gift code.</summary>
    [JsonStringEnumMemberName("full")] Full,

    /// <summary>Too many calls, new accounts or wrong guesses; later it may work.</summary>
    [JsonStringEnumMemberName("limited")] Limited,

    /// <summary>No network, no answer in time, or no database. A write that ends like this may have happened all the same.</summary>
    [JsonStringEnumMemberName("unavailable")] Unavailable,

    [JsonStringEnumMemberName("denied")] Denied,
}
