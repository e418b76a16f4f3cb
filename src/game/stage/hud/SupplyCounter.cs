/*
 * Shows the supplies taken against a total that Begin reads once. Each supply event then rewrites
 * the figure and makes it jump, with its own trigger when the count equals the total.
 */
using Quorvane.Core;
using Quorvane.Data;

namespace Quorvane.Stage;

/// <summary>The supplies taken in a rescue, and how many there are.</summary>
public sealed class SupplyCounter : Widget
{
    Animator animTextCountSupply = null!;
    Label textCountSupply = null!;
    int supplyCount;

    public void Begin()
    {
        supplyCount = Stage_Get_Datas.GetCountSupply();
        textCountSupply.Set($"0/{supplyCount}");
        // Follows the reading of the total, which the handler prints and compares with.
        GP_Datas.Instance.eventGetSupply += OnSupply;
    }

    protected override void Layout()
    {
        animTextCountSupply = Object.Jumping(0, 0, out var body);
        body.Icon(-0.7f, 0, "challenges/1", 0.6f);
        textCountSupply = body.Text(-0.28f, 0, "", TextStyles.Number, 4.2f, 0, Align.Left);
    }

    void OnSupply(int count)
    {
        textCountSupply.Set($"{count}/{supplyCount}");
        animTextCountSupply.Trigger(count == supplyCount ? "Done" : "Pop");
    }
}
