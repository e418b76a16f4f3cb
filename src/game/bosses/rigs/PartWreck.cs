using Quorvane.Combat;
using Quorvane.Core;

namespace Quorvane.Bosses;

/// <summary>What is left of a part with hit points of its own: an explosion, and the wreck of its gun where it stood.</summary>
public sealed class PartWreck : Component
{
    const int Explosion = 91009;

    /// <summary>The drawing of the wreck; without one nothing stays.</summary>
    public string? art;

    /// <summary>What is thrown off with it, and what stops working.</summary>
    public SceneObject[] breaksOff = [];

    /// <summary>What is switched on in its place.</summary>
    public SceneObject[] leaves = [];

    bool listens;

    public override void OnEnable()
    {
        // A part that was only switched off and on again has not forgotten.
        if (listens)
            return;
        listens = true;
        Get<IAlive>()!.SetDieCallback(OnDied);
    }

    void OnDied(SceneObject part)
    {
        listens = false;
        Effects.Show(Explosion, part.Position - new Vector3(0, 0, 0.5f));
        foreach (var piece in breaksOff)
        {
            Debris.Throw(piece);
            piece.SetActive(false);
        }
        foreach (var left in leaves)
            left.SetActive(true);
        if (string.IsNullOrEmpty(art) || part.Parent == null)
            return;
        var wreck = new SceneObject("wreck", part.Parent) { LocalPosition = part.LocalPosition, LocalAngle = part.LocalAngle, Scale = part.Scale };
        wreck.Layer = Layer.Default;
        var picture = wreck.Add<Sprite>();
        picture.Art = Assets.Get<Art>(art);
        picture.Order = part.GetInChildren<Sprite>(true)?.Order ?? 0;
        wreck.Add<Smoulder>();
    }
}
