using System.Net;
using Quorvane.Service;

namespace Quorvane.Online;

public static class ServerAddress
{
    /// <summary>An address in the one spelling by which its account key is filed.</summary>
    /// <exception cref="FormatException">It is none, or the key would cross the internet in the clear.</exception>
    public static string Check(string text)
    {
        if (!Uri.TryCreate(text, UriKind.Absolute, out var uri) || uri is not { Scheme: "http" or "https", UserInfo: "", Query: "", Fragment: "" })
            throw new FormatException("should be local, none, or an address such as http://127.0.0.1:7460");
        // A name says nothing about where it leads.
        var isNear = uri.IsLoopback || IPAddress.TryParse(uri.IdnHost, out var address) && Addresses.IsLoopbackOrPrivate(address);
        if (uri.Scheme == "http" && !isNear)
            throw new FormatException("plain http is only for loopback and private addresses, given by number; anything else needs https");
        return uri.AbsoluteUri.TrimEnd('/');
    }
}
