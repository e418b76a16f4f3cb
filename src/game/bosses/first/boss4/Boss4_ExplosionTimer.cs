using Quorvane.Core;

namespace Quorvane.Bosses.First;

/// <summary>Some time after it is switched on, something blows up here and stays, such as a fire.</summary>
public sealed class Boss4_ExplosionTimer : Component
{
    const float Earliest = 0.5f, Latest = 8;

    public SceneObject effObject = null!;

    public override void OnEnable() => Delay(nameof(ActiveEffect), Chance.Range(Earliest, Latest));
    public override void OnDisable() => CancelDelayed();

    public void ActiveEffect()
    {
        AudioManager.PlayOneShot(AllClipName.Sfx_Destroy6);
        effObject.SetActive(true);
    }
}
