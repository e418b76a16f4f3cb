using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Rewards;

namespace Quorvane.Hangar;

/// <summary>Base of both tabs of the lab: rows of stats, of which one is chosen and sells its next point, above the lab's own panel.</summary>
public abstract class Tech_Tab : Widget
{
    protected const float RowsX = 3, RowPitch = 1.75f, ChooseAfter = 0.3f;

    protected Stat_Upgrade[] rows = [];
    protected Stat_Upgrade? crtStat;
    protected Tech_Display techDisplay = null!;
    protected Tech_Popup techPopup = null!;
    protected Tech_Level lab = null!;

    protected int Stat => crtStat!.statIndex;

    /// <summary>From row to row; on tall pictures they spread.</summary>
    protected float Pitch => (Camera.Main!.Size - UIObjectAnchors.haftOfH) * 2 / rows.Length + RowPitch;

    public override void OnCreate() => this.RegisterListener(EventID.GRUpdate, payload =>
    {
        if (payload is not TypeResource.Gems)
            ShowPrices();
    });

    /// <summary>Draws everything anew each time the tab is shown.</summary>
    public abstract void Init();

    protected abstract void OnSelectTechStat(Stat_Upgrade row);

    /// <summary>A point has been bought.</summary>
    /// <param name="ability">The ability that it has opened, or -1.</param>
    protected virtual void OnBought(int ability) { }

    /// <summary>Makes a row the chosen one; false when it already is.</summary>
    protected bool Choose(Stat_Upgrade row)
    {
        if (row == crtStat)
            return false;
        crtStat?.Hide();
        crtStat = row;
        row.Show();
        row.SetPoints();
        techDisplay.SetStatAllInfo(Stat);
        return true;
    }

    protected void AddRows(float y, int count)
    {
        var list = Object.Group(RowsX, y, "Rows");
        rows = new Stat_Upgrade[count];
        for (var i = 0; i < count; i++)
        {
            rows[i] = list.Part<Stat_Upgrade>(0, 0);
            (rows[i].onClickBtnShow, rows[i].onClickBtnUpgrade) = (OnSelectTechStat, OnUpgradeTechStat);
        }
    }

    protected void AddLab(SceneObject bottom)
    {
        lab = bottom.Part<Tech_Level>(0, Tech_Level.Y);
        lab.techPopup = techPopup = Popup.Make<Tech_Popup>(Object);
        lab.onUpgraded = OnLabUpgraded;
    }

    void OnUpgradeTechStat(Stat_Upgrade row)
    {
        if (row != crtStat)
            return;
        var result = LabRules.BuyPoint(Stat, out var ability);
        if (result == Purchase.Refused)
            lab.Call();
        else
            Shortage.Tell(result);
        if (result != Purchase.Done)
            return;
        AudioManager.PlayOneShot(ability < 0 ? AllClipName.Sfx_CollectPower : AllClipName.Sfx_Star);
        row.SetPoints(hasNew: true);
        techDisplay.SetStatLvAndInfo(Stat);
        OnBought(ability);
    }

    void OnLabUpgraded()
    {
        if (crtStat != null)
            techDisplay.SetStatLvAndInfo(Stat);
        ShowPrices();
        foreach (var row in rows)
            row.SetPoints();
    }

    void ShowPrices()
    {
        foreach (var row in rows)
            row.SetLevelAndPrice();
    }
}
