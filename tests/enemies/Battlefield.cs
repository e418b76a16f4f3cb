/*
 * Builds the smallest surroundings in which enemies and waves can run: a host, a pool, a main
 * camera, an initialised run record and a ship. Tests take enemies from the pool or add wave
 * layouts, then advance time with Run or Frame at 60 frames a second.
 */
using Quorvane.Core;
using Quorvane.Enemies;
using Quorvane.Stage;

namespace Quorvane.Tests.Enemies;

/// <summary>A battle without a stage around it: a pool, a run record, a ship that stands still, and layouts that come down.</summary>
sealed class Battlefield
{
    public readonly Host Host = new(new HostOptions { Setup = Game.Setup });
    public readonly GP_Datas Record;
    public readonly SceneObject Ship = new("ship") { Position = new Vector3(0, -6, 0), Layer = Layer.Player, Tag = Tag.Player };
    readonly SceneObject waves = new("waves");

    public Battlefield()
    {
        new SceneObject("pool").Add<PoolingManager>();
        for (var id = 70001; id <= 70011; id++)
            if (!Templates.Has(id))
                Templates.Add(id, () => new SceneObject("pick-up"));
        new SceneObject("camera").Add<Camera>().IsMain = true;
        Record = GP_Datas.Instance;
        Record.Init();
        Record.player = Ship;
        GP_States.gameState = GameState.Playing;
    }

    public SceneObject Take(int id) => PoolingManager.GetObject(id)!;

    public void Run(float seconds)
    {
        for (var i = 0; i < seconds * 60; i++)
            Frame();
    }

    public void Frame()
    {
        waves.LocalPosition -= new Vector3(0, 1.4f / 60, 0);
        Host.Frame();
    }

    public Wave Add(WaveLayout layout, string name)
    {
        var wave = WaveBuilder.Make(layout, name);
        wave.Object.SetParent(waves);
        // Set after the parent, in world space, so a wave starts at 13 however far its parent has
        // already sunk.
        wave.Position = new Vector3(0, 13, 0);
        wave.SetLastWave(false);
        return wave;
    }
}
