/*
 * Works out and saves the pay of a challenge run. Settle compares the handicaps active in this run
 * with those already marked as completed, pays the win and each new handicap at the same rate, and
 * adds an extra when the set becomes complete. After a defeat it returns the amounts without
 * paying or marking anything, so callers must check for victory before they use them.
 */
using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Rewards;

namespace Quorvane.Campaign;

/// <summary>What a challenge pays: for the win, for each handicap done for the first time today, and for having done them all.</summary>
public sealed class ChallengeOutcome
{
    public int Win { get; private init; }

    /// <summary>0 when no handicap was new.</summary>
    public int Handicaps { get; private init; }

    /// <summary>The extra for all five; null when it was not earned.</summary>
    public Reward? Extra { get; private set; }

    public static ChallengeOutcome Settle(bool victory)
    {
        var challenge = GameMode.indexChallange;
        var (done, news) = (0, 0);
        for (var m = 0; m < Board_Challange.NumberMissions; m++)
        {
            var before = Board_Challange.IsMissionCompleted(challenge, m);
            var active = GameMode.IsActiveChallangeMissions(m);
            // Counts a handicap once, whether it was marked earlier, is active now, or both.
            if (before || active)
                done++;
            if (before || !active)
                continue;
            news++;
            if (victory)
                Board_Challange.SetMissionCompleted(challenge, m, true);
        }
        var reward = Board_Challange.allRewards[challenge];
        // With a reward of 100, three handicaps marked before and the other two active now, Win is
        // 100, Handicaps is 200 and all five are done.
        var outcome = new ChallengeOutcome { Win = reward, Handicaps = reward * news };
        if (!victory)
            return outcome;

        Granting.SaveDataReward(Granting.Coins, outcome.Win + outcome.Handicaps);
        // Without a new handicap a repeated win would earn the extra again, since the completed
        // ones still count as done.
        if (news > 0 && done == Board_Challange.NumberMissions)
        {
            outcome.Extra = DrawExtra();
            Granting.SaveDataReward(outcome.Extra.Index, outcome.Extra.Amount, null, outcome.Extra.CardOf);
            Board_Challange.SetChallangeLevel(challenge, Board_Challange.GetChallangeLevel(challenge) + 1);
        }
        return outcome;
    }

    /// <summary>
    /// The drawn card index is kept in the reward, so the card shown is the one saved. Any other
    /// kind of bonus falls back to gems.
    /// </summary>
    static Reward DrawExtra() => Board_Challange.IndexExtraBonus switch
    {
        Granting.DroneCards => new(Granting.DroneCards, Board_Challange.numberExtraBonus[0], CardOf: Chance.Range(0, Drone_Get_Datas.CountDrones)),
        Granting.ShipCards => new(Granting.ShipCards, Board_Challange.numberExtraBonus[1], CardOf: Chance.Range(0, Player_Get_Datas.CountPlayers)),
        Granting.WingCoins => new(Granting.WingCoins, Board_Challange.numberExtraBonus[2]),
        _ => new(Granting.Gems, Board_Challange.numberExtraBonus[3]),
    };
}
