using Quorvane.Stage;

namespace Quorvane.Ship;

/// <summary>The stage's hold on how the ship leans. During a change the ship moves by itself.</summary>
public sealed class GP_StateAnimPlayer
{
    IPlayerAnimation? animationPlayer;

    public void Init(SceneObject _player) => animationPlayer = _player.GetInParents<IPlayerAnimation>();

    public void SetStateAnimationPlayer(StateAnimationPlayer state, float timescale, bool loop)
    {
        if (!GP_Datas.Instance.isTransforming)
            animationPlayer?.SetStateAnimationPlayer(state, timescale, loop);
    }
}
