using Quorvane.Core;

namespace Quorvane.Online;

/// <summary>What every free offer asks before it grants. There are no videos: one is always ready, and has ended well before the call returns.</summary>
public sealed class VideoAds : Singleton<VideoAds>
{
    public static VideoAds? instance => Instance;

    /// <summary>All that an offer has to do: it grants if a video is ready and ends well.</summary>
    public static void Offer(Action grant)
    {
        if (instance is not { } videos || !videos.IsRewardedVideoReady())
            return;
        videos.ShowRewardedVideo(null, watched =>
        {
            if (watched)
                grant();
        });
    }

    public bool IsRewardedVideoReady() => true;

    /// <param name="startCallBack">Never called, since nothing starts.</param>
    public void ShowRewardedVideo(Action? startCallBack, Action<bool>? finishCallBack) => finishCallBack?.Invoke(true);
}
