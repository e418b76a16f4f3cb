using Quorvane.Core;
using Quorvane.Data;

namespace Quorvane.Rewards;

/// <summary>Lets the picture beside it show the crown of the player's VIP level.</summary>
public sealed class AutoSetVipIcon : Component
{
    // Points also come on a screen that lies over this one.
    public override void OnCreate() => this.RegisterListener(EventID.FocusBoard, _ => Show());
    public override void OnEnable() => Show();

    void Show() => Get<Sprite>()!.Show($"icons/vip/{GameDatas.PlayerVipLevel}");
}
