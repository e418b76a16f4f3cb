/*
 * Tests the way from the home button through the search into the waiting room, and the ways out of
 * it by start, cancel, outage or a closed window. Sit and Search go through the game's own
 * screens, Rival acts directly on the service, and flight.Run lets the time pass. Many checks read
 * the room as the service stores it, because a seat can look free on this player's screen and
 * still be taken there.
 */
using System.Linq;
using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Online;
using Quorvane.Service;
using Quorvane.Shell;
using Quorvane.Stage;

namespace Quorvane.Tests.Online;

[Collection("Host")]
public class WaitingRoomTests : VersusGame
{
    static List<string> Notice => TextsOf(Scenes.First<Popup_Notices>());

    [Theory]
    [InlineData(15, true, "Clear stage 16 to unlock")]
    [InlineData(16, true, "1 vs 5")]
    [InlineData(16, false, "Cannot sign in service")]
    public void The_home_button_needs_the_stage_and_a_sign_in(int stage, bool network, string shown)
    {
        (Stage_Datas.StageTarget, service.Link.Down) = (stage, !network);
        PressVersus();
        // A refusal may come as floating text or as a popup, so the text is looked for in the
        // first and, failing that, in the topmost popup.
        Assert.Contains(shown, TextsOf((Component?)Scenes.First<FloatingText>() ?? Popup.Top));
        Assert.Equal(stage == 16 && network, Scenes.First<PopupPVP>() != null);
    }

    [Fact]
    public void The_master_adds_bots_after_twenty_seconds_and_the_match_starts_clean()
    {
        // Leaves an ability, a wave and a stage behind as if from an earlier run; the match must
        // start with all of them cleared.
        GP_Datas.allAbilities.Add(3);
        (GameMode.waveIndex, Stage_Datas.StageCurrent) = (4, 9);
        var room = Sit(4);
        flight.Run(19 * Second);
        Assert.Single(Stored(room)!.players);
        Assert.Contains("00:19", TextsOf(WaitingRoom));

        TakeOff();
        Assert.Equal(3, Stored(room)!.players.Values.Count(player => player.isBot));
        Assert.Equal((PlayMode.PVP, 0, 0, 0), (GameMode.playMode, GameMode.waveIndex, Stage_Datas.StageCurrent, GP_Datas.allAbilities.Count));
    }

    [Fact]
    public void A_guest_adds_bots_only_once_the_master_has_left()
    {
        var master = Rival(4);
        var room = Sit(4);
        // Puts a bot into the local copy of the room and sends it off as a guest. The stored room
        // must still hold two players after 30 seconds, well past the time at which a master adds
        // bots.
        PVPManager.currentRoom!.Seat("0000000000000001", "Not a guest's to add", true);
        PVPManager.UpdateRoom(null);
        flight.Run(30 * Second);
        Assert.Equal(2, Stored(room)!.players.Count);

        master.Leave();
        // The twenty seconds begin anew when the master leaves, so after 19 of them this player
        // still sits alone.
        flight.Run(19 * Second);
        Assert.DoesNotContain("Other", TextsOf(WaitingRoom));
        Assert.Single(Stored(room)!.players);
        Await(() => PVPManager.currentRoom!.start, 20);
    }

    [Fact]
    public void A_room_that_fills_before_the_join_is_replaced_by_a_new_one()
    {
        var first = Rival(2);
        // When the search has fetched the list of rooms, a second rival takes the last seat before
        // the answer is handed on. The search therefore sees a free seat that is already gone.
        service.Link.Spoil = (_, path, answer) =>
        {
            if (path == PVPManager.pathRooms)
                Rival(2);
            return answer;
        };
        Search(2);
        Await(() => PVPManager.currentRoom != null);
        Assert.NotEqual(first.Room, PVPManager.pathRooms + PVPManager.currentRoom!.roomId);
        Assert.NotNull(WaitingRoom);
    }

    [Fact]
    public void Chat_goes_both_ways_without_tags_and_never_puts_the_match_off()
    {
        var room = Sit(2);
        var rival = Rival(2, "<size=90>Big");
        rival.Say("<color=red>hi <sprite=12><sprite=0>");
        flight.Run(10);
        var shown = TextsOf(WaitingRoom);
        Assert.Contains("<\u200Bsize=90>Big", shown);
        // A zero-width space after the bracket keeps a tag from working. Sprite 12 is let through
        // as an emoji, while sprite 0 is broken up like any other tag.
        Assert.Contains("<\u200Bcolor=red>hi <sprite=12><\u200Bsprite=0>", shown);

        PVPManager.UpdateMessage(new string('a', 200));
        flight.Run(2);
        Assert.Equal(new string('a', Lengths.Chat), Stored(room)!.playerChats[PVPManager.idMine].message);
        // Five messages half a second apart each change the full room, and none may hold up the
        // start.
        for (var i = 0; i < 5; i++)
        {
            rival.Say("wait");
            flight.Run(Second / 2);
        }
        Assert.True(LoadingManager.Current is LoadingManager.Scene.Loading or LoadingManager.Scene.Game);
    }

    /// <summary>
    /// The frame counts move the cancel from the very start of the search to half a second into it.
    /// The ten frames that follow leave time to undo a join that was under way.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(30)]
    public void Whenever_a_search_is_cancelled_no_seat_stays_taken(int frames)
    {
        var rival = Rival(4);
        Search(4);
        flight.Run(frames);
        WaitingRoom!.OnCancel();
        flight.Run(10);
        Assert.Null(WaitingRoom);
        Assert.Null(PVPManager.currentRoom);
        Assert.Equal([rival.Id], rival.Get(rival.Room).Read<Room>()!.players.Keys);
    }

    [Fact]
    public void A_seat_that_was_left_during_an_outage_is_free_soon_after_it()
    {
        var rival = Rival(4);
        Sit(4);
        service.Link.Down = true;
        // With the link down the cancel cannot reach the service, so the seat stays taken until
        // the link is back and must be freed within 25 seconds.
        WaitingRoom!.OnCancel();
        flight.Run(3 * Second);
        service.Link.Down = false;
        rival.Say("Anybody here?");
        flight.Run(25 * Second);
        Assert.Equal([rival.Id], rival.Get(rival.Room).Read<Room>()!.players.Keys);
    }

    [Fact]
    public void Closing_the_window_gives_the_seat_back()
    {
        var rival = Rival(4);
        Sit(4);
        // No frame runs after this, so closing must itself give the seat back.
        flight.Host.Close();
        Assert.Equal([rival.Id], rival.Get(rival.Room).Read<Room>()!.players.Keys);
    }

    [Theory]
    [InlineData(null)]
    [InlineData("[1]")]
    [InlineData("""{"roomId":"1","max":9000,"players":{}}""")]
    [InlineData("""{"roomId":"1","max":2,"players":null}""")]
    [InlineData("""{"roomId":"1","max":2,"players":{"a":null},"1":{"players":7}}""")]
    [InlineData("""{"roomId":"1","max":2,"start":true}""")]
    public void A_search_that_is_refused_or_lied_to_ends_with_a_notice(string? answer)
    {
        PressVersus();
        // The answers are spoiled only after a first press of the button, which needs a working
        // sign-in; Search then presses it again.
        service.Link.Spoil = (_, _, _) => answer == null ? Answer.Refused(Refusal.Unavailable) : Answer.Done(answer);
        Search(2);
        flight.Run(10);
        Assert.Null(WaitingRoom);
        Assert.Null(PVPManager.currentRoom);
        Assert.Contains(LanguageManager.GetText("txt_versus_noroom"), Notice);
    }

    [Fact]
    public void A_bot_lost_in_a_short_outage_is_replaced()
    {
        Sit(2);
        // Bots are due at 20 seconds, inside the outage that runs from 18 to 28, so the bot has to
        // be added again after it.
        flight.Run(18 * Second);
        service.Link.Down = true;
        flight.Run(10 * Second);
        Assert.Contains(LanguageManager.GetText("txt_versus_reconnecting"), TextsOf(WaitingRoom));
        service.Link.Down = false;
        Await(() => PVPManager.currentRoom!.start, 8);
    }

    [Fact]
    public void A_long_outage_closes_the_room_with_a_notice()
    {
        Sit(2);
        service.Link.Down = true;
        Await(() => WaitingRoom == null, 31);
        Assert.Contains(LanguageManager.GetText("txt_versus_lostroom"), Notice);
    }
}
