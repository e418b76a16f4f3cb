namespace Quorvane.Ship;

public interface IPlayerTypes
{
    /// <param name="_holdPlayer">Whether the ship in front only transforms, instead of making room for the other one.</param>
    /// <param name="_transformed">Called once, when the change is complete; never when something breaks it off.</param>
    void ChangePlayerTypes(bool _holdPlayer, Action? _transformed);
}
