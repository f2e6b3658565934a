using Game.Loadout;

namespace Game.Backend;

/// <summary>Saves the player's preferences, outfit and name to the account.</summary>
public sealed class PlayerPreferencesManager
{
    static PlayerPreferencesManager? instance;

    string? lastSaved;

    static PlayerPreferencesManager() => GameLoop.ResetParts += () => instance = null;

    public static PlayerPreferencesManager Instance => instance ??= new();

    /// <summary>A save begins: last chance to bring the preferences up to date.</summary>
    public event Action? OnSavePreference;

    public PlayerRemoteProps PlayerRemoteProps { get; } = new();

    PlayerProps Current
    {
        get
        {
            var props = MetaManager.Instance.MetaPlayer.ToPlayerSettingsDef();
            props.Settings = PlayerRemoteProps.ToPlayerSettingsDef();
            return props;
        }
    }

    /// <summary>With the flag, an outfit that is only tried on is taken off first.</summary>
    public async Task Save(bool withCustomize)
    {
        if (!PlayerRemoteProps.WasLoaded) return;
        if (withCustomize) SkinWardrobe.ReturnToDefault();
        OnSavePreference?.Invoke();
        await Send();
    }

    /// <summary>Saves only if something has changed since the last save. A try-on goes on.</summary>
    public async Task SaveChanges()
    {
        if (!PlayerRemoteProps.WasLoaded) return;
        MetaManager.Instance.UpdateNewCardsInPref();
        if (Json.AsJsonString(Current) != lastSaved) await Send();
    }

    async Task Send()
    {
        var player = MetaManager.Instance.MetaPlayer;
        var sent = Json.AsJsonString(player.ToPlayerSettingsDef());
        var props = Current;
        var reply = await Executor.ExecuteAsync<Auth.AuthResult>(new PutPlayerRequest(props));
        lastSaved = Json.AsJsonString(props);

        // What the player changed meanwhile is newer than the reply.
        if (reply != null && Json.AsJsonString(player.ToPlayerSettingsDef()) == sent) player.UpdateValue(reply);
    }
}
