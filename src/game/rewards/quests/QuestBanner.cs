/*
 * Shows a pooled toast for a completed quest, placed below the last one if that came less than
 * Life seconds ago.
 */
using Quorvane.Core;

namespace Quorvane.Rewards;

/// <summary>Says over any screen that a quest was completed. Banners that come together stand below each other.</summary>
static class QuestBanner
{
    const float FromTop = 4.1f, Pitch = 1.85f, Life = 3;

    static double lastShown;
    static int place;

    public static void Show(string quest)
    {
        if (Camera.Main is not { } camera)
            return;
        // Each banner is compared with the one before: at 10, 12 and 14 seconds they take places
        // 0, 1 and 2, and one at 18 starts at 0 again.
        place = Time.Real >= lastShown && Time.Real - lastShown < Life ? place + 1 : 0;
        lastShown = Time.Real;
        if (PoolingManager.GetObject(UiTemplates.Toast, 0, camera.Size - FromTop - place * Pitch, UiTemplates.NoticeDepth) is not { } toast)
            return;
        var holder = toast.Child(0);
        holder.Child(1).Get<Label>()!.SetText("txt_quest_completed");
        holder.Child(2).Get<Label>()!.SetText(quest);
        holder.Child(3).SetActive(true);
        toast.SetActive(true);
    }

    [ProcessReset]
    static void ResetStatics() => (lastShown, place) = (-Life, 0);
}
