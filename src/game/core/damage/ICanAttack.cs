namespace Quorvane.Core;

public interface ICanAttack
{
    /// <summary>While false, the enemy's guns are silent and hits on it don't count.</summary>
    bool IsCanAttack { get; set; }
}
