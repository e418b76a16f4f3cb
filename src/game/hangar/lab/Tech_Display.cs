using Quorvane.Core;
using Quorvane.Data;

namespace Quorvane.Hangar;

/// <summary>The texts about the chosen stat and the chosen one of its abilities.</summary>
public sealed class Tech_Display : Component
{
    public Label textName = null!, textLevel = null!, textDescr = null!, textAbiName = null!, textAbiInfo = null!;

    public void SetStatAllInfo(int stat)
    {
        textName.SetText("txt_techstat_label_" + stat);
        SetStatLvAndInfo(stat);
    }

    public void SetStatLvAndInfo(int stat)
    {
        textLevel.SetText("Lvl." + Tech_Datas.GetStringStatLevel(stat));
        textDescr.SetText("txt_techstat_desc_" + stat);
    }

    public void SetStatAbiAllInfo(int stat, int ability)
    {
        textAbiName.SetText(Tech_Datas.GetStringAbiName(stat, ability, Tech_Ability_Data.All));
        textAbiInfo.SetText(Tech_Datas.GetStringAbiInfo(stat, ability, Tech_Ability_Data.All));
    }
}
