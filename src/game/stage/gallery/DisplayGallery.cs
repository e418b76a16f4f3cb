/*
 * Registers gallery entries that show the battle display, the speed lesson and the pause board of
 * a challenge with made-up data. Build sets up cameras, pool, saved choices and a stage, and lets
 * BattleHud put the display on it. Show and SpeedHint are added to that stage afterwards, because
 * both call Begin, which looks up the finished GP_Display and starts it as a run would. Show then
 * posts the events of a battle in an endless loop, with values that depend on the round.
 */
using Quorvane.Core;
using Quorvane.Data;

namespace Quorvane.Stage;

/// <summary>The display of the battle without a battle: everything it can show comes by in turn.</summary>
static class DisplayGallery
{
    [Registers]
    static void Register()
    {
        Gallery.Add("battle display", () => Build().Stage.Add<Show>());
        Gallery.Add("lesson, speed", () => GP_Tutorials.Make(Build()).Add<SpeedHint>());
        Gallery.Add(nameof(Board_Pause) + " challenge", () =>
        {
            GameMode.playMode = PlayMode.Challange;
            Array.Fill(GameMode.listChallangeMissionActived, true);
            Board_Pause.hasTutTimeScale = true;
            Gallery.Show(nameof(Board_Pause));
        });
    }

    static BattleParts Build()
    {
        var holder = new SceneObject("Camera") { Position = new Vector3(0, 0, -100) };
        var main = SceneParts.AddCamera("Main Camera", holder);
        main.IsMain = true;
        // The two cameras share the layers: this one leaves out the interface, and the second
        // draws nothing else.
        main.Draws = Layer.All & ~Layer.UI;
        var over = SceneParts.AddCamera("Interface Camera");
        (over.Draws, over.Order) = (Layer.UI, 1);
        SceneParts.AddTouches(over);
        SceneParts.AddPool();
        // Chosen before the display is built, because GP_Display.OnCreate takes the icons of the
        // drone buttons from these slots.
        Drone_Saved_Datas.SetDroneUsed(0, 20001);
        Drone_Saved_Datas.SetDroneUsed(1, 20003);
        Tech_Datas.SetTechStatPoints(TechStat.SecretWeapon, 1);
        GP_Tutorials.IndexTutorial = LessonStep.Finished;

        var stage = new SceneObject("Stage");
        var ship = new SceneObject("Ship") { Position = new Vector3(0, -5, 0) };
        stage.Add<GP_Datas>().player = ship;
        var battle = new BattleParts(stage, ship, new SceneObject("Maps"), holder, main, over);
        BattleHud.Build(battle);
        Templates.Make("Datas/Maps/Terrains/Map-0000");
        return battle;
    }

    static GP_Display Begin()
    {
        var display = Scenes.First<GP_Display>()!;
        // Three charges of which two are the player's own, so the overdrive button shows 2 and 1.
        GP_States.gameState = GameState.Playing;
        (GP_Datas.countOverdrive, GP_Datas.realCountOverdrive) = (3, 2);
        display.StartPlay();
        display.ShowSkillButtons();
        display.SetStateButtonPowerup();
        display.ShowUi();
        return display;
    }

    sealed class SpeedHint : Component
    {
        public override void OnStart()
        {
            Begin();
            GP_Tutorials.SpeedHintDone.Set(false);
            var lessons = Get<GP_Tutorials>()!;
            lessons.RunTut(_ => { });
            lessons.StartTutTimeScale();
        }
    }

    sealed class Show : Component
    {
        static readonly Vector3 ship = new(0, -5, GameLayer.layerItem);

        public override void OnStart() => StartRoutine(Run());

        IEnumerable<Wait> Run()
        {
            var display = Begin();
            for (var round = 0; ; round++)
            {
                yield return Wait.Seconds(1);
                // Levels go 1 to 6 and start over. The number must stay an int, because GP_Display
                // unboxes it as one.
                this.PostEvent(EventID.OnPlayerUpdateLevel, round % 6 + 1);
                // Health steps through 100%, 73%, 46% and 19%, then is full again; it doesn't
                // reach zero.
                this.PostEvent(EventID.OnPlayerUpdateHp, Player_Get_Datas.GetStartHp() * (1 - round % 4 * 0.27f));
                this.PostEvent(EventID.OnPlayerTakeDamage);
                this.PostEvent(EventID.OnPlayerSupperUp, new Vec3AndFloat(ship, 5));
                GP_Datas.coinCount += 137;
                // Card and star are counted here, before their events below, because FlyIns reads
                // both values when the icons arrive.
                GP_Datas.countDroneCard++;
                GP_Datas.luckyStar = true;
                this.PostEvent(EventID.AddCoin);
                // Goes from 0 to 1 in eight rounds; round 3 gives 3 / 7, about 0.43.
                this.PostEvent(EventID.WaveSpawning, round % 8 / 7f);
                // The handler gets the new total, not the nine that were added.
                GP_Datas.Instance.eventKillEnemy!(GP_Datas.killCount += 9);
                yield return Wait.Seconds(1);
                this.PostEvent(EventID.OnGetDroneCard, new Vec3AndFloat(ship, 0));
                this.PostEvent(EventID.OnGetLuckyStar, new Vec3AndFloat(ship, 0));
                this.PostEvent(EventID.OnCallDroid1, new Vec3AndFloat(ship, 8));
                this.PostEvent(EventID.OnGetItemLvUp, ship);
                this.PostEvent(EventID.OnSpeedBoost, 3f);
                // A round waits twice for a second, so this comes about every 16 seconds, after
                // the cooldown of 12 has run out.
                if (round % 8 == 0)
                    display.SetDroneTimer(0, 12);
            }
        }
    }
}
