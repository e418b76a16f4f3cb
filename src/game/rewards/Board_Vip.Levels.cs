namespace Quorvane.Rewards;

public partial class Board_Vip
{
    /// <summary>VIP points of each level. The last one only closes the progress bar.</summary>
    public static readonly int[] listVipPointNeeds = [20, 80, 160, 350, 600, 1000, 1500];
}
