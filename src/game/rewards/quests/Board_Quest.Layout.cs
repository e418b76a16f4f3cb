/*
 * Builds the quest screen from top to bottom: title and reset time, the key boxes, the list of
 * quests, and the reward for clearing them all. It only creates the parts and ties presses to
 * handlers; the labels start empty and are filled by the refresh, counter and timer code, which
 * needs Layout to have run.
 */
using Quorvane.Core;

namespace Quorvane.Rewards;

public sealed partial class Board_Quest
{
    const float BoxPitch = 3.3f;

    static readonly TextStyle freeStyle = TextStyles.Caption with { Color = Palette.Good };

    /// <summary>
    /// Indexed by box, and a box has the same number as the kind of key that opens it.
    /// </summary>
    readonly Label[] textKeys = new Label[KeyBoxes.Count], textFree = new Label[KeyBoxes.Count];
    readonly SceneObject[] dotBoxes = new SceneObject[KeyBoxes.Count];
    readonly Quest_Bar[] bars = new Quest_Bar[allQuestMaxValues.Length];
    ItemGrid parentQuests = null!;
    Label textReset = null!, textQuestsCleared = null!, textRemain = null!;
    SceneObject panelAll = null!, panelCleared = null!;
    Button btnCollectAll = null!;

    protected override void Layout()
    {
        Object.World("clouds");
        var top = Object.Edge(Anchor.Top);
        top.Title(0, 7.55f, "txt_quests", 8);
        textReset = top.Caption(0, 6.8f, "", 3.2f);

        var boxes = Object.Group(0, 4.75f, "Boxes");
        for (var box = 0; box < KeyBoxes.Count; box++)
            AddBox(boxes, box);

        parentQuests = Object.List(0, -1.6f, 10.1f, 8.6f, Quest_Bar.Pitch);
        // Rows are added in quest order, so a row's place in the array is its quest number.
        for (var quest = 0; quest < bars.Length; quest++)
            bars[quest] = parentQuests.Add<Quest_Bar>(bar => (bar.questGoCallback, bar.questCollectCallback) = (OnQuestGo, OnQuestCollect));
        // Stands where the list is; ResfreshQuests shows it only when no quest row is left.
        panelCleared = Object.Panel(0, -1.4f, 8.4f, 5);
        panelCleared.Icon(0, 1.1f, "menu/trophy", 1.9f);
        textQuestsCleared = panelCleared.Text(0, -1.1f, "", TextStyles.Heading, 4.6f, 7.6f);

        panelAll = Object.Sliced(0, -6.85f, 10.1f, 1.55f, "ui/panel").Object;
        panelAll.Icon(-4.2f, 0, "menu/trophy", 1);
        panelAll.Heading(-3.4f, 0.26f, "txt_quest_all", 3.6f, 3.75f);
        textRemain = panelAll.SoftBody(-3.4f, -0.28f, "", 3.4f, 3.6f);
        panelAll.Icon(0.85f, 0, "keys/2", 0.85f);
        // Only the third kind of key is drawn, here "x20". If bonusClearAllQuests pays another
        // kind, that needs its own icon and number.
        panelAll.Number(1.4f, 0, "x" + bonusClearAllQuests.key2, 4.4f, align: Align.Left);
        btnCollectAll = panelAll.Button(3.55f, 0, 2.5f, 1, Look.Green, "txt_collect", OnPressedButtonCAQCollect);
    }

    void AddBox(SceneObject parent, int box)
    {
        // Subtracting 1 centres three boxes, at -3.3, 0 and 3.3.
        var place = parent.Sliced((box - 1) * BoxPitch, 0, BoxPitch - 0.2f, 3.3f, "ui/panel").Object;
        var light = place.Picture(0, 0.45f, "ui/spot", 3);
        (light.Color, light.Glow) = (Palette.Cyan.WithAlpha(0.3f), 1);
        place.Picture(0, 0.28f, "icons/key-boxes/" + box, 1.55f);
        place.Heading(0, 1.27f, "txt_keybox_" + box, 3, BoxPitch - 0.9f, Align.Centre);
        place.Icon(-0.78f, -0.75f, "keys/" + box, 0.62f);
        textKeys[box] = place.Number(0.2f, -0.75f, "", KeySize);
        textFree[box] = place.Text(0, -1.25f, "", TextStyles.Caption, 2.7f, BoxPitch - 0.7f);
        dotBoxes[box] = place.Dot(BoxPitch / 2 - 0.3f, 1.4f);
        place.Pressable(BoxPitch - 0.2f, 3.3f, () => OnPressedButtonOpenBox(box));
    }
}
