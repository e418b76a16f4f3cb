using Quorvane.Campaign;
using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Enemies;

namespace Quorvane.Stage;

/// <summary>In what the modes differ, one row each. Code for what only one has, such as the end of a versus run, asks for that mode by name.</summary>
/// <param name="Name">What it is called: a text or its key.</param>
/// <param name="Lobby">The screen that prepares the run.</param>
/// <param name="Before">The one from which a player comes to it.</param>
/// <param name="Map">Draws or names its map.</param>
/// <param name="Health">By how much its enemies' hit points are multiplied.</param>
/// <param name="Damage">What its enemies' weapons deal, by their base damage.</param>
public sealed record RunKind(
    Func<string> Name, BoardID Lobby, BoardID Before, Func<string> Map, Func<float> Health, Func<float, float> Damage)
{
    const int ChallengeMaps = 10, StrongerEnemies = 2;

    static readonly Dictionary<PlayMode, RunKind> all = new()
    {
        [PlayMode.Normal] = new(() => RunName.OfStage(GP_Setup.stageIndex, GP_Setup.stageMode),
            BoardID.BoardStage, BoardID.BoardMaps, () => $"Terrains/Map-{GP_Setup.stageIndex:0000}",
            Enemy_Datas.StageFactor, Enemy_Get_Datas.StageDamage)
        { Counter = "txt_hud_togo", OffersAbilities = true, KeepsStage = true },

        [PlayMode.FightBoss] = new(() => "txt_boss_name_" + GameMode.indexBoss,
            BoardID.BoardFightBoss, BoardID.BoardSelectBoss, () => $"Map_FightBosses/Map-{GameMode.indexBoss:0000}",
            () => 0.35f * GameMode.indexBoss + 0.9f + (GameMode.indexBoss / 39f + 0.18f) * GameMode.waveIndex,
            d => (1.5f * GameMode.indexBoss + 0.3f + 0.68f * GameMode.waveIndex + 1) * d / 1.5f)
        { OffersAbilities = true },

        [PlayMode.Challange] = new(() => "txt_challange_name_" + GameMode.indexChallange,
            BoardID.BoardChallange, BoardID.BoardChallange, () => $"Map_Challange/Map-{Chance.Range(0, ChallengeMaps):0000}",
            () => (0.23f * ChallengeLevel + 0.1f) * (GameMode.IsActiveChallangeMissions(StrongerEnemies) ? 2.689f : 1),
            d => (0.48f * ChallengeLevel + 0.26f) * d * (GameMode.IsActiveChallangeMissions(StrongerEnemies) ? 2.8f : 1))
        { OffersAbilities = true, KeepsStage = true },

        [PlayMode.Survival] = new(() => "txt_survival", BoardID.BoardEndless, BoardID.BoardMaps, () => "Terrains/Map-0000",
            () => 0.03f * MapController.WavesSoFar + 0.5f, d => 0.2f * d)
        { Counter = "txt_hud_kills", Chain = () => Map_Get_Datas.listMapSurvivalDatas, CanBeWon = false },

        [PlayMode.PVP] = new(() => "txt_pvp", BoardID.BoardHome, BoardID.BoardHome, () => "Terrains/Map-0000",
            () => 0.06f * MapController.WavesSoFar + 1, d => d)
        { Counter = "txt_hud_score", Chain = () => Map_Get_Datas.listMapPVPDatas, HasFreeContinue = false },
    };

    /// <summary>The row of the next or current run.</summary>
    public static RunKind Current => all[GameMode.playMode];

    /// <summary>The word beside what the display counts; null: it counts nothing.</summary>
    public string? Counter { get; private init; }

    /// <summary>The layouts that are added one by one during the run, enemies growing with each; null: a map has all of its own from the start.</summary>
    public Func<int[]>? Chain { get; private init; }
    public bool IsEndless => Chain != null;

    /// <summary>Else it goes on until the ship is lost.</summary>
    public bool CanBeWon { get; private init; } = true;
    public bool HasFreeContinue { get; private init; } = true;

    /// <summary>Whether an ability can be chosen before the start.</summary>
    public bool OffersAbilities { get; private init; }

    /// <summary>Whether the world map shows the same stage after it as before.</summary>
    public bool KeepsStage { get; private init; }

    static int ChallengeLevel => Board_Challange.GetChallangeLevel(GameMode.indexChallange);
}
