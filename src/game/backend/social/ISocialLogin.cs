namespace Game.Backend;

/// <summary>The social network that an account can be tied to.</summary>
public interface ISocialLogin
{
    bool IsInitialized { get; }
    bool IsLoggedIn { get; }

    /// <summary>What shows the backend that the player is signed in there.</summary>
    string? AccessToken { get; }

    /// <summary>The second callback hears whether the game is seen, or covered by the network's own screens.</summary>
    void Initialize(Action completed, Action<bool> visibilityChanged);

    void ActivateApp();

    /// <summary>Gives the error, or nothing when the player is signed in.</summary>
    Task<string?> LogIn(params string[] readPermissions);
}
