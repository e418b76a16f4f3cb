/*
 * Shows a slot-machine reel made of four icon cells on a strip that slides down behind a masked
 * window. Layout builds the box once; RunIcon then closes it, runs through the given abilities,
 * stops on the last one and shows its name. Cells that leave at the bottom are put back on top
 * with the next icon, so four are enough for a reel of any greater length. RunIcon doesn't reopen
 * the box: its caller does that through IsOpen.
 */
using Quorvane.Core;

namespace Quorvane.Stage;

/// <summary>A box in which icons rush past until one stands still: the ability that it offers.</summary>
sealed class AbilityReel : Widget
{
    public const float Width = 2.95f;

    const int Cells = 4;
    const float bgLength = 2.54f, Speed = 120, StartAfter = 0.2f, SettleTime = 0.25f, NameY = -1.95f;

    readonly Sprite[] cells = new Sprite[Cells];
    SceneObject strip = null!, chosen = null!;
    Label name = null!;
    Sprite cover = null!;
    Animator focusAbiFx = null!;
    ButtonEvents box = null!;

    public Action Click { set => box.eventClick = value; }

    /// <summary>How dark the box is, 0 to 1.</summary>
    public float Cover { set => cover.Color = Color.Black.WithAlpha(value); }

    public bool IsChosen { set => chosen.SetActive(value); }
    public bool IsOpen { set => box.Enabled = value; }

    public static string IconOf(int ability) => $"icons/abilities/{ability}";

    /// <summary>Asks the player to look here.</summary>
    public void Call() => focusAbiFx.Trigger("Focus");

    /// <param name="reel">The abilities that pass by; the last one is offered.</param>
    public IEnumerable<Wait> RunIcon(int[] reel)
    {
        IsOpen = false;
        name.Text = "---?---";
        yield return Wait.Seconds(StartAfter);
        // Fills the cells from the first entries, so a reel needs at least four.
        for (var i = 0; i < Cells; i++)
            cells[i].Show(IconOf(reel[i]));

        // The strip stops when the last entry is in the window: 18 entries give -2.54 * 17 =
        // -43.18, which takes about 0.36 seconds at speed 120. Longer reels therefore stop later.
        var (next, target) = (Cells, -bgLength * (reel.Length - 1));
        while (strip.LocalPosition.Y > target)
        {
            // A cell one full length below the centre is out of the window; it jumps up by four
            // lengths, 10.16, to the top of the column.
            foreach (var cell in cells)
                if (strip.LocalPosition.Y + cell.LocalPosition.Y <= -bgLength)
                {
                    cell.LocalPosition += new Vector3(0, bgLength * Cells, 0);
                    cell.Show(IconOf(reel[next]));
                    // Stays on the last entry once the reel is used up, so the cells above the
                    // final icon repeat it instead of reading past the end.
                    next = Math.Min(next + 1, reel.Length - 1);
                }
            strip.LocalPosition = Maths.MoveTowards(strip.LocalPosition, new Vector3(0, target, 0), Speed * Time.Delta);
            yield return Wait.Frame;
        }
        AudioManager.PlayOneShot(AllClipName.Sfx_ClickDown);
        name.SetText("txt_ability_name_" + reel[^1]);
        // The routine ends only after this rest, which also delays whoever waits for it before
        // opening the boxes.
        yield return Wait.Seconds(SettleTime);
    }

    protected override void Layout()
    {
        var frame = Object.Sliced(0, 0, Width, Width, "ui/cell");
        frame.Color = Palette.Caption;
        box = frame.Object.Pressable(Width, Width, null);
        var window = Object.Group(0, 0, "Window");
        window.Add<MaskArea>().Size = new Vector2(bgLength);
        strip = window.Group(0, 0, "Strip");
        for (var i = 0; i < Cells; i++)
        {
            // Cells are stacked upwards from the window, so moving the strip down brings them in
            // by index.
            cells[i] = strip.Picture(0, bgLength * i, "", 1.9f);
            cells[i].Mask = MaskMode.Inside;
        }
        // The inset has the shape of the frame; black takes its colours.
        cover = Object.Sliced(0, 0, Width, Width, "ui/inset");
        chosen = Object.Sliced(0, 0, Width + 0.3f, Width + 0.3f, "ui/select").Object;
        chosen.SetActive(false);
        name = Object.Text(0, NameY, "", TextStyles.Heading, 3.7f, Width + 0.1f);

        var focus = Object.Group(0, 0, "Focus");
        focus.Sliced(0, 0, Width + 0.3f, Width + 0.3f, "ui/select");
        Rigs.Build("focus", focus);
        focusAbiFx = focus.Get<Animator>()!;
    }
}
