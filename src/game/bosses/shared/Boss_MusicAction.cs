using Quorvane.Core;
using Quorvane.Stage;

namespace Quorvane.Bosses;

/// <summary>Lets the music of a boss take over from that of the stage.</summary>
public static class Boss_MusicAction
{
    public static void CallSound()
    {
        GP_SoundTracks.StopMachine();
        AudioManager.PlayMusic(AllClipName.Bgm_Boss1, false, true);
    }
}
