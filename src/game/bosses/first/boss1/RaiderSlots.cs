namespace Quorvane.Bosses.First;

/// <summary>Breaks wings, shields and the long gun off a raider. It sits beside the animator of the body.</summary>
public sealed class RaiderSlots : Component
{
    public const int Wings = 4, Shields = 2;

    // A broken wing takes its gun and the cover of the gun with it.
    static readonly (string Wing, string Art, string Gun, string Cover)[] wings =
    [
        ("Wing1.11", "bosses/1/wing", "Gun2", "Wing1.2"), ("Wing1.16", "bosses/1/tail", "Gun3", "Wing1.4"),
        ("Wing1.15", "bosses/1/tail", "Gun4", "Wing1.3"), ("Wing1.7", "bosses/1/wing", "Gun", "Wing1.1"),
    ];
    static readonly string[] shields = ["Shield2", "Shield"];

    Animator Skeleton => Get<Animator>()!;

    public void SetAttachmentDefeatGun1(int index)
    {
        if (index is < 0 or >= Wings)
            return;
        var (wing, art, gun, cover) = wings[index];
        Debris.Throw(Skeleton.Part(wing), art + "-off");
        Skeleton.SetArt(wing, art + "-torn");
        BreakOff(gun);
        BreakOff(cover);
    }

    public void SetAttachmentDefeatShields(int index)
    {
        if (index is >= 0 and < Shields)
            BreakOff(shields[index]);
    }

    public void SetAttachmentDefeatBigGun() => BreakOff("BigGun");

    void BreakOff(string slot)
    {
        Debris.Throw(Skeleton.Part(slot));
        Skeleton.SetArt(slot, null);
    }
}
