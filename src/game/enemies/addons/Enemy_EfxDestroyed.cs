using Quorvane.Core;

namespace Quorvane.Enemies;

/// <summary>The explosion of an enemy and its sound.</summary>
public sealed class Enemy_EfxDestroyed : Component
{
    const float FirstOfTwo = 0.3f;

    public AllClipName[] soundDestroy = [AllClipName.Sfx_Destroy1];

    /// <summary>Pool ids; of two the first comes three times in ten, of more each as often.</summary>
    public int[] allDestroyEffects = [91009, 91008];

    /// <summary>Whether the explosion travels with what carries the enemy.</summary>
    public bool pinEfxToParent = true;
    public float volumeSfx = 1;

    /// <summary>Whether each explosion draws its volume between two ends instead.</summary>
    public bool useRandomeVolume;
    public Vector2 rdnVolumeSfx = new(0.4f, 0.8f);

    public override void OnCreate() => Get<Enemy_Destroy>()!.onDestroyed += Explode;

    void Explode()
    {
        if (soundDestroy.Length > 0)
            AudioManager.PlayOneShot(soundDestroy[Chance.Range(0, soundDestroy.Length)],
                useRandomeVolume ? Chance.Range(rdnVolumeSfx.X, rdnVolumeSfx.Y) : volumeSfx);
        if (allDestroyEffects.Length == 0)
            return;
        var index = allDestroyEffects.Length == 2 ? Chance.Range(0f, 1f) < FirstOfTwo ? 0 : 1 : Chance.Range(0, allDestroyEffects.Length);
        var place = (Object.ChildCount > 0 ? Object.Child(0) : Object).Position;
        if (PoolingManager.GetObject(allDestroyEffects[index], place - new Vector3(0, 0, 0.5f)) is not { } effect)
            return;
        effect.SetParent(pinEfxToParent ? Parent : null);
        effect.SetActive(true);
    }
}
