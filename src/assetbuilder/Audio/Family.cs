namespace Quorvane.AssetBuilder.Audio;

/// <summary>
/// Sounds of one purpose share their loudness (dB over the loudest 100 ms) and how many copies may overlap. Those that come in heaps
/// have a lower peak, or they would add up to more than the speakers can play.
/// </summary>
sealed record Family(string Name, double Level, int Limit, double Peak = -1)
{
    public const double MusicLevel = -20;

    public static readonly Family[] All =
    [
        new("shot", -24, 3), new("gun", -20, 3, -10), new("foe", -23, 4, -12),
        new("boom1", -18, 5, -11), new("boom2", -15, 3, -9), new("boom3", -12, 2, -7),
        new("loop", -22, 3), new("pickup", -20, 4), new("alarm", -15, 100),
        new("ship", -18, 2), new("click", -24, 3), new("jingle", -16, 100),
    ];

    public bool Loops => Name == "loop";

    public static Family? Find(string name) => Array.Find(All, family => family.Name == name);
}
