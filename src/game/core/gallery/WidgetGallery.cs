/*
 * Registers a page for each group of widgets; Show makes an empty page when one is opened and
 * hands its root to the builder. The builders lay out widgets whose handlers write to labels,
 * counters or bars made earlier in the same method. Where a page has something to trigger, one
 * local function serves both the button and Later, so it also happens without a press.
 */
namespace Quorvane.Core;

/// <summary>Every widget alive, for looking at it and pressing it.</summary>
static class WidgetGallery
{
    [Registers]
    static void Register()
    {
        Gallery.Add("widgets", () => Show(Widgets));
        Gallery.Add("buttons", () => Show(Buttons));
        Gallery.Add("texts", () => Show(Texts));
        Gallery.Add("list", () => Show(List));
        Gallery.Add("pages", () => Show(Pages));
        Gallery.Add("popup", () => Show(FrozenPopup));
        Gallery.Add("fade", () => Show(Fade));
        Gallery.Add("rewards", () => Show(Rewards));
        Gallery.Add("language", () => Show(Language));
        Gallery.Add("scripts", () => Show(ScriptSamples));
        Gallery.Add("marks", () => Show(Marks));
        Gallery.Add("keyboard", () => Show(Keyboard));
    }

    /// <summary>
    /// The page is made at the call, not at registration, so every opening gets its own.
    /// </summary>
    static void Show(Action<SceneObject> build) => build(GalleryPage.Make());

    static void Buttons(SceneObject root)
    {
        root.Title(0, 7.6f, "Buttons");
        // Made before the buttons because all their handlers report to it through Say; each passes
        // its own word, so a press that reaches the wrong button shows.
        var pressed = root.Caption(0, 6.7f, "Press one");
        void Say(string what) => pressed.Text = what + " pressed";
        root.Button(0, 4.8f, 5.6f, 1.7f, Look.Gold, "txt_play", () => Say("Gold"));
        root.Button(-2.5f, 2.6f, 4.4f, 1.2f, Look.Blue, "Upgrade", () => Say("Blue"));
        root.Button(2.5f, 2.6f, 4.4f, 1.2f, Look.Green, "Collect", () => Say("Green"), "menu/gift");
        root.Button(-2.5f, 1, 4.4f, 1.2f, Look.Red, "txt_leave", () => Say("Red"));
        root.Button(2.5f, 1, 4.4f, 1.2f, Look.Blue, "Price", () => Say("Price")).SetPrice(1, 300, false);
        // It has a handler like the rest, so the caption would give it away if a press got
        // through.
        root.Button(-2.5f, -0.6f, 4.4f, 1.2f, Look.Blue, "Locked", () => Say("Locked")).Usable = false;
        // As wide as its neighbours, to show what happens to a text that hardly fits.
        root.Button(2.5f, -0.6f, 4.4f, 1.2f, Look.Blue, "A rather long inscription", () => Say("Long"));
        root.RoundButton(-3.6f, -2.8f, 1.44f, "menu/change", () => Say("Round"));
        root.Button(-1.2f, -2.8f, 1.4f, 1.3f, Look.Blue, "", () => Say("Icon"), "menu/back");
        root.IconButton(1.2f, -2.8f, 1.1f, "menu/gift", () => Say("Plain icon"));
        root.Button(3.6f, -2.8f, 2, 0.8f, Look.Blue, "Small", () => Say("Small"));
    }

    static void Texts(SceneObject root)
    {
        root.Title(0, 7.4f, "Stage 3", 11);
        root.Caption(0, 6.4f, "Harbour");
        var panel = root.Panel(0, 2.6f, 10.1f, 6);
        panel.Heading(-4.6f, 2.4f, "Missions");
        panel.Body(-4.6f, 1.5f, "Destroy 20 enemies before the bridge.", width: 9.2f);
        panel.SoftBody(-4.6f, 0.6f, "This sentence is so long that it has to break into two lines, because shrinking would not be enough for it.", width: 9.2f);
        panel.Number(-3.6f, -0.8f, "12480");
        panel.Coins(-1, -0.8f, "<sprite=0> 300");
        panel.Text(1.6f, -0.8f, "500", TextStyles.Missing, 4.4f);
        panel.Text(3.8f, -0.8f, "82%", TextStyles.BattleNumber, 4.2f);
        // Accented Latin, Vietnamese and Cyrillic letters in one line, so that a missing glyph is
        // noticed.
        panel.Body(0, -2, "Áéîõü Ñandú Ştiinţă Điểm thưởng Корабль", align: Align.Centre);
    }

    static void Widgets(SceneObject root)
    {
        // The counters hang on the top edge, so they go with the edge and not with the middle of
        // the page.
        var top = root.Edge(Anchor.Top);
        top.Counter(-3.4f, 8.9f, 2.6f, "resources/1").Value = 14;
        var coins = top.Counter(0, 8.9f, 3, "resources/2");
        coins.Value = 12480;
        top.Counter(3.4f, 8.9f, 2.6f, "resources/3").Value = 640;
        root.Title(0, 7.6f, "Widgets");
        // The index counts from 0: "Normal" adds 1000 coins and "Hard" 2000.
        root.Tabs(0, 6.1f, 8, 0.95f, index => coins.Value += 1000 * (index + 1), "Normal", "Hard");
        var panel = root.Panel(0, 2.2f, 10.1f, 6.2f);
        panel.Heading(-4.6f, 2.55f, "Cells");
        // Five cells from -3.76 to 3.76, centred in the panel. The second is selected, the third
        // marked and the fifth locked; the first and fourth stay plain for comparison.
        for (var i = 0; i < 5; i++)
        {
            var cell = panel.Cell(-3.76f + i * 1.88f, 1.1f, 1.7f, () => coins.Value += 50);
            cell.Set($"icons/rewards/{i + 2}", i, i + 1);
            cell.Locked = i == 4;
            cell.Selected = i == 1;
            cell.Marked = i == 2;
        }
        // Made before the slider and the first switch, since their handlers set its value and its
        // colour.
        var bar = panel.Bar(-2.2f, -0.7f, 5, 0.46f, Palette.Good, "82%");
        bar.Value = 0.82f;
        panel.Slider(-2.2f, -1.7f, 5, value => bar.Value = value).Value = 0.6f;
        panel.Switch(3, -0.8f, on => bar.Color = on ? Palette.Good : Palette.Gold).Value = 1;
        panel.Switch(3, -1.8f, _ => { });
        panel.Heading(-4.6f, -2.5f, "Bar, slider, switches");
        var shelf = root.Panel(0, -3.2f, 10.1f, 3.6f);
        shelf.Heading(-4.6f, 1.3f, "A row that scrolls sideways");
        // Twelve cells are more than the width of 9.4 holds, so there is something to scroll.
        shelf.Strip(0, -0.4f, 9.4f, 2.2f, 2.1f).Show<IconCell>(12, (cell, i) => cell.Set($"icons/rewards/{i}", i % 5, i));
        root.Button(0, -6.6f, 5.6f, 1.7f, Look.Gold, "txt_play", () => FloatingText.Show("Not in the gallery"));
    }

    /// <summary>
    /// One line of the list page. Layout makes the labels and Fill only writes to them, so Fill
    /// must not run before Layout. Everything shown depends on the index alone: index 2 gives
    /// "Destroy 30 enemies" and a price of 400.
    /// </summary>
    sealed class Row : Widget
    {
        Label name = null!, price = null!;

        public void Fill(int index)
        {
            name.Text = $"Destroy {20 + index * 5} enemies";
            price.Text = $"<sprite=0> {300 + index * 50}";
        }

        protected override void Layout()
        {
            Object.Inset(0, 0, 9.2f, 1.14f);
            Object.Icon(-4.1f, 0, "menu/star", 0.7f);
            name = Object.Body(-3.5f, 0, "");
            price = Object.Coins(1.7f, 0, "");
            // The name is read at the press and not when the button is made, so it is right after
            // a later Fill too.
            Object.Button(3.5f, 0, 1.9f, 0.8f, Look.Green, "Take", () => FloatingText.Show(name.Text, Palette.Good));
        }
    }

    static void List(SceneObject root)
    {
        root.Title(0, 7.6f, "List");
        var panel = root.Panel(0, 0.4f, 10.1f, 11.6f);
        // Thirty rows of 1.14 come to about 34, three times the height of the list, so it has to
        // scroll.
        panel.List(0, 0, 9.4f, 10.9f).Show<Row>(30, (row, i) => row.Fill(i));
    }

    static void Pages(SceneObject root)
    {
        root.Title(0, 7.6f, "Pages");
        var number = root.Caption(0, 6.6f, "");
        var holder = root.Group();
        var pages = holder.Add<ScrollViewFixed>();
        // The pages go under this inner group, which the scroll view moves, while the holder stays
        // in place.
        pages.moveParent = holder.Group(0, 0, "Pages");
        pages.workField = new Vector2(5.4f, 5);
        // Has to equal the step between the panels in the loop below, or the view would come to
        // rest beside a page.
        pages.twoObjectsDistance = 9;
        pages.onChangedScreen = index => number.Text = $"Page {index + 1}";
        // Panels at 0, 9, 18 and 27; being 8.4 wide, they leave a gap of 0.6.
        for (var i = 0; i < 4; i++)
            pages.moveParent.Panel(i * 9, 0, 8.4f, 8).Title(0, 0, (i + 1).ToString());
        root.Button(0, -6.6f, 4.4f, 1.2f, Look.Blue, "First page", () => pages.LerpToScreen(0));
    }

    static void FrozenPopup(SceneObject root)
    {
        root.Title(0, 7.6f, "Popup");
        root.Caption(0, 6.6f, "Game time stands still");
        // Stops game time before any popup opens, so that a part of the popup that waited for game
        // time would be seen to hang.
        Time.Freeze("gallery");
        // Passes itself as the popup's action, so accepting opens the next popup straight from the
        // answer to the last. The other button passes null, for the form with nothing to decide.
        void Open() => Popup_Notices.Shared.SetPopup("Leave the stage?", "What you have collected so far is lost.", Open);
        root.Button(0, 3, 5, 1.2f, Look.Blue, "Open", Open);
        root.Button(0, 1.4f, 5, 1.2f, Look.Blue, "One button", () => Popup_Notices.Shared.SetPopup("Well done", "There is nothing to decide.", null));
        root.Later(20, Open);
    }

    static void Fade(SceneObject root)
    {
        root.Title(0, 7.6f, "Fade");
        // Fading in starts from the callback of fading out; called one after the other, the two
        // would run against each other. FadeScreen.instance must already be set.
        void Blink() => FadeScreen.instance!.FadeOut(() => FadeScreen.instance.FadeIn(null, 2), 2);
        root.Button(0, 0, 5.6f, 1.7f, Look.Gold, "Fade", Blink);
        root.Later(30, Blink);
    }

    static void Rewards(SceneObject root)
    {
        root.Title(0, 6.6f, "Rewards");
        var coins = root.Counter(-2, 8.9f, 3, "resources/2");
        var gems = root.Counter(2, 8.9f, 3, "resources/3");
        coins.Value = gems.Value = 100;
        // Burst calls the effect through static methods, so this object, its drawings and its two
        // targets are set up before the button exists. The targets are the icons of the counters
        // above.
        var effect = new SceneObject("Fly-in").Add<Sub_EfxGcoinExp>();
        effect.Add<BonusEffect>();
        effect.sprGcoin = Assets.Get<Art>("icons/resources/2");
        effect.sprGem = Assets.Get<Art>("icons/resources/3");
        effect.traPosGcoin = coins.icon.Object;
        effect.traPosGem = gems.icon.Object;
        var chest = root.Cell(0, 0, 2.6f);
        chest.Set("icons/rewards/0", 3);
        // The counters rise at once and do not wait for the flying pieces: the first burst takes
        // coins from 100 to 600 and gems from 100 to 110.
        void Burst()
        {
            Sub_EfxGcoinExp.CallEffectStatic(TypeEfxGcoinExp.Gcoin, chest.Object);
            Sub_EfxGcoinExp.CallEffectStatic(TypeEfxGcoinExp.Gem, chest.Object, number: 10);
            coins.Value += 500;
            gems.Value += 10;
        }
        root.Button(0, -6.6f, 5.6f, 1.7f, Look.Gold, "Collect", Burst);
        root.Later(30, Burst);
    }

    static void Language(SceneObject root)
    {
        // The texts here are keys rather than sentences, so a change of language has to show in
        // each of them while the page stays open.
        root.Title(0, 7.6f, "txt_settings");
        root.Body(0, 3, "txt_notenoughcoins_desc", align: Align.Centre, width: 9);
        root.Button(0, 0.6f, 5, 1.2f, Look.Blue, "txt_play", () => { });
        // Written Core.Language because the plain name means this method here. Any language but
        // English goes to English, and English goes to Spanish.
        void Change() => LanguageManager.language = LanguageManager.language == Core.Language.English ? Core.Language.Spanish : Core.Language.English;
        root.Button(0, -6.6f, 5.6f, 1.7f, Look.Gold, "Language", Change);
        root.Later(60, Change);
    }

    static void ScriptSamples(SceneObject root)
    {
        root.Title(0, 7.6f, "الإعدادات การตั้งค่า");
        // Arabic runs from right to left, but the digits, the Latin name, the picture and the
        // colour tag inside it must keep their own order.
        root.Body(-4.6f, 4.8f, "اجمع 250 <sprite=0> لترقية السفينة MANTA (المستوى 3/8)، واحصل على <color=#FFC83D>+10%</color> من الضرر. هل تريد المتابعة؟",
            width: 9.2f);
        // Thai is written without spaces between words; the zero-width spaces mark where a line
        // may break.
        root.Body(-4.6f, 1.6f,
            "เก็บ\u200Bเหรียญ 250 <sprite=0> เพื่อ\u200Bอัปเกรด\u200Bยาน MANTA "
                + "ที่\u200Bนี่\u200Bแล้ว\u200Bรับ\u200Bพลัง\u200Bโจมตี\u200Bเพิ่ม\u200Bทุก\u200Bวัน น้ำ\u200Bป่า\u200Bญี่ปุ่น", width: 9.2f);
        // Mixes directions and scripts in one line, with vowel marks on the Arabic, and ends with
        // two characters meant to have no glyph.
        root.Body(-4.6f, -1, "Winner: مُحَمَّد 77, then Lê Hữu and Юля. No font: 漢 😀", width: 9.2f);
        root.Button(-2.4f, -3.6f, 4.2f, 1.2f, Look.Gold, "ابدأ اللعب", () => { });
        root.Button(2.4f, -3.6f, 4.2f, 1.2f, Look.Blue, "เริ่มเล่น", () => { });
    }

    static void Marks(SceneObject root)
    {
        root.Title(0, 7.6f, "Marks");
        root.Later(2, () =>
        {
            Place(UiTemplates.PointingHand, -3, 4);
            Place(UiTemplates.AttentionDot, 0, 4);
            Place(UiTemplates.NewTag, 3, 4);
            Place(UiTemplates.Toast, 0, 1.5f, "Quest completed", "Collect your reward");
            Place(UiTemplates.Notice, 0, -0.5f, "One line that says it all");
            Place(UiTemplates.RisingText, 0, -2, "Power up");
            FloatingText.Show("In red", Palette.Warning);
        });

        // Takes an object from the pool and leaves quietly when there is none for the id. Texts go
        // to the labels in the order GetAll finds them, so there must be no more texts than
        // labels, or the index fails. It is switched on last, when its texts are already set.
        static void Place(int id, float x, float y, params string[] texts)
        {
            if (PoolingManager.GetObject(id, x, y, -30) is not { } mark)
                return;
            var labels = new List<Label>();
            mark.GetAll(labels);
            for (var i = 0; i < texts.Length; i++)
                labels[i].SetText(texts[i]);
            mark.SetActive(true);
        }
    }

    static void Keyboard(SceneObject root)
    {
        root.Title(0, 7.6f, "Keyboard");
        var said = root.Body(0, 4, "Nothing typed yet", align: Align.Centre);
        // What was typed is escaped, so that a tag in it appears as plain characters instead of
        // changing the look of the label.
        void Type() => KeyBoard.Open("txt_yourname", "Nova", text => said.Text = Markup.Escape(text));
        root.Button(0, -6.6f, 5.6f, 1.7f, Look.Gold, "Type", Type);
        root.Later(20, Type);
    }
}
