/*
 * Makes random two-word names for the bots that fill a waiting room. GetNameRandom copies both
 * word lists and Take draws from the copies, removing each word it returns. Nothing is remembered
 * between calls, so a later batch may repeat a name.
 */
namespace Quorvane.Online;

/// <summary>Call signs for bots: one of 52 words, then one of 80.</summary>
static class BotNames
{
    static readonly string[] first =
    [
        "Amber", "Ashen", "Azure", "Black", "Blazing", "Bold", "Brass", "Bright", "Cobalt", "Copper", "Crimson", "Daring", "Dawn", "Dusk", "Dusty", "Fierce",
        "Frost", "Golden", "Grim", "Hidden", "Hollow", "Iron", "Ivory", "Jade", "Keen", "Little", "Lone", "Lucky", "Lunar", "Mad", "Misty", "Neon", "Night",
        "Noble", "Onyx", "Polar", "Proud", "Quick", "Quiet", "Rapid", "Rogue", "Rusty", "Scarlet", "Silent", "Silver", "Sly", "Solar", "Steel", "Stormy",
        "Swift", "Velvet", "Wild",
    ];

    static readonly string[] second =
    [
        "Ace", "Adder", "Anvil", "Arrow", "Badger", "Bandit", "Baron", "Bison", "Blade", "Bolt", "Buzzard", "Captain", "Cinder", "Cobra", "Comet", "Condor",
        "Corsair", "Cougar", "Coyote", "Crane", "Crow", "Cyclone", "Dagger", "Dingo", "Drake", "Drifter", "Eagle", "Echo", "Ember", "Falcon", "Finch", "Flare",
        "Fox", "Gale", "Gecko", "Glider", "Griffin", "Gull", "Hammer", "Harrier", "Hawk", "Heron", "Ibis", "Jackal", "Jester", "Kestrel", "Kite", "Lance",
        "Lark", "Lynx", "Magpie", "Mantis", "Marlin", "Meteor", "Moth", "Nomad", "Nova", "Orca", "Osprey", "Otter", "Owl", "Panther", "Petrel", "Pike", "Puma",
        "Quasar", "Ranger", "Raven", "Rook", "Sabre", "Shark", "Spark", "Sparrow", "Talon", "Tern", "Tiger", "Viper", "Wolf", "Wren", "Zephyr",
    ];

    /// <summary>No word comes twice in one call.</summary>
    public static List<string> GetNameRandom(int count)
    {
        // Copies, because Take removes what it draws and the shared arrays must stay whole for the
        // next call.
        List<string> firsts = [.. first], seconds = [.. second], names = [];
        // A count of zero or less gives an empty list. More than 52 throws, since the first words
        // run out.
        while (names.Count < count)
        {
            var last = Take(seconds);
            names.Add($"{Take(firsts)} {last}");
        }
        return names;
    }

    /// <summary>
    /// Needs a list with at least one word. The index is valid only because Chance.Range leaves out
    /// its upper bound for whole numbers.
    /// </summary>
    static string Take(List<string> words)
    {
        var index = Chance.Range(0, words.Count);
        var word = words[index];
        words.RemoveAt(index);
        return word;
    }
}
