/*
 * Opens the talent picker from the begin board, before the battle, and checks which talents can be
 * taken and when the run may start. OpenPicker waits for the board, opens the picker and gives
 * both back; the tests then press their buttons directly. The choice is the static
 * Board_Talents.GetTalentIndex, which is read after each press. The last test comes from the
 * upgrade board instead and moves there by scripted taps.
 */
using System.Linq;
using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Hangar;
using Quorvane.Ship;
using Quorvane.Stage;

namespace Quorvane.Tests.Stage;

[Collection("Host")]
public class TalentPickerTests
{
    [Fact]
    public void The_picker_takes_only_open_talents_and_nothing_starts_until_it_has_gone()
    {
        var flight = new Flight(new RunOptions { Stage = 3, Preset = "veteran" });
        var (board, picker) = OpenPicker(flight);
        var entries = new List<Talent>();
        // Adds one more entry with index -2 next to the others; Open is called again after it, and
        // the press on it below must change nothing.
        picker.GetInChildren<Talent>()!.Parent!.Part<Talent>(0, 0).indexTalent = -2;
        picker.Open();
        picker.Object.GetAll(entries);
        Assert.Equal([-1, 1, 2, 3, 0, 4, 5, -2], entries.Select(entry => entry.indexTalent));
        // Each entry is pressed in turn and the choice read at once. -1, 1 and 2 are taken; 3, 0,
        // 4, 5 and -2 leave it at 2.
        Assert.Equal([-1, 1, 2, 2, 2, 2, 2, 2], entries.Select(entry =>
        {
            entry.OnPressedButtonTalent();
            return Board_Talents.GetTalentIndex;
        }));

        board.OnPressedButtonStartPlay();
        flight.Post(EventID.OnEscape);
        picker.OnPressedButtonBack();
        flight.Run(30);
        // Start was pressed with the picker open and is pressed again 30 frames after the way
        // back, and the state must still be InInit.
        board.OnPressedButtonStartPlay();
        Assert.Equal(GameState.InInit, GP_States.gameState);
        flight.Start();
        Assert.Equal((-5, true), (MathF.Round(flight.Ship.Position.Y), flight.Ship.Get<Player_Talent>()!.Enabled));
        Assert.Equal([], Log.Errors);
    }

    [Fact]
    public void Who_reaches_the_talents_without_their_lesson_has_to_take_one_first()
    {
        var flight = new Flight(new RunOptions { Stage = Board_Begin.stageUnlockTalents, Preset = "veteran" });
        Stage_Datas.StageTarget = Board_Begin.stageUnlockTalents;
        // The stage is reached but the lesson counts as not done, which is the case the start
        // button has to refuse.
        Store.Set("TUT_TOUCH_SKILL", 0);
        flight.Run(100);
        Scenes.First<Board_Begin>()!.OnPressedButtonStartPlay();
        Assert.Equal((GameState.InInit, false), (GP_States.gameState, Board_Talents.WasOpened.IsSet));

        var (_, picker) = OpenPicker(flight);
        // With a talent chosen in the picker the same start goes through.
        Board_Talents.GetTalentIndex = TalentKinds.Rockets;
        picker.OnPressedButtonBack();
        flight.Start();
        Assert.True(Board_Talents.WasOpened.IsSet);
    }

    [Fact]
    public void The_lab_takes_no_talent_into_battle_that_is_still_closed()
    {
        var flight = new Flight(new RunOptions { Preset = "veteran", Board = "BoardUpgrades" }, script: ["180 tap 1.85 6.35", "220 tap 2.5 -4"]);
        // Runs past the later of the two taps, at 220, so the talent page is open.
        flight.Run(250);
        Scenes.First<Tech_Talent>()!.OnPressedButtonUseTalent();
        // The lab stores its own choice, 10, but the talent for the battle stays None.
        Assert.Equal((10, TalentKinds.None), (Store.GetInt("TECH_STATTALENT_CURRENT"), Board_Talents.GetTalentIndex));
    }

    static (Board_Begin, Board_Talents) OpenPicker(Flight flight)
    {
        // The begin board needs these frames to appear, and the picker needs the 80 below.
        flight.Run(100);
        var board = Scenes.First<Board_Begin>()!;
        board.OnPressedButtonOpenTalents();
        flight.Run(80);
        return (board, Scenes.First<Board_Talents>()!);
    }
}
