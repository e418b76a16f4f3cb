using Quorvane.Core;
using Quorvane.Data;

namespace Quorvane.Hangar;

/// <summary>
/// The row of one stat: level, ten points, price. The chosen row steps out to the left, shows its price on its button and points
/// with a line at the part of the ship that it improves.
/// </summary>
public sealed partial class Stat_Upgrade : Widget
{
    const float OutX = -1, FarX = 6, Speed = 12;
    const float PriceShownY = -0.8f, PriceHiddenY = -0.3f, PriceSpeed = 8;

    /// <summary>Where the line leaves the row, and how deep it lies.</summary>
    const float LineX = 2, LineY = 0.2f, NearDepth = -0.1f, LineDepth = -0.35f;

    public int statIndex { get; private set; }
    public Action<Stat_Upgrade> onClickBtnShow = null!, onClickBtnUpgrade = null!;

    List<Vector3>? listLinePoints;
    Line? lineRenderer;
    Routine moveCoroutine, priceCoroutine;

    bool IsOpen => Tech_Talent.IsUnlocked(statIndex);

    /// <param name="target">What the line points at; nothing for a row without a line.</param>
    public void SetInfo(int statIndex, Vector3? target, Line? lineRenderer, string icon = "")
    {
        this.statIndex = statIndex;
        textName.SetText("txt_techstat_label_" + statIndex);
        textName.Color = IsOpen ? Color.White : Palette.Disabled;
        tabRenderer.Color = IsOpen ? Color.White : Palette.Locked;
        iconRenderer.Show(icon);
        iconRenderer.Grey = IsOpen ? 0 : 1;
        btnUpgrade.SetActive(IsOpen);
        parentPlaces.SetActive(IsOpen);
        priceBarRenderer.SetActive(IsOpen);
        SetLevelAndPrice();
        SetPoints();
        if (!IsOpen)
            return;
        this.lineRenderer = lineRenderer;
        listLinePoints = target is { } end ? LineTo(end) : null;
    }

    public void SetLevelAndPrice()
    {
        textVip.SetText(IsOpen ? "" : "txt_unlockatvip", (int)Tech_Talent.GetVipUnlock(statIndex));
        textLevel.SetText(!IsOpen ? "" : "Lvl." + (Tech_Datas.IsStatUnlocked(statIndex) ? Tech_Datas.GetStringStatLevel(statIndex) : "0"));
        var (full, price) = (LabRules.IsFull(statIndex), LabRules.GetPrice(statIndex));
        var (complete, poor) = (full && LabRules.IsLabComplete, GameDatas.Coins < price);
        textPrice.SetText(complete ? "txt_levelmax" : full ? "txt_tipuplvtech" : $"{price} <sprite=0>");
        textPrice.Color = full ? Palette.Soft : poor ? Palette.Warning : Palette.Gold;
        var width = full ? 2.8f : Math.Clamp((price.ToString().Length + 1) * 0.225f + 1, 1.6f, 2.8f);
        priceBarRenderer.Size = priceBarRenderer.Size!.Value with { X = width };
        priceBarRenderer.LocalPosition = priceBarRenderer.LocalPosition with { X = Right - width / 2 };
        upgrade.Look = full || poor ? Look.Grey : Look.Gold;
        textBuy.Style = upgrade.label!.Style;
        textBuy.SetText(complete ? "" : full ? "txt_techbuy_lab" : Tech_Datas.IsStatUnlocked(statIndex) ? "txt_techbuy_point" : "txt_unlock");
        if (full)
            upgrade.Text = complete ? "txt_max" : LanguageManager.GetText("txt_techbuy_lablevel", Tech_Datas.GetTechLabLevel() + 2);
        else
            upgrade.SetPrice(0, price, !poor);
    }

    /// <summary>Lights the points of the present ten; a full row stays lit until the lab grows.</summary>
    /// <param name="hasNew">Whether the last one has just been bought.</param>
    public void SetPoints(bool hasNew = false)
    {
        var points = IsOpen ? Tech_Datas.GetTechStatPoints(statIndex) : 0;
        var lit = points > 0 && LabRules.IsFull(statIndex) ? LabRules.PointsPerLevel : points % LabRules.PointsPerLevel;
        for (var i = 0; i < parentPoints.ChildCount; i++)
            parentPoints.Child(i).SetActive(i < lit);
        textCount.SetText("txt_techpoints", lit, LabRules.PointsPerLevel);
        if (hasNew && lit > 0)
            parentPoints.Child(lit - 1).Get<Animator>()!.Trigger("Show");
    }

    /// <summary>The row becomes the chosen one.</summary>
    public void Show()
    {
        if (lineRenderer != null)
        {
            lineRenderer.SetActive(true);
            lineRenderer.Points.Clear();
            lineRenderer.Points.AddRange(listLinePoints ?? []);
        }
        Slide(OutX);
        ShowButtonUpgrade(true);
        Dress(chosen: true);
    }

    public void Hide()
    {
        lineRenderer?.SetActive(false);
        Slide(0);
        ShowButtonUpgrade(false);
        Dress(chosen: false);
    }

    /// <summary>Comes in from the right.</summary>
    public void Appear()
    {
        LocalPosition = LocalPosition with { X = FarX };
        SetActive(true);
        Hide();
    }

    /// <summary>Ends the slide where it is.</summary>
    public void Stop() => moveCoroutine.Stop();

    public override void OnDisable() => isButtonShown = false;

    void ShowButtonUpgrade(bool show)
    {
        if (isButtonShown != show)
            buttonUpgradeAnim.Trigger(show ? "Show" : "Hide");
        isButtonShown = upgrade.Enabled = show;
        priceCoroutine.Stop();
        priceCoroutine = StartRoutine(MovePriceParent(!show));
    }

    void Slide(float x)
    {
        Stop();
        moveCoroutine = StartRoutine(Move(LocalPosition with { X = x }));
    }

    IEnumerable<Wait> Move(Vector3 target)
    {
        while (!Maths.Same(LocalPosition, target))
        {
            yield return Wait.Frame;
            LocalPosition = Maths.MoveTowards(LocalPosition, target, Speed * Time.Delta);
            if (lineRenderer is { ActiveSelf: true, Points.Count: > 0 } line && isButtonShown)
                line.Points[0] = LineStart;
        }
    }

    IEnumerable<Wait> MovePriceParent(bool show)
    {
        priceParent.SetActive(true);
        var target = priceParent.LocalPosition with { Y = show ? PriceShownY : PriceHiddenY };
        while (!Maths.Same(priceParent.LocalPosition, target))
        {
            yield return Wait.Frame;
            priceParent.LocalPosition = Maths.MoveTowards(priceParent.LocalPosition, target, PriceSpeed * Time.Delta);
        }
        priceParent.SetActive(show);
    }

    Vector3 LineStart => Position.XY().WithZ(Position.Z + NearDepth) + new Vector3(-LineX, LineY, 0);

    // Straight out of the row, then to its part of the ship.
    List<Vector3> LineTo(Vector3 end)
    {
        var start = Position + new Vector3(0, LineY, LineDepth);
        return [LineStart, start - new Vector3(3.3f, 0, 0), start - new Vector3(4, 0, 0), end.XY().WithZ(start.Z)];
    }
}
