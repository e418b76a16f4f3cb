using System.Security.Cryptography;
using System.Text;

namespace Quorvane.Service;

/// <summary>Makes accounts and finds them by their key, of which only the hash is stored.</summary>
sealed class Accounts(IStore store, string? administratorKey)
{
    // Nothing that can be taken for something else: no 0, O, 1, I, L or U. 28 of these 30 signs hold 137 bits.
    const string Signs = "23456789ABCDEFGHJKMNPQRSTVWXYZ";
    const int Groups = 7, GroupLength = 4, IdLength = 13;

    public static readonly Account Administrator = new(Account.AdministratorId, "Administrator", null);

    public async Task<Account> Create()
    {
        var key = string.Join('-', Enumerable.Range(0, Groups).Select(_ => RandomNumberGenerator.GetString(Signs, GroupLength)));
        var account = new Account("P" + RandomNumberGenerator.GetString(Signs, IdLength), $"Pilot {RandomNumberGenerator.GetInt32(1000, 10000)}", key);
        await store.Write(db => db.AddAccount(account.id, account.name, HashOf(key)));
        return account;
    }

    /// <summary>A key may be typed in any case, with or without its dashes.</summary>
    public async Task<Account?> Find(string key)
    {
        if (!string.IsNullOrWhiteSpace(administratorKey) && CryptographicOperations.FixedTimeEquals(Digest(key), Digest(administratorKey)))
            return Administrator;
        return await store.Read(db => db.FindAccount(HashOf(key)));
    }

    // The key is long and random, so a slow hash would add nothing.
    static string HashOf(string key) =>
        Convert.ToHexString(Digest(string.Concat(key.Where(sign => sign != '-' && !char.IsWhiteSpace(sign))).ToUpperInvariant()));

    static byte[] Digest(string text) => SHA256.HashData(Encoding.UTF8.GetBytes(text));
}
