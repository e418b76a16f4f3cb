/*
 * Stores gift codes in two tables: gifts has the record and a count of receivers, and receivers
 * has a row for each code and player. The count spares counting rows on each redemption, so the
 * methods that write here change both tables in one call to keep them in step.
 */
namespace Quorvane.Service;

partial class Transaction
{
    /// <summary>The code without its receivers, and their number.</summary>
    public async Task<(Gift Gift, int Taken)?> Gift(string code) =>
        await One<(string?, long)>("SELECT value, taken FROM gifts WHERE code = @code" + Locking, new { code }) is ({ } value, var taken)
            ? (Shapes.Read<Gift>(value), (int)taken) : null;

    public Task<IEnumerable<string>> GiftCodes() => All<string>("SELECT code FROM gifts ORDER BY code");
    public Task<IEnumerable<string>> Receivers(string code) => All<string>("SELECT player FROM receivers WHERE code = @code ORDER BY player", new { code });
    /// <summary>
    /// No row gives the default, false.
    /// </summary>
    public Task<bool> HasReceived(string code, string player) =>
        One<bool>("SELECT TRUE FROM receivers WHERE code = @code AND player = @player", new { code, player });

    /// <summary>Nobody has received it afterwards.</summary>
    public Task PutGift(Gift gift) => Execute(
        "INSERT INTO gifts VALUES (@code, 0, @value) ON CONFLICT (code) DO UPDATE SET taken = 0, value = @value; DELETE FROM receivers WHERE code = @code",
        new { code = gift.idCode, value = Shapes.Write(gift) });

    /// <summary>
    /// The primary key refuses the same player twice for a code, which makes the work fail, so
    /// callers ask HasReceived first or add to an emptied list.
    /// </summary>
    public Task AddReceiver(string code, string player) =>
        Execute("INSERT INTO receivers VALUES (@code, @player); UPDATE gifts SET taken = taken + 1 WHERE code = @code", new { code, player });

    public Task RemoveGift(string code) => Execute("DELETE FROM gifts WHERE code = @code; DELETE FROM receivers WHERE code = @code", new { code });
}
