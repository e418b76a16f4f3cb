using Quorvane.Core;

namespace Quorvane.Data;

/// <summary>What all rules of buying have in common.</summary>
public static class Wallet
{
    /// <summary>Tells the screens of a change of the wallet, when all that belongs to it is saved.</summary>
    public static Purchase Paid(TypeResource resource)
    {
        EventDispatcher.Instance.PostEvent(EventID.GRUpdate, resource);
        return Purchase.Done;
    }
}
