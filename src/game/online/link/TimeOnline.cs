namespace Quorvane.Online;

/// <summary>The service's time, or the device's while that isn't known. Reading it never waits.</summary>
public static class TimeOnline
{
    public static DateTime UTCValue => OnlineServer.Link?.UtcNow ?? App.Now.ToUniversalTime();
    public static DateTime Value => UTCValue.ToLocalTime();
}
