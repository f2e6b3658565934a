using System.Globalization;
using Game.Backend;
using Game.Progression;

namespace Game.Storage;

/// <summary>
/// Typed access to everything the client stores on the device. Nothing is cached and each read of a record creates a new object, so
/// change a record through its property and keep no reference to it.
/// </summary>
public sealed class PrefsStorage : BaseStorage
{
    const string PlainDay = "yyyy-MM-dd";

    static PrefsStorage? instance;

    /// <summary>What the local player can still use in the running battle; never stored.</summary>
    public int CurrentMedkitCount, CurrentThrowableCount, CurrentTrapCount;

    /// <summary>The matches whose embedded server has shut down; their handshakes are rejected. Kept in memory only.</summary>
    public readonly List<string> RecycledHiveIds = [];

    string serverToken = "";

    static PrefsStorage() => GameLoop.ResetParts += () => instance = null;

    PrefsStorage() { }

    public static PrefsStorage Instance => instance ??= new();

    /// <summary>With it the embedded match server calls the backend. Each start draws another, so no file ever holds it.</summary>
    public string? ServerToken { get => serverToken; set => serverToken = value ?? ""; }

    // The account and what the backend gave.
    public Account? Account
    {
        get => GetJson<Account>("velk_account_key");
        set
        {
            AccountBackup.Save(value);
            SetJson("velk_account_key", value);
        }
    }

    public string? SettingsHash { get => Get<string>("velk_settings_checksum", ""); set => Set("velk_settings_checksum", value); }

    // What the player chose.
    public bool BloodEnabled { get => Get<bool>("velk_game_settings_blood", "true"); set => Set("velk_game_settings_blood", value); }
    public bool SoundsEnabled { get => Get<bool>("velk_game_settings_effect", "true"); set => Set("velk_game_settings_effect", value); }
    public bool MusicEnabled { get => Get<bool>("velk_game_settings_sound", "true"); set => Set("velk_game_settings_sound", value); }
    public bool FixedJoystick
    {
        get => Get<bool>("velk_game_settings_fixed_joystick", "false");
        set => Set("velk_game_settings_fixed_joystick", value);
    }
    public bool Vibration { get => Get<bool>("velk_game_settings_vibration", "false"); set => Set("velk_game_settings_vibration", value); }
    public bool DebugPlayerEnabled
    {
        get => Get<bool>("velk_game_settings_debug_player_enabled", "false");
        set => Set("velk_game_settings_debug_player_enabled", value);
    }
    public bool DefaultSettingsApplied
    {
        get => Get<bool>("kq_default_settings_applied", "false");
        set => Set("kq_default_settings_applied", value);
    }
    public string? AcceptedConsent
    {
        get => Get<string>("kq_accepted_privacy_policy", "");
        set => Set("kq_accepted_privacy_policy", value);
    }

    // What was last shown, and how often.
    public int PreviousLevel
    {
        get => Get<int>("velk_game_settings_previous_level", "1");
        set => Set("velk_game_settings_previous_level", value);
    }
    public int LastHintIndex
    {
        get => Get<int>("velk_settings_last_hint_index_key", "-1");
        set => Set("velk_settings_last_hint_index_key", value);
    }
    public int CurrentBattlePoints { get => Get<int>("velk_current_battle_points", "0"); set => Set("velk_current_battle_points", value); }
    public int PreviousSeasonLevel { get => Get<int>("kq_previous_season_level", "1"); set => Set("kq_previous_season_level", value); }
    public int FirstPlaceCount { get => Get<int>("kq_first_place_count", "0"); set => Set("kq_first_place_count", value); }
    public int FindGameViewType { get => Get<int>("kq_find_game_view_type", "0"); set => Set("kq_find_game_view_type", value); }
    public int ChestNotificationId { get => Get<int>("kq_chest_notification_id", "-1"); set => Set("kq_chest_notification_id", value); }
    public int PurchaseCount { get => Get<int>("kq_purchase_count", "0"); set => Set("kq_purchase_count", value); }

    // Where the install came from, and what was told about it.
    public long LastSessionId { get => Get<long>("kq_last_session_id", "0"); set => Set("kq_last_session_id", value); }
    public bool IsOrganic { get => Get<bool>("kq_is_organic_source", "true"); set => Set("kq_is_organic_source", value); }
    public bool ConversionReceived
    {
        get => Get<bool>("kq_is_conversion_received", "false");
        set => Set("kq_is_conversion_received", value);
    }
    public string? ConversionString { get => Get<string>("kq_conversion_string", ""); set => Set("kq_conversion_string", value); }
    public SingleEventsWrapper? SingleEvents
    {
        get => GetJson<SingleEventsWrapper>("kq_single_events_wrapper");
        set => SetJson("kq_single_events_wrapper", value);
    }

    // Records that are there from their first use on.
    public TutorialStorage Tutorial { get => GetOrCreate<TutorialStorage>("velk_tutorial"); set => SetJson("velk_tutorial", value); }
    public PromotionStorage Promotions
    {
        get => GetOrCreate<PromotionStorage>("velk_promotions");
        set => SetJson("velk_promotions", value);
    }
    public OfferStorage Offer { get => GetOrCreate<OfferStorage>("velk_offers"); set => SetJson("velk_offers", value); }
    public RewardStorage Rewards { get => GetOrCreate<RewardStorage>("velk_rewards"); set => SetJson("velk_rewards", value); }

    /// <summary>The path and query of each unfinished purchase's request, by store id.</summary>
    public Dictionary<string, string> PendingPurchases
    {
        get => GetJson<Dictionary<string, string>>("velk_pending_purchases") ?? [];
        set => SetJson("velk_pending_purchases", value);
    }

    // What the backend said last, for the next start.
    public Settings.MetaSettings? MetaSettings
    {
        get => GetJson<Settings.MetaSettings>("velk_settings_metaDef");
        set => SetJson("velk_settings_metaDef", value);
    }
    public Social.FriendStatus? FriendStatus
    {
        get => GetJson<Social.FriendStatus>("velk_friend_status_key");
        set => SetJson("velk_friend_status_key", value);
    }

    // What developers ask of the match search.
    public int DeveloperMinPlayers { get => Get<int>("_kq_developer_min_players", "1"); set => Set("_kq_developer_min_players", value); }
    public int DeveloperMaxPlayers { get => Get<int>("_kq_developer_max_players", "32"); set => Set("_kq_developer_max_players", value); }
    public string? DeveloperSelectedMap
    {
        get => Get<string>("_kq_developer_selected_map", "");
        set => Set("_kq_developer_selected_map", value);
    }

    /// <summary>How often the player was asked today to fill an empty weapon slot.</summary>
    public int CountShowTakeMoreDrawingsToday
    {
        get
        {
            if (DataFromChangeShowTakeMore.Date != Clock.Now.Date)
            {
                DataFromChangeShowTakeMore = Clock.Now;
                CountShowTakeMoreDrawingsToday = 0;
            }
            return Get<int>("velk_take_more_drawings_key", "0");
        }
        set => Set("velk_take_more_drawings_key", value);
    }

    /// <summary>The day that count belongs to. A text that is no date belongs to no day that could be today.</summary>
    public DateTime DataFromChangeShowTakeMore
    {
        get
        {
            var text = Get<string>("velk_take_more_drawings_date_key", "");
            if (text == "") DataFromChangeShowTakeMore = Clock.Now;
            return text == "" ? Clock.Now.Date : ReadDay(text);
        }
        set
        {
            // Not every culture reads the long dates that it writes.
            var text = value.ToLongDateString();
            Set("velk_take_more_drawings_date_key",
                ReadDay(text) == value.Date ? text : value.ToString(PlainDay, CultureInfo.InvariantCulture));
        }
    }

    static DateTime ReadDay(string text) =>
        DateTime.TryParseExact(text, PlainDay, CultureInfo.InvariantCulture, DateTimeStyles.None, out var day)
        || DateTime.TryParse(text, out day) ? day.Date : DateTime.MinValue;

    /// <summary>How many adverts this account has watched towards a skin. A skin without a limit counts none.</summary>
    public int GetSkinAdsCount(string skin, int limit) => limit <= 0 ? 0 : Preferences.GetInt(SkinAdsKey(skin));

    public void IncreaseSkinAdsCount(string skin, int limit)
    {
        var count = GetSkinAdsCount(skin, limit);
        if (count < limit) Preferences.SetInt(SkinAdsKey(skin), count + 1);
    }

    string SkinAdsKey(string skin) => $"_kq_developer_{Account!.Id}_skin_{skin}_ads_count";

    static T GetOrCreate<T>(string key) where T : class, new()
    {
        if (GetJson<T>(key) is { } stored) return stored;
        var created = new T();
        SetJson(key, created);
        return created;
    }
}
