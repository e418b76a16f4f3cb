using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Hangar;

namespace Quorvane.Shell;

public sealed partial class Board_Home
{
    readonly SceneObject[] parentPlayers = new SceneObject[2], parentDrones = new SceneObject[2], noDrone = new SceneObject[2];
    readonly ButtonEvents[] playerSlots = new ButtonEvents[2], droneSlots = new ButtonEvents[2];
    SceneObject dotDevices = null!, dotTechLab = null!, dotDrones = null!;
    Button btnPlay = null!, btnTechLab = null!, btnDevices = null!;

    protected override void Layout()
    {
        for (var slot = 0; slot < 2; slot++)
        {
            var side = slot == 0 ? -1 : 1;
            playerSlots[slot] = AddSlot(side * 2.45f, 2.9f, 4.6f, 1.35f, "S" + (slot + 1), parentPlayers, slot, BoardID.BoardPlayers);
            droneSlots[slot] = AddSlot(side * 3.6f, -1.5f, 2.8f, 1.2f, slot == 0 ? "L" : "R", parentDrones, slot, BoardID.BoardDrones);
            noDrone[slot] = droneSlots[slot].Object.Icon(0, 0.75f, "menu/plus", 0.7f).Object;
        }
        dotDrones = droneSlots[0].Object.Dot(1, 1.3f);

        btnTechLab = AddFeature(-1, -1.3f, "techlab", "txt_techlab", BoardID.BoardUpgrades);
        btnDevices = AddFeature(1, -1.3f, "devices", "txt_devices", BoardID.BoardDevices);
        dotTechLab = btnTechLab.Object.Dot(0.6f, 0.6f);
        dotDevices = btnDevices.Object.Dot(0.6f, 0.6f);

        Object.Button(-2.6f, -4.1f, 4.8f, 1.2f, Look.Blue, "txt_survival", () => Open(BoardID.BoardEndless), "menu/survival").LeadsTo(BoardID.BoardEndless);
        Object.Button(2.6f, -4.1f, 4.8f, 1.2f, Look.Blue, "txt_pvp", () => { }, "menu/versus").Lock("txt_laterversion");
        btnPlay = Object.Button(0, -6.1f, 5.6f, 1.7f, Look.Gold, "txt_play", OnPressedButtonPlay);
    }

    ButtonEvents AddSlot(float x, float y, float stand, float figure, string label, SceneObject[] figures, int slot, BoardID board)
    {
        var place = Object.Group(x, y, label);
        place.Picture(0, -0.5f, "ui/stand", stand);
        var hover = place.Group(0, 0.9f, "Hover");
        figures[slot] = hover.Group();
        figures[slot].Scale = new Vector2(figure);
        Rigs.Build("hover", hover);
        hover.Get<Animator>()!.RealTime = true;
        place.Caption(0, -1.5f, label, 3.4f);
        var button = place.Pressable(stand * 0.9f, 3, () => Open(board));
        return button.LeadsTo(board);
    }

    Button AddFeature(float x, float y, string icon, string text, BoardID board)
    {
        var button = Object.RoundButton(x, y, 1.6f, "menu/" + icon, () => Open(board));
        button.Object.Caption(0, -1.1f, text, 3);
        return button.LeadsTo(board);
    }
}
