/*
 * Plays a change of figures as one routine of 0.9 seconds: the old one folds for 0.5, the new one
 * appears under a pooled flash, and the old one is switched off 0.2 later. A new call first stops
 * a change under way and gives back its flash.
 */
using Quorvane.Core;

namespace Quorvane.Ship;

/// <summary>Lets one figure of a ship turn into another, for the eye alone and in real time.</summary>
public sealed class Player_Animations : Component
{
    const int Flash = 90001;

    SceneObject? fxChangePlayer;
    Routine changePlayerCoroutine;

    public void DoChangePlayer(SceneObject playerOld, SceneObject playerNew)
    {
        changePlayerCoroutine.Stop();
        PoolFlash();
        changePlayerCoroutine = StartRoutine(Change(playerOld.GetInChildren<Animator>(true)!, playerNew.GetInChildren<Animator>(true)!));
    }

    IEnumerable<Wait> Change(Animator playerOldAnimation, Animator playerNewAnimation)
    {
        playerOldAnimation.Set(0, "TransformOut");
        yield return Wait.RealSeconds(0.5f);
        playerNewAnimation.SetActive(true);
        // If the pool has no flash to give, the change goes on without it.
        if ((fxChangePlayer = PoolingManager.GetObject(Flash)) is { } flash)
        {
            flash.SetParent(playerNewAnimation.Parent);
            flash.LocalPosition = playerNewAnimation.LocalPosition;
            flash.SetActive(true);
        }
        playerNewAnimation.Set(0, "TransformIn");
        yield return Wait.RealSeconds(0.2f);
        playerOldAnimation.SetActive(false);
        yield return Wait.RealSeconds(0.2f);
        PoolFlash();
    }

    void PoolFlash()
    {
        PoolingManager.PoolObject(fxChangePlayer);
        // Forgotten once given back, so a later call cannot pool a flash that someone else uses.
        fxChangePlayer = null;
    }
}
