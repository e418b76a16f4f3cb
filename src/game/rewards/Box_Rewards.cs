using Quorvane.Core;
using Quorvane.Data;

namespace Quorvane.Rewards;

/// <summary>The cell that shows one reward: frame, picture, amount, and marks for cards and bonuses. A click says what it is.</summary>
public sealed class Box_Rewards : Widget
{
    /// <summary>Side of the frame.</summary>
    public const float Size = 1.9f;

    const float DeviceScale = 0.8f, PictureSize = 1.25f;

    /// <summary>Picture size by reward index, where it is not 1.</summary>
    static readonly float[] scales = [1, 1, 1, 1, 1, 1, 1, 1, .8f, .8f, .8f, .8f, .8f, 1, 1, 1, .8f, .8f, .8f, 1.25f, 1.2f, 1.1f];

    public Label textNumber = null!;
    public Sprite borderNumber = null!, boxRenderer = null!, iconRenderer = null!;
    public SceneObject objCards = null!;
    public Label? textBonus;

    /// <summary>Width of the amount's plate for each character, and its height.</summary>
    public float xChar = 0.178f, yChar = 0.47f;

    /// <summary>The reward index, for those who keep it with the cell.</summary>
    public int id;
    public int number;

    Label textName = null!;
    string info = "";

    /// <summary>Shows a reward of any kind.</summary>
    /// <param name="cardOf">The drone or ship whose cards they are, counted from 0; -1 for a random one.</param>
    public void Show(int index, int amount, Device? device = null, int cardOf = 0, string bonus = "")
    {
        id = index;
        var isCard = index is Granting.DroneCards or Granting.ShipCards;
        var picture = index switch
        {
            Granting.DroneCards => cardOf >= 0 ? DataShopPack.listSpriteDrones[cardOf] : DataShopPack.cardDroneRandomSprite,
            Granting.ShipCards => cardOf >= 0 ? DataShopPack.listSpritePlayers[cardOf] : DataShopPack.cardPlayerRandomSprite,
            >= Granting.Devices and < Granting.DroneExp when device != null => DataShopPack.allDeviceIcons.GetValueOrDefault(device.id),
            _ => DataShopPack.allSpriteRewards[index],
        };
        SetInfo(DataShopPack.GetBoxSpriteGeneral(index), picture, amount, isCard && cardOf >= 0, device != null ? DeviceScale : scales[index], bonus);
        SetWords(RewardNames.Of(index, cardOf, device), RewardNames.Info(index));
    }

    /// <summary>Shows a reward of which it is only drawn later which item, device, drone or ship it will be.</summary>
    public void Promise(int index, int amount)
    {
        Show(index, amount, cardOf: -1);
        if (index is >= Granting.Devices and < Granting.DroneExp)
            SetIconSprite(Assets.Get<Art>("icons/menu/device-random"), 1);
        if (index is < Granting.Items or >= Granting.Overdrive)
            return;
        SetIconSprite(DataShopPack.itemRandomSprite, 1);
        SetWords(LanguageManager.GetText("txt_battleitems"), LanguageManager.GetText("txt_reward_info_items"));
    }

    /// <summary>Writes its name below the frame, for screens that have room there.</summary>
    public Box_Rewards Named(bool named = true)
    {
        textName.SetActive(named);
        return this;
    }

    /// <summary>Leaves clicks to what the cell lies on.</summary>
    public void LetClicksThrough() => Get<Collider>()!.Enabled = false;

    public void SetInfo(Art? boxSpr, Art? iconSpr, int number, bool isCards, float scaleIcon, string? strBonus)
    {
        SetBoxSprite(boxSpr);
        SetIconSprite(iconSpr, scaleIcon);
        objCards.SetActive(isCards);
        if (textBonus != null)
        {
            textBonus.Object.Parent!.SetActive(!string.IsNullOrEmpty(strBonus));
            if (!string.IsNullOrEmpty(strBonus))
                textBonus.SetText(strBonus);
        }
        SetNumber(number);
    }

    public void SetNumber(int number)
    {
        this.number = number;
        var text = "x" + number;
        textNumber.Text = text;
        borderNumber.Size = new Vector2(xChar * (text.Length + 1) + 0.05f, yChar);
        borderNumber.LocalPosition = borderNumber.LocalPosition with { X = Size / 2 - 0.12f - borderNumber.Size.Value.X / 2 };
        textNumber.LocalPosition = textNumber.LocalPosition with { X = borderNumber.LocalPosition.X };
    }

    public void SetBoxSprite(Art? spr) => boxRenderer.Art = spr;

    public void SetIconSprite(Art? spr, float scale)
    {
        iconRenderer.Art = spr;
        iconRenderer.Size = spr == null ? Vector2.Zero : spr.Size * (PictureSize / Math.Max(spr.Size.X, spr.Size.Y));
        iconRenderer.Scale = new Vector2(scale);
    }

    void SetWords(string name, string use) => (textName.Text, info) = (name, $"<color=#FFD86A>{name}</color>\n{use}");

    protected override void Layout()
    {
        boxRenderer = Object.Picture(0, 0, "");
        boxRenderer.Size = new Vector2(Size);
        iconRenderer = Object.Picture(0, 0.08f, "");
        objCards = Object.Icon(-Size / 2 + 0.35f, Size / 2 - 0.38f, "menu/cards", 0.5f).Object;
        borderNumber = Object.Sliced(0, -Size / 2 + 0.34f, 0.6f, yChar, "ui/plate");
        textNumber = Object.Text(0, -Size / 2 + 0.35f, "", TextStyles.OnBar, 3.5f);
        var tag = Object.Group(0, Size / 2, "Bonus");
        tag.Sliced(0, 0, Size, 0.5f, "ui/tag-gold");
        textBonus = tag.Text(0, 0.01f, "", TextStyles.ButtonGold, 2.6f, Size - 0.2f);
        textName = Object.Text(0, -Size / 2 - 0.26f, "", TextStyles.Body, 2.9f, Size + 0.15f);
        textName.SetActive(false);
        Object.Pressable(Size, Size, () => FloatingText.Show(info)).type = ButtonType.None;
        Rigs.Build("reward", Object);
    }
}
