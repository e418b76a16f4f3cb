using Quorvane.Core;

namespace Quorvane.Stage;

/// <summary>The display over a running battle: buttons, bars and counters.</summary>
[Order(StartOrder.Display)]
public sealed class GP_Display : Component
{
    /// <summary>Change of ship, talent, overdrive, and the skills of both drones.</summary>
    public readonly SceneObject?[] allButtons = new SceneObject?[5];
    public SceneObject? btnPause, mapParent;

    /// <summary>While a lesson holds the buttons, they don't follow the finger.</summary>
    public bool lockUiTut;

    public void StartPlay() { }
    public void SetEndgame(bool victory) { }
    public void ShowUi() { }
    public void HoldPlayer(Vector3 position) { }
    public void ReleasePlayer(Vector3 position) { }
    public void HoverUI(bool hover) { }
    public void HideChangeButton() { }
    public void ShowChangeButton() { }
    public void SetStateButtonPowerup() { }
    public void HideSkillButtons() { }
    public void ShowSkillButtons() => GP_Datas.Instance.isUsingSkill = false;
    public void ShowDroneSkillButtons() { }
    public void UsePlayerSkill() => Delay(nameof(ShowSkillButtons), Data.Player_Get_Datas.GetSecretWeaponDuration());
    public void SetDroneTimer(int slot, float cooldown) => Delay(nameof(ShowSkillButtons), 3);
    public void OffButtons() { }
    public void HidePause() => btnPause?.SetActive(false);
    public void HideMap() => mapParent?.SetActive(false);

    /// <summary>Stops the clock and shows the pause board.</summary>
    public void OnPauseGame()
    {
        GP_Time.Freeze("pause");
        this.PostEvent(EventID.OpenBoard, new BoardEvent(BoardID.BoardPause));
    }
}
