/*
 * Shows one quest as a row with its progress, its keys and a single button. Layout creates the
 * parts once, and the board calls SetQuest at each refresh to fill them. The row pays and saves
 * nothing itself: a press hands the row to a callback, and the board reads questIndex from it.
 */
using Quorvane.Core;

namespace Quorvane.Rewards;

/// <summary>One quest of the day: how far it is, what it pays, and the way to it.</summary>
public sealed class Quest_Bar : Widget
{
    public const float Pitch = 2.15f;

    const float Width = 10.1f, Height = Pitch - 0.15f, TextX = -3.35f, BarWidth = 4.65f;

    /// <summary>
    /// In the order of the quest numbers. A new quest needs an entry here, or SetQuest fails on the
    /// index.
    /// </summary>
    static readonly string[] icons = ["calendar", "ships", "drone", "techlab", "shop", "target", "gems"];

    public int questIndex;
    public Action<Quest_Bar>? questGoCallback, questCollectCallback;

    /// <summary>Where the keys come from.</summary>
    public SceneObject pointCollect = null!;

    Sprite icon = null!;
    Label textName = null!, textInfo = null!;
    Bar progress = null!;
    Button btnGo = null!, btnCollect = null!;
    /// <summary>
    /// Two slots for three kinds of keys, so a quest's bonus may pay two kinds at most.
    /// </summary>
    readonly Sprite[] iconKeys = new Sprite[2];
    readonly Label[] textKeys = new Label[2];

    public void SetQuest(int questIndex, Bonus_Quest bonus, string name, string info, int value, int max)
    {
        this.questIndex = questIndex;
        icon.Show("icons/menu/" + icons[questIndex]);
        textName.SetText(name);
        textInfo.SetText(info);

        var isReached = value >= max;
        // The cast keeps the fraction: 1 of 2 gives 0.5, where whole numbers would give 0. The
        // target must be above 0.
        progress.Value = value / (float)max;
        progress.Color = isReached ? Palette.Good : Palette.Cyan;
        progress.Text = isReached ? LanguageManager.GetText("txt_quest_completed") : $"{value}/{max}";
        btnGo.SetActive(!isReached);
        btnCollect.SetActive(isReached);
        ShowKeys(bonus);
    }

    void ShowKeys(Bonus_Quest bonus)
    {
        // Counts the kinds that are paid, so they fill the slots without gaps: a bonus of 0, 3, 1
        // uses slots 0 and 1.
        var slot = 0;
        for (var kind = 0; kind < KeyBoxes.Count; kind++)
        {
            if (bonus[kind] == 0)
                continue;
            iconKeys[slot].Show("icons/keys/" + kind);
            textKeys[slot++].Text = "x" + bonus[kind];
        }
        for (var i = 0; i < iconKeys.Length; i++)
        {
            iconKeys[i].SetActive(i < slot);
            textKeys[i].SetActive(i < slot);
            // Centres the used slots on 3.6: one stands at 3.6, two at 2.95 and 4.25.
            var x = 3.6f + (i - (slot - 1) / 2f) * 1.3f;
            iconKeys[i].LocalPosition = new Vector3(x - 0.3f, 0.5f, 0);
            textKeys[i].LocalPosition = new Vector3(x, 0.5f, 0);
        }
    }

    protected override void Layout()
    {
        Object.Sliced(0, 0, Width, Height, "ui/panel");
        Object.Sliced(-4.15f, 0, 1.25f, 1.25f, "ui/inset");
        icon = Object.Picture(-4.15f, 0, "", 0.95f);
        textName = Object.Heading(TextX, 0.56f, "", 4.2f, BarWidth);
        textInfo = Object.Body(TextX, 0.04f, "", 3.5f, BarWidth);
        progress = Object.Bar(TextX + BarWidth / 2, -0.52f, BarWidth, 0.44f);
        progress.label!.Size = 3.2f;
        for (var i = 0; i < iconKeys.Length; i++)
        {
            iconKeys[i] = Object.Picture(0, 0, "", 0.62f);
            textKeys[i] = Object.Number(0, 0, "", 3.8f, align: Align.Left);
        }
        // Both buttons share one place; SetQuest shows Go below the target and Collect from it on.
        btnGo = Object.Button(3.6f, -0.38f, 2.3f, 0.95f, Look.Blue, "txt_go", () => questGoCallback?.Invoke(this));
        btnCollect = Object.Button(3.6f, -0.38f, 2.3f, 0.95f, Look.Green, "txt_collect", () => questCollectCallback?.Invoke(this));
        pointCollect = btnCollect.Object;
    }
}
