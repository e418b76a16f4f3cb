/*
 * Draws one row of the log-in list with its day, progress, up to three reward cells and a button.
 * The board sets onCollect and then calls SetDay and ShowRewards each time it fills the list, so a
 * row has to restore every state it may have changed. A press only hands the row to onCollect; the
 * board decides whether the gift is given.
 */
using Quorvane.Core;

namespace Quorvane.Rewards;

/// <summary>The gift of one log-in day.</summary>
public sealed class Tab_LogIn : Widget
{
    /// <summary>Distance of two rows.</summary>
    public const float Pitch = 3.7f;

    /// <summary>
    /// The row is 0.2 lower than the pitch, which leaves a gap between neighbours.
    /// </summary>
    const float Width = 10.1f, Height = Pitch - 0.2f;
    const int Cells = 3;

    /// <summary>
    /// Zero-based day, by which the board knows whose button was pressed.
    /// </summary>
    public int indexTab;
    public Action<Tab_LogIn>? onCollect;

    readonly Box_Rewards[] parentRewards = new Box_Rewards[Cells];
    Label textHeader = null!, textCountDays = null!;
    Button btnReward = null!;
    SceneObject objectCollected = null!;

    /// <param name="logIns">Log-ins in this cycle.</param>
    public void SetDay(int day, int logIns)
    {
        indexTab = day;
        var need = Board_GiftLogin.DayLogInCounts[day];
        var isCollected = Board_GiftLogin.IsCollectGift(day);
        textHeader.SetText("txt_dailylogin_gift", need);
        // Capped at the need: with 5 log-ins, the row that needs 3 shows 3 of 3.
        textCountDays.SetText("txt_day", Math.Min(logIns, need), need);
        textCountDays.Color = textHeader.Color = isCollected ? Palette.Good : Color.White;
        btnReward.SetActive(!isCollected);
        objectCollected.SetActive(isCollected);
        // Looks at the count alone, so a day out of turn can still be pressed and gets the board's
        // message.
        btnReward.Usable = logIns >= need;
        btnReward.Text = logIns >= need ? "txt_collect" : "txt_notreached";
        // Sets full opacity as well, since the gifts become untaken again when the cycle restarts.
        foreach (var cell in parentRewards)
            cell.Object.Fade = isCollected ? 0.45f : 1;
    }

    public void ShowRewards(int[] kinds, Func<int, int> amountOf)
    {
        for (var i = 0; i < Cells; i++)
        {
            parentRewards[i].SetActive(i < kinds.Length);
            if (i < kinds.Length)
                parentRewards[i].Promise(kinds[i], amountOf(kinds[i]));
        }
    }

    protected override void Layout()
    {
        Object.Sliced(0, 0, Width, Height, "ui/panel");
        textHeader = Object.Heading(-4.65f, 1.3f, "", 4.2f, 5.2f);
        textCountDays = Object.Number(4.6f, 1.3f, "", 3.6f, 3.8f, Align.Right);
        for (var i = 0; i < Cells; i++)
        {
            parentRewards[i] = Object.Part<Box_Rewards>(-3.65f + i * 2.05f, -0.05f).Named();
            parentRewards[i].Scale = new Vector2(0.97f);
        }
        // Reads onCollect at the press, so it may be assigned after Layout.
        btnReward = Object.Button(3.3f, -0.1f, 2.7f, 1.15f, Look.Green, "txt_collect", () => onCollect?.Invoke(this));
        objectCollected = Object.Picture(3.3f, -0.1f, "ui/check-on", 1.1f).Object;
    }
}
