using Quorvane.Core;
using Quorvane.Data;

namespace Quorvane.Hangar;

/// <summary>The texts about the chosen stat and the chosen one of its abilities.</summary>
public sealed class Tech_Display : Component
{
    public Label textName = null!, textLevel = null!, textDescr = null!, textValue = null!, textAbiName = null!, textAbiInfo = null!;

    /// <summary>What parts the present value from the next.</summary>
    public string between = "     ";

    public void SetStatAllInfo(int stat)
    {
        textName.SetText("txt_techstat_label_" + stat);
        SetStatLvAndInfo(stat);
    }

    public void SetStatLvAndInfo(int stat)
    {
        var points = Tech_Datas.GetTechStatPoints(stat);
        var now = LanguageManager.GetText("txt_techvalue_now", Value(stat, points));
        var next = LanguageManager.GetText("txt_techvalue_next", Value(stat, points + 1));
        textValue.SetText(LabRules.IsLabComplete && LabRules.IsFull(stat) ? now : $"{now}{between}<color=#5FE84A>{next}</color>");
        textLevel.SetText("Lvl." + Tech_Datas.GetStringStatLevel(stat));
        textDescr.SetText("txt_techstat_desc_" + stat);
    }

    public void SetStatAbiAllInfo(int stat, int ability)
    {
        textAbiName.SetText(Tech_Datas.GetStringAbiName(stat, ability, Tech_Ability_Data.All));
        textAbiInfo.SetText(Tech_Datas.GetStringAbiInfo(stat, ability, Tech_Ability_Data.All));
    }

    // Health and the damage of talents are the same for all ships; the rest differs from ship to ship, so only its gain can be named.
    static string Value(int stat, int points)
    {
        var gain = Player_Get_Datas.GetStatGain(stat, points);
        if (Player_Get_Datas.GetTalentStartDamage(stat) is > 0 and var damage)
            return LanguageManager.GetText("txt_techvalue_damage", $"{damage * (1 + gain):0}");
        return stat == TechStat.Health ? $"{Player_Get_Datas.StartHp * (1 + gain):0}" : $"+{gain * 100:0}%";
    }
}
