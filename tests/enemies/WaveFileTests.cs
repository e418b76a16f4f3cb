using System.Linq;
using Quorvane.Data;
using Quorvane.Enemies;

namespace Quorvane.Tests.Enemies;

[Collection("Host")]
public class WaveFileTests
{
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
    [InlineData("10 boss 0,0 : boss1", "3: the length must leave 70 after a boss")]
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
        Assert.All(WaveLayouts.Library.Beats, beat => Assert.All(beat.Records.SelectMany(record => record.Enemies), enemy => Assert.InRange(enemy.From, 0, beat.From)));
        foreach (var (number, challenge) in WaveLayouts.Known())
        {
            var layout = WaveLayouts.Get(number, challenge);
            Assert.Equal([], WaveRules.Check(layout).Select(fault => $"{number} {fault}"));
            // Full of life, but no more than a battle can show.
            if (challenge == WaveLayouts.Common && number < 50)
                Assert.InRange(layout.EnemyIds.Count(id => !Stage_Get_Datas.listIgroneEnemies.Contains(id)), 30, 60);
            // Only enemies that shots can break may count for a mission.
            if (challenge == WaveLayouts.Common && Map_Get_Datas.listMapDatas.Any(row => row.Contains(number)))
                Assert.DoesNotContain(layout.EnemyIds, id => Cast.All.Any(kind => kind.Id == id && kind.IsWall) && !Stage_Get_Datas.listIgroneEnemies.Contains(id));
        }
        // The boss of the last stage stands in its lower layout, at a height of the upper one.
        var lower = WaveLayouts.Get(53);
        Assert.True(lower.Records.Single(record => record.Verb == Verb.Boss).Height < lower.Length + WaveLayouts.Get(56).Records.Where(record => record.Releases).Max(record => record.Height));
        Assert.Equal([], Log.Warnings);
        Assert.Equal(0, host.Errors);
    }
}
