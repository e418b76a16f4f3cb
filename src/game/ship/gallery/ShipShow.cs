using Quorvane.Core;
using Quorvane.Stage;

namespace Quorvane.Ship;

/// <summary>Flies a ship pair alone: it sways, fires, and does what its entry wants to show.</summary>
sealed class ShipShow : Component
{
    const float Ready = 0.8f, Sway = 2.2f, SwayTime = 4;

    public int power;

    /// <summary>What to show once the ship is ready.</summary>
    public Action<Player_Controller>? act;
    public Player_Controller controller = null!;
    public bool sways = true;

    Vector3 start;

    public override void OnStart()
    {
        start = controller.Position;
        controller.ChangePlayerTypes(true, null);
        Delay(nameof(Begin), Ready);
    }

    public override void OnFrame()
    {
        if (sways)
            controller.Position = start + new Vector3(Sway * MathF.Sin(Time.Now * MathF.Tau / SwayTime), 0, 0);
    }

    void Begin()
    {
        GP_States.gameState = GameState.Playing;
        Player_Ingame.Level = power;
        controller.UnlockSpecialCannon();
        this.PostEvent(EventID.GameStartedEvent);
        controller.playerIngameScript.currentPlayer!.StartAttack(true);
        act?.Invoke(controller);
    }
}
