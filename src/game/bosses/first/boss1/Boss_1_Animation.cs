using Quorvane.Combat;
using Quorvane.Core;

namespace Quorvane.Bosses.First;

/// <summary>The clips of the older raider, which loses a wing with each of its guns.</summary>
public sealed class Boss_1_Animation : TurnAnimation
{
    const int DeathExplosion = 91006;

    /// <summary>Its body, which hurts whoever touches it.</summary>
    public Collider hitCol = null!;
    public RaiderSlots slots = null!;

    public void ActiveBox(bool on) => hitCol.Enabled = on;

    public override void ClearGuns(int turn)
    {
        VibrateCamera.ActionVibrateStatic(15, 0.1f);
        if (turn >= 2 || turn == 0 && bossLevel == BossLevel.TwoAttackTurn)
            ActiveBox(false);
        base.ClearGuns(turn);
        if (turn < 2)
            return;
        VibrateCamera.ActionVibrateStatic(200, 0.1f);
        Effects.Show(DeathExplosion, Position - new Vector3(0, 0, 0.5f));
    }

    public override void SetDefeat(int turn, int index)
    {
        if (turn == 0)
            slots.SetAttachmentDefeatGun1(index);
        else if (turn == 1)
            slots.SetAttachmentDefeatShields(index);
    }
}
