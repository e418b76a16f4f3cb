/*
 * Knows the two paths, the timing and the network ranges of the wire. The ranges are parsed once
 * when the class is first used, and an address is near if one of them contains it.
 */
using System.Net;

namespace Quorvane.Service;

/// <summary>Where a server is found, and where account keys may travel without encryption.</summary>
public static class Addresses
{
    public const string Hub = "/hub", Health = "/health";

    public static readonly TimeSpan Ping = TimeSpan.FromSeconds(5), Silence = TimeSpan.FromSeconds(15);

    static readonly IPNetwork[] near =
        [.. new[] { "127.0.0.0/8", "10.0.0.0/8", "172.16.0.0/12", "192.168.0.0/16", "169.254.0.0/16", "::1/128", "fc00::/7", "fe80::/10" }
            .Select(IPNetwork.Parse)];

    public static bool IsLoopbackOrPrivate(IPAddress address) =>
        near.Any(network => network.Contains(address.IsIPv4MappedToIPv6 ? address.MapToIPv4() : address));
}
