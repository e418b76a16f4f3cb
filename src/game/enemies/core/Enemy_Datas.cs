using Quorvane.Campaign;
using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Stage;

namespace Quorvane.Enemies;

/// <summary>Hit points and flags of one appearance.</summary>
public sealed class Enemy_Datas : Component
{
    // Up to which stage index which growth per stage holds.
    static readonly (int Below, float Growth)[] growths =
        [(12, 0.005f), (21, 0.0065f), (30, 0.0086f), (39, 0.015f), (48, 0.022f), (55, 0.033f), (61, 0.046f),
         (71, 0.06f), (81, 0.08f), (91, 0.1f), (101, 0.125f), (111, 0.15f), (121, 0.18f), (131, 0.21f), (141, 0.25f)];

    /// <summary>Base hit points of those that the balance table doesn't know.</summary>
    public float StartHealthPoint;

    public float StartHpPoint, CurrentHealthPoint;
    public bool IsAlive, IsInvisible;

    /// <summary>Written by spawners; an appearance doesn't reset it.</summary>
    public bool IsBringItems;

    /// <summary>Whether the enemy is in the picture, and so may fire and be hurt.</summary>
    public bool IsCaAttack = true;

    public void Init()
    {
        var points = Enemy_Get_Datas.GetStartHealthPoint(Get<IPooling>()?.GetID() ?? 0);
        if (points == 0)
            points = StartHealthPoint;
        StartHpPoint = Scenes.Name == "Home" ? points : points * RunKind.Current.Health();
        IsAlive = true;
        IsInvisible = false;
        CurrentHealthPoint = StartHpPoint;
    }

    /// <summary>How much tougher enemies are in the current stage.</summary>
    internal static float StageFactor()
    {
        var x = Growth(GP_Setup.stageIndex) * GP_Setup.stageIndex;
        return Stage_Datas.ModeCurrent switch
        {
            0 => x + 0.3f,
            1 => (x + 0.68f) * 1.2f + 0.3f,
            _ => ((x + 0.89f) * 2.5f + 0.3f) * 0.5f,
        };
    }

    static float Growth(int stage)
    {
        foreach (var (below, growth) in growths)
            if (stage < below)
                return growth;
        return 0.3f;
    }
}
