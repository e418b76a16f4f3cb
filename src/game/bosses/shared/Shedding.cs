namespace Quorvane.Bosses;

/// <summary>Throws parts of a boss off when a clip switches it on, and shows what was hidden below them.</summary>
public sealed class Shedding : Component
{
    public SceneObject[] pieces = [], below = [];

    public override void OnEnable()
    {
        foreach (var piece in pieces)
        {
            Debris.Throw(piece);
            piece.SetActive(false);
        }
        foreach (var part in below)
            part.SetActive(true);
    }
}
