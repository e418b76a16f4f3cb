using Quorvane.Core;

namespace Quorvane.Bosses.Second;

/// <summary>
/// The lids over the hearths of the furnace chain. They burst off one by one as it is worn down, and each hearth that
/// burns in the open drives it faster.
/// </summary>
public sealed class ChainArmour : Component
{
    /// <summary>In the order in which they go.</summary>
    public SceneObject[] lids = [];

    /// <summary>Units a second that the chain gains with each.</summary>
    public float haste = 0.2f;

    IHealth health = null!;
    MB9_Director director = null!;
    int gone;

    public override void OnCreate()
    {
        health = Get<IHealth>()!;
        director = Get<MB9_Director>()!;
    }

    public override void OnFrame()
    {
        if (gone == lids.Length || health.GetCurrentHealth() / health.GetStartHealth() > 1 - (gone + 1f) / (lids.Length + 1))
            return;
        var lid = lids[gone++];
        Debris.Throw(lid);
        lid.SetActive(false);
        director.speed += haste;
        AudioManager.PlayOneShot(AllClipName.Sfx_Destroy6);
        VibrateCamera.ActionVibrateStatic(20, 0.12f);
    }
}
