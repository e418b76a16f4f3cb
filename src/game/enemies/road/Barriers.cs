/*
 * Shuffles the children of its object over the places they already hold.
 */
namespace Quorvane.Enemies;

/// <summary>Lets the parts of a row change places by chance.</summary>
public sealed class Barriers : Component
{
    public void RandomChild()
    {
        var places = new Vector3[Object.ChildCount];
        for (var i = 0; i < places.Length; i++)
            places[i] = Object.Child(i).LocalPosition;
        for (var slot = 0; slot < places.Length; slot++)
        {
            // Drawn only from this slot up: those below are settled, and the new sibling index
            // keeps them out of later draws.
            var drawn = Object.Child(Chance.Range(slot, places.Length));
            (drawn.SiblingIndex, drawn.LocalPosition) = (slot, places[slot]);
        }
    }
}
