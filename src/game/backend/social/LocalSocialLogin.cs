namespace Game.Backend;

/// <summary>The desktop stand-in for the social login. Signing in needs a token source, which the local backend's host provides.</summary>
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

    /// <summary>The test account has an empty profile.</summary>
    public Task<string> Query(string path) => Task.FromResult("{}");
}
