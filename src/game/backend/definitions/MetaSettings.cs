using System.Reactive.Linq;
using System.Reactive.Threading.Tasks;
using Game.Backend;
using Game.Storage;

namespace Game.Meta;

/// <summary>The definitions that the menus use. They are cached on the device and revalidated by checksum.</summary>
public static class MetaSettings
{
    static Game.Settings.MetaSettings? settings;

    static MetaSettings() => GameLoop.ResetParts += () => settings = null;

    public static Game.Settings.MetaSettings? Settings
    {
        get => settings ??= PrefsStorage.Instance.MetaSettings;
        set => PrefsStorage.Instance.MetaSettings = settings = value;
    }

    /// <summary>The backend's name for this copy; empty without one.</summary>
    public static string Hash
    {
        get => Settings == null ? "" : PrefsStorage.Instance.SettingsHash ?? "";
        set => PrefsStorage.Instance.SettingsHash = value;
    }

    // Records of an older game lack the powers of cards.
    static bool IsUsable => Settings is { CommonSettings.RareCardPower: not 0 };

    /// <summary>Emits the account once the settings are up to date.</summary>
    public static IObservable<Account> Initialize(Account account, bool isRenderError) =>
        Executor.Execute<MetaDataWrapper>(new GetPlayerSettingsRequest(IsUsable ? Hash : ""), isRenderError).Select(reply =>
        {
            UpdateSettings(reply);
            return account;
        });

    public static Task<Account> InitializeAsync(Account account, bool isRenderError) =>
        Initialize(account, isRenderError).FirstAsync().ToTask();

    /// <summary>A null reply means that the settings have not changed.</summary>
    public static void UpdateSettings(MetaDataWrapper? reply)
    {
        if (reply?.MetaSettings == null) return;
        Settings = reply.MetaSettings;
        Hash = reply.Hash ?? "";
    }
}
