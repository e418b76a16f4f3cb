using Quorvane.Core;
using Quorvane.Data;

namespace Quorvane.Online;

/// <summary>The prizes of the tournament, which its three best claim after its end.</summary>
public sealed class BoardRewardSurvival : Popup
{
    /// <summary>Followed by a period's end, the key that says its prize was paid. Each period has its own, so that no other server's can clear it.</summary>
    internal const string ClaimedStem = "ClaimSurvivalEnd";

    static readonly int[] gemsBonus = [1000, 500, 300];

    /// <summary>The end of the period that the board shows.</summary>
    DateTime periodEnd;

    readonly RewardSurvivalItem[] rewardSurvivalItems = new RewardSurvivalItem[gemsBonus.Length];
    Button buttonClaim = null!, buttonOk = null!;
    Label textState = null!;
    bool end;
    int rank;

    /// <summary>Whether the prize of the period that was seen last is paid.</summary>
    public static bool claim
    {
        get => Store.GetInt("ClaimSurvival") == 1;
        private set => Store.Set("ClaimSurvival", value ? 1 : 0);
    }

    public bool CanClaim => end && HasPrize && !claim;

    bool HasPrize => rank >= 1 && rank <= gemsBonus.Length;
    string ClaimedKey => ClaimedStem + periodEnd.Ticks;

    public void SetPeriod(DateTime end)
    {
        periodEnd = end;
        claim = Store.Has(ClaimedKey);
    }

    public void Setup(bool end, int rank)
    {
        (this.end, this.rank) = (end, rank);
        for (var i = 0; i < gemsBonus.Length; i++)
        {
            rewardSurvivalItems[i].Setup(gemsBonus[i]);
            rewardSurvivalItems[i].SetRank(i + 1, rank == i + 1);
        }
        textState.SetText(!end ? "txt_prize_wait" : claim ? "txt_prize_claimed" : HasPrize ? "txt_prize_won" : "txt_prize_none");
        buttonClaim.SetActive(CanClaim);
        buttonOk.SetActive(!CanClaim);
    }

    public void Claim()
    {
        if (!CanClaim)
            return;
        claim = true;
        Store.Set(ClaimedKey, 1);
        GameDatas.Gems += gemsBonus[rank - 1];
        this.PostEvent(EventID.GRUpdate, TypeResource.Gems);
        Sub_EfxGcoinExp.CallEffectStatic(TypeEfxGcoinExp.Gem, Position);
        AudioManager.PlayOneShot(AllClipName.Sfx_Star);
        Setup(end, rank);
    }

    protected override void Layout(SceneObject window)
    {
        window.CrestedPanel(11.2f, "menu/trophy", "txt_rewards");
        for (var i = 0; i < rewardSurvivalItems.Length; i++)
            rewardSurvivalItems[i] = window.Part<RewardSurvivalItem>(0, 2.1f - 1.8f * i);
        textState = window.SoftBody(0, -3.05f, "", 4.2f, 7.4f, Align.Centre);
        buttonClaim = window.Button(0, -4.5f, 5, 1.3f, Look.Green, "txt_claim", Claim, size: 5.4f);
        buttonOk = window.Button(0, -4.5f, 5, 1.3f, Look.Blue, "txt_ok", OnPressedButtonExit, size: 5.4f);
    }
}
