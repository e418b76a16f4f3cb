namespace Quorvane.Desktop;

/// <summary>Ends the program with one clear line for the player.</summary>
sealed class ProgramException(string message, int code = 1) : Exception(message)
{
    public int Code { get; } = code;
}
