/*
 * Turns each text in the audio folder into a listed sound, with a file of its own or a borrowed
 * one. Build loads all texts, makes the tunes and then the sounds in parallel through Make, writes
 * the sorted list and deletes files that no entry names. MakeTune and MakeSound parse a text and
 * get the finished bytes through the cache, handing it the playing as a callback. The threads
 * share the texts, which no longer change by then, and the bag of entries. A PatchException
 * becomes a reported problem and a short silence, and the build goes on.
 */
using System.Collections.Concurrent;
using System.IO;
using System.Linq;
using System.Text;
using System.Text.Json;
using System.Threading.Tasks;

namespace Quorvane.AssetBuilder.Audio;

/// <summary>Makes all sounds and music from their texts and lists them in sounds.json.</summary>
static class AudioBuilder
{
    /// <summary>To be raised whenever the same text comes to sound different.</summary>
    const string Version = "sound 7";

    const string Folder = "audio", MusicPrefix = "Bgm_";

    // A tune needs some hundred megabytes while it is made, and spreads its notes over all cores by itself.
    const int TunesAtOnce = 4;

    sealed record Entry(string Name, string File, double Length, int Limit, bool Loop, string Family);

    public static void Build(string assetsDir, string outDir, BuildCache cache, Problems problems)
    {
        // All are loaded first, because a text may refer to another by name.
        var texts = new Dictionary<string, string>();
        var source = Path.Combine(assetsDir, Folder);
        if (Directory.Exists(source))
            foreach (var path in Directory.EnumerateFiles(source, "*.txt"))
                texts[Path.GetFileNameWithoutExtension(path)] = File.ReadAllText(path);

        Directory.CreateDirectory(Path.Combine(outDir, Folder));
        var entries = new ConcurrentBag<Entry>();
        var (tunes, sounds) = (texts.Keys.Where(IsTune), texts.Keys.Where(name => !IsTune(name)));
        Parallel.ForEach(tunes, new ParallelOptions { MaxDegreeOfParallelism = TunesAtOnce }, name => Make(name, MakeTune));
        Parallel.ForEach(sounds, name => Make(name, MakeSound));

        // The order in the bag depends on the threads; sorting gives the same list for the same
        // entries, so WriteIfNew can leave it alone.
        var sorted = entries.OrderBy(entry => entry.Name, StringComparer.Ordinal).ToList();
        WriteList(Path.Combine(outDir, "sounds.json"), sorted);
        // Removes what earlier builds left, such as the silence of a tune that has since been
        // mended. A tune that borrows names the lender's file, which therefore stays.
        var used = sorted.Select(entry => Path.GetFileName(entry.File)).ToHashSet();
        foreach (var file in Directory.EnumerateFiles(Path.Combine(outDir, Folder)).Where(file => !used.Contains(Path.GetFileName(file))))
            File.Delete(file);

        void Make(string name, Func<string, Dictionary<string, string>, string, BuildCache, Entry> make)
        {
            try
            {
                entries.Add(make(name, texts, outDir, cache));
            }
            catch (PatchException mistake)
            {
                problems.Add($"{Folder}/{mistake.File}", mistake.Line, mistake.What);
                // Rate / 10 is 4410 samples, a tenth of a second. The entry keeps the name in the
                // list; a tune, too, gets a .wav here instead of an .ogg.
                var silence = new Clip(new float[Clip.Rate / 10]);
                WriteIfNew(Path.Combine(outDir, Folder, name + ".wav"), SoundFile.Plain(silence));
                entries.Add(new(name, $"{Folder}/{name}.wav", silence.Seconds, 100, false, "none"));
            }
        }
    }

    static bool IsTune(string name) => name.StartsWith(MusicPrefix);

    static Entry MakeSound(string name, Dictionary<string, string> texts, string outDir, BuildCache cache)
    {
        var recipe = Recipe.Parse(name + ".txt", texts[name], texts.GetValueOrDefault);
        // The key is made from the parsed recipe, so an edit to the text that leaves the recipe's
        // description alone doesn't change the key.
        var bytes = cache.Get(BuildCache.Key(Version, Encoding.UTF8.GetBytes(Describe(recipe))), () => SoundFile.Plain(RecipePlayer.Play(recipe)));
        var file = $"{Folder}/{name}.wav";
        WriteIfNew(Path.Combine(outDir, file), bytes);
        return new(name, file, SoundFile.Read(bytes).Seconds, recipe.Limit, recipe.Family.Loops, recipe.Family.Name);
    }

    /// <summary>Everything a sound is made from, also what it borrows from other clips and its family.</summary>
    static string Describe(Recipe recipe)
    {
        var text = new StringBuilder($"{recipe.Family} {recipe.Room}");
        // A record prints a list as its type name, so the filters must be added by hand, or a
        // change to them would not change the key.
        foreach (var layer in recipe.Layers)
            text.Append($"\n{layer} {string.Join(' ', layer.Filters)}");
        return text.ToString();
    }

    /// <summary>A text of only <c>as Bgm_Home</c> lends the other tune's file.</summary>
    static Entry MakeTune(string name, Dictionary<string, string> texts, string outDir, BuildCache cache)
    {
        var source = name;
        if (LineReader.Lines(name + ".txt", texts[name]).FirstOrDefault() is { Peek: "as" } line)
        {
            line.Word("as");
            source = line.Word("tune");
            // A lender whose own text starts with "as " is refused, so borrowing goes one step and
            // not in chains.
            if (!IsTune(source) || !texts.TryGetValue(source, out var other) || other.StartsWith("as "))
                throw line.Error($"there is no tune '{source}'");
        }

        var text = texts[source];
        var tune = Tune.Parse(source + ".txt", text);
        var bytes = cache.Get(BuildCache.Key(Version, Encoding.UTF8.GetBytes(text)), () => SoundFile.Music(TunePlayer.Play(tune), !tune.Once));
        var file = $"{Folder}/{source}.ogg";
        // A borrowing tune leaves the file to its lender, so that two threads don't write to one
        // path.
        if (source == name)
            WriteIfNew(Path.Combine(outDir, file), bytes);
        return new(name, file, SoundFile.MusicSeconds(bytes), 100, !tune.Once, "music");
    }

    /// <summary>Leaves equal files alone, so that later steps see what has not changed.</summary>
    static void WriteIfNew(string path, byte[] bytes)
    {
        // The cheap tests come first; the old contents are read when the lengths agree.
        if (!File.Exists(path) || new FileInfo(path).Length != bytes.Length || !File.ReadAllBytes(path).AsSpan().SequenceEqual(bytes))
            WholeFile.Write(path, bytes);
    }

    static void WriteList(string path, List<Entry> entries)
    {
        using var memory = new MemoryStream();
        // Closing the writer flushes it, which ToArray below depends on.
        using (var json = new Utf8JsonWriter(memory, new JsonWriterOptions { Indented = true }))
        {
            json.WriteStartObject();
            foreach (var entry in entries)
            {
                json.WriteStartObject(entry.Name);
                json.WriteString("file", entry.File);
                json.WriteNumber("length", Math.Round(entry.Length, 4));
                json.WriteNumber("limit", entry.Limit);
                json.WriteBoolean("loop", entry.Loop);
                json.WriteString("family", entry.Family);
                json.WriteEndObject();
            }
            json.WriteEndObject();
        }
        WriteIfNew(path, memory.ToArray());
    }
}
