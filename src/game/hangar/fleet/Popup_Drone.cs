/*
 * Presents one drone by its id: the portrait with its rank, the skill, and a line of ability text
 * for each of three ranks. Layout creates the labels and icons and stores them in the fields;
 * SetPopup only fills them and then shows the window, so Layout has to run first.
 */
using Quorvane.Core;
using Quorvane.Data;

namespace Quorvane.Hangar;

/// <summary>Tells what a drone can do, before it is unlocked.</summary>
public sealed class Popup_Drone : Popup
{
    /// <summary>
    /// Sizes the label array and bounds both loops, so a change here adds or removes rows in step.
    /// </summary>
    const int Ranks = 3;

    readonly Label[] skills = new Label[Ranks];
    IconCell portrait = null!;
    Sprite icon = null!;
    Label textName = null!, textInfo = null!, textSkill = null!;

    public void SetPopup(int id)
    {
        var drones = Fleet.Drones;
        portrait.Set($"drones/{id}/portrait", drones.GetRank(id));
        icon.Show("icons/drone-skills/" + id);
        textName.SetText(drones.GetName(id));
        textInfo.SetText("txt_drone_desc_" + id);
        textSkill.SetText("txt_droneability_name_" + id);
        // Row i tells of rank FirstRank + i, the same sum that Layout uses for the letter before
        // it.
        for (var i = 0; i < Ranks; i++)
            skills[i].SetText(drones.GetAbilityInfo(id, Fleet.FirstRank + i));
        SetActive(true);
    }

    protected override void Layout(SceneObject window)
    {
        var panel = window.Panel(0, 0, 8.8f, 8.6f);
        portrait = panel.Cell(-3, 2.85f, 2);
        textName = panel.Heading(-1.6f, 3.4f, "", 5.4f, 5.6f);
        textInfo = panel.Body(-1.6f, 2.45f, "", 3.7f, 5.5f);
        icon = panel.Icon(-3.45f, 1.05f, "drone-skills/20001", 0.9f);
        textSkill = panel.Heading(-2.75f, 1.05f, "", 4.2f);
        // The rows stand at 0.1, -0.95 and -2; a pitch of 1.05 leaves 0.1 between rows 0.95 high.
        for (var i = 0; i < Ranks; i++)
        {
            var rank = Fleet.FirstRank + i;
            var row = panel.Inset(0, 0.1f - i * 1.05f, 8, 0.95f);
            row.Text(-3.5f, 0, Device_Get_Data.GetStringRank(rank), TextStyles.Number, 4.6f).Color = Palette.Ranks[rank];
            skills[i] = row.Body(-2.85f, 0, "", 3.6f, 6.5f);
        }
        panel.Button(0, -3.4f, 3.6f, 1.1f, Look.Blue, "txt_close", OnPressedButtonExit);
    }
}
