using System.Globalization;
using System.Text;

namespace Quorvane.Core;

/// <summary>Times that survive the end of the program, the test for a new day, countdowns and Roman numerals.</summary>
public static class MyLibrary
{
    const string NeverSaved = "Qel-TimeDefault";
    const double Day = 86400;

    static readonly (int Value, string Numeral)[] numerals =
    [
        (1000, "M"), (900, "CM"), (500, "D"), (400, "CD"), (100, "C"), (90, "XC"), (50, "L"), (40, "XL"),
        (10, "X"), (9, "IX"), (5, "V"), (4, "IV"), (1, "I"),
    ];

    /// <summary>Marks the key with this moment.</summary>
    /// <param name="later">Whether the mark can wait for the next write of something else.</param>
    public static void UpdateSystemTimeSaved(string key, bool later = false) => Mark(key, Now, later);

    /// <summary>Marks the key with the last midnight.</summary>
    public static void SetTimeNowLocalTime(string key) => Mark(key, Now.Date);

    public static void SetTimeToDay(string key) => SetTimeNowLocalTime(key);

    /// <summary>Seconds since the key was marked: -1 if it never was, negative when the clock was set back.</summary>
    public static double GetTotalSecondsTravelTime(string key) => Read(key) is { } mark ? (Now - mark).TotalSeconds : -1;

    public static double GetTotalMinutesTravelTime(string key) => Read(key) is { } mark ? (Now - mark).TotalMinutes : -1;

    /// <summary>The key's mark; now if it has none.</summary>
    public static DateTime GetDateTimeSaved(string key) => Read(key) ?? Now;

    /// <summary>Whether the hour of the day is the first, or lies between both.</summary>
    public static bool IsInTimeRange(int hour0, int hour1) => Now.Hour == hour0 || Now.Hour >= hour0 && Now.Hour < hour1;

    /// <summary>True once a day: at the first call after a midnight that follows the mark, which it moves there.</summary>
    public static bool IsNewDayLocalTime(string key)
    {
        if (Read(key) is { } mark && (Now - mark).TotalSeconds < Day)
            return false;
        SetTimeNowLocalTime(key);
        return true;
    }

    public static TimeSpan GetDailyTimeSpanToReset() => Now.Date.AddDays(1) - Now;

    /// <summary>"02:05".</summary>
    public static string SecondsToString(double seconds) => $"{(long)(seconds / 60):00}:{(long)(seconds % 60):00}";

    /// <summary>"01:02:05".</summary>
    public static string SecondsToStringHHMMSS(double seconds) =>
        $"{(long)(seconds / 3600):00}:{(long)(seconds % 3600 / 60):00}:{(long)(seconds % 60):00}";

    public static string MinutesToString(int totalSeconds) => SecondsToStringHHMMSS(totalSeconds);

    /// <summary>"1d 2h 5m ", only the parts above 0; null below a minute.</summary>
    public static string? SecondsToStringMin(double seconds)
    {
        var span = TimeSpan.FromSeconds(seconds);
        return seconds < 60 ? null : Part(span.Days, 'd') + Part(span.Hours, 'h') + Part(span.Minutes, 'm');

        static string Part(int number, char unit) => number > 0 ? $"{number}{unit} " : "";
    }

    /// <summary>"1h 2m 5s ". Whole days leave out the seconds unless <paramref name="fullStrings"/> asks for them.</summary>
    public static string SecondsToFullString(double seconds, bool fullStrings)
    {
        var (d, h, m, s) = ((long)(seconds / Day), (long)(seconds % Day / 3600), (long)(seconds % 3600 / 60), (long)(seconds % 60));
        var text = new StringBuilder();
        if (d >= 1)
            text.Append(d).Append("d ");
        if (h != 0 || d != 0 && (m != 0 || s != 0))
            text.Append(h).Append("h ");
        if (m != 0 || s != 0 && (d != 0 || h != 0))
            text.Append(m).Append("m ");
        if (d == 0 || fullStrings)
            text.Append(s).Append("s ");
        return text.ToString();
    }

    /// <summary>-1: "1d 2h 5s", only the parts above 0; 3: "1d 02h 07m" or "05h 07m 09s"; any other: one part less of these.</summary>
    public static string GetStringTimeSpan(TimeSpan span, int numberFormat)
    {
        if (numberFormat == -1)
            return (span.Days >= 1 ? $"{span.Days}d" : "") + (span.Hours >= 1 ? $" {span.Hours}h" : "")
                + (span.Minutes >= 1 ? $" {span.Minutes}m" : "") + (span.Seconds >= 1 ? $" {span.Seconds}s" : "");
        var text = span.TotalDays >= 1 ? $"{span.Days}d {span.Hours:00}h" : $"{span.Hours:00}h {span.Minutes:00}m";
        return numberFormat != 3 ? text : span.TotalDays >= 1 ? $"{text} {span.Minutes:00}m" : $"{text} {span.Seconds:00}s";
    }

    /// <summary>"5:07:09", without the days.</summary>
    public static string GetStringTimeSpanNoChar(TimeSpan span) => $"{span.Hours}:{span.Minutes:00}:{span.Seconds:00}";

    /// <summary>Null outside 0 to 3999; 0 is empty.</summary>
    public static string? ToRoman(int number)
    {
        if (number is < 0 or > 3999)
            return null;
        var text = "";
        foreach (var (value, numeral) in numerals)
            for (; number >= value; number -= value)
                text += numeral;
        return text;
    }

    /// <summary>Sorts the numbers from one index to another, both included.</summary>
    public static void QuickSort(List<int> list, int l, int r) => list.Sort(l, r - l + 1, null);

    static DateTime Now => DateTime.SpecifyKind(App.Now, DateTimeKind.Local);

    static void Mark(string key, DateTime time, bool later = false) => Store.Set(key, time.ToBinary().ToString(CultureInfo.InvariantCulture), later);

    /// <summary>A damaged mark counts as never saved.</summary>
    static DateTime? Read(string key)
    {
        var text = Store.GetString(key, NeverSaved);
        if (text == NeverSaved || !long.TryParse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var mark))
            return null;
        try
        {
            return DateTime.FromBinary(mark);
        }
        catch (ArgumentException)
        {
            return null;
        }
    }
}
