/*
 * Launches a battle from run options inside a Host and drives it frame by frame for the tests. The
 * constructor hands the launch to the host's setup, and Start then brings the run from the begin
 * board to GameState.Playing, so Run and Post reach a battle that plays once Start has returned.
 * Ship and Post go through the shared GP_Datas.Instance, not through a copy held here.
 */
using Quorvane.Core;
using Quorvane.Stage;

namespace Quorvane.Tests.Stage;

/// <summary>A battle as the program starts it, without a window.</summary>
sealed class Flight
{
    public readonly Host Host;

    public Flight(RunOptions options, bool hasPicture = false, IReadOnlyList<string>? script = null, bool ignoresDevices = true) =>
        Host = new Host(new HostOptions
        {
            IgnoreDevices = ignoresDevices,
            ClockStart = new DateTime(2025, 1, 1, 12, 0, 0),
            HasPicture = hasPicture,
            InputScript = script,
            Setup = () =>
            {
                Game.Setup();
                Assert.Null(Launch.Begin(options));
            },
        });

    public SceneObject Ship => GP_Datas.Instance.player;

    /// <summary>Lets the run begin as the start button does.</summary>
    public Flight Start()
    {
        Assert.True(Host.RunUntil(() => Scenes.First<Board_Begin>() != null, 10));
        // Both presses are repeated each frame until the state leaves InInit, since a press on
        // start can go unanswered. After 400 frames the loop gives up and the assertion below
        // fails.
        for (var i = 0; i < 400 && GP_States.gameState == GameState.InInit; i++)
        {
            Scenes.First<Board_Begin>()!.OnPressedButtonSelectAbility(0);
            Scenes.First<Board_Begin>()!.OnPressedButtonStartPlay();
            Host.Frame();
        }
        Assert.Equal(GameState.Playing, GP_States.gameState);
        return this;
    }

    public void Run(int frames)
    {
        for (var i = 0; i < frames; i++)
            Host.Frame();
    }

    public void Post(EventID id, object? payload = null) => GP_Datas.Instance.PostEvent(id, payload);

    public void KillShip()
    {
        // The first deadly hit leaves a little.
        var hit = new Damager(1e6f);
        for (var i = 0; i < 3; i++)
            Ship.Get<IDamageable>()!.TakeDamage(hit, true);
        Assert.False(Ship.Get<IAlive>()!.IsAlive());
    }

    /// <summary>A number for all that can be told from the state of the game.</summary>
    public static int State()
    {
        // Colliders go into the hash in the order Scenes.All lists them, so the same things in
        // another order give another number. HashCode and string hashes are seeded per process:
        // compare two results of one process, and never store one.
        var all = new List<Component>();
        Scenes.All(all);
        var hash = new HashCode();
        foreach (var one in all)
            if (one is Collider)
                hash.Add((one.Position, one.Angle, one.Object.Name.GetHashCode(StringComparison.Ordinal)).GetHashCode());
        hash.Add(GP_Datas.killCount);
        hash.Add(RunFigures.Current.Damage);
        hash.Add(Time.Now);
        return hash.ToHashCode();
    }
}
