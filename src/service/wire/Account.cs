namespace Quorvane.Service;

/// <summary>Who a sign-in found; the key is told only once, when the account is new.</summary>
public sealed record Account(string id, string name, string? key)
{
    public const string AdministratorId = "admin";

    /// <summary>The environment variable whose value signs the administrator in.</summary>
    public const string AdministratorKeyVariable = "QUORVANE_ADMIN_KEY";

    // A record would print its key.
    public override string ToString() => id;
}
