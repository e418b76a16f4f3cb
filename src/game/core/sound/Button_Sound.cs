namespace Quorvane.Core;

/// <summary>Gives the button beside it the sounds of its press and its click.</summary>
public sealed class Button_Sound : Component
{
    public AllClipName soundClickDown = AllClipName.Sfx_ClickDown;
    public AllClipName soundClick = AllClipName.Sfx_ClickUp;

    public override void OnStart()
    {
        if (Get<ButtonEvents>() is not { } button)
            return;
        button.eventDown += () => AudioManager.PlayOneShot(soundClickDown);
        button.eventClick += () => AudioManager.PlayOneShot(soundClick);
    }
}
