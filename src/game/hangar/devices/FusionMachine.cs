/*
 * Shows the devices chosen for fusion and plays their merging; which devices may go in is decided
 * by its user. A pressed place is reported through onPress, and the user answers with
 * UpdateSlotFusion to draw it. Fuse fills the result cell and starts the animation, and OnFused
 * passes its end on to onFused. Both callbacks must be set before they are needed.
 */
using Quorvane.Core;
using Quorvane.Data;

namespace Quorvane.Hangar;

/// <summary>Four places for devices, which flow together into one.</summary>
public sealed class FusionMachine : Widget
{
    public readonly Device_Cell[] listCellFusions = new Device_Cell[Board_BlackBox.Inputs];

    /// <summary>Hears the number of a place that was pressed.</summary>
    public Action<int> onPress = null!;

    /// <summary>Runs when the inputs have become the result.</summary>
    public Action onFused = null!;

    [Plays("Fusion"), Plays("Setup")] Animator animatorFusion = null!;

    readonly FadeCover[] allSlotLightCovers = new FadeCover[Board_BlackBox.Inputs];
    Device_Cell newCellDevice = null!;

    /// <summary>Shows a device in its place, or that the place is free.</summary>
    public void UpdateSlotFusion(int slot, Device? device, bool flashes)
    {
        if (flashes)
            allSlotLightCovers[slot].Swap(Draw);
        else
        {
            // Without a flash the cover is cleared first, so that the new content shows at once
            // and not behind a flash still running.
            allSlotLightCovers[slot].Clear();
            Draw();
        }

        // Captures the slot and device of this call, so a flash that draws later still draws what
        // it was started for.
        void Draw() => listCellFusions[slot].SetCell(device, empty: "icons/menu/plus");
    }

    public void Fuse(Device result)
    {
        // Filled before the trigger, so that the animation never brings up the result of an
        // earlier fusion.
        newCellDevice.SetCell(result);
        animatorFusion.Trigger("Fusion");
    }

    public void Setup() => animatorFusion.Trigger("Setup");

    void OnFused() => onFused();

    protected override void Layout()
    {
        var light = Object.Picture(0, 0, "ui/spot", 8);
        light.Color = Palette.Cyan.WithAlpha(0.16f);
        var rig = Rigs.Build("fusion", Object);
        animatorFusion = Get<Animator>()!;
        animatorFusion.RealTime = true;
        rig.Node("rays").Picture(0, 0, "ui/rays", 6).Add<Rotate>().speedRotate = 12;
        rig.Node("core").Picture(0, 0, "ui/timer-ring", 3).Color = Palette.Cyan.WithAlpha(0.5f);
        rig.Node("core").Icon(0, 0, "menu/fusion", 1.7f);
        var flash = rig.Node("flash").Picture(0, 0, "effects/halo", 4);
        (flash.Glow, flash.Color) = (1, Palette.Heading);
        newCellDevice = rig.Node("result").Part<Device_Cell>(0, 0);
        newCellDevice.Scale = new Vector2(1.45f);
        // The result is only for show: its button gets no click handler, so it is switched off.
        newCellDevice.button.Enabled = false;
        for (var i = 0; i < listCellFusions.Length; i++)
        {
            var slot = i;
            // The rig needs a node for each input, named in0, in1 and so on; the cells hang on
            // these nodes and move with them.
            var cell = listCellFusions[i] = rig.Node("in" + i).Part<Device_Cell>(0, 0);
            cell.button.eventClick = () => onPress(slot);
            allSlotLightCovers[i] = cell.AddFlash();
        }
    }
}
