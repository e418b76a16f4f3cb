using Quorvane.Core;
using Quorvane.Service;

namespace Quorvane.Online;

/// <summary>Base of a member's line in a ranking.</summary>
public abstract class RankRow : Widget
{
    static readonly string[] texts = ["1st", "2nd", "3rd"];

    protected Label rankText = null!, playerNameText = null!, scoreText = null!;
    protected SceneObject mineObj = null!, deadObj = null!;

    string? name;

    static string Ordinal(int rank) => rank <= texts.Length ? texts[rank - 1] : rank + "th";

    public virtual void Setup(PlayerScore playerScore, int rank)
    {
        rankText.Text = Ordinal(rank);
        if (name != playerScore.playerName)
            ShowName(name = playerScore.playerName);
        scoreText.Text = $"{playerScore.scores}";
        mineObj.SetActive(playerScore.playerId == PVPManager.idMine);
        deadObj.SetActive(!playerScore.isLife);
    }

    /// <summary>The room that the name has.</summary>
    protected abstract float NameWidth { get; }

    // A second line would run into the next row.
    void ShowName(string? whole)
    {
        var length = Lengths.Name;
        do
            playerNameText.Text = ForeignText.Safe(whole, length, "…");
        while (playerNameText.PreferredWidth > NameWidth && --length > 0);
    }
}
