using Quorvane.Combat;
using Quorvane.Core;

namespace Quorvane.Bosses.First;

/// <summary>Explodes some time after it is switched on: at once, at a fixed time, or by chance when that is below 0.</summary>
public sealed class Boss4_ExplosionTimer2 : Component
{
    public int idFx = 91003;
    public float fixedTime = -1, timeMin = 0.5f, timeMax = 6.8f;

    public override void OnEnable()
    {
        if (fixedTime == 0)
            ActiveEffect();
        else
            Delay(nameof(ActiveEffect), fixedTime > 0 ? fixedTime : Chance.Range(timeMin, timeMax));
    }

    public override void OnDisable() => CancelDelayed();

    public void ActiveEffect()
    {
        AudioManager.PlayOneShot(AllClipName.Sfx_Destroy6);
        Effects.Show(idFx, Position - new Vector3(0, 0, 1));
    }
}
