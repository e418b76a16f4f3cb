/*
 * Turns keys and button presses into the commands of a battle. Keys are polled each frame and go
 * through the same press methods that buttons can call, so both meet one check of the game state
 * before a command runs. Commands not yet set are null, and a press then does nothing.
 */
using Quorvane.Data;

namespace Quorvane.Stage;

/// <summary>The buttons and keys of a running battle. The stage fills in what they do.</summary>
public sealed class GP_UI : Component
{
    /// <summary>By the slot of the drone.</summary>
    public static readonly Key[] DroneKeys = [Key.W, Key.E];

    public Action? onClickChangePlayer, onClickPlayerSkill, onClickPlayerTalent, onClickPause;
    public Action<int>? onClickDroneSkill;

    static bool IsPlaying => GP_States.gameState == GameState.Playing;

    public override void OnFrame()
    {
        if (!IsPlaying)
            return;
        if (Input.Down(Key.Q) && Tech_Datas.HasOverdrive)
            OnPressButtonUseSkill();
        // The key needs a used drone above 0 in its slot; the press method itself checks only the
        // game state.
        for (var slot = 0; slot < DroneKeys.Length; slot++)
            if (Input.Down(DroneKeys[slot]) && Drone_Saved_Datas.GetDroneUsed(slot) > 0)
                OnPressButtonUseDroneSkill(slot);
    }

    public void OnPressButtonChangeTypePlayer() => Press(onClickChangePlayer);
    public void OnPressButtonUseSkill() => Press(onClickPlayerSkill);
    public void OnPressButtonUseTalent() => Press(onClickPlayerTalent);

    public void OnPressButtonUseDroneSkill(int slot)
    {
        if (IsPlaying)
            onClickDroneSkill?.Invoke(slot);
    }

    /// <summary>
    /// Skips the check of the game state, so it also runs while the battle isn't playing.
    /// </summary>
    public void OnPressedButtonPauseGame() => onClickPause?.Invoke();

    static void Press(Action? command)
    {
        if (IsPlaying)
            command?.Invoke();
    }
}
