using Quorvane.Core;
using Quorvane.Data;

namespace Quorvane.Hangar;

/// <summary>A device in the frame of its rank, with that rank, its level and its wearer; or a place for one.</summary>
public sealed class Device_Cell : Widget
{
    const float Size = Cell.Size, Half = Size / 2, TagAir = 0.3f;

    public Sprite cellRenderer = null!, iconRenderer = null!;
    public Label textStatus = null!, textRank = null!, textLv = null!;
    public ButtonEvents button = null!;

    /// <summary>Marks a device that was chosen for fusion.</summary>
    public SceneObject usedObject = null!;

    /// <summary>Marks a device that the player has not looked at yet.</summary>
    public SceneObject focus = null!;

    SceneObject parentStatus = null!;

    /// <summary>The device, or null while the place is empty.</summary>
    public Device? Device { get; private set; }

    /// <param name="empty">The picture of a place without a device.</param>
    public void SetCell(Device? device, bool showsWearer = false, string empty = "")
    {
        Device = device;
        iconRenderer.Show(device != null ? $"icons/devices/{device.id}" : empty);
        iconRenderer.Grey = device != null ? 0 : 1;
        iconRenderer.Object.Scale = new Vector2(device != null ? 1 : 0.55f);
        cellRenderer.Color = device != null ? Palette.Ranks[Math.Clamp(device.rank, 0, Palette.Ranks.Length - 1)] : Palette.Locked;
        textRank.SetText(device != null ? Device_Get_Data.GetStringRank(device.rank) : "");
        textRank.Color = cellRenderer.Color;
        textLv.SetText(device != null ? Device_Get_Data.GetStringLv(device.lv) : "");
        SetStatus(device != null && showsWearer ? Device_Get_Data.GetStringStatus(device.instanceId) ?? "" : "");
        SetUse(false);
        focus.SetActive(false);
    }

    /// <summary>A flash that hides the cell while it changes.</summary>
    public FadeCover AddFlash()
    {
        var flash = Object.Sliced(0, 0, Size, Size, "ui/cell");
        flash.White = 1;
        var cover = Object.Add<FadeCover>();
        cover.covers.Add(flash);
        return cover;
    }

    public void SetUse(bool used) => usedObject.SetActive(used);

    void SetStatus(string status)
    {
        parentStatus.SetActive(status != "");
        textStatus.SetText(status);
        var width = textStatus.PreferredWidth + TagAir;
        parentStatus.Get<Sprite>()!.Size = new Vector2(width, 0.44f);
        parentStatus.LocalPosition = parentStatus.LocalPosition with { X = 0.08f - Half + width / 2 };
    }

    protected override void Layout()
    {
        cellRenderer = Object.Sliced(0, 0, Size, Size, "ui/cell");
        iconRenderer = Object.Picture(0, 0.06f, "", 1.2f);
        parentStatus = Object.Sliced(0, Half - 0.3f, 0.6f, 0.44f, "ui/tag-blue").Object;
        textStatus = parentStatus.Text(0, 0.01f, "", TextStyles.ButtonBlue, 3);
        textRank = Object.Text(0.24f - Half, -Half + 0.34f, "", TextStyles.BattleNumber, 3.6f, 0, Align.Left);
        textLv = Object.Text(Half - 0.24f, -Half + 0.34f, "", TextStyles.BattleNumber, 3.6f, 0, Align.Right);
        focus = Object.Sliced(Half - 0.42f, Half - 0.22f, 0.95f, 0.44f, "ui/tag-red").Object;
        focus.Text(0, 0.01f, "txt_new", TextStyles.ButtonRed, 2.8f, 0.75f);
        usedObject = Object.Group(0, 0, "Used");
        usedObject.Sliced(0, 0, Size + 0.2f, Size + 0.2f, "ui/select").Color = Palette.Good;
        usedObject.Icon(Half - 0.4f, Half - 0.4f, "menu/check", 0.8f);
        button = Object.Pressable(Size, Size, null);
    }
}
