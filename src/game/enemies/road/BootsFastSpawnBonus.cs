namespace Quorvane.Enemies;

/// <summary>A pattern of coins for a speed boost, laid out from its lowest row up, ten in a frame.</summary>
public sealed class BootsFastSpawnBonus : Component
{
    const int PerFrame = 10;
    const float Sinking = 0.3f;

    /// <summary>How often it is picked, compared with the others.</summary>
    public int seed = 1;

    BootsFastNodeBonus[] nodeBonus = [];

    public override void OnCreate()
    {
        var found = new List<BootsFastNodeBonus>();
        Object.GetAll(found);
        nodeBonus = [.. found];
        Array.Sort(nodeBonus, (a, b) => a.Position.Y != b.Position.Y ? a.Position.Y.CompareTo(b.Position.Y) : a.Position.X.CompareTo(b.Position.X));
    }

    public void Action() => StartRoutine(LayOut());

    public void StopAction()
    {
        StopRoutines();
        foreach (var node in nodeBonus)
            node.DestroyBonus();
    }

    IEnumerable<Wait> LayOut()
    {
        var offset = Vector3.Zero;
        for (var i = 0; i < nodeBonus.Length; i++)
        {
            if (i > 0 && i % PerFrame == 0)
            {
                offset.Y -= Sinking * Time.Scale;
                yield return Wait.Frame;
            }
            nodeBonus[i].Spawn(offset);
        }
    }
}
