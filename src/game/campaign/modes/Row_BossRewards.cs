using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Rewards;

namespace Quorvane.Campaign;

/// <summary>What a boss pays. Which item, drone or ship it will be is only drawn at the win.</summary>
public sealed class Row_BossRewards : Widget
{
    const int Boxes = 4;

    /// <summary>Distance of two cells.</summary>
    public const float Pitch = 2.1f;

    readonly Box_Rewards[] boxes = new Box_Rewards[Boxes];
    readonly SceneObject[] collected = new SceneObject[Boxes];

    public void Show(int boss)
    {
        var bundle = Shop_Pack.allFightBossRewards[boss];
        var kinds = Shop_Pack.GetListIndexRewards(bundle);
        for (var i = 0; i < Boxes; i++)
        {
            boxes[i].SetActive(i < kinds.Length);
            collected[i].SetActive(Board_Endgame.IsCollectFightBossRewards(boss));
            if (i < kinds.Length)
                boxes[i].Promise(kinds[i], Shop_Pack.GetValueByIndex(bundle, kinds[i]));
            boxes[i].LocalPosition = new Vector3((i - (kinds.Length - 1) / 2f) * Pitch, 0, 0);
        }
    }

    /// <summary>Writes the names below the cells.</summary>
    public void Named() => Array.ForEach(boxes, box => box.Named());

    protected override void Layout()
    {
        for (var i = 0; i < Boxes; i++)
        {
            boxes[i] = Object.Part<Box_Rewards>(0, 0);
            collected[i] = boxes[i].Object.Picture(0.6f, 0.6f, "ui/check-on", 0.6f).Object;
        }
    }
}
