/*
 * Handles the tentacles of the first two phases, through two endless routines that take turns in
 * the same field, spawnTentacle. SpawnTentacle keeps up to three growing at free places, and each
 * reports its death to OnTentacleDie, which frees the place again. SpawnTentacle2 instead sends
 * strikers to where the ship is and keeps no record of them, so KillTentacles does not reach
 * those.
 */
using System.Linq;
using Quorvane.Combat;
using Quorvane.Core;
using Quorvane.Stage;

namespace Quorvane.Bosses.First;

/// <summary>The tentacles around the head.</summary>
public sealed partial class Boss11_Director
{
    const int GrowingTentacle = 90045, StrikingTentacle = 90046, TentacleExplosion = 91009;
    const int MostTentacles = 3;
    const float GrowPause = 3, CheckPause = 0.2f, StrikePause = 4, StrikeHeight = 1.5f, StrikeSide = 2, EndOfAll = 10_000_000;

    /// <summary>Where they grow; there must be a free place while fewer than three live.</summary>
    public SceneObject[] allPointsTentacle = [];

    /// <summary>Those that live or are dying.</summary>
    public readonly List<SceneObject> listTentacles = [];

    /// <summary>
    /// Entry i holds the tentacle at place i of allPointsTentacle, or null while that place is
    /// free.
    /// </summary>
    SceneObject?[] grown = [];
    Routine spawnTentacle;

    IEnumerable<Wait> SpawnTentacle()
    {
        grown = new SceneObject?[allPointsTentacle.Length];
        while (true)
        {
            // The limit is the smaller of three and the number of places: with two places, at most
            // two grow. This also guarantees a free place for the random search in Grow, which
            // would otherwise never end.
            if (grown.Count(tentacle => tentacle != null) < Math.Min(MostTentacles, grown.Length))
            {
                Grow();
                yield return Wait.Seconds(GrowPause);
            }
            yield return Wait.Seconds(CheckPause);
        }
    }

    void Grow()
    {
        int point;
        do point = Chance.Range(0, grown.Length);
        while (grown[point] != null);
        // When the pool gives nothing, the place stays free and is open to the next attempt.
        if (PoolingManager.GetObject(GrowingTentacle, allPointsTentacle[point].Position with { Z = Position.Z - 1 }) is not { } tentacle)
            return;
        tentacle.SetActive(true);
        tentacle.Get<IAlive>()!.SetDieCallback(OnTentacleDie);
        grown[point] = tentacle;
        listTentacles.Add(tentacle);
    }

    void OnTentacleDie(SceneObject tentacle)
    {
        Effects.Show(TentacleExplosion, tentacle.Position - new Vector3(0, 0, 0.5f));
        listTentacles.Remove(tentacle);
        for (var i = 0; i < grown.Length; i++)
            if (grown[i] == tentacle)
                grown[i] = null;
    }

    void KillTentacles()
    {
        // Goes from the end because a death takes the tentacle out of this list while the loop is
        // running.
        for (var i = listTentacles.Count - 1; i >= 0; i--)
            listTentacles[i].Get<IDamageable>()!.TakeDamage(new Damager(EndOfAll), false);
    }

    IEnumerable<Wait> SpawnTentacle2()
    {
        while (true)
        {
            if (GP_Datas.Instance.player is { } ship && Exists(ship))
            {
                var x = ship.Position.X;
                // Half of the time two strike beside the ship, otherwise one strikes right at it:
                // for a ship at x = 1 that is -1 and 3, or 1.
                if (Chance.Range(0, 2) == 1)
                {
                    Strike(x - StrikeSide);
                    Strike(x + StrikeSide);
                }
                else
                    Strike(x);
            }
            yield return Wait.Seconds(StrikePause);
        }
    }

    void Strike(float x) => PoolingManager.GetObject(StrikingTentacle, new Vector3(x, StrikeHeight, Position.Z - 1))?.SetActive(true);
}
