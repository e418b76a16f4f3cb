namespace Quorvane.Enemies;

/// <summary>Switches the colliders of an enemy on and off together.</summary>
public sealed class Enemy_Physics : Component
{
    /// <summary>Takes all colliders of the object when it is created; without it the list is the template's.</summary>
    public bool autoCacheColliders;
    public Collider[]? allColliders;

    public override void OnCreate()
    {
        if (!autoCacheColliders)
            return;
        var found = new List<Collider>();
        Object.GetAll(found, true);
        allColliders = [.. found];
    }

    public void SetInvisible(bool invisible)
    {
        for (var i = (allColliders?.Length ?? 0) - 1; i >= 0; i--)
            allColliders![i].Enabled = !invisible;
    }
}
