/*
 * Applies prepared profiles by name and checks the progress they leave in the saved data. Every
 * round starts with a new Host, so that no profile builds on the one before.
 */
using Quorvane.Data;
using Quorvane.Pilot;
using Quorvane.Rewards;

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
        _ = new Host(new HostOptions { Setup = Game.Setup });
        Assert.True(Presets.Apply(name));
        Assert.Equal((stars, stage, zone), (GameDatas.StarCount, Stage_Datas.StageTarget, Stage_Datas.ZoneUnlocked));
        Assert.Equal(0, Log.WarningCount);
    }

    [Theory]
    [InlineData("veteran")]
    [InlineData("stage20")]
    public void The_premium_gift_stays_taken_while_the_shop_offers_its_pack(string name)
    {
        _ = new Host(new HostOptions { Setup = Game.Setup });
        Presets.Apply(name);
        // The check for a new day must not hand the gift back.
        Shop_Gifts.CheckNewDay();
        Assert.True(GameDatas.IsCollectPremiumDailyGift && Shop_Gifts.IsOnOffer);
    }

    [Fact]
    public void A_career_has_come_to_every_stage_and_never_grown_weaker()
    {
        var health = 0f;
        // Integer division gives the zone, so stage 37 lies in zone 3. Starting health may stay
        // level from one stage to the next but not fall, and must end above the base value.
        for (var stage = 0; stage <= Stage_Datas.MAX_STAGE_INDEX; stage++)
        {
            _ = new Host(new HostOptions { Setup = Game.Setup });
            Assert.True(Presets.Apply($"stage{stage}"));
            Assert.Equal((stage, stage / 10), (Stage_Datas.StageTarget, Stage_Datas.ZoneUnlocked));
            Assert.True(Player_Get_Datas.GetStartHp() >= health);
            health = Player_Get_Datas.GetStartHp();
        }
        Assert.True(health > Player_Get_Datas.StartHp);
    }

    /// <summary>
    /// A stage needs a number within range, and a refused name must leave the store empty.
    /// </summary>
    [Theory]
    [InlineData("rich")]
    [InlineData("stage")]
    [InlineData("stage-1")]
    [InlineData("stage100")]
    public void An_unknown_name_is_refused(string name)
    {
        _ = new Host(new HostOptions { Setup = Game.Setup });
        Assert.False(Presets.Apply(name));
        Assert.Empty(Store.Keys);
    }
}
