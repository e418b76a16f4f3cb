using System.Linq;
using Quorvane.Campaign;
using Quorvane.Core;
using Quorvane.Enemies;
using Quorvane.Stage;

namespace Quorvane.Data;

/// <summary>How enemies scale with the run: damage, hit points and speed.</summary>
public static class Enemy_Get_Datas
{
    static readonly Dictionary<int, float> AllStartHealthPointEnemies =
        Cast.All.Where(kind => kind.Health > 0).ToDictionary(kind => kind.Id, kind => kind.Health);

    /// <summary>Counts who has asked for <see cref="speedMovement"/>. Every scene load starts it anew.</summary>
    public static int numberObjGetSpeed;

    /// <summary>The speed factor of enemies. Every reading makes the next one faster, until it has more than doubled.</summary>
    public static float speedMovement
    {
        get
        {
            var speed = 0.8f + 0.01f * numberObjGetSpeed;
            if (speed < 1.8f)
                numberObjGetSpeed++;
            return speed;
        }
    }

    public static float speedSpawnEnemy => 0.5f;

    /// <summary>Base hit points of an enemy; 0 for those that bring their own.</summary>
    public static float GetStartHealthPoint(int id)
    {
        if (AllStartHealthPointEnemies.TryGetValue(id, out var points))
            return points;
        Log.Message($"Chua co du lieu hp cua: {id}");
        return 0;
    }

    /// <summary>The damage that an enemy weapon with base damage <paramref name="d"/> deals in the current run.</summary>
    public static float GetDamagePowered(float d) => RunKind.Current.Damage(d);

    internal static float StageDamage(float d)
    {
        var (stage, mode) = (GP_Setup.stageIndex, Stage_Datas.ModeCurrent);
        float a;
        if (stage <= 15)
            a = 0.1f * stage;
        else if (stage <= 60)
        {
            a = 1.335f + 0.17f * (stage - 15);
            if (stage >= 30)
                a *= 1 - 0.012f * (stage - 30);
        }
        else
            a = 5.69f + 0.0125f * (stage - 60);

        if (mode == 2)
            a = (stage < 15 ? a + 2 : a * 1.5f * 1.689f) * 1.5f;
        else if (mode == 1 && stage >= 19)
            return (1.5f * a + 0.3f) * d / 1.5f;
        else if (mode == 1)
            a++;

        var damage = (a + 0.3f) * d;
        return stage < 3 ? damage / 3.9f : stage < 8 ? damage / 3 : stage < 16 ? damage * 0.5f : damage / 1.5f;
    }

    [Registers]
    static void Register() => LoadingManager.Leaving += ResetStatics;

    [ProcessReset]
    static void ResetStatics() => numberObjGetSpeed = 0;
}
