namespace Quorvane.Stage;

/// <summary>Puts the display of the battle together.</summary>
static class BattleHud
{
    public static void Build(BattleParts battle)
    {
        battle.Stage.Add<GP_UI>();
        var display = battle.Stage.Add<GP_Display>();
        display.mapParent = battle.Maps;
    }
}
