using Quorvane.Core;
using Quorvane.Enemies;

namespace Quorvane.Bosses;

/// <summary>Base of the mini-bosses that sink in from above, circle over the field, and fall out of the air in the end.</summary>
public abstract class PathDirector : BossDirector
{
    public Enemy_Movement moveScript = null!;
    public Trellmark path = null!;
    public RotorHull hull = null!;

    /// <summary>Switched on when it begins to fall.</summary>
    public SceneObject[] fires = [];

    protected void StartDying()
    {
        StopRoutines();
        StartRoutine(Die());
    }

    IEnumerable<Wait> Die()
    {
        moveScript.StopMove();
        hull.Fall();
        Switch(fires, true);
        yield return BlowUp(Position - new Vector3(0, 0, 1));
        AudioManager.PlayOneShot(AllClipName.Sfx_Destroy6);
        VibrateCamera.ActionVibrateStatic(30, 0.2f);
        parentDestroy.OnDefeated(pool: true);
        parentDestroy.OnBusrtItems();
    }
}
