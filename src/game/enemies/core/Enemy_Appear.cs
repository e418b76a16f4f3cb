namespace Quorvane.Enemies;

/// <summary>The entrance of an enemy. Ordinary ones have none; the directors of bosses put theirs here.</summary>
public class Enemy_Appear : Component
{
    /// <param name="appeared">Called once the entrance is over: from then on the enemy moves.</param>
    public virtual void Appear(Action appeared) => appeared();
}
