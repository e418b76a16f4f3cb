using Quorvane.Core;
using Quorvane.Data;

namespace Quorvane.Rewards;

/// <summary>Shows in the shop what a VIP gets for free every day, and leads to the VIP screen.</summary>
public sealed class VipGift : Widget
{
    readonly Box_Rewards[] cells = new Box_Rewards[4];
    Sprite iconVip = null!;
    Label textLevel = null!;
    SceneObject dot = null!;

    public override void OnCreate() => this.RegisterListener(EventID.FocusBoard, _ => Refresh());

    public override void OnEnable() => Refresh();

    /// <summary>Shows the gift of the player's level, or that of the first one.</summary>
    void Refresh()
    {
        var level = Math.Max(GameDatas.PlayerVipLevel, 1);
        iconVip.Show($"icons/vip/{level}");
        textLevel.Text = $"VIP {MyLibrary.ToRoman(level)}";
        dot.SetActive(Board_Vip.HasFreeBundle);
        Board_Vip.ShowCells(cells, Shop_Pack.allVipRewardsFree[level]);
    }

    protected override void Layout()
    {
        Object.Panel(0, 0, Free_Offer.Width, 3.3f);
        iconVip = Object.Icon(-4.1f, 1, "", 0.8f);
        textLevel = Object.Heading(-3.5f, 1.05f, "", 4.6f);
        Object.SoftBody(-1.9f, 1.03f, "txt_vipdaily", 3.8f, 4);
        for (var i = 0; i < cells.Length; i++)
        {
            cells[i] = Object.Part<Box_Rewards>(-3.75f + i * 1.75f, -0.45f);
            cells[i].Scale = new Vector2(0.85f);
        }
        Object.Button(3.5f, -0.45f, 2.3f, 1.05f, Look.Blue, "txt_vip", () => this.PostEvent(EventID.OpenBoard, new BoardEvent(BoardID.BoardVip, LoadBoardMode.PopUp)), size: 4.8f);
        dot = Object.Dot(4.5f, 0);
    }
}
