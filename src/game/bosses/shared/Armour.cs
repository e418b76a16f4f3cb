using Quorvane.Core;

namespace Quorvane.Bosses;

/// <summary>Plates that burst off a boss one by one as it is worn down.</summary>
public sealed class Armour : Component
{
    /// <summary>In the order in which they go.</summary>
    public SceneObject[] lids = [];

    /// <summary>What each of them leaves open.</summary>
    public SceneObject[] wounds = [];

    /// <summary>Whose hit points count; without it those of the boss itself.</summary>
    public SceneObject? worn;

    int gone;

    public override void OnCreate() => worn ??= Object;

    public override void OnFrame()
    {
        if (gone == lids.Length || !worn!.ActiveSelf || worn.Get<IHealth>() is not { } health
            || health.GetCurrentHealth() / health.GetStartHealth() > 1 - (gone + 1f) / (lids.Length + 1))
            return;
        if (gone < wounds.Length)
            wounds[gone].SetActive(true);
        var lid = lids[gone++];
        Debris.Throw(lid);
        lid.SetActive(false);
        AudioManager.PlayOneShot(AllClipName.Sfx_Destroy6);
        VibrateCamera.ActionVibrateStatic(20, 0.12f);
    }
}
