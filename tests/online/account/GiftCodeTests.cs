/*
 * Redeems gift codes through the settings screen and makes them with the administrator's tool,
 * against a TestService whose records the tests read as its operator. Most tests call Publish,
 * which stores a code and opens the board, then type the code and compare three things: what was
 * won, the notice, and the places used in the stored record. Link.Spoil lets a write happen on the
 * service while the game is told that it failed.
 */
using System.Linq;
using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Online;
using Quorvane.Service;

namespace Quorvane.Tests.Online;

[Collection("Host")]
public sealed class GiftCodeTests : IDisposable
{
    const string Code = "AB12CD34", Both = "BonusGems:50;BonusGold:1000", Failed = "Have something errors. Please try again!";

    /// <summary>
    /// Initializers run in this order, and the service needs the host that Person makes.
    /// </summary>
    readonly Person person = new();
    readonly TestService service = new();

    /// <summary>
    /// The veteran preset starts with 600 gems and 12000 coins, so this is the gain since then.
    /// </summary>
    static (int Gems, int Coins) Won => (GameDatas.Gems - 600, GameDatas.Coins - 12000);

    GiftCodeStruct Stored => service.Operator.Get(GiftCode.path + Code).Read<GiftCodeStruct>()!;

    public void Dispose()
    {
        service.Dispose();
        Assert.Empty(Log.Errors);
    }

    /// <summary>
    /// In the second case only BonusGold:10 counts: a third part, an unknown name, and a missing,
    /// unreadable or negative amount add nothing. The spaces typed around the code are ignored.
    /// </summary>
    [Theory]
    [InlineData(Both, 50, 1000)]
    [InlineData("BonusGold:10:20;Stars:5;BonusGems;BonusGems:x;BonusGems:-9", 0, 10)]
    public void A_code_grants_once(string action, int gems, int coins)
    {
        Publish(action, max: 5);
        person.Press("txt_giftcode").Enter($" {Code} ");
        Assert.Equal(((gems, coins), null), (Won, Popup.Top));
        person.Press("txt_giftcode").Enter(Code);
        Assert.Equal(((gems, coins), true), (Won, Person.Sees("You have already received!")));
    }

    [Theory]
    [InlineData("ab12cd34", Both, 1, "Gift code is not available.")]
    [InlineData(Code + "/", Both, 1, "Gift code is not available.")]
    [InlineData(Code, "BonusGems:lots", 1, "Gift code is not available.")]
    [InlineData(Code, Both, 0, "Gift code has expired.")]
    public void What_grants_nothing_uses_no_place(string typed, string action, int max, string notice)
    {
        Publish(action, max);
        person.Press("txt_giftcode").Enter(typed);
        Assert.Equal(((0, 0), true, 0), (Won, Person.Sees(notice), Stored.listReceived.Count));
    }

    [Fact]
    public void A_code_whose_answer_got_lost_is_granted_at_the_next_try_and_only_then()
    {
        Publish(Both, max: 1);
        // The place is taken, but the game hears Unavailable and cannot know it. The next press of
        // redeem finds the account listed and grants; the try after that is told that it was
        // received already.
        service.Link.Spoil = (call, _, answer) => call == "Set" ? Answer.Refused(Refusal.Unavailable) : answer;
        person.Press("txt_giftcode").Enter(Code);
        Assert.Equal(((0, 0), true, 1), (Won, Person.Sees(Failed), Stored.listReceived.Count));
        person.Press("txt_redeem", "txt_giftcode").Enter(Code);
        Assert.Equal(((50, 1000), true), (Won, Person.Sees("You have already received!")));
    }

    [Fact]
    public void A_place_that_the_same_account_took_elsewhere_meanwhile_grants_nothing_here()
    {
        Publish(Both, max: 5);
        // Denied is a definite no, unlike Unavailable. A place found at the next try therefore
        // does not count as taken by this game, and nothing is granted.
        service.Link.Spoil = (call, _, answer) => call == "Set" ? Answer.Refused(Refusal.Denied) : answer;
        person.Press("txt_giftcode").Enter(Code).Press("txt_redeem").Wait();
        Assert.Equal(((0, 0), true), (Won, Person.Sees("You have already received!")));
    }

    [Theory]
    [InlineData(null)]
    [InlineData(TestService.AdministratorKey)]
    public void The_tool_makes_codes_and_publishes_the_configuration_only_for_the_administrator(string? key)
    {
        var before = Environment.GetEnvironmentVariable(Account.AdministratorKeyVariable);
        Environment.SetEnvironmentVariable(Account.AdministratorKeyVariable, key);
        Assert.Null(Launch.Begin(new RunOptions { Gallery = "gift code tool" }));
        service.Attach();
        person.Wait();
        // Puts the variable of the whole process back before the checks that follow.
        Environment.SetEnvironmentVariable(Account.AdministratorKeyVariable, before);
        Assert.Equal(key != null, Person.CanPress("Get gift code"));
        if (key == null)
            return;

        var tabs = Person.All<Tabs>().Single();
        tabs.Press(0);
        // The fields are the code, the action and the number of places, in this order; the
        // generated code appears in the first.
        var fields = Person.All<TextField>();
        fields[1].Focus();
        person.Enter(Both);
        fields[2].Focus();
        person.Enter("3").Press("Generate code", "Upload").Wait();
        Assert.Matches("^[1-9A-Z]{8}$", fields[0].Text);
        var made = service.Operator.Get(GiftCode.path + fields[0].Text).Read<GiftCodeStruct>()!;
        Assert.Equal((Both, 3), (made.action, made.max));

        tabs.Press(2);
        person.Press("Publish").Wait();
        Assert.Equal("-1", service.Operator.Get("GameConfig").Read<ConfigStruct>()!.AllVersionsAreRemindedToUpdate);
    }

    void Publish(string action, int max)
    {
        Assert.True(service.Operator.Set(GiftCode.path + Code, new { action, max }).Ok);
        person.Open(BoardID.BoardSettings);
    }
}
