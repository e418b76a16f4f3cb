using Quorvane.Campaign;
using Quorvane.Core;
using Quorvane.Data;

namespace Quorvane.Rewards;

/// <summary>
/// Shows over a screen what the player has just been given, one reward after another. The counters run as each appears.
/// A new VIP level is announced when the cover closes.
/// </summary>
public sealed class RewardCover : Popup
{
    const float Pause = 0.18f, LongestShow = 2, NameRoom = 0.65f;
    const int UsualColumns = 4, MostColumns = 6;

    /// <summary>Where the middle of all cells lies.</summary>
    const float CellsY = 0.4f;

    readonly List<Box_Rewards> cells = [];
    IReadOnlyList<Reward> rewards = [];
    SceneObject listRewards = null!;
    Layout_Rewards rows = null!;
    Button btnCollect = null!, btnBonus = null!;
    Label textBonus = null!;
    Action? takeBonus;
    Routine showing;
    int shown;

    /// <param name="rewards">The player has them already.</param>
    /// <param name="closed">Runs when the cover has gone.</param>
    /// <param name="takeBonus">With it, the last reward is a bonus that has to be taken.</param>
    public void Show(IReadOnlyList<Reward> rewards, Action? closed = null, Action? takeBonus = null)
    {
        (this.rewards, this.takeBonus, shown) = (rewards, takeBonus, 0);
        animEventCallback = closed;
        while (cells.Count < rewards.Count)
            cells.Add(listRewards.Part<Box_Rewards>(0, 0));
        for (var i = 0; i < rewards.Count; i++)
        {
            var reward = rewards[i];
            var tag = takeBonus != null && i == rewards.Count - 1 ? LanguageManager.GetText("txt_bonus") : reward.Tag;
            cells[i].Show(reward.Index, reward.Amount, reward.Device, reward.CardOf, tag);
        }
        rows.maxColumnCount = rewards.Count > UsualColumns * UsualColumns ? MostColumns : UsualColumns;
        // Names need room between the rows, which very many rewards don't leave.
        var named = rewards.Count <= UsualColumns * (UsualColumns - 1);
        rows.lineGap = named ? NameRoom : 0;
        rows.OnUpdateList(rewards.Count);
        var lines = (rewards.Count - 1) / rows.maxColumnCount;
        CentreLastRow(lines * rows.maxColumnCount);
        listRewards.LocalPosition = new Vector3(0, CellsY + lines * (rows.boxSize + rows.spacing + rows.lineGap) / 2, 0);
        foreach (var cell in cells)
            cell.Named(named).SetActive(false);
        btnCollect.SetActive(false);
        OfferBonus(false);
        SetActive(true);
        showing = StartRoutine(ShowCells());
    }

    /// <summary>The first press shows all that is still to come, the next one closes.</summary>
    public override void OnPressedButtonExit()
    {
        if (shown < rewards.Count)
        {
            showing.Stop();
            while (shown < rewards.Count)
                ShowNext();
            btnCollect.SetActive(true);
            return;
        }
        base.OnPressedButtonExit();
    }

    // The back key must not give up a bonus that still waits.
    public override void Escape()
    {
        if (takeBonus == null)
            base.Escape();
    }

    public override void OffBoard()
    {
        base.OffBoard();
        var points = 0;
        foreach (var reward in rewards)
            if (reward.Index == Granting.VipPoints)
                points += reward.Amount;
        if (points > 0 && Board_Vip.GetLevel(GameDatas.VipPoints - points) < GameDatas.PlayerVipLevel)
            Popup_Notices.Shared.SetPopup(LanguageManager.GetText("txt_reachvip"),
                LanguageManager.GetText("txt_congratulationreachvip", GameDatas.PlayerVipLevel), null, () => Granting.Tell(Granting.Energy));
    }

    void CentreLastRow(int first)
    {
        if (first == 0)
            return;
        var shift = -(cells[first].LocalPosition.X + cells[rewards.Count - 1].LocalPosition.X) / 2;
        for (var i = first; i < rewards.Count; i++)
            cells[i].LocalPosition += new Vector3(shift, 0, 0);
    }

    IEnumerable<Wait> ShowCells()
    {
        var pause = Math.Min(Pause, LongestShow / rewards.Count);
        yield return Wait.RealSeconds(Pause);
        while (shown < rewards.Count)
        {
            ShowNext();
            yield return Wait.RealSeconds(pause);
        }
        btnCollect.SetActive(true);
    }

    void ShowNext()
    {
        var (cell, index) = (cells[shown], rewards[shown].Index);
        cell.SetActive(true);
        cell.Get<Animator>()!.Trigger("Pop");
        if (++shown == rewards.Count && takeBonus != null)
        {
            btnBonus.Object.SetParent(cell.Object, false);
            OfferBonus(true);
            return;
        }
        Arrive(cell, index);
    }

    // While the bonus waits, its button is the one to press.
    void OfferBonus(bool waits)
    {
        btnBonus.SetActive(waits);
        textBonus.SetActive(waits);
        btnCollect.Look = waits ? Look.Blue : Look.Gold;
    }

    void OnPressedButtonBonus()
    {
        takeBonus?.Invoke();
        takeBonus = null;
        OfferBonus(false);
        var cell = cells[rewards.Count - 1];
        cell.Get<Animator>()!.Trigger("Flick");
        Arrive(cell, rewards[^1].Index);
    }

    static void Arrive(Box_Rewards cell, int index)
    {
        AudioManager.PlayOneShot(index == Granting.Coins ? AllClipName.Sfx_CollectCoin : AllClipName.Sfx_Star);
        Shell.RewardFlights.Burst(index, cell.Object, 12);
        Granting.Tell(index);
    }

    protected override void Layout(SceneObject window)
    {
        window.Veil();
        var rays = window.Picture(0, 5.4f, "ui/rays", 15);
        (rays.Color, rays.Glow) = (Palette.Gold.WithAlpha(0.35f), 1);
        rays.Add<Rotate>().speedRotate = 6;
        window.Picture(0, 5.6f, "ui/ribbon", 8.2f).Object.Text(0, 0.16f, "txt_rewards", TextStyles.ButtonGold, 8, 4.5f);
        listRewards = window.Group(0, CellsY, "Rewards");
        rows = listRewards.Add<Layout_Rewards>();
        btnCollect = window.Button(0, -6.1f, 5.6f, 1.7f, Look.Gold, "txt_collect", OnPressedButtonExit);
        btnBonus = window.Button(0, -2.05f, 2.2f, 1, Look.Gold, "txt_free", OnPressedButtonBonus);
        textBonus = window.Text(0, -7.6f, "txt_bonus_first", TextStyles.Body, 4, 9.4f);
        textBonus.Color = Palette.Gold;
    }
}
