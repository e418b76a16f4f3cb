using System.Linq;
using Quorvane.Campaign;
using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Service;

namespace Quorvane.Online;

/// <summary>The waiting room: finds a seat, shows who is there and what they say, fills free places with bots, and starts the match.</summary>
public sealed partial class BoardRoomPVP : Popup
{
    const float BotDelay = 20, LeastBotPause = 4, MostBotPause = 7, LoadAfter = 2.5f;

    /// <summary>Seconds after which it gives up: on a search, on a server that has gone, on the answer to leaving.</summary>
    const float SearchLimit = 12, OutageLimit = 30, LeaveLimit = 2;

    enum Step { Searching, Waiting, Starting, Leaving }

    Step step;
    Routine countTime, addBot, watchConnection, limit;

    /// <summary>Counts the searches, so that the answers to one that was given up are known.</summary>
    int search;

    /// <summary>Who was the room's master at the last report.</summary>
    string master = "";

    public override void OnCreate()
    {
        PVPManager.onRoomChanged += Setup;
        PVPManager.onMessageChanged += MessageChanged;
    }

    public override void OnDestroy()
    {
        PVPManager.onRoomChanged -= Setup;
        PVPManager.onMessageChanged -= MessageChanged;
    }

    public override void OnDisable()
    {
        base.OnDisable();
        search++;
        CancelDelayed();
    }

    public override void OnPressedButtonExit() => OnCancel();

    public void JoinOrCreateRandomRoom(int max)
    {
        countTime.Stop();
        countTime = StartRoutine(CountTime());
        mine.Ship = Player_Saved_Datas.GetPlayerUsed(0);
        var alone = new Room { max = max };
        alone.Seat(PVPManager.idMine, PVPManager.myName, false);
        UISetup(alone);
        Enter(Step.Searching);

        var mySearch = ++search;
        PVPManager.GetRooms(rooms =>
        {
            if (mySearch != search)
                return;
            if (rooms?.OrderByDescending(room => room.players.Count).FirstOrDefault(room => room.max == max && Fits(room)) is not { } found)
                PVPManager.CreateRandomRoom(max, Setup);
            else
                PVPManager.JoinRoom(found.roomId, room =>
                {
                    // Others may have filled it meanwhile.
                    if (room == null)
                        PVPManager.CreateRandomRoom(max, Setup);
                    else
                        Setup(room);
                });
        });
    }

    public void Setup(Room? room)
    {
        if (!ActiveInTree || step == Step.Leaving)
            return;
        if (room == null || !room.players.ContainsKey(PVPManager.idMine))
        {
            Log.Message("Inititial Fail...");
            // Who was told to get ready flies, with whatever is known.
            if (step != Step.Starting)
                GiveUp();
            return;
        }
        UISetup(room);
        if (room.IsFull())
            PVPManager.UpdateStartRoom(true);
        if (step == Step.Searching || step == Step.Waiting && room.start)
            Enter(room.start ? Step.Starting : Step.Waiting);
        CheckAddBot(room);
    }

    public void MessageChanged(PlayerChat? playerChat)
    {
        if (ActiveInTree && playerChat is { message.Length: > 0 })
            opponents.Prepend(mine).FirstOrDefault(cell => cell.id == playerChat.playerId)?.ShowMessage(playerChat.message);
    }

    public void UpdateMessage() => KeyBoard.Open("txt_yourmessage", "", text =>
    {
        if (!string.IsNullOrWhiteSpace(text))
            PVPManager.UpdateMessage(text);
    }, Lengths.Chat);

    public void OnCancel()
    {
        if (step is Step.Starting or Step.Leaving)
            return;
        var mySearch = ++search;
        var hadRoom = PVPManager.currentRoom != null;
        Enter(Step.Leaving);
        PVPManager.LeaveRoom(() =>
        {
            if (mySearch == search)
                SetActive(false);
        });
        if (!hadRoom)
            SetActive(false);
    }

    static bool Fits(Room room) => !room.IsFull() && !room.start || room.IsEmpty() || room.players.ContainsKey(PVPManager.idMine) || !room.HasPerson();

    void Enter(Step next)
    {
        step = next;
        addBot.Stop();
        watchConnection.Stop();
        buttonCancel.SetActive(step is Step.Searching or Step.Waiting);
        chat.SetActive(step is Step.Waiting or Step.Starting);
        getReady.SetActive(step == Step.Starting);
        switch (step)
        {
            case Step.Searching:
                ShowStatus("txt_versus_searching", After(SearchLimit, GiveUp));
                break;
            case Step.Waiting:
                ShowStatus("txt_versus_waiting");
                watchConnection = StartRoutine(WatchConnection());
                break;
            case Step.Starting:
                ShowStatus("txt_versus_starting");
                AudioManager.PlayOneShot(AllClipName.Sfx_Star);
                Delay(nameof(LoadSceneGamePlay), LoadAfter);
                break;
            case Step.Leaving:
                ShowStatus("txt_versus_leaving", After(LeaveLimit, () => SetActive(false)));
                break;
        }
    }

    /// <param name="end">Given for a wait for the server, which shows the busy mark and must end.</param>
    void ShowStatus(string text, IEnumerable<Wait>? end = null)
    {
        statusText.SetText(text);
        loadingObj.SetActive(end != null);
        limit.Stop();
        if (end != null)
            limit = StartRoutine(end);
    }

    void GiveUp()
    {
        var text = step == Step.Searching ? "txt_versus_noroom" : "txt_versus_lostroom";
        PVPManager.LeaveRoom();
        SetActive(false);
        Popup_Notices.Shared.SetPopup(LanguageManager.GetText("txt_pvp"), LanguageManager.GetText(text), null);
    }

    void UISetup(Room room)
    {
        Arrange(room.max);
        mine.Setup(room.players[PVPManager.idMine]);
        var others = room.players.Values.Where(player => player.playerId != PVPManager.idMine).ToList();
        for (var i = 0; i < opponents.Length; i++)
            opponents[i].Setup(others.ElementAtOrDefault(i));
    }

    /// <summary>The wait for the bots begins anew when the master has left.</summary>
    void CheckAddBot(Room room)
    {
        if (!room.players.ContainsKey(master))
            addBot.Stop();
        master = room.master ?? "";
        if (step == Step.Waiting && !addBot.Running)
            addBot = StartRoutine(AddBots());
    }

    // Goes on until the room starts: a bot may be lost on its way, and people may leave.
    // The service takes the master's bots; those of others only once a master has been idle.
    IEnumerable<Wait> AddBots()
    {
        yield return OnlineServer.WaitForPeople(BotDelay);
        while (true)
        {
            foreach (var name in BotNames.GetNameRandom(Room.Largest))
            {
                new BotPVP(PVPManager.GetIDRandom(BotPVP.IdLength), name).JoinCurrentRoom();
                yield return Wait.Seconds(Chance.Range(LeastBotPause, MostBotPause));
            }
        }
    }

    IEnumerable<Wait> WatchConnection()
    {
        while (true)
        {
            yield return Wait.Until(() => !FirebaseDatabaseManager.CanActive());
            ShowStatus("txt_versus_reconnecting", After(OutageLimit, GiveUp));
            yield return Wait.Until(FirebaseDatabaseManager.CanActive);
            ShowStatus("txt_versus_waiting");
        }
    }

    static IEnumerable<Wait> After(float seconds, Action then)
    {
        yield return OnlineServer.WaitForPeople(seconds);
        then();
    }

    IEnumerable<Wait> CountTime()
    {
        for (var time = TimeSpan.Zero; ; time += TimeSpan.FromSeconds(1))
        {
            timeText.Text = $"{time.Minutes:00}:{time.Seconds:00}";
            yield return Wait.Seconds(1);
        }
    }

    void LoadSceneGamePlay()
    {
        RunLobby.Prepare(PlayMode.PVP);
        LoadingManager.LoadScene(LoadingManager.Scene.Loading);
    }
}
