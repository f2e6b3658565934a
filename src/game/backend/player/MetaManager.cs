using System.Reactive.Linq;
using System.Reactive.Threading.Tasks;

namespace Game.Backend;

/// <summary>Owns the <see cref="MetaPlayer"/> and applies the backend's replies to it.</summary>
public sealed partial class MetaManager
{
    static MetaManager? instance;

    static MetaManager() => GameLoop.ResetParts += () => instance = null;

    MetaManager() => PlayerPreferencesManager.Instance.OnSavePreference += UpdateNewCardsInPref;

    public static MetaManager Instance => instance ??= new();

    public MetaPlayer MetaPlayer { get; } = new();

    static PlayerRemoteProps Preferences => PlayerPreferencesManager.Instance.PlayerRemoteProps;

    /// <summary>Loads the player whose token is stored. One that the backend no longer lets in is signed out.</summary>
    public IObservable<Meta.AuthResult?> Initialize(Account? account, bool errorWithPopup, bool byPause) =>
        Executor.Execute<Meta.AuthResult>(new GetPlayerRequest(), errorWithPopup).Do(
            reply =>
            {
                if (reply?.Player != null) MetaPlayer.ResetCurrency();
                RefreshPlayer(reply, byPause);
            },
            error =>
            {
                if (error is HttpException { Code: 400 } && error.Message.Contains("authfail", StringComparison.OrdinalIgnoreCase))
                    AuthorizationManager.Instance.CurrentAccount = null;
            });

    public Task<Meta.AuthResult?> InitializeAsync(Account? account, bool errorWithPopup) =>
        Initialize(account, errorWithPopup, byPause: false).FirstAsync().ToTask();

    /// <summary>Loads the player again in the middle of a visit: an outfit or a loadout that is being edited stays as it is.</summary>
    public async Task ReloadAsync()
    {
        var revision = MetaPlayer.Revision;
        var reply = await Executor.ExecuteAsync<Meta.AuthResult>(new GetPlayerRequest());
        // Another reply may have changed the player meanwhile, and this older one would undo that.
        if (MetaPlayer.Revision != revision) await ReloadAsync();
        else RefreshPlayer(reply, byPause: true);
    }

    public void RefreshPlayer(Meta.AuthResult? reply, bool byPause)
    {
        if (reply?.Player is not { } player) return;
        MetaPlayer.UpdateValue(player, byPause);
        if (player.Settings == null) return;
        // The loadout is saved only when its screen closes, so a resume must not undo the changes made since.
        if (byPause && Preferences.WasLoaded) player.Settings.SlotsIds = Preferences.SlotsIds!;
        Preferences.UpdateSettings(player.Settings);
    }

    public void UpdateNewCardsInPref() =>
        Preferences.NewItems = [.. MetaPlayer.Cards?.Where(card => card.IsNew).Select(card => card.ItemId) ?? []];
}
