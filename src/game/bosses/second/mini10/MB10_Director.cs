namespace Quorvane.Bosses.Second;

/// <summary>The great gunship. It has no tricks: it circles with all its guns on until it falls.</summary>
public sealed class MB10_Director : HunterDirector
{
    public SceneObject[] allGunAttacks = [];

    protected override bool HasFixedTrack => false;

    protected override void StartFight() => Switch(allGunAttacks, true);
    protected override void StopGuns() => Switch(allGunAttacks, false);
}
