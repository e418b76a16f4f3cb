using Quorvane.Data;
using Quorvane.Enemies;

namespace Quorvane.Campaign;

/// <summary>Which stages hold a boss, as their wave layouts say.</summary>
static class StageKinds
{
    const int FirstMiniBoss = 7000, FirstBoss = 9000;

    public static StageType Of(int stage)
    {
        var kind = StageType.Normal;
        foreach (var layout in Map_Get_Datas.listMapDatas[stage])
            kind = (StageType)Math.Max((int)kind, (int)Holds(layout));
        return kind;
    }

    // Some bosses wait in layouts among the common waves.
    static StageType Holds(int layout) => layout switch
    {
        53 or 193 or >= FirstBoss => StageType.Boss,
        66 or 89 or 194 or >= FirstMiniBoss => StageType.MiniBoss,
        _ => StageType.Normal,
    };
}
