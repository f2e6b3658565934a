using Game.Loadout;

namespace Game.Backend;

/// <summary>Saves the player's preferences, outfit and name to the account.</summary>
public sealed class PlayerPreferencesManager
{
    static PlayerPreferencesManager? instance;

    static PlayerPreferencesManager() => GameLoop.ResetParts += () => instance = null;

    public static PlayerPreferencesManager Instance => instance ??= new();

    /// <summary>A save begins: last chance to bring the preferences up to date.</summary>
    public event Action? OnSavePreference;

    public PlayerRemoteProps PlayerRemoteProps { get; } = new();

    /// <summary>With the flag, an outfit that is only tried on is taken off first.</summary>
    public async Task Save(bool withCustomize)
    {
        if (!PlayerRemoteProps.WasLoaded) return;
        if (withCustomize) SkinWardrobe.ReturnToDefault();
        OnSavePreference?.Invoke();

        var player = MetaManager.Instance.MetaPlayer;
        var props = player.ToPlayerSettingsDef();
        var sent = Json.AsJsonString(props);
        props.Settings = PlayerRemoteProps.ToPlayerSettingsDef();
        var reply = await Executor.ExecuteAsync<Auth.AuthResult>(new PutPlayerRequest(props));

        // What the player changed meanwhile is newer than the reply.
        if (reply != null && Json.AsJsonString(player.ToPlayerSettingsDef()) == sent) player.UpdateValue(reply);
    }
}
