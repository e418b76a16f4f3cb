/*
 * Draws a boss track at random; the array's length sets the range.
 */
namespace Quorvane.Core;

public static class GameSound
{
    static readonly AllClipName[] bossSoundTracks = [AllClipName.Bgm_Boss1, AllClipName.Bgm_Boss2];

    public static AllClipName GetBossSoundTrackRandom() => bossSoundTracks[Chance.Range(0, bossSoundTracks.Length)];
}
