namespace Quorvane.Combat;

/// <summary>Takes enemy bullets out of the air that touch it, and tells the weapon behind it what else does.</summary>
public class BulletBreaker : Component
{
    /// <summary>Shown where a bullet was; one of them by chance.</summary>
    public int[] revokeEfxIds = [91001];

    Layer mask;

    /// <summary>What counts as touched.</summary>
    public Layer layerMask
    {
        get => mask;
        set
        {
            mask = value;
            if (Get<Collider>() is { } area)
                area.Hears = value;
        }
    }

    public override void OnTriggerStay(Collider other)
    {
        var touched = other.Object;
        if ((touched.Layer & mask) == 0)
            return;
        var place = touched.Position;
        if (Hits.Revoke(touched))
            RevokeEffect(place);
        Touch(touched);
    }

    protected virtual void RevokeEffect(Vector3 position)
    {
        if (revokeEfxIds.Length > 0)
            Effects.Show(revokeEfxIds[Chance.Range(0, revokeEfxIds.Length)], position);
    }

    /// <summary>Comes in every physics step of a contact.</summary>
    protected virtual void Touch(SceneObject touched) { }
}
