/*
 * Lets callers set the ship's animation state without knowing its controller.
 */
namespace Quorvane.Ship;

public interface IPlayerAnimation
{
    void SetStateAnimationPlayer(StateAnimationPlayer _animationState, float _timescale, bool loop);
}
