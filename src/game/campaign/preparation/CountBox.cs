using Quorvane.Core;

namespace Quorvane.Campaign;

/// <summary>How many of a thing there are, on a plate that grows to the left with the number.</summary>
sealed class CountBox : Widget
{
    const float Smallest = 0.71f, PerLetter = 0.2f, Height = 0.47f;

    Sprite plate = null!;
    Label number = null!;

    public void Set(int count)
    {
        number.Text = count.ToString(System.Globalization.CultureInfo.InvariantCulture);
        var width = Math.Max(Smallest, number.Text.Length * PerLetter + PerLetter);
        plate.Size = new Vector2(width, Height);
        plate.LocalPosition = number.LocalPosition = new Vector3(-width / 2, 0, 0);
    }

    protected override void Layout()
    {
        plate = Object.Sliced(0, 0, Smallest, Height, "ui/plate");
        number = Object.Text(0, 0.01f, "", TextStyles.BattleNumber, 3.6f);
    }
}
