namespace Quorvane.Ship;

/// <summary>The muzzles of the two widest ships.</summary>
static class WideBarrels
{
    public static readonly Barrel[][] sets =
    [
        [new(-0.7f, 0.9f), new(0.7f, 0.9f)],
        [new(-0.7f, 0.9f), new(0, 1.6f), new(0.7f, 0.9f)],
        [new(-0.3f, 1.25f), new(0.3f, 1.25f), new(-0.9f, 0.75f, 1), new(0.9f, 0.75f, -1)],
        [new(0, 1.5f), new(0.6f, 1.1f, -1), new(-0.6f, 1.1f, 1), new(1.2f, 0.5f, -2), new(-1.2f, 0.5f, 2)],
    ];
}
