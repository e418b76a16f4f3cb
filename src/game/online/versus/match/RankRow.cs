using Quorvane.Core;
using Quorvane.Service;

namespace Quorvane.Online;

/// <summary>Base of a member's line in a ranking.</summary>
public abstract class RankRow : Widget
{
    /// <summary>No match brings as much, but anybody may claim it, and more digits would cover the name.</summary>
    const int HighestShown = 999_999;

    static readonly string[] texts = ["1st", "2nd", "3rd"];

    protected Label rankText = null!, playerNameText = null!, scoreText = null!;
    protected SceneObject mineObj = null!, deadObj = null!;

    string? name;

    static string Ordinal(int rank) => rank <= texts.Length ? texts[rank - 1] : rank + "th";

    public virtual void Setup(PlayerScore playerScore, int rank)
    {
        rankText.Text = Ordinal(rank);
        if (name != playerScore.playerName)
            playerNameText.ShowCut(name = playerScore.playerName, Lengths.Name, NameWidth);
        scoreText.Text = $"{Math.Min(playerScore.scores, HighestShown)}";
        mineObj.SetActive(playerScore.playerId == PVPManager.idMine);
        deadObj.SetActive(!playerScore.isLife);
    }

    /// <summary>The room that the name has; a second line would run into the next row.</summary>
    protected abstract float NameWidth { get; }
}
