namespace Quorvane.Enemies;

public interface IBringItem
{
    /// <summary>Whether the enemy drops a super power-up.</summary>
    bool IsBringItems { get; set; }
}
