using Quorvane.Core;

namespace Quorvane.Stage;

/// <summary>The launch: a close view of the waiting ship, and the way back to the whole field when the run starts.</summary>
[Order(StartOrder.Launch)]
public sealed class GP_Starter : Component
{
    const float CloseSize = 7, CloseY = -1.6f, Speed = 4, EngineEvery = 3;

    public Camera camView = null!;

    float startCamSize;
    Voice? soundStartup;
    Routine soundMachine;

    // The first of all listeners: what others do at the start, such as a lesson that stops the clock, finds the game in play.
    public override void OnCreate() => this.RegisterListener(EventID.GameStartedEvent, OnStartGame);

    public override void OnStart() => ShowPlayer();

    public override void OnDestroy() => StopEngine();

    public void ShowPlayer()
    {
        startCamSize = camView.Size;
        camView.Size = CloseSize;
        camView.LocalPosition = new Vector3(0, CloseY, 0);
        soundMachine = StartRoutine(StartEngine());
    }

    void OnStartGame(object? _)
    {
        AudioManager.PlayOneShot(AllClipName.Sfx_PlayerComeBack);
        GP_States.gameState = GameState.Playing;
        StartRoutine(OpenView());
        StopEngine();
    }

    void StopEngine()
    {
        soundMachine.Stop();
        AudioManager.Stop(soundStartup, AllClipName.Sfx_PlayerStartup);
        soundStartup = null;
    }

    IEnumerable<Wait> StartEngine()
    {
        while (true)
        {
            yield return Wait.Seconds(EngineEvery);
            soundStartup = AudioManager.PlayOneShot(AllClipName.Sfx_PlayerStartup);
        }
    }

    IEnumerable<Wait> OpenView()
    {
        while (camView.Size != startCamSize || !Maths.Same(camView.LocalPosition, Vector3.Zero))
        {
            camView.Size = Maths.MoveTowards(camView.Size, startCamSize, Speed * Time.Delta);
            camView.LocalPosition = Maths.MoveTowards(camView.LocalPosition, Vector3.Zero, Speed * Time.Delta);
            yield return Wait.Frame;
        }
        AudioManager.PlayOneShot(AllClipName.Sfx_PlayerDropDown);
    }
}
