using Quorvane.Campaign;
using Quorvane.Core;
using Quorvane.Stage;

namespace Quorvane.Data;

/// <summary>How enemies scale with the run: damage, hit points and speed.</summary>
public static class Enemy_Get_Datas
{
    const float Indestructible = 1e8f;

    static readonly Dictionary<int, float> AllStartHealthPointEnemies = new()
    {
        [30000] = 2400, [30001] = 8000, [30002] = 5000, [30003] = 650, [30004] = 15000,
        [30005] = 30000, [30006] = 68000, [30007] = 18000, [30008] = 80000, [30009] = 9000,
        [30010] = 68888, [30011] = 4800, [30012] = 5800, [30013] = 62000, [30014] = 88800,
        [30015] = 19800, [30016] = 19800, [30017] = 2400, [30018] = 32000, [30019] = 2400,
        [30020] = 55000, [30021] = 1000, [30022] = 12500, [30023] = 15000, [30024] = 1500,
        [30025] = 40000, [30026] = 22000, [30027] = 35000, [30028] = 130000, [30029] = 10000,
        [30030] = 7150, [30031] = 20000, [30032] = 20000, [30033] = Indestructible, [30034] = Indestructible,
        [30035] = Indestructible, [30036] = Indestructible, [30037] = Indestructible, [30038] = 15500, [30039] = 300000,
        [30040] = 255500, [30041] = Indestructible, [30042] = Indestructible, [30043] = Indestructible, [30044] = Indestructible,
        [30045] = Indestructible, [30046] = Indestructible, [30047] = Indestructible, [30048] = Indestructible, [30049] = Indestructible,
        [30050] = Indestructible, [30051] = Indestructible, [30052] = Indestructible, [30053] = Indestructible, [30054] = Indestructible,
        [30055] = Indestructible, [30056] = Indestructible, [30057] = Indestructible, [30058] = 1500, [30059] = 12000,
        [31002] = 20000, [31003] = 22000, [31004] = 31000, [31005] = 40000, [31006] = 32000,
        [31007] = 48000, [31008] = 53000, [31009] = 58000, [31010] = 15000, [31011] = 160000,
        [31012] = 186000, [31013] = 58000, [31014] = 86000, [31015] = 75000, [31016] = 48000,
        [31017] = 15000, [31018] = 25000, [31019] = 15000, [33002] = 36000, [33003] = 48000,
        [33004] = 48000, [33005] = 28000, [34001] = 2500, [34002] = 3500, [34003] = 20000,
        [34004] = 20000, [36001] = 500000, [36002] = 560000, [36003] = 400000, [36004] = 480000,
        [38001] = 7200,
    };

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
