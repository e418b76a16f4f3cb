using Quorvane.Enemies;

namespace Quorvane.Bosses;

/// <summary>Sends the hull down in pieces when the boss is defeated.</summary>
public sealed class BreaksApart : Component
{
    /// <summary>Hidden until then.</summary>
    public SceneObject[] pieces = [];

    public override void OnCreate() => Get<Enemy_Destroy>()!.onDestroyed += Break;

    void Break()
    {
        foreach (var piece in pieces)
        {
            piece.SetActive(true);
            Debris.Throw(piece);
        }
    }
}
