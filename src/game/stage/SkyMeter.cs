using Quorvane.Combat;
using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Enemies;

namespace Quorvane.Stage;

/// <summary>
/// Measures for the program's report how much there is to fight: enemies, their bullets and hazards in the picture.
/// Speed boosts, lessons, the entrances of bosses and the calm after the last enemy are left out.
/// </summary>
public sealed class SkyMeter : Component
{
    const int Every = 6, Few = 3;

    readonly List<Collider> found = [];
    readonly HashSet<SceneObject> seen = [];

    /// <summary>Bosses that have been open to shots.</summary>
    readonly HashSet<SceneObject> entered = [];

    // Seconds since the last look, and of the empty sky so far. Only the next enemy tells that this was not the final calm.
    float passed, quiet;

    public override void OnLate()
    {
        if (GP_States.gameState != GameState.Playing || GP_Tutorials.AsksForChange || MapController.Instance is { bootsFast: true })
            return;
        passed += Time.Delta;
        if (Time.Frame % Every != 0)
            return;
        var count = Count();
        if (!IsBossEntering())
            Note(count, passed);
        passed = 0;
    }

    void Note(int count, float seconds)
    {
        if (count == 0)
        {
            quiet += seconds;
            return;
        }
        var figures = RunFigures.Current;
        figures.QuietSeconds = MathF.Max(figures.QuietSeconds, quiet);
        figures.PlaySeconds += quiet + seconds;
        figures.ThinSeconds += quiet + (count < Few ? seconds : 0);
        quiet = 0;
    }

    int Count()
    {
        seen.Clear();
        found.Clear();
        Physics.AllInBox(Field.Middle, Field.Size, 0, Layer.Bullet | Layer.Enemy | Layer.Default, found);
        foreach (var one in found)
            if (Threats.Includes(one))
                seen.Add(one.GetInParents<Enemy_Controller>()?.Object ?? one.Object);
        foreach (var enemy in GP_Datas.Instance.listActiveEnemies)
            if (Exists(enemy) && enemy.ActiveInTree && Field.Holds(enemy.Position))
                seen.Add(enemy);
        foreach (var beam in BeamLine.Lit)
            if (beam.isEnemy)
                seen.Add(beam.Object);
        return seen.Count;
    }

    bool IsBossEntering()
    {
        foreach (var enemy in GP_Datas.Instance.listActiveEnemies)
        {
            if (!Exists(enemy) || entered.Contains(enemy) || !EnemyIds.IsBossOrMiniBoss(enemy.Get<IPooling>()?.GetID() ?? 0))
                continue;
            if (!IsOpen(enemy))
                return true;
            entered.Add(enemy);
        }
        return false;
    }

    bool IsOpen(SceneObject boss)
    {
        foreach (var one in found)
            for (var part = one.Object; one.Object.Layer == Layer.Enemy && part != null; part = part.Parent)
                if (part == boss)
                    return true;
        return false;
    }
}
