/*
 * Keeps the hub buttons in step with the open board. Layout builds them and hides the bar;
 * OpenBoard and FocusBoard events then reach OnOpenBoard, which decides whether the bar shows and
 * which place is chosen. A press does not move the choice itself: it posts OpenBoard, and the
 * choice follows through that listener. The place constants index both places and allButtons, so
 * their order must agree.
 */
using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Rewards;

namespace Quorvane.Shell;

/// <summary>The five large buttons along the lower edge, which switch between the hub screens. Other screens hide the bar.</summary>
public sealed class Menu_Bar : Widget
{
    const int Cards = 0, Items = 1, Home = 2, Quests = 3, Shop = 4;
    const int StarsForItems = 25;
    const float ChosenGain = 0.3f, OriginY = -9.35f;

    /// <summary>
    /// BoardVip and BoardLogIn have no place in the bar, so they show it without moving the choice.
    /// BoardShopBig matters here only as the board behind the energy shop, because its own opening
    /// asks Board_Shop.HasMenu.
    /// </summary>
    static readonly HashSet<BoardID> listMenuBoards =
    [
        BoardID.BoardCards, BoardID.BoardDropItems, BoardID.BoardHome, BoardID.BoardQuest, BoardID.BoardShopBig, BoardID.BoardVip, BoardID.BoardLogIn,
    ];

    /// <summary>Screen, icon and name of each place, from left to right.</summary>
    static readonly (BoardID Board, string Icon, string Text)[] places =
    [
        (BoardID.BoardCards, "cards", "txt_cards"), (BoardID.BoardDropItems, "items", "txt_items"), (BoardID.BoardHome, "home", "txt_home"),
        (BoardID.BoardQuest, "quests", "txt_quests"), (BoardID.BoardShopBig, "shop", "txt_shop"),
    ];

    readonly Button_Menu[] allButtons = new Button_Menu[places.Length];
    SceneObject parentMenu = null!;

    public override void OnCreate()
    {
        this.RegisterListener(EventID.OpenBoard, OnOpenBoard);
        this.RegisterListener(EventID.FocusBoard, OnOpenBoard);
    }

    public override void OnEnable()
    {
        StartRoutine(ShowMarks());
        // Checked at each enabling: 24 stars lock the place, 25 do not.
        if (GameDatas.StarCount < StarsForItems)
            allButtons[Items].Lock(LanguageManager.GetText("txt_droid_commingsoon", StarsForItems));
    }

    IEnumerable<Wait> ShowMarks()
    {
        while (true)
        {
            allButtons[Quests].SetFocus(Board_Quest.IsFocus());
            allButtons[Shop].SetFocus(Board_BigShop.HasFreeDevice());
            yield return Wait.Seconds(0.5f);
        }
    }

    void OnOpenBoard(object? payload)
    {
        var id = ((BoardEvent)payload!).id;
        // The big shop answers for itself, and the energy shop goes by the board it will return
        // to.
        var visible = id switch
        {
            BoardID.BoardShopBig => Board_Shop.HasMenu,
            BoardID.BoardShopEnergy => listMenuBoards.Contains(Board_ShopEnergy.backBoard),
            _ => listMenuBoards.Contains(id),
        };
        parentMenu.SetActive(visible);
        if (!visible)
            return;
        // Screens without a place of their own leave the choice as it is.
        if (Array.FindIndex(places, place => place.Board == id) is var index and >= 0)
            OnSelectButton(index);
        else if (!Array.Exists(allButtons, button => button.isChoose))
            OnSelectButton(Home);
    }

    void OnPressedButton(int index)
    {
        var board = places[index].Board;
        if (board == BoardManager.currentBoard)
            return;
        // Set before the event goes out, as a listener may open the shop during the call.
        if (index == Shop)
            (Board_Shop.backBoard, Board_Shop.tab) = (BoardID.BoardHome, ShopTab.Sale);
        this.PostEvent(EventID.OpenBoard, new BoardEvent(board, LoadBoardMode.Alone));
    }

    /// <summary>Gives the chosen place 1.3 units of width and the others one, over the whole picture.</summary>
    void OnSelectButton(int chosen)
    {
        var camera = Camera.Main!;
        var width = camera.Size * camera.Aspect * 2;
        // With a view 10.6 units wide, unit is 10.6 / 5.3 = 2: the chosen place takes 2.6 and each
        // of the other four takes 2.
        var unit = width / (places.Length + ChosenGain);
        for (var i = 0; i < allButtons.Length; i++)
        {
            // Places right of the chosen one move by the whole gain, the chosen one by half, as it
            // grows to both sides. With unit 2 and place 2 chosen, places 1, 2 and 3 have their
            // centres at -2.3, 0 and 2.3, and the lines after places 1 and 2 stand at -1.3 and
            // 1.3.
            var (shift, lineShift) = (i.CompareTo(chosen) switch { < 0 => 0, 0 => ChosenGain / 2, _ => ChosenGain }, i < chosen ? 0 : ChosenGain);
            allButtons[i].SetButton(i == chosen, i == chosen ? unit * (1 + ChosenGain) : unit,
                unit * (i + 0.5f + shift) - width / 2, unit * (i + 1 + lineShift) - width / 2);
        }
    }

    protected override void Layout()
    {
        parentMenu = Object.Edge(Anchor.Bottom);
        parentMenu.Sliced(0, -8.75f, 16, 1.8f, "ui/menu-bar").Add<BoxCollider>().Size = new Vector2(16, 1.7f);
        for (var i = 0; i < places.Length; i++)
        {
            // The click needs a copy of its own: a for loop has a single i, which would be 5 by
            // the time anybody presses.
            var index = i;
            // Every place starts at x 0; the first OnSelectButton spreads them out.
            allButtons[i] = parentMenu.Part<Button_Menu>(0, OriginY);
            allButtons[i].Setup("icons/menu/" + places[i].Icon, places[i].Text);
            allButtons[i].button.eventClick = () => OnPressedButton(index);
        }
        allButtons[Cards].Lock("txt_cards_where");
        parentMenu.SetActive(false);
    }
}
