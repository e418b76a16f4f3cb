/*
 * Builds the widgets of the board and keeps the references through which the other halves of the
 * class fill, show and move them. Layout makes three groups that behave differently: the top part,
 * which slides away for the talent picker, the buttons, which fade with it but stay in place, and
 * the badge, which follows the ship. Texts and pictures that depend on the run start empty, and
 * OnStart decides which panels are seen.
 */
using Quorvane.Core;
using Quorvane.Hangar;

namespace Quorvane.Stage;

public sealed partial class Board_Begin
{
    /// <summary>
    /// The stage index modulo Tips picks the hint: index 8 shows number 2.
    /// </summary>
    const int Tips = 6, MostSaved = 8;
    const float BoxPitch = 3.2f;

    readonly AbilityReel[] boxes = new AbilityReel[numberBox];

    /// <summary>What earlier waves of a boss fight have brought, and the present choice.</summary>
    readonly Sprite[] savedAbilities = new Sprite[MostSaved];

    Label textStage = null!, textAbiForSelect = null!, textAbiSelectInfo = null!;
    SceneObject tutObject = null!, parentSelectAbility = null!, parentSaveAbilities = null!, panelInfo = null!;
    SceneObject parentTopUi = null!, parentAbiFollow = null!, buttons = null!;
    Button btnStart = null!;
    TalentButton parentOpenTalents = null!;
    Sprite iconTalentRenderer = null!;
    Board_Talents? popupTalents;

    /// <summary>Gold once the run can start.</summary>
    void DressStart() => btnStart.Look = MustChoose ? Look.Grey : Look.Gold;

    protected override void Layout()
    {
        parentTopUi = Object.Group(0, 0, "Top");
        // A new player's first screen is this one, so it bears the name of the game.
        var isFirst = GameMode.IsCampaign && GP_Tutorials.IndexTutorial == LessonStep.FirstStage;
        var top = parentTopUi.Edge(Anchor.Top);
        if (isFirst)
            top.Picture(0, 6.6f, "ui/logo", 9.4f);
        textStage = top.Title(0, isFirst ? 2.9f : 6, "", isFirst ? 8 : 11);
        tutObject = parentTopUi.Group().Panel(0, isFirst ? 0.4f : 2.9f, 8.8f, 1.7f);
        tutObject.Text(0, 0, "txt_tiploading_" + GP_Setup.stageIndex % Tips, TextStyles.Body, 4.8f, 8);
        LayoutSaved(parentSaveAbilities = parentTopUi.Edge(Anchor.Top));
        LayoutPicker(parentSelectAbility = parentTopUi.Group());

        // Not under the top part, since OnLate sets its position each frame beside the ship.
        parentAbiFollow = Object.Group(0, 0, "Badge");
        iconTalentRenderer = parentAbiFollow.Picture(1.75f, 0.75f, "ui/skill", 1).Object.Icon(0, 0, "", 0.6f);
        buttons = Object.Edge(Anchor.Bottom).Group(0, 0, "Buttons");
        btnStart = buttons.Button(0, -7.2f, 5.6f, 1.7f, Look.Gold, "txt_start", OnPressedButtonStartPlay);
        parentOpenTalents = buttons.Part<TalentButton>(4.1f, -7.2f);
        parentOpenTalents.button.eventClick = OnPressedButtonOpenTalents;
        // Hidden until ShowStart, when the ship has arrived and presses are accepted.
        buttons.SetActive(false);
    }

    void LayoutPicker(SceneObject picker)
    {
        var panel = picker.Panel(0, 1.75f, 10.1f, 6.4f);
        for (var i = 0; i < numberBox; i++)
        {
            // The lambda needs its own copy: a for loop has one shared variable, which would be 3
            // by the time of a click.
            var index = i;
            // Places for three boxes, at -3.2, 0 and 3.2; RandomAbilities centres them again when
            // fewer are offered.
            boxes[i] = panel.Part<AbilityReel>((i - 1) * BoxPitch, 1.37f);
            boxes[i].Click = () => OnPressedButtonSelectAbility(index);
        }
        textAbiForSelect = panel.SoftBody(0, -2.05f, "", 4.2f, 9, Align.Centre);
        panelInfo = panel.Inset(0, -2.1f, 9.4f, 1.5f);
        textAbiSelectInfo = panelInfo.Body(-4.3f, 0, "", 4, 8.6f);
        // Lies where the request to choose stands; the first choice hides that text and shows this
        // panel.
        panelInfo.SetActive(false);
    }

    void LayoutSaved(SceneObject top)
    {
        var panel = top.Panel(0, 6.8f, 10.1f, 2.1f);
        panel.Heading(-4.6f, 0.62f, "txt_savedabilities", 3.6f);
        for (var i = 0; i < MostSaved; i++)
        {
            // Centres the row on zero: the first of eight is at -3.5 * 1.19 = -4.165, the last at
            // 4.165.
            var x = (i - (MostSaved - 1) / 2f) * 1.19f;
            panel.Sliced(x, -0.2f, 1.1f, 1.1f, "ui/inset");
            savedAbilities[i] = panel.Picture(x, -0.2f, "", 0.85f);
        }
    }
}
