/*
 * Builds the objects of the battle display in code and hands them to GP_Display, which runs them
 * later. Build adds GP_Display, FlyIns and GP_UI to the stage, then lets each Add method make one
 * group and store its parts in the fields of the display. Timers, the dark and the alerts belong
 * to the battle picture, while the plate, buttons and titles hang under one root on the interface
 * layer. Links between groups come last, because both ends must exist by then.
 */
using Quorvane.Core;

namespace Quorvane.Stage;

/// <summary>Puts the display of the battle together: what lies where.</summary>
static class BattleHud
{
    const float Depth = 4, AlertDepth = 90, TimerY = 7.7f, TimerPitch = 0.8f, FirstTimer = -4.9f, Hidden = 2.4f;
    const float PlateTop = 9.7f, PlateBottom = 8.1f, PlateBottomWithoutRoad = 8.44f;
    /// <summary>
    /// The timers sort one step above the dark of a challenge, so they stay readable over it.
    /// </summary>
    const int Cover = 2, OverBattle = 3;

    public static void Build(BattleParts battle)
    {
        var display = battle.Stage.Add<GP_Display>();
        display.gameCamera = battle.GameCamera;
        display.flyIns = battle.Stage.Add<FlyIns>();
        battle.Stage.Add<BossGifts>();
        var drops = new SceneObject("Drops");
        drops.Add<Items_Manager>();
        drops.Add<Kill_Fragments>();

        AddInBattle(display);
        var hud = new SceneObject("Display") { Layer = Layer.UI, Position = new Vector3(0, 0, Depth) };
        hud.Add<SortGroup>();
        display.view = hud;
        var keys = battle.Stage.Add<GP_UI>();
        var lowHealth = AddAlerts(battle.MainCamera.Parent!, display);
        AddCovers(hud, battle.InterfaceCamera);
        AddTop(hud, display, keys);
        AddButtons(hud, display, keys);
        AddTitles(hud, display);
        // The bar is made in AddTop, after the alert, so the two can't be joined earlier.
        display.parentHp.alertLowHp = lowHealth;

        // FlyIns sends its lights to these parts, which AddTop and AddButtons have just made.
        var flights = display.flyIns;
        (flights.hpBar, flights.parentPointLv) = (display.parentHp, display.parentPointLv);
        flights.btnSkill = display.parentUiButtons.buttons[SkillColumn.Overdrive];
    }

    /// <summary>What the main camera sees: the timers, and the dark of a challenge.</summary>
    static void AddInBattle(GP_Display display)
    {
        var timers = new SceneObject("Timers") { Position = new Vector3(0, TimerY, -1) };
        timers.Add<SortGroup>().Order = OverBattle;
        var place = 0;
        // Each call takes the next place to the right: the first timer is at x = -4.9, the second
        // at -4.1, the sixth at -0.9. The order of the calls below is therefore the order on the
        // screen.
        T Timer<T>() where T : Widget, new()
        {
            var x = FirstTimer + TimerPitch * place++;
            return Widget.Make<T>(timers, root => (root.Layer, root.LocalPosition) = (Layer.Default, new Vector3(x, 0, 0)));
        }

        var flights = display.flyIns;
        flights.superTimer = Timer<SuperTimer>();
        display.overdriveTimer = Timer<ItemTimer>();
        display.overdriveTimer.Icon = "icons/menu/overdrive";
        display.droneTimer = Timer<ItemTimer>();
        display.droneTimer.Icon = "icons/menu/drone";
        flights.droidTimer = Timer<ItemTimer>();
        flights.droidTimer.Icon = "items/71001";
        flights.itemBox = Timer<ItemBox>();
        flights.itemBox.Icon = "items/70008";
        flights.luckyStarBox = Timer<ItemBox>();

        var dark = new SceneObject("Dark") { Position = new Vector3(0, 0, -10) };
        dark.Add<SortGroup>().Order = Cover;
        dark.Picture(0, 0, "ui/hole").Color = Palette.Night.WithAlpha(0.94f);
        display.lightParent = dark.Add<LightCircle>();
        // Stays off until GP_Display.StartPlay finds the challenge with index 2.
        dark.SetActive(false);
    }

    // The red edges shake with the picture. They lie over ships and ground, but below the bullets of the enemy.
    static Sprite AddAlerts(SceneObject camera, GP_Display display)
    {
        var alerts = new SceneObject("Alerts", camera) { LocalPosition = new Vector3(0, 0, AlertDepth) };
        alerts.Add<SortGroup>();
        var low = alerts.Picture(0, 0, "ui/edge");
        low.Add<ObjectFullScreen>();
        // Hidden at first; Build passes it to the health bar as its low-health alert.
        low.SetActive(false);
        var damage = alerts.Group(0, 0, "Damage");
        Rigs.Build("hud-alert", damage).Node("edge").Add<ObjectFullScreen>();
        display.alertScreenAnimator = damage.Get<Animator>()!;
        return low;
    }

    /// <summary>On a wide picture nothing is seen beside the field.</summary>
    static void AddCovers(SceneObject hud, Camera camera)
    {
        // Size is half the height of the picture, so this is the width left over on each side.
        // With a half width of 8 and a field of 5, 3 remain, and each cover is centred at 6.5 to
        // reach from 5 to 8.
        var beyond = camera.Size * camera.Aspect - UIObjectAnchors.haftOfW;
        // Zero or less means that the field fills the picture, and covers would have no width.
        if (beyond < 0.01f)
            return;
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            var cover = hud.Picture(side * (UIObjectAnchors.haftOfW + beyond / 2), 0, "ui/white");
            (cover.Size, cover.Color) = (new Vector2(beyond, 2 * camera.Size), Palette.Night);
        }
    }

    static void AddTop(SceneObject hud, GP_Display display, GP_UI keys)
    {
        // Starts 2.4 above its place, out of sight; GP_Display.SlideDown brings it to zero.
        // Everything added to this group moves along.
        var top = display.top = hud.Edge(Anchor.Top).Group(0, Hidden, "Top");
        // Endless runs show no road, because GP_Display.OnStart switches it off, so the plate can
        // end higher.
        var bottom = RunKind.Current.IsEndless ? PlateBottomWithoutRoad : PlateBottom;
        // Centre and height follow from the two edges: 9.7 and 8.1 give a plate 1.6 high around
        // 8.9.
        top.Sliced(0, (PlateTop + bottom) / 2, 2 * UIObjectAnchors.haftOfW, PlateTop - bottom, "ui/hud-plate");
        display.parentHp = top.Part<HealthBar>(-3.4f, 9.2f);
        display.parentPointLv = top.Part<PowerPips>(-4.52f, 8.76f);
        display.textWaveCount = top.Heading(0, 9, "", 4.4f, 2.5f, Align.Centre);
        display.killCountObject = top.Part<KillCounter>(0, 8.76f);
        display.supplyCountObj = top.Part<SupplyCounter>(0, 8.96f);
        display.countRoad = top.Part<CountRoad>(-3, 8.36f);
        display.moneyAnim = top.Part<CoinCounter>(2.1f, 9.04f);
        display.speedBoostUI = top.Part<SpeedBoostUI>(0, 7.2f);
        var pause = top.Picture(4.76f, 9.04f, "ui/pause");
        pause.Object.Pressable(1.2f, 1.2f, keys.OnPressedButtonPauseGame);
        display.btnPause = pause.Object;
    }

    static void AddButtons(SceneObject hud, GP_Display display, GP_UI keys)
    {
        var column = display.parentUiButtons = hud.Group(0, 0, "Buttons").Add<SkillColumn>();
        // The position in this list is the index that GP_Display uses through SkillColumn: change,
        // talent, overdrive, then the two drones. A new or moved row needs the same change there,
        // and the arrays have room for SkillColumn.Count buttons. The talent and drone icons are
        // placeholders until GP_Display sets those of the player's choice.
        ReadOnlySpan<(string Icon, string Key, Action Click)> buttons =
        [
            ("menu/change", "", keys.OnPressButtonChangeTypePlayer), ("menu/power", "", keys.OnPressButtonUseTalent),
            ("menu/overdrive", "Q", keys.OnPressButtonUseSkill),
            ("menu/drone", "W", () => keys.OnPressButtonUseDroneSkill(0)), ("menu/drone", "E", () => keys.OnPressButtonUseDroneSkill(1)),
        ];
        for (var i = 0; i < buttons.Length; i++)
        {
            var button = column.buttons[i] = column.Object.Part<SkillButton>(0, 0);
            button.Icon = buttons[i].Icon;
            if (buttons[i].Key != "")
                button.ShowKey(buttons[i].Key);
            button.Object.Pressable(SkillButton.Diameter, SkillButton.Diameter, buttons[i].Click);
            // Kept in two places: GP_Display switches buttons on and off through allButtons, and
            // changes their look through column.buttons.
            display.allButtons[i] = button.Object;
        }
    }

    static void AddTitles(SceneObject hud, GP_Display display)
    {
        var wave = hud.Group(0, 4.2f, "Wave");
        display.textWave = Rigs.Build("hud-title", wave).Node("body").Text(0, 0, "", TextStyles.Title, 9, 9.6f);
        display.animTextWave = wave.Get<Animator>()!;
        // Text and slide come from GP_Display.StartPlay, which shows this title in a boss fight.
        wave.SetActive(false);

        var failed = display.objFailed = hud.Group(0, 1.6f, "Failed");
        var banner = Rigs.Build("hud-title", failed, "Drop").Node("body");
        banner.Picture(0, 0, "ui/ribbon-steel", 9);
        banner.Text(0, 0.15f, "txt_defeat", TextStyles.Title, 9, 5);
        // GP_Display.SetEndgame shows the banner after a defeat, except in PVP.
        failed.SetActive(false);
    }
}
