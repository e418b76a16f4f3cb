namespace Quorvane.Data;

/// <summary>The bands of pool ids, which say what kind of enemy one is. Parts of bosses have id 0.</summary>
public static class EnemyIds
{
    /// <summary>Where each band begins. Giants, mini-bosses and bosses count from the id after it.</summary>
    public const int Small = 30000, Heavy = 31000, Giants = 36000, MiniBosses = 37000, Specials = 38000, Bosses = 39000, End = 40000;

    /// <summary>The giant that can be flown through.</summary>
    public const int HarmlessGiant = Giants + 1;

    public static bool IsMiniBoss(int id) => id is > MiniBosses and < Specials;
    public static bool IsBoss(int id) => id is > Bosses and < End;
    public static bool IsBossOrMiniBoss(int id) => IsBoss(id) || IsMiniBoss(id);

    /// <summary>Whether a ship that rams it destroys it.</summary>
    public static bool CanBeRammed(int id) => id is >= 1 and < MiniBosses;
}
