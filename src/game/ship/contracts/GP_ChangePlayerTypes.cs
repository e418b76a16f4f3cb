/*
 * Looks up IPlayerTypes from the given object at Init and forwards changes to it; without one, a
 * request does nothing and its callback isn't called.
 */
namespace Quorvane.Ship;

/// <summary>The stage's hold on the ship's changes.</summary>
public sealed class GP_ChangePlayerTypes
{
    IPlayerTypes? playerTypes;

    public void Init(SceneObject _player) => playerTypes = _player.GetInParents<IPlayerTypes>();
    public void OnChangePlayerTypes(bool _holdPlayer, Action? _transformed) => playerTypes?.ChangePlayerTypes(_holdPlayer, _transformed);
}
