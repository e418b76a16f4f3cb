/*
 * Takes the guns of the battleship out of its picture as they are defeated and shows the explosion
 * at its end. ClearGuns delays that explosion from turn 2 on, and BossDefeat lets go of it before
 * the base class finishes.
 */
using Quorvane.Core;

namespace Quorvane.Bosses.First;

/// <summary>The clips of the battleship.</summary>
public sealed class Boss_Animation2 : TurnAnimation
{
    const int DeathExplosion = 91006;
    const float HullBreaks = 2.74f;

    static readonly string[][] gunSlots = [["Gun6", "Gun5", "Gun4"], ["Gun", "Gun2", "Gun3"], ["Gun7", "Gun8"]];

    public SceneObject? dieFx;

    /// <summary>Where the ship breaks.</summary>
    public SceneObject parentEffect = null!;

    public override void ClearGuns(int turn)
    {
        base.ClearGuns(turn);
        if (turn >= 2)
            Delay(nameof(BossDefeatEffect), HullBreaks);
    }

    public override void SetDefeat(int turn, int index)
    {
        // A turn or index without a slot is ignored, as with index 2 in the last row.
        if (turn < gunSlots.Length && index < gunSlots[turn].Length)
            skeAnim.SetArt(gunSlots[turn][index], null);
    }

    public void BossDefeatEffect()
    {
        // An effect that is already held is used again, not fetched twice.
        dieFx ??= PoolingManager.GetObject(DeathExplosion, parentEffect.Position);
        dieFx?.SetParent(parentEffect);
        dieFx?.SetActive(true);
    }

    public override void BossDefeat()
    {
        if (Exists(dieFx))
            dieFx!.SetParent(null);
        base.BossDefeat();
    }
}
