namespace Game.Backend;

/// <summary>
/// A test account in place of the network. Whoever runs the backend on this machine gives it a token that this backend
/// accepts; without one nobody can sign in.
/// </summary>
public sealed class LocalSocialLogin : ISocialLogin
{
    public Func<string>? TokenSource { get; set; }

    public bool IsInitialized { get; private set; }
    public bool IsLoggedIn => AccessToken != null;
    public string? AccessToken { get; private set; }

    public void Initialize(Action completed, Action<bool> visibilityChanged)
    {
        IsInitialized = true;
        completed();
    }

    public void ActivateApp() { }

    public Task<string?> LogIn(params string[] readPermissions)
    {
        AccessToken = TokenSource?.Invoke();
        return Task.FromResult(IsLoggedIn ? null : "There is no test account.");
    }
}
