/*
 * Builds the smallest setting in which a ship can fight, for tests that drive it by hand. The
 * constructor makes the host, lets the caller prepare data, builds the ship with its two
 * exchangeable forms, plays the entry and starts the game. Tests then advance time with Run,
 * strike with Hit and read Count.
 */
using Quorvane.Core;
using Quorvane.Ship;
using Quorvane.Stage;

namespace Quorvane.Tests.Ship;

/// <summary>A ship pair in an empty field, ready to fight, and a count of the events that matter to the stage.</summary>
sealed class Flight
{
    public readonly Host host;
    public readonly SceneObject root;
    public readonly Player_Controller ship;
    public readonly Sub_Player target;
    public readonly Dictionary<EventID, int> events = [];

    public Flight(int first = 10001, int second = 10002, Action? prepare = null)
    {
        host = new Host(new HostOptions { Setup = Game.Setup });
        // Runs once the host exists but before the ship is built, so building already sees the
        // data set here.
        prepare?.Invoke();
        SceneParts.Add();
        Templates.Add("ship", () => PlayerRoot.Build());
        root = Templates.Make("ship")!;
        root.Position = new Vector3(0, -5, 5);
        GP_Datas.Instance.player = root;
        (ship, target) = (root.Get<Player_Controller>()!, root.Get<Sub_Player>()!);
        Templates.Make("Prefabs/Players/Player_" + first, ship.parentPlayers);
        Templates.Make("Prefabs/Players/Player_" + second, ship.parentPlayers)!.SetActive(false);
        // Listening starts before the entry, so events raised during it are counted too.
        foreach (var id in (EventID[])[EventID.OnPlayerDie, EventID.LockSkills, EventID.UnlockSkills, EventID.OnPlayerTakeDamage, EventID.OnPlayerChanged])
            ship.RegisterListener(id, _ => events[id] = Count(id) + 1);
        ship.ChangePlayerTypes(true, null);
        Run(0.8f);
        GP_States.gameState = GameState.Playing;
        ship.PostEvent(EventID.GameStartedEvent);
    }

    public Player_Attack Weapon => ship.playerIngameScript.currentPlayer!;
    public int Count(EventID id) => events.GetValueOrDefault(id);

    /// <summary>What a hit takes.</summary>
    public float Hit(float damage, bool ignoreInvincible = false)
    {
        // Health is static, so the loss is the difference around the call. A blocked hit gives 0.
        var before = Player_Health.CurrentHealth;
        target.TakeDamage(new Damager(damage), ignoreInvincible);
        return before - Player_Health.CurrentHealth;
    }

    public void Run(float seconds)
    {
        // Rounds up to whole frames at 60 a second. The hundredth keeps a rounding error from
        // adding one: 0.2 seconds give 11.99, hence 12 frames, and 0.06 give 3.59, hence 4.
        for (var i = 0; i < seconds * 60 - 0.01f; i++)
            host.Frame();
    }
}
