using System.Linq;

namespace Quorvane.Online;

/// <summary>Lets the bots of a match score, talk and fall, for as long as this player is the room's master.</summary>
sealed class MatchBots(GamePlayPVPManager match, List<BotPVP> bots)
{
    const int ScoreEvery = 10, ScoreChance = 80, LeastGain = 30, MostGain = 49, TalkChance = 30;

    readonly Func<bool> controlBot = () => match.controlBot;

    /// <summary>The dead are dead for every master.</summary>
    List<BotPVP> Living => [.. bots.Where(bot => bot.IsAlive)];

    public void Start()
    {
        match.StartRoutine(Score());
        match.StartRoutine(Talk());
        match.StartRoutine(Fall());
    }

    IEnumerable<Wait> Score()
    {
        while (true)
        {
            yield return Wait.RealSeconds(ScoreEvery);
            yield return Wait.Until(controlBot);
            foreach (var bot in Living)
                if (Chance.Range(0, 100) < ScoreChance)
                    bot.UpdateScore(match.botScorePlus + Chance.Range(LeastGain, MostGain + 1));
            match.botScorePlus = 0;
        }
    }

    IEnumerable<Wait> Talk()
    {
        while (true)
        {
            yield return Wait.Seconds(Chance.Range(15f, 20f));
            yield return Wait.Until(controlBot);
            foreach (var bot in Living)
            {
                if (Chance.Range(0, 100) >= TalkChance)
                    continue;
                bot.UpdateMessage();
                yield return Wait.RealSeconds(Chance.Range(0f, 2f));
            }
        }
    }

    // The longer the wait, the likelier the end.
    IEnumerable<Wait> Fall()
    {
        while (true)
        {
            var wait = Chance.Range(5f, 20f);
            yield return Wait.Seconds(wait);
            yield return Wait.Until(controlBot);
            foreach (var bot in Living)
                if (Chance.Range(0, 100) < wait / 5)
                    bot.Die();
        }
    }
}
