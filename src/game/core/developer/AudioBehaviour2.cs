namespace Quorvane.Core;

/// <summary>For listening to the fades: key 1 ends the music, 2 plays a boss's, 3 that of home.</summary>
public sealed class AudioBehaviour2 : Component
{
    public static void PlayClick() => AudioManager.PlayOneShot(AllClipName.Sfx_ClickDown, 0.1f);

    public override void OnFrame()
    {
        if (Input.Down(Key.D1))
            AudioManager.PlayMusic(AllClipName.None, false, true);
        else if (Input.Down(Key.D2))
            AudioManager.PlayMusic(GameSound.GetBossSoundTrackRandom(), false, true);
        else if (Input.Down(Key.D3))
            AudioManager.PlayMusic(AllClipName.Bgm_Home, false, true);
    }
}
