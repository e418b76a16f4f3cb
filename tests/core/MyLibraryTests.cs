/*
 * Checks the helpers for saved times, written durations, sorting and Roman numerals. The clock
 * starts at noon on a fixed day, and tests move it through App.ClockShift, so the results don't
 * depend on when they run.
 */
using Quorvane.Core;

namespace Quorvane.Tests.Core;

[Collection("Host")]
public class MyLibraryTests
{
    public MyLibraryTests() => _ = new Host(new HostOptions { ClockStart = new DateTime(2025, 1, 1, 12, 0, 0) });

    [Fact]
    public void A_new_day_begins_once_after_each_midnight()
    {
        // Asking also saves the mark, which is why the second call says no. A shift of 12 hours
        // lands exactly on midnight, which counts as the new day. With -40 hours the clock stands
        // before the mark: no new day, and a negative time.
        Assert.True(MyLibrary.IsNewDayLocalTime("day"));
        Assert.False(MyLibrary.IsNewDayLocalTime("day"));
        App.ClockShift = TimeSpan.FromHours(12);
        Assert.True(MyLibrary.IsNewDayLocalTime("day"));
        App.ClockShift = TimeSpan.FromHours(-40);
        Assert.False(MyLibrary.IsNewDayLocalTime("day"));
        Assert.True(MyLibrary.GetTotalSecondsTravelTime("day") < 0);
    }

    [Fact]
    public void A_mark_that_was_never_saved_or_is_damaged_counts_as_minus_one()
    {
        Store.Set("damaged", "tomorrow");
        Assert.Equal((-1, -1), (MyLibrary.GetTotalSecondsTravelTime("never"), MyLibrary.GetTotalSecondsTravelTime("damaged")));
    }

    /// <summary>
    /// Below a day the seconds are written even if they are 0, while hours or minutes of 0 are left
    /// out, as in "1h 0s ".
    /// </summary>
    [Theory]
    [InlineData(0, "0s ")]
    [InlineData(60, "1m 0s ")]
    [InlineData(3600, "1h 0s ")]
    [InlineData(3725, "1h 2m 5s ")]
    [InlineData(86400, "1d ")]
    [InlineData(90000, "1d 1h ")]
    public void Durations_are_written_out(double seconds, string text) =>
        Assert.Equal(text, MyLibrary.SecondsToFullString(seconds, false));

    /// <summary>
    /// Seconds are dropped, so less than a minute leaves nothing to write and gives null.
    /// </summary>
    [Theory]
    [InlineData(59, null)]
    [InlineData(3725, "1h 2m ")]
    [InlineData(86460, "1d 1m ")]
    public void Short_durations_leave_out_what_is_nothing(double seconds, string? text) => Assert.Equal(text, MyLibrary.SecondsToStringMin(seconds));

    [Fact]
    public void Marks_answer_in_minutes_and_hours_in_ranges()
    {
        // Marks the start of the day, not the moment: at noon that is 12 * 60 = 720 minutes ago.
        MyLibrary.SetTimeToDay("day");
        Assert.Equal((720, -1), (MyLibrary.GetTotalMinutesTravelTime("day"), MyLibrary.GetTotalMinutesTravelTime("never")));
        Assert.Equal((App.Now.Date, App.Now), (MyLibrary.GetDateTimeSaved("day"), MyLibrary.GetDateTimeSaved("never")));
        // A range from 12 to 3 runs over midnight. The first hour belongs to it, the last doesn't,
        // so noon is outside 9 to 12.
        Assert.Equal((true, true, false), (MyLibrary.IsInTimeRange(12, 3), MyLibrary.IsInTimeRange(9, 13), MyLibrary.IsInTimeRange(9, 12)));
        List<int> numbers = [9, 5, 3, 4, 0];
        // Both bounds are included: places 1 to 3 are sorted, while the 9 and the 0 at the ends
        // stay.
        MyLibrary.QuickSort(numbers, 1, 3);
        Assert.Equal([9, 3, 4, 5, 0], numbers);
    }

    [Fact]
    public void Other_forms_of_durations_and_numerals()
    {
        // Minutes run on past 59 in the first form and hours past 23 in the second.
        Assert.Equal(("100:00", "25:00:00"), (MyLibrary.SecondsToString(6000), MyLibrary.SecondsToStringHHMMSS(90000)));
        // The argument is in seconds: 3665 = 3600 + 60 + 5.
        Assert.Equal("01:01:05", MyLibrary.MinutesToString(3665));
        var span = new TimeSpan(1, 2, 7, 9);
        // The number says how many units to write, -1 meaning the full form; the last form leaves
        // out the day.
        Assert.Equal(("1d 2h 7m 9s", "1d 02h", "1d 02h 07m", "2:07:09"),
            (MyLibrary.GetStringTimeSpan(span, -1), MyLibrary.GetStringTimeSpan(span, 2), MyLibrary.GetStringTimeSpan(span, 3),
                MyLibrary.GetStringTimeSpanNoChar(span)));
        // 0 gives an empty text, and 4000 is beyond the range and gives null.
        Assert.Equal(("MMMDCCCLXXXVIII", "", null), (MyLibrary.ToRoman(3888), MyLibrary.ToRoman(0), MyLibrary.ToRoman(4000)));
    }
}
