using System.IO;
using System.Threading.Tasks;
using Quorvane.Core;
using Quorvane.Service;

namespace Quorvane.Online;

/// <summary>
/// Signs the player in, when a screen asks for it, and knows who that is. Sign-ins run one after the other, and each calls back once:
/// at the end of a later frame, or inside the call when there is no network. A sign-in that fails leaves whoever was signed in.
/// </summary>
public sealed partial class ServiceManager : Lasting<ServiceManager>
{
    public sealed class LocalUser
    {
        /// <summary>Stays true while a lost connection is being mended.</summary>
        public bool authenticated => Player != null;

        /// <summary>The player's id, which also stands for the device; empty before the sign-in. It opens nothing and may be shown.</summary>
        public string id => Player?.id ?? "";

        /// <summary>The name that the player chose, else the one that the service gave.</summary>
        public string userName { get => PlayerPreferences.GetString(DataUser.NameKey, Player?.name ?? ""); set => DataUser.userName = value; }
    }

    public static readonly LocalUser user = new();

    readonly AccountKeys keys = new(App.DataFolder);
    Task last = Task.CompletedTask;

    public static bool isSignin => user.authenticated;

    /// <summary>Why the last sign-in failed, else null. Denied: the server doesn't know the key; if that was the saved one, offer a new account.</summary>
    public static Refusal? Failure { get; private set; }

    /// <summary>The secret that opens the signed-in account on another machine, else null. For the clipboard only: never a log, a backup or a mail.</summary>
    public static string? AccountKey => IsAdministrator ? null : Player?.key;

    /// <summary>Whether this computer has an account on the server, so that a sign-in won't make one.</summary>
    public static bool HasSavedKey => Instance.keys.Has(OnlineServer.Name);

    public static bool IsAdministrator => user.id == Account.AdministratorId;

    static Account? Player => OnlineServer.Link?.Player;

    public static bool IsSignInService() => isSignin;

    /// <summary>With the key that is saved for this server; without one, as a new account.</summary>
    public static void SignInService(Action<bool>? onSuccess) => Instance.SignIn(onSuccess);

    /// <summary>With a key that the player has entered, which is saved once the server has accepted it.</summary>
    public static void SignInWithKey(string key, Action<bool>? onSuccess) => Instance.SignIn(_ => key.Trim(), onSuccess);

    /// <summary>As a new account, whatever key is saved; that one stays in the file.</summary>
    public static void SignInAsNewAccount(Action<bool>? onSuccess) => Instance.SignIn(_ => null, onSuccess);

    /// <summary>For the developer tools, with the value of QUORVANE_ADMIN_KEY; denied without it. The administrator takes the player's place.</summary>
    public static void SignInAsAdministrator(Action<bool>? onSuccess) =>
        SignInWithKey(Environment.GetEnvironmentVariable(Account.AdministratorKeyVariable) ?? "", onSuccess);

    public bool IsSignIn() => isSignin;
    public void SignOut() => OnlineServer.Link?.SignOut();
    public LocalUser GetUser() => user;
    public void SignIn(Action<bool>? onSuccess) => SignIn(keys.Of, onSuccess);

    void SignIn(Func<string, string?> keyFor, Action<bool>? onSuccess)
    {
        if (OnlineServer.Link is not { IsUp: true } link)
        {
            Failure = Refusal.Unavailable;
            onSuccess?.Invoke(false);
            return;
        }
        var (server, before) = (OnlineServer.Name, last);
        var request = Task.Run(async () =>
        {
            await before;
            return await Authenticate(link, server, keyFor);
        });
        last = request;
        Begin(IEWait(request, onSuccess));
    }

    // Runs beside the frames, since it reads and writes the file of keys.
    async Task<Refusal?> Authenticate(ILink link, string server, Func<string, string?> keyFor)
    {
        try
        {
            var answer = await link.SignIn(keyFor(server));
            if (answer.Ok && link.Player is { id: not Account.AdministratorId, key: { } key })
                keys.Keep(server, string.Concat(key.Split()));
            return answer.Error;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            App.Post(() => Log.Warning($"The file of account keys can't be used: {e.Message}"));
            return Refusal.Unavailable;
        }
    }

    static IEnumerable<Wait> IEWait(Task<Refusal?> request, Action<bool>? onSuccess)
    {
        yield return FirebaseDatabaseManager.WaitTask(request);
        yield return Wait.FrameEnd;
        Failure = request.Result;
        onSuccess?.Invoke(Failure == null);
    }

    [ProcessReset]
    static void ResetStatics() => Failure = null;
}
