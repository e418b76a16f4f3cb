/*
 * Checks the wave files in two ways: short made-up records go through WaveReader to see which
 * mistakes it names, and the shipped layouts are loaded through WaveLayouts and measured against
 * rules of play. The first kind needs only a WaveLibrary, filled before the layout is read. The
 * second kind creates a Host with Game.Setup and only then asks WaveLayouts, Map_Get_Datas or
 * Cast. Several tests walk WaveLayouts.Known(), so a layout added there comes under their rules
 * without a change here.
 */
using System.Linq;
using Quorvane.Data;
using Quorvane.Enemies;
using Quorvane.Stage;

namespace Quorvane.Tests.Enemies;

[Collection("Host")]
public class WaveFileTests
{
    /// <summary>
    /// The library text must be read first, because the records look up sweep, hover and pair in
    /// it. Sweep ends at -7,-11 and hover at 0,5, which gives the rows one path that leaves the
    /// picture and one that stays. Pair has two lines, so scout*3 is one enemy too many.
    /// </summary>
    static WaveReader Read(string text, out WaveLayout? layout)
    {
        var library = new WaveLibrary();
        var reader = new WaveReader("waves/0012.wave", library);
        reader.ReadLibrary("path sweep -7,9 2,7 -7,-11\npath hover -7,9 0,5\nform pair -1,5 -1,-12 | 1,5 1,-12");
        layout = reader.ReadLayout(text);
        return reader;
    }

    [Theory]
    [InlineData("10 path sweep : dart*4", null)]
    [InlineData("10 path -sweep@1,2 : dart*2 fighter! every 0.3 warn 5,8 -5,8@90", null)]
    [InlineData("10 path sweep : drat", "3: there is no enemy \"drat\"")]
    [InlineData("10 path swep : dart", "3: there is no path \"swep\"")]
    [InlineData("ten path sweep : dart", "3: \"ten\" is no number")]
    [InlineData("10 fly sweep : dart", "3: there is no verb \"fly\"")]
    [InlineData("10 path sweep", "3: no enemy is named")]
    [InlineData("10 path sweep : dart ever 2", "3: there is no enemy \"ever\"")]
    [InlineData("10 path hover : dart", "3: the path of dart ends in the picture")]
    [InlineData("10 path sweep : copter", "3: copter needs a path that ends in the picture")]
    [InlineData("10 way pair : scout*3", "3: the formation has 2 lines for 3 enemies")]
    [InlineData("10 way pair : dart", "3: dart can't be released by \"way\"")]
    [InlineData("38 path sweep : dart*4", "3: the length must be at least 43.8 for this record")]
    [InlineData("30 boss 0,0 : boss1", "3: the length must leave 12 after a boss")]
    [InlineData("-4 path sweep : dart", "3: the height must be at least -3")]
    [InlineData("10 pin 0,0 : turret*2", "3: there are 1 points for 2 enemies")]
    [InlineData("10 pin 0,50 : turret", "3: stands more than 15 beyond the end")]
    [InlineData("10 barrier wall9 0", "3: there is no barrier \"wall9\"")]
    public void Mistakes_are_told_with_their_line(string record, string? error)
    {
        var reader = Read($"length 40\n1 path sweep : dart # fine\n{record}", out var layout);
        Assert.Equal(error == null ? [] : ["waves/0012.wave:" + error], reader.Errors);
        Assert.Equal(error == null, layout != null);
    }

    [Fact]
    public void The_shipped_layouts_are_sound_and_can_be_won()
    {
        var host = new Host(new HostOptions { Setup = Game.Setup });
        Assert.All(WaveLayouts.Library.Beats,
            beat => Assert.All(beat.Records.SelectMany(record => record.Enemies), enemy => Assert.InRange(enemy.From, 0, beat.From)));
        foreach (var (number, challenge) in WaveLayouts.Known())
        {
            var layout = WaveLayouts.Get(number, challenge);
            Assert.Equal([], WaveRules.Check(layout).Select(fault => $"{number} {fault}"));
            // Full of life, but no more than a battle can show.
            if (challenge == WaveLayouts.Common && number < 50)
                Assert.InRange(layout.EnemyIds.Count(id => !Stage_Get_Datas.listIgroneEnemies.Contains(id)), 50, 130);
            // Only enemies that shots can break may count for a mission.
            if (challenge == WaveLayouts.Common && Map_Get_Datas.Campaign.Any(row => row.Contains(number)))
                Assert.DoesNotContain(layout.EnemyIds, id => Cast.All.Any(kind => kind.Id == id && kind.IsWall)
                    && !Stage_Get_Datas.listIgroneEnemies.Contains(id));
        }
        Assert.Equal([], Log.Warnings);
        Assert.Equal(0, host.Errors);
    }

    [Fact]
    public void The_campaign_is_written_by_hand_and_every_enemy_and_spawner_is_met()
    {
        _ = new Host(new HostOptions { Setup = Game.Setup });
        // The number is padded to four digits, so 12 is looked up as waves/0012.wave.
        Assert.All(Map_Get_Datas.Campaign.SelectMany(row => row), number => Assert.StartsWith("# ", Assets.Text($"waves/{number:0000}.wave")));
        var records = WaveLayouts.Known().SelectMany(one => WaveLayouts.Get(one.Number, one.Challenge).Records).ToList();
        // The whole cast is the starting set, so a kind that no layout uses fails here, and so
        // does a layout that begins to use mount.
        Assert.Equal(["mount"], Cast.All.Except(records.SelectMany(record => record.Enemies)).Select(kind => kind.Name));
        Assert.Equal([], Enum.GetValues<Verb>().Except(records.Select(record => record.Verb)));
    }

    [Fact]
    public void No_arrow_lies_under_a_skill_button()
    {
        _ = new Host(new HostOptions { Setup = Game.Setup });
        var calls = new List<Call_Point>();
        foreach (var (number, challenge) in WaveLayouts.Known())
            WaveBuilder.Make(WaveLayouts.Get(number, challenge), "wave").Object.GetAll(calls);
        var low = calls.SelectMany(call => call.warningPoints).Select(point => point.LocalPosition).Where(place => place.Y < 0).ToList();
        // An empty list would let the check below pass without looking at anything.
        Assert.NotEmpty(low);
        Assert.All(low, place => Assert.InRange(Math.Abs(place.X), 0, 4.5f - SkillButton.Diameter / 2));
    }

    [Fact]
    public void No_layout_leaves_a_hole_before_or_between_its_groups()
    {
        _ = new Host(new HostOptions { Setup = Game.Setup });
        foreach (var (number, challenge) in WaveLayouts.Known().Where(one => one.Challenge == WaveLayouts.Common))
        {
            var layout = WaveLayouts.Get(number, challenge);
            var heights = layout.Records.Where(record => record.Releases).Select(record => record.Height).Order().ToList();
            // Sorted heights such as 0, 8, 15 pass, while 0, 9 fails on its gap of 9 and a lowest
            // height of 1 fails at once.
            Assert.True(heights[0] <= 0 && heights.Zip(heights.Skip(1)).All(pair => pair.Second - pair.First <= 8), $"{number}: {string.Join(' ', heights)}");
        }
    }

    [Theory]
    [InlineData(91, "mini8")]
    [InlineData(97, "mini10")]
    [InlineData(99, "boss12")]
    public void A_stage_ends_with_its_boss_whichever_layout_holds_it(int stage, string boss)
    {
        _ = new Host(new HostOptions { Setup = Game.Setup });
        var numbers = Map_Get_Datas.GetListWaves(stage);
        var stack = WaveLayouts.Stack(numbers);
        var entrance = stack[^1].Records.Single(record => record.Verb == Verb.Boss);
        Assert.Equal(boss, entrance.Enemies[0].Name);
        // The boss may not come in before the last layout, taken on its own, has run its full
        // length.
        Assert.True(entrance.Height >= WaveLayouts.Get(numbers[^1]).Length);
        // Both sides are sorted, so this compares how often an enemy occurs: stacking may move
        // enemies between layouts but neither lose nor double one.
        Assert.Equal(numbers.SelectMany(number => WaveLayouts.Get(number).EnemyIds).Order(), stack.SelectMany(layout => layout.EnemyIds).Order());
        Assert.InRange(stack[0].Length - stack[0].Records.Max(record => record.Height), 0, 8);
    }

    [Fact]
    public void The_endless_runs_are_put_together_from_rows()
    {
        // Order and repeats count here: a change to the rows, or to how they are joined, shows as
        // a different text.
        Assert.Equal("0 9001 2 4 9002 6 9 7001 12 14 9006 16 19 9003 21 24 7003 26 29 7002 32 34 7009 37 39 9005 42 44 7004 46 49 9016 194 "
            + "94 15 23 19 38 96 8 23 96 38 23 18 50 14 21 95 14 50 19 15 96 21 40 94 20 50 40 94", string.Join(' ', Map_Get_Datas.listMapSurvivalDatas));
        Assert.Equal("25 9004 113 6 95 3 7005 92 6 93 94 9007 96 22 23 22 14 7006 18 17 21 21 23 9008 34 51 52 50 46 7006 40 36 46 35 39 9009",
            string.Join(' ', Map_Get_Datas.listMapPVPDatas));
    }
}
