using Game.Backend;
using Game.Shop;
using Newtonsoft.Json;

namespace Game.Battle.Core;

/// <summary>Prices, rewards and limits shared by menus and matches. Some are read by the backend only.</summary>
public class CommonSettingsDef
{
    /// <summary>The number of free nickname changes.</summary>
    [JsonProperty("freeNicknameChangesCount")] public int FreeNicknameChangesCount { get; set; }
    [JsonProperty("costForChangeNickname")] public int CostForChangeNickname { get; set; }
    [JsonProperty("arena_max_players")] public int ArenaMaxPlayers { get; set; }
    [JsonProperty("arena_start_time_sec")] public int ArenaStartTimeSec { get; set; }
    [JsonProperty("arena_expiry_sec")] public int ArenaExpirySec { get; set; }
    [JsonProperty("arena_mm_wait_sec")] public int ArenaWaitSec { get; set; }
    [JsonProperty("shop_token_set_renew_sec")] public int ShopTokenSetRenewSec { get; set; }
    [JsonProperty("player_token_len")] public int PlayerTokenLen { get; set; }
    [JsonProperty("player_code_len")] public int PlayerCodeLen { get; set; }
    [JsonProperty("player_code_alphabet")] public string? PlayerCodeAlphabet { get; set; }
    [JsonProperty("player_slots_limit")] public int PlayerSlotsLimit { get; set; }
    [JsonProperty("player_points_per_place")] public List<int>? PlayerPointsPerPlace { get; set; }
    /// <summary>The victory points needed to fill a chest.</summary>
    [JsonProperty("player_spawn_box_points")] public int PlayerSpawnBoxPoints { get; set; }
    [JsonProperty("player_max_points")] public int PlayerMaxPoints { get; set; }
    [JsonProperty("player_default_soft")] public int PlayerDefaultSoft { get; set; }
    [JsonProperty("player_default_hard")] public int PlayerDefaultHard { get; set; }
    [JsonProperty("player_default_cards")] public List<Blueprint>? PlayerDefaultCards { get; set; }
    [JsonProperty("player_default_settings")] public RemotePrefs? PlayerDefaultSettings { get; set; }
    [JsonProperty("player_default_points")] public int PlayerDefaultPoints { get; set; }
    [JsonProperty("player_default_power")] public int PlayerDefaultPower { get; set; }
    [JsonProperty("player_default_xp")] public int PlayerDefaultXp { get; set; }
    [JsonProperty("version")] public string? Version { get; set; }
    [JsonProperty("common_card_power")] public int CommonCardPower { get; set; }
    [JsonProperty("uncommon_card_power")] public int UncommonCardPower { get; set; }
    /// <summary>Positive in every complete record; a stored record without it is requested again.</summary>
    [JsonProperty("rare_card_power")] public int RareCardPower { get; set; }
    [JsonProperty("waitTime")] public int WaitTime { get; set; }
    [JsonProperty("startTime")] public int StartTime { get; set; }
    [JsonProperty("searchTime")] public int SearchTime { get; set; }
    [JsonProperty("maxPlayers")] public int MaxPlayers { get; set; }
    [JsonProperty("minPlayers")] public int MinPlayers { get; set; }
    /// <summary>How much one advert shortens a chest's unlock time, in ms.</summary>
    [JsonProperty("adSkipTime")] public int AdSkipTime { get; set; }
    [JsonProperty("arenaReward")] public int ArenaReward { get; set; }
    [JsonProperty("arenaRateWin")] public int ArenaRateWin { get; set; }
    [JsonProperty("arenaRateKill")] public int ArenaRateKill { get; set; }
    /// <summary>The entry fee in hard currency, and the rewards for a win and for each kill.</summary>
    [JsonProperty("arenaRatePass")] public int ArenaRatePass { get; set; }
    [JsonProperty("duelRateWin")] public int DuelRateWin { get; set; }
    [JsonProperty("duelRatePass")] public int DuelRatePass { get; set; }
    [JsonProperty("softOfferMaxCount")] public int SoftOfferMaxCount { get; set; }
    [JsonProperty("hardOfferMaxCount")] public int HardOfferMaxCount { get; set; }
    [JsonProperty("softOfferADSMaxDaily")] public int SoftOfferADSMaxDaily { get; set; }
    [JsonProperty("hardOfferADSMaxDaily")] public int HardOfferADSMaxDaily { get; set; }
    /// <summary>The most food a player can hold.</summary>
    [JsonProperty("maxPlayerCorn")] public int MaxPlayerCorn { get; set; }
    [JsonProperty("arenaCornCost")] public int ArenaCornCost { get; set; }
    [JsonProperty("duelCornCost")] public int DuelCornCost { get; set; }
    [JsonProperty("duoCornCost")] public int DuoCornCost { get; set; }
    [JsonProperty("classicCornCost")] public int ClassicCornCost { get; set; }
}

public static class CommonSettingsExtensions
{
    /// <summary>The hard currency for one kill, or for winning.</summary>
    public static int GetHardRate(this CommonSettingsDef common, MatchMode mode, bool isKill) => mode switch
    {
        MatchMode.Duel => isKill ? 0 : common.DuelRateWin,
        MatchMode.Arena => isKill ? common.ArenaRateKill : common.ArenaRateWin,
        _ => 0,
    };

    /// <summary>The food that a match consumes.</summary>
    public static int GetCornCost(this CommonSettingsDef common, MatchMode mode) => mode switch
    {
        MatchMode.Classic => common.ClassicCornCost,
        MatchMode.Duo => common.DuoCornCost,
        MatchMode.Arena => common.ArenaCornCost,
        MatchMode.Duel => common.DuelCornCost,
        _ => 0,
    };

    /// <summary>The number of times that an offer may be shown, or paid for with adverts, per day.</summary>
    public static int GetOfferShowCount(this CommonSettingsDef common, ProductType product, bool isAds) => product switch
    {
        ProductType.Hard => isAds ? common.HardOfferADSMaxDaily : common.HardOfferMaxCount,
        ProductType.Soft => isAds ? common.SoftOfferADSMaxDaily : common.SoftOfferMaxCount,
        _ => 0,
    };
}
