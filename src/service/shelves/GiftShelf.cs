/*
 * Keeps gift codes, each with a limit on its receivers, and turns a Set on a code's listReceived
 * entry into a redemption instead of a patch of the record. Run hands that one path to Redeem and
 * leaves the others to the base shelf, which calls back into Read, Write and Remove.
 */
namespace Quorvane.Service;

/// <summary>Gift codes, and their redeeming in one step.</summary>
sealed class GiftShelf() : Shelf(TreePath.GiftCodes, hasMany: true)
{
    public override async Task<Answer> Run(Call call)
    {
        if (call is { Verb: Verb.Set, Path.Keys: [_, var code, nameof(Gift.listReceived), var player] })
            return await Redeem(call, code, player);
        var answer = await base.Run(call);
        return answer with { GuessedWrong = call is { Verb: Verb.Get, IsAdministrator: false } && answer.Value.Text == null };
    }

    // A player learns nothing about the others: not who they are, nor how many.
    protected override async Task<string?> Read(Call call, string key)
    {
        if (await call.Db.Gift(key) is not var (gift, taken))
            return null;
        var receivers = call.IsAdministrator ? await call.Db.Receivers(key) : await call.Db.HasReceived(key, call.CallerId) ? [call.CallerId] : [];
        // With max 10 and 3 taken, a player reads 7. The floor of 0 matters when a written record
        // lists more receivers than its max.
        var max = call.IsAdministrator ? gift.max : Math.Max(gift.max - taken, 0);
        return Shapes.Write(gift with { max = max, listReceived = receivers.ToDictionary(id => id, string? (id) => id) });
    }

    protected override async Task Write(Call call, string key, string? json)
    {
        var gift = Shapes.Check<Gift>(json);
        await call.Db.PutGift(gift with { idCode = key, listReceived = null });
        // PutGift has just emptied the receivers and set the count to 0, so each AddReceiver
        // counts up from there.
        foreach (var player in gift.listReceived?.Keys ?? Enumerable.Empty<string>())
            await call.Db.AddReceiver(key, player);
    }

    protected override Task Remove(Call call, string key) => call.Db.RemoveGift(key);
    protected override Task<IEnumerable<string>> Keys(Transaction db) => db.GiftCodes();

    static async Task<Answer> Redeem(Call call, string code, string player)
    {
        Shapes.Require(Shapes.Fits(Shapes.Check<string>(call.Value), Lengths.Key));
        if (await call.Db.Gift(code) is not var (gift, taken))
            return Answer.Refused(Refusal.Denied) with { GuessedWrong = true };
        // Asked before the limit, so a repeated attempt is Denied even when the code is used up.
        if (await call.Db.HasReceived(code, player))
            return Answer.Refused(Refusal.Denied);
        if (taken >= gift.max)
            return Answer.Refused(Refusal.Full);
        await call.Db.AddReceiver(code, player);
        return Answer.Done();
    }
}
