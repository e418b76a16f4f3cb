/*
 * Tests the building of sounds and music from their text descriptions. Build writes the texts as
 * files, runs AudioBuilder on them and returns the problems; Entry and Sound then read the index
 * and the finished clip from the output folder. Both need a Build before them. The last test
 * leaves the builder out and checks the packing of music directly.
 */
using System.IO;
using System.Linq;
using System.Text.Json;
using Quorvane.AssetBuilder;
using Quorvane.AssetBuilder.Audio;

namespace Quorvane.Tests.AssetBuilder;

public sealed class AudioBuilderTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("quorvane-audio-").FullName;
    string Output => Path.Combine(folder, "out");

    public void Dispose() => Directory.Delete(folder, recursive: true);

    string[] Build(params (string Name, string Text)[] texts)
    {
        var source = Directory.CreateDirectory(Path.Combine(folder, "assets", "audio")).FullName;
        foreach (var (name, text) in texts)
            File.WriteAllText(Path.Combine(source, name + ".txt"), text);
        var problems = new Problems();
        AudioBuilder.Build(Path.Combine(folder, "assets"), Output, new BuildCache(Path.Combine(folder, "cache")), problems);
        return problems.Lines();
    }

    JsonElement Entry(string name)
    {
        using var json = JsonDocument.Parse(File.ReadAllText(Path.Combine(Output, "sounds.json")));
        return json.RootElement.GetProperty(name).Clone();
    }

    /// <summary>
    /// Goes through the index to find the file, so it also proves that the index points to
    /// something readable.
    /// </summary>
    Clip Sound(string name) => SoundFile.Read(File.ReadAllBytes(Path.Combine(Output, Entry(name).GetProperty("file").GetString()!)));

    /// <summary>
    /// Comments and blank lines count as lines. Among the mistakes are an envelope of two parts, a
    /// sweep down to 0, a filter without its frequency, a sound that refers to itself, a pattern of
    /// 15 steps where 16 are needed, and H4, which is no note.
    /// </summary>
    [Theory]
    [InlineData("Sfx_A", "# one\nfamily boom\nsin 440 0/4/40", 2)]
    [InlineData("Sfx_A", "family foe\nsin 440 0/4", 2)]
    [InlineData("Sfx_A", "family foe\n\nsin 440>0 0/4/40", 3)]
    [InlineData("Sfx_A", "family foe\nsaw 440 0/4/40 lp", 2)]
    [InlineData("Sfx_A", "family foe\nsin 440 0/4/40 loud", 2)]
    [InlineData("Sfx_A", "as Sfx_Nobody +1", 1)]
    [InlineData("Sfx_A", "as Sfx_A", 1)]
    [InlineData("Bgm_A", "tempo 120\ninst a sin n 0/-/9\npat p a D4 . . D4 . . D4 . . D4 . . . . .\nplay 1 p", 3)]
    [InlineData("Bgm_A", "tempo 120\ninst a sin n 0/-/9\npat p a H4 . . . . . . . . . . . . . . .\nplay 1 p", 3)]
    [InlineData("Bgm_A", "tempo 120\ninst a sin n 0/-/9\nplay 1 p", 3)]
    public void A_mistake_is_named_with_its_place_and_silence_stands_in(string name, string text, int line)
    {
        var problem = Assert.Single(Build((name, text)));
        Assert.StartsWith($"audio/{name}.txt:{line}: ", problem);
        // Read by its path and not through the index: even a sound with a mistake must leave a
        // file that can be played, with nothing but zeros in it.
        Assert.True(SoundFile.Read(File.ReadAllBytes(Path.Combine(Output, "audio", name + ".wav"))).Left.All(sample => sample == 0));
    }

    [Theory]
    [InlineData("shot", "noise 0/4/40 hp 6k")]
    [InlineData("boom3", "sin 95>26 0/60/900 drv 2\nnoise 0/0/20 hp 3k +12dB\nrev 2")]
    [InlineData("pickup", "tri 1319 0/28/12\n@600 tri 1976 0/20/150 -12dB")]
    [InlineData("loop", "saw 110 0/2000/0 x3~22 lp 2.4k drv 3")]
    public void A_sound_meets_the_loudness_of_its_family(string family, string layers)
    {
        Assert.Empty(Build(("Sfx_A", $"family {family}\n{layers}")));
        var sound = Sound("Sfx_A");
        // The loudest stretch may lie 0.3 below the level of the family but only 0.1 above it,
        // whatever the layers are. The peak has a limit of its own.
        Assert.InRange(Level.Loudest(sound), Family.Find(family)!.Level - 0.3, Family.Find(family)!.Level + 0.1);
        Assert.True(Level.Peak(sound) <= Level.Ceiling + 0.01);
    }

    /// <summary>
    /// Panned fully to the left, the dry sound must leave the right side at exactly 0. With reverb
    /// the right side gets something, but at most half of the left peak.
    /// </summary>
    [Theory]
    [InlineData("", 0, 0)]
    [InlineData("\nrev 1", 0.01, 0.5)]
    public void A_sound_comes_from_its_place_and_its_room_from_both_sides(string room, float least, float most)
    {
        Assert.Empty(Build(("Sfx_A", "family boom1\nsin 440 5/100/100 pan -100" + room)));
        Assert.InRange(Sound("Sfx_A").Right.Max() / Sound("Sfx_A").Left.Max(), least, most);
    }

    /// <summary>
    /// A pitch such as 111.3 need not complete a whole wave at the end of the loop, and noise never
    /// repeats by itself, so the builder has to make the ends meet.
    /// </summary>
    [Theory]
    [InlineData("saw 111.3 0/1000/0 x3~22 lp 900")]
    [InlineData("noise 0/1000/0 lp 300")]
    [InlineData("sin 83 0/1000/0 am 11")]
    public void A_loop_joins_without_a_step(string layer)
    {
        Build(("Sfx_A", $"family loop\n{layer}"));
        var loop = Sound("Sfx_A").Left;

        // The join must bend no more than the rest of the wave does.
        var bends = loop.Select((_, i) => Math.Abs(At(i) - 2 * At(i + 1) + At(i + 2))).ToArray();
        // A bend is the second difference of three neighbours: 0 on a straight line, large at a
        // jump. At wraps round, so the last two bends are just those that reach across the join,
        // and the others give the measure.
        Assert.True(bends[^2..].Max() <= bends[..^2].Max());

        float At(int i) => loop[i % loop.Length];
    }

    [Fact]
    public void Music_that_rings_past_its_end_sounds_at_its_beginning()
    {
        // At tempo 120 the 16 steps last 2 seconds. The only note starts on the last step, at
        // 1.875 seconds, and rings on for 400 ms after it, past the end.
        const string Late = "inst a sin n 0/-/400\npat p a . . . . . . . . . . . . . . . D4\nplay 1 p";
        Build(("Bgm_Round", "tempo 120\n" + Late), ("Bgm_Once", "tempo 120\nonce\n" + Late));

        // The looping piece keeps its 2 seconds and carries the ring over to its start. The one
        // played once grows longer instead and starts in silence.
        Assert.Equal(2, Sound("Bgm_Round").Seconds, 3);
        Assert.InRange(Sound("Bgm_Round").Left[..4000].Max(), 0.05, 1);
        Assert.True(Sound("Bgm_Once").Seconds > 2.3);
        Assert.InRange(Sound("Bgm_Once").Left[..4000].Max(), 0, 0.001);
        Assert.False(Entry("Bgm_Once").GetProperty("loop").GetBoolean());
    }

    [Fact]
    public void Packed_music_stays_close_to_what_was_played_up_to_where_it_closes()
    {
        var clip = Synthesizer.Render(LayerParser.Parse(new LineReader("", 1, "saw 220 0/1000/0 x3~9 lp 3k"), music: false), width: 0.8);
        Level.Set(clip, -20, Level.Average, loops: true);
        var read = SoundFile.Read(SoundFile.Music(clip, loops: true));

        Assert.Equal(clip.Length, read.Length);
        // The first and last 1000 samples are measured apart, since an error at the join would
        // vanish in the average of the whole clip.
        foreach (var part in (Range[])[new(0, 1000), new(1000, ^1000), new(^1000, ^0)])
        {
            var off = new Clip([.. clip.Left[part].Zip(read.Left[part], (a, b) => a - b)]);
            // The error must lie at least 25 dB below the music, which was set to -20. The lower
            // bound fails for a copy that is too exact, so packing with loss must have taken
            // place.
            Assert.InRange(Level.Average(off), -90, -45);
        }
    }
}
