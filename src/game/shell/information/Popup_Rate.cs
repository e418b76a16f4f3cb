/*
 * A press on a star goes to SetRate, which lights the stars and shows the OK button; OnOk then
 * sets the next stage to ask at and opens one of two follow-up popups. The stage is kept in the
 * store through mapPopRate, and IsDue compares it with the player's progress. Each opening starts
 * again at zero stars.
 */
using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Online;

namespace Quorvane.Shell;

/// <summary>Asks for one to five stars. Five lead to the store; fewer lead to the support, and the question comes back some stages later.</summary>
public sealed class Popup_Rate : Popup
{
    const int Best = 5, FirstStage = 5, StagesLater = 5, Never = -1;

    readonly SceneObject[] stars = new SceneObject[Best];
    SceneObject buttonOk = null!;
    Popup? popupConfirmRate, popupSupport;
    int rate;

    /// <summary>The stage from which home asks by itself.</summary>
    public static int mapPopRate
    {
        get => Store.GetInt("MapPopRate", FirstStage);
        set => Store.Set("MapPopRate", value);
    }

    public static bool IsOffered => GameHyperlinks.LinkRateUs != "";
    /// <summary>
    /// With nothing saved the question is due from stage 5 on; Never has to be tested apart, since
    /// any stage is above -1.
    /// </summary>
    public static bool IsDue => IsOffered && mapPopRate != Never && Stage_Datas.StageTarget >= mapPopRate;

    public override void OnEnable()
    {
        base.OnEnable();
        SetRate(0);
    }

    public void SetRate(int rate)
    {
        this.rate = rate;
        for (var i = 0; i < stars.Length; i++)
            stars[i].SetActive(i < rate);
        // Without a star there is no OK button, so OnOk gets a rate from 1 to 5.
        buttonOk.SetActive(rate > 0);
    }

    public void OnOk()
    {
        OnPressedButtonExit();
        // Three stars at stage 7 bring the question back at stage 12; five end it for good. The
        // follow-up popups are made on first use and kept.
        mapPopRate = rate == Best ? Never : Stage_Datas.StageTarget + StagesLater;
        (rate == Best ? popupConfirmRate ??= Make<Popup_ConfirmRate>(Parent) : popupSupport ??= Make<Popup_Support>(Parent)).SetActive(true);
    }

    protected override void Layout(SceneObject window)
    {
        window.Panel(0, 0, 8.4f, 6.8f);
        window.Heading(0, 2.45f, "txt_rate", 5, 6.4f, Align.Centre);
        window.Body(0, 1.35f, "txt_rate_desc", 3.8f, 7.4f, Align.Centre);
        for (var i = 0; i < stars.Length; i++)
        {
            // A copy for each turn: the handlers would otherwise share i, and every star would set
            // 6.
            var number = i + 1;
            stars[i] = window.IconButton((i - 2) * 1.4f, -0.2f, 1.2f, "menu/star-off", () => SetRate(number)).Object.Icon(0, 0, "menu/star", 1.2f).Object;
        }
        window.Button(-1.95f, -2.3f, 3.6f, 1.2f, Look.Blue, "txt_notnow", OnPressedButtonExit);
        buttonOk = window.Button(1.95f, -2.3f, 3.6f, 1.2f, Look.Gold, "txt_ok", OnOk).Object;
    }
}
