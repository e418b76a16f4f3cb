/*
 * Passes events of the stomper's clips on to callbacks, most of which Boss7_Director sets in
 * Appear, while dieFx is set in its OnCreate. An event without a callback does nothing.
 */
using Quorvane.Core;

namespace Quorvane.Bosses.Second;

/// <summary>Tells the director of the stomper where its clips are, and shakes the picture when it lands.</summary>
public sealed class Boss7_AnimationEvents : BossClips
{
    const int LandingSteps = 15;
    const float LandingForce = 0.1f;

    public Action? dieFx, onJumpDown, onJumpStart, onJumpEnded, onStompingLeft, onStompingRight, onMixDone;

    public void OnDieFx() => dieFx?.Invoke();
    /// <summary>
    /// Shakes the picture without telling the director, so the entrance doesn't touch jumpState.
    /// </summary>
    public void OnJumpAppear() => VibrateCamera.ActionVibrateStatic(LandingSteps, LandingForce);
    public void OnJumpStart() => onJumpStart?.Invoke();

    public void OnJumpDown()
    {
        VibrateCamera.ActionVibrateStatic(LandingSteps, LandingForce);
        onJumpDown?.Invoke();
    }

    public void OnJumpEnded() => onJumpEnded?.Invoke();
    public void OnStompingLeft() => onStompingLeft?.Invoke();
    public void OnStompingRight() => onStompingRight?.Invoke();
    public void OnMixDone() => onMixDone?.Invoke();
}
