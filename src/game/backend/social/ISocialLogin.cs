namespace Game.Backend;

/// <summary>A social login that an account can be linked to.</summary>
public interface ISocialLogin
{
    bool IsInitialized { get; }
    bool IsLoggedIn { get; }

    /// <summary>What shows the backend that the player is signed in there.</summary>
    string? AccessToken { get; }

    /// <summary>The second callback reports whether the game is visible or covered by the network's own screens.</summary>
    void Initialize(Action completed, Action<bool> visibilityChanged);

    void ActivateApp();

    /// <summary>Returns the error, or null when the player has signed in.</summary>
    Task<string?> LogIn(params string[] readPermissions);

    /// <summary>Reads a path of the network's profile service, and returns its JSON.</summary>
    Task<string> Query(string path);
}
