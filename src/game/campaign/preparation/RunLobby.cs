using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Hangar;
using Quorvane.Stage;

namespace Quorvane.Campaign;

/// <summary>Base of the screens that prepare a run: the way back, the tech lab, the advice to get stronger first, and the start.</summary>
public abstract class RunLobby : Board
{
    const float FadeSpeed = 2;

    protected Button btnPlay = null!, btnBack = null!, btnUpgrade = null!;
    protected bool isQuiting;

    Popup_GetStronger? popupGetStrongest;

    /// <summary>Itself: the tech lab leads back here.</summary>
    protected abstract BoardID Id { get; }

    public override void Escape() => OnPressedButtonBack();

    public abstract void OnPressedButtonBack();
    public abstract void OnPressedButtonPlay();

    public void OnPressedButtonUpgrade()
    {
        Board_TechLab.backBoard = Id;
        Open(BoardID.BoardUpgrades);
    }

    /// <summary>Advises to spend coins in the lab. Who plays anyway isn't asked again for a while.</summary>
    protected void GetStrongest(Action playAnyway)
    {
        popupGetStrongest ??= Popup.Make<Popup_GetStronger>(Object);
        popupGetStrongest.onUpgrade = OnPressedButtonUpgrade;
        popupGetStrongest.onPlayAnyway = () =>
        {
            Stage_Datas.IsIgroneStrongest = true;
            playAnyway();
        };
        popupGetStrongest.Show(Board_Stage.CountAdvice());
    }

    /// <summary>Starts the run, once.</summary>
    public virtual void ThrowGetStrongest()
    {
        if (isQuiting)
            return;
        isQuiting = true;
        LoadingManager.FadeToScene(LoadingManager.Scene.Loading, FadeSpeed);
    }

    /// <summary>The run begins at its first wave, outside the campaign and without abilities.</summary>
    internal static void Prepare(PlayMode mode, int boss = 0)
    {
        (GameMode.playMode, GameMode.indexBoss, GameMode.waveIndex) = (mode, boss, 0);
        Stage_Datas.StageCurrent = Stage_Datas.ModeCurrent = 0;
        GP_Datas.allAbilities.Clear();
    }

    protected void LayoutButtons()
    {
        btnPlay = Object.Button(0, -6.4f, 5.6f, 1.7f, Look.Gold, "txt_play", OnPressedButtonPlay);
        var foot = Object.Edge(Anchor.Bottom);
        btnBack = foot.Button(-3.75f, -8.55f, 2.6f, 1.15f, Look.Blue, "txt_back", OnPressedButtonBack);
        btnUpgrade = foot.Button(3.2f, -8.55f, 3.7f, 1.15f, Look.Blue, "txt_upgrade", OnPressedButtonUpgrade, "menu/techlab");
    }
}
