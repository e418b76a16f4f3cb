namespace Quorvane.Core;

/// <summary>All screens.</summary>
public enum BoardID
{
    None = 0,
    BoardHome = 1,
    BoardUpgrades = 2, // tech lab
    BoardPlayers = 3,
    BoardDrones = 4,
    BoardMaps = 5,
    BoardStage = 6,
    BoardPause = 7,
    BoardEndgame = 8,
    BoardReborn = 9,
    BoardDevices = 10,
    BoardFusion = 11,
    BoardSettings = 12,
    BoardShopEnergy = 13,
    BoardCards = 14,
    BoardDropItems = 15, // battle items and droids
    BoardQuest = 16,
    BoardShopBig = 17,
    BoardQuestRewards = 18,
    BoardBattlePass = 19,
    BoardSelectBoss = 20,
    BoardFightBoss = 21,
    BoardBeginPlay = 22,
    BoardVip = 23,
    BoardLogIn = 24, // gift board
    BoardChallange = 25,
    BoardEndless = 26, // survival lobby
    BoardTournament = 27,

    // No button leads to these; the command line and the gallery open them.
    BoardDroids = 100,
    BoardLabPanel = 101,
}
