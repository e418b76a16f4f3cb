/*
 * Gathers the children its object has at creation and, once enabled, runs an endless routine that
 * waits one to three real seconds, picks a child at random and places a pooled effect there.
 */
using Quorvane.Core;

namespace Quorvane.Shell;

/// <summary>Lets something explode every few seconds, at one of its children.</summary>
public sealed class ExplosiveSpawner : Component
{
    const int Explosion = 91007;
    const float Size = 0.3f;

    readonly List<SceneObject> posSpawns = [];

    public override void OnCreate()
    {
        // Read once, so the children must be in place before this component is created.
        for (var i = 0; i < Object.ChildCount; i++)
            posSpawns.Add(Object.Child(i));
    }

    public override void OnEnable() => StartRoutine(Spawn());

    static void CallEffect(Vector3 position)
    {
        // When the pool gives nothing, this round is skipped and the routine goes on to its next
        // wait.
        if (PoolingManager.GetObject(Explosion, position.X, position.Y, position.Z) is not { } explosion)
            return;
        explosion.Scale = new Vector2(Size);
        explosion.SetActive(true);
    }

    IEnumerable<Wait> Spawn()
    {
        while (true)
        {
            yield return Wait.RealSeconds(Chance.Range(1f, 3));
            CallEffect(posSpawns[Chance.Range(0, posSpawns.Count)].Position - new Vector3(0, 0, 0.5f));
        }
    }
}
