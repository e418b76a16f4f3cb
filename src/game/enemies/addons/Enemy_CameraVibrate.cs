using Quorvane.Core;

namespace Quorvane.Enemies;

/// <summary>Shakes the picture at the enemy's death.</summary>
public sealed class Enemy_CameraVibrate : Component
{
    /// <summary>Steps of the shake, and how far it goes; 0: the usual way.</summary>
    public int timeVibr = 20;
    public float lvVibr;

    public override void OnCreate() => Get<Enemy_Destroy>()!.onDestroyed += () => VibrateCamera.ActionVibrateStatic(timeVibr, lvVibr);
}
