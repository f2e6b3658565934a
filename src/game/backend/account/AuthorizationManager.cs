using System.Reactive.Linq;
using System.Reactive.Threading.Tasks;
using Game.Storage;

namespace Game.Backend;

/// <summary>Signs the player in. The first start registers an anonymous player, so nothing has to be typed.</summary>
public sealed class AuthorizationManager
{
    public static AuthorizationManager Instance { get; } = new();

    /// <summary>
    /// Setting it to null signs the player out. A replaced account is kept under another key: its token is the only way back.
    /// </summary>
    public Account? CurrentAccount
    {
        get => PrefsStorage.Instance.Account;
        set
        {
            if (CurrentAccount is { } old && old.Id != value?.Id) Preferences.SetText("velk_account_key." + old.Id, Json.AsJsonString(old));
            PrefsStorage.Instance.Account = value;
        }
    }

    public bool Authorized => CurrentAccount != null;

    /// <summary>The account is tied to a login that can be used on another device.</summary>
    public bool HasConnectedAccount => CurrentAccount is { AccountType: not Account.Type.Default };

    /// <summary>The stored account, or a new one.</summary>
    public IObservable<Account> Authorize(bool isPresentError)
    {
        AccountBackup.Reconcile();
        return CurrentAccount is { } account
            ? Observable.Return(account)
            : Executor.Execute<Auth.AuthResult>(new GetAnonymousAuth(Remotes.Instance.UserGroup), isPresentError).Select(UpdateAccount);
    }

    public Task<Account> AuthorizeAsync(bool isPresentError) => Authorize(isPresentError).FirstAsync().ToTask();

    public Account UpdateAccount(Auth.AuthResult? result)
    {
        if (result?.Player == null) throw new InvalidDataException("The backend signed nobody in.");
        CurrentAccount = new(result.Player, result.Token);
        return CurrentAccount;
    }
}
