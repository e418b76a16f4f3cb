namespace Quorvane.Rewards;

/// <summary>What came out of a key box. All but the last reward are the player's already; the last one is a bonus to be taken.</summary>
public sealed class KeyBoxOpening
{
    public readonly IReadOnlyList<Reward> Rewards;

    bool isBonusTaken;

    internal KeyBoxOpening(IReadOnlyList<Reward> rewards)
    {
        Rewards = rewards;
        for (var i = 0; i < rewards.Count - 1; i++)
            Granting.Save(rewards[i]);
    }

    /// <summary>Gives the last reward, once.</summary>
    public void TakeBonus()
    {
        if (isBonusTaken)
            return;
        isBonusTaken = true;
        Granting.Save(Rewards[^1]);
    }
}
