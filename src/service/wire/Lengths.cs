namespace Quorvane.Service;

/// <summary>How long things may be. The service refuses what is longer, so a client cuts before it sends.</summary>
public static class Lengths
{
    /// <summary>In characters.</summary>
    public const int Name = 24, Chat = 80, Key = 64, Action = 256;

    /// <summary>In bytes.</summary>
    public const int Backup = 256 * 1024, Message = 512 * 1024;
}
