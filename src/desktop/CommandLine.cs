/*
 * Turns the arguments into ProgramOptions by way of one table, which also yields the help text.
 * Read declares each entry to the parsing library, lets Apply run the entry's function on the
 * values given, and then checks the combinations. Helpers such as Whole and OneOf throw
 * FormatException, which Apply turns into a message that names the option.
 */
using System.CommandLine;
using System.CommandLine.Parsing;
using System.Globalization;
using System.Linq;
using System.Text;

namespace Quorvane.Desktop;

/// <summary>Reads the program's options, and explains them.</summary>
static class CommandLine
{
    /// <summary>
    /// LongestRecord is in logic frames: at 60 a second, 18000 are five minutes.
    /// </summary>
    const int WrongOption = 2, HelpColumn = 20, LongestRecord = 18000;

    /// <summary>An option, the name of its value ("" for none, in brackets when it may be left out), what it does, and how.</summary>
    sealed record Option(string Name, string Value, string Effect, Func<ProgramOptions, string, ProgramOptions> Apply);

    /// <summary>
    /// Read and Help both walk this table, so a new entry here is parsed and explained without
    /// further code. Each entry sets a property of its own, so the order of different options on
    /// the command line makes no difference.
    /// </summary>
    static readonly Option[] all =
    [
        new("--headless", "", "no window, no sound, as fast as the processor allows", (o, _) => o with { Headless = true }),
        new("--profile", "DIR",
            "keep saves there; runs with --headless, --pilot, --input, --preset or --gallery start empty without it and never touch your own",
            (o, v) => o with { Profile = v }),
        new("--preset", "NAME", "start from a prepared profile: fresh, veteran, everything, or stageN (a career as it arrives at stage index N)",
            (o, v) => o with { Run = o.Run with { Preset = v } }),
        new("--language", "NAME", "speak that language in this run, such as French", (o, v) => o with { Run = o.Run with { Language = v } }),
        new("--scene", "NAME", "start in that scene", (o, v) => o with { Run = o.Run with { Scene = v } }),
        new("--board", "NAME", "start on that screen, such as BoardStage", (o, v) => o with { Run = o.Run with { Board = v } }),
        new("--stage", "N", "start a battle of campaign stage index N", (o, v) => o with { Run = o.Run with { Stage = Whole(v) } }),
        new("--mode", "M", "in that mode: 0 normal, 1 hard", (o, v) => o with { Run = o.Run with { Mode = Whole(v) } }),
        new("--boss", "N", "start the fight against boss N", (o, v) => o with { Run = o.Run with { Boss = Whole(v) } }),
        new("--challenge", "N", "start challenge N", (o, v) => o with { Run = o.Run with { Challenge = Whole(v) } }),
        new("--survival", "", "start a survival run", (o, _) => o with { Run = o.Run with { Survival = true } }),
        new("--server", "URL", "meet others on that server, which is remembered; local goes back to the one in the game, none has no network this once",
            (o, v) => o with { Run = o.Run with { Server = v } }),
        new("--versus", "N", "search a versus room of 2, 4 or 6", (o, v) => o with { Run = o.Run with { Versus = Whole(OneOf(v, "2", "4", "6")) } }),
        new("--seed", "N", "seed of all chance; the clock then starts at noon on 1 January 2025", (o, v) => o with { Seed = (ulong)Whole(v) }),
        new("--pilot", "", "an automatic player steers", (o, _) => o with { Run = o.Run with { Pilot = true } }),
        new("--invincible", "", "the ship takes no damage", (o, _) => o with { Run = o.Run with { Invincible = true } }),
        new("--input", "FILE", "scripted pointer, touches and keys: lines such as \"120 tap 3.1 -7.2\" or \"260 key Escape\"", (o, v) => o with { Input = v }),
        new("--speed", "X", "X logic frames where there would be one", (o, v) => o with { Speed = Positive(v) }),
        new("--frames", "N", "stop after N logic frames", (o, v) => o with { Frames = Whole(v) }),
        new("--until", "WHAT", "stop at victory, defeat, results or home",
            (o, v) => o with { Run = o.Run with { Until = OneOf(v, "victory", "defeat", "results", "home") } }),
        new("--shot", "FILE@N", "write the picture of logic frame N as PNG; may be given many times", (o, v) => o with { Shots = [.. o.Shots, ReadShot(v)] }),
        new("--record", "DIR", "write 25 pictures a second into a new folder, for a film; needs --frames", (o, v) => o with { Record = v }),
        new("--report", "FILE", "at the end, write what happened as JSON", (o, v) => o with { Report = v }),
        new("--gallery", "[NAME]",
            "one thing alone: a drawing by its path, a template by its pool id, a board, widget, rig or sound; without a name, the list of all",
            (o, v) => o with { Run = o.Run with { Gallery = v } }),
        new("--help", "", "this text", (o, _) => o with { Help = true }),
    ];

    public static ProgramOptions Read(string[] args)
    {
        // A plain Command brings no options along, whereas a RootCommand would add a --help of its
        // own beside the one in the table.
        var command = new Command("play");
        // Keyed by the library's option, so that its result can be led back to the table entry
        // that knows how to apply it.
        var known = all.ToDictionary(Declare);
        foreach (var declared in known.Keys)
            command.Options.Add(declared);
        // Without bundling, a word with one dash isn't split into single letters; without the
        // replacer, a word that starts with @ is taken as it stands and not read as a file of
        // arguments.
        var result = command.Parse(args, new ParserConfiguration { EnablePosixBundling = false, ResponseFileTokenReplacer = null });
        if (result.UnmatchedTokens is [var unknown, ..])
            throw Wrong($"Unknown option {unknown}; --help lists all");
        var options = new ProgramOptions();
        // An option that wasn't given has no result, or an implicit one, and keeps the default
        // from ProgramOptions.
        foreach (var (declared, option) in known)
            if (result.GetResult(declared) is { Implicit: false } given)
                options = Apply(option, given, options);
        if (result.Errors is [var error, ..])
            throw Wrong(error.Message);
        // Has to come before the pictures of --record are added, as Shots now holds only those of
        // --shot.
        if (options is { Headless: true, Shots.Count: > 0 })
            throw Wrong("--shot needs a window and can't be used with --headless");
        if (options.Record is not { } folder)
            return options;
        // Missing frames fail the pattern too. Capture.Plan creates the folder at once, so it is
        // called only when everything else has passed. The longest run gives 18000 * 25 / 60 =
        // 7500 pictures, which still fit the four digits in their names.
        return options is { Headless: false, Frames: <= LongestRecord and { } frames }
            ? options with { Shots = [.. options.Shots, .. Capture.Plan(folder, frames)] }
            : throw Wrong($"--record needs a window and --frames, up to {LongestRecord}");
    }

    public static string Help()
    {
        var text = new StringBuilder("Quorvane, a vertical shoot-'em-up\n\n");
        foreach (var option in all)
        {
            // Name and value together must stay under 20 characters, or no space is left before
            // the explanation.
            text.Append("  ").Append($"{option.Name} {option.Value}".PadRight(HelpColumn));
            var column = HelpColumn;
            foreach (var word in option.Effect.Split(' '))
            {
                // The column leaves out the indent of two. A word of 9 letters at column 92 would
                // reach 101 and so starts a new line, below the first word of the explanation.
                if (column + word.Length > 100)
                {
                    text.Append('\n').Append(' ', HelpColumn + 2);
                    column = HelpColumn;
                }
                text.Append(word).Append(' ');
                column += word.Length + 1;
            }
            text.Append('\n');
        }
        return text.Append("\nIn the window: F11 or Alt+Enter for full screen.\n").ToString();
    }

    public static ProgramException Wrong(string message) => new(message, WrongOption);

    // An option may be given again: the last value counts, but pictures add up.
    static System.CommandLine.Option Declare(Option option) => option.Value == ""
        ? new Option<bool>(option.Name) { Arity = ArgumentArity.Zero }
        : new Option<string[]>(option.Name) { Arity = ArgumentArity.ZeroOrMore };

    static ProgramOptions Apply(Option option, OptionResult given, ProgramOptions options)
    {
        // Counts the values against how often the option was named: "--seed --seed 5" has two
        // names and one value, and is refused. Flags and values in brackets pass.
        if (option.Value is [not '[', ..] && given.Tokens.Count < given.IdentifierTokenCount)
            throw Wrong($"{option.Name} needs a value: {option.Name} {option.Value}");
        // A flag, or --gallery without a name, has no tokens; the empty string makes its function
        // run once all the same.
        foreach (var value in given.Tokens.Select(token => token.Value).DefaultIfEmpty(""))
        {
            try
            {
                // The parser hands an unknown word to the option before it, so in "--profile
                // --sed" the misspelt option arrives here as a folder. For that reason no value
                // can begin with two dashes.
                options = value.StartsWith("--") ? throw Wrong($"Unknown option {value}; --help lists all") : option.Apply(options, value);
            }
            catch (FormatException e)
            {
                throw Wrong($"{option.Name} {value}: {e.Message}");
            }
        }
        return options;
    }

    /// <summary>
    /// Takes digits alone: a sign, a space or a number above 2147483647 is refused. So the seed can
    /// be cast to ulong without ever being negative.
    /// </summary>
    static int Whole(string value) =>
        int.TryParse(value, NumberStyles.None, CultureInfo.InvariantCulture, out var number) ? number : throw new FormatException("not a whole number");

    /// <summary>
    /// Accepts forms such as 0.5 or 1e2. NaN fails the range test, as it fails every comparison.
    /// </summary>
    static double Positive(string value) =>
        double.TryParse(value, NumberStyles.Float, CultureInfo.InvariantCulture, out var number) && number is > 0 and <= 1000 ? number
            : throw new FormatException("not a number above 0 and up to 1000");

    static string OneOf(string value, params ReadOnlySpan<string> names) =>
        names.Contains(value) ? value : throw new FormatException("not one of " + string.Join(", ", names!));

    static ProgramOptions.Shot ReadShot(string value)
    {
        var at = value.LastIndexOf('@');
        return at > 0 ? new(value[..at], Whole(value[(at + 1)..])) : throw new FormatException("should be FILE@N, such as a.png@100");
    }
}
