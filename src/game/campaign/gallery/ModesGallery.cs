/*
 * Registers two shortcuts that write their game state first and load the scene afterwards, so that
 * the scene starts from it: a boss fight at a late wave, and the challenge board with its missions
 * completed.
 */
using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Shell;
using Quorvane.Stage;

namespace Quorvane.Campaign;

/// <summary>Moments of the other play modes that take long to reach.</summary>
static class ModesGallery
{
    [Registers]
    static void Register()
    {
        // waveIndex counts from 0, so 4 is the fifth wave.
        Gallery.Add("abilities, fifth wave", () =>
        {
            (GameMode.playMode, GameMode.waveIndex) = (PlayMode.FightBoss, 4);
            GP_Datas.allAbilities.AddRange([RunAbility.ExtraBarrel, RunAbility.SharpWings, RunAbility.HeavyArmour, RunAbility.TitanHull]);
            Store.Set("BeginPlayAbilityCount", 20);
            LoadingManager.LoadScene(LoadingManager.Scene.Game);
        });
        Gallery.Add("challenge, all done", () =>
        {
            MyLibrary.SetTimeNowLocalTime("LogInDays");
            // Covers missions 0 to NumberMissions - 1 of index 0.
            for (var m = 0; m < Board_Challange.NumberMissions; m++)
                Board_Challange.SetMissionCompleted(0, m, true);
            Home_Loader.wantedBoard = BoardID.BoardChallange;
            LoadingManager.LoadScene(LoadingManager.Scene.Home);
        });
    }
}
