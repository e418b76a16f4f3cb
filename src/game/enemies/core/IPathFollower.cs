namespace Quorvane.Enemies;

public interface IPathFollower
{
    /// <summary>Starts at the beginning of the path and follows it to its end.</summary>
    void SetPathFollower(Trellmark path);
}
