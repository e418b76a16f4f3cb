using Quorvane.Core;
using Quorvane.Online;

namespace Quorvane.Shell;

/// <summary>Tells the player once that saving fails: at home, since a battle can't wait for an answer.</summary>
public sealed class UnsavedNotice : Component
{
    static bool told;

    public override void OnFrame()
    {
        if (!Store.HasFailed || told)
            return;
        told = true;
        AccountPrompts.Ask((Component?)Popup.Top ?? this, "txt_unsaved", "txt_unsaved_desc", null);
    }

    [ProcessReset]
    static void ResetStatics() => told = false;
}
