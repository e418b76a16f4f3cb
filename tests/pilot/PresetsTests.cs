using Quorvane.Data;
using Quorvane.Pilot;

namespace Quorvane.Tests.Pilot;

[Collection("Host")]
public class PresetsTests
{
    [Theory]
    [InlineData("fresh", 0, 0, 0)]
    [InlineData("veteran", 36, 12, 1)]
    [InlineData("Everything", 600, 99, 10)]
    public void A_prepared_profile_stands_where_it_says(string name, int stars, int stage, int zone)
    {
        _ = new Host(new HostOptions());
        Assert.True(Presets.Apply(name));
        Assert.Equal((stars, stage, zone), (GameDatas.StarCount, Stage_Datas.StageTarget, Stage_Datas.ZoneUnlocked));
        Assert.Equal(0, Log.WarningCount);
    }

    [Fact]
    public void An_unknown_name_is_refused()
    {
        _ = new Host(new HostOptions());
        Assert.False(Presets.Apply("rich"));
    }
}
