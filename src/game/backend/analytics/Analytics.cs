/*
 * Holds the text constants for AnalyticsWrapper, grouped by the part of the game they report on.
 * Event names go to AnalyticsWrapper.Event, which looks for "_s_" in the text itself, so the
 * spelling of a name decides whether it is sent once or each time. The keys in Properties go to
 * AnalyticsWrapper.Property, which makes no such check. The compiler copies constants into the
 * code that uses them, so other assemblies must be rebuilt after a change. A constant's C# name
 * and its text can differ, so look in reports for the text.
 */
namespace Game.Backend;

/// <summary>
/// The names of all analytics events and user properties. An event containing "_s_" is sent once per installation. External services
/// know these names, so their misspellings stay.
/// </summary>
public static class Analytics
{
    /// <summary>
    /// Each name carries the once-only marker, so only the first occurrence is sent. The digit
    /// keeps the ten steps in order when names are sorted; a step 10 would sort between 0 and 1.
    /// Renumbering a step makes a new name that SingleEvents does not know, so installations that
    /// had sent the old one would send it again.
    /// </summary>
    public static class Onboarding
    {
        public const string InitializeApp = "kq_s_Onboarding_0_initializeApp";
        public const string MainScreen = "kq_s_Onboarding_1_mainScreen";
        public const string ViewTutorial = "kq_s_Onboarding_2_viewTutorial";
        public const string AcceptTutorial = "kq_s_Onboarding_3_acceptTutorial";
        public const string EnqueueBattle = "kq_s_Onboarding_4_enqueueBattle";
        public const string LoadBattle = "kq_s_Onboarding_5_loadBattle";
        public const string SelectPosition = "kq_s_Onboarding_6_selectPosition";
        /// <summary>
        /// Sent once, unlike Gameplay.StartBattle, which has no marker: after three reported
        /// battles this one has been sent once and the other three times.
        /// </summary>
        public const string StartBattle = "kq_s_Onboarding_7_startBattle";
        public const string FinishBattle = "kq_s_Onboarding_8_finishBattle";
        public const string ReturnToMainScreen = "kq_s_Onboarding_9_returnToMainScreen";
    }

    public static class Sessions
    {
        /// <summary>
        /// Holds "_s" but not "_s_", so AllowEvent lets it through each time.
        /// </summary>
        public const string SessionStart = "kq_sessionStart";
    }

    public static class Subscription
    {
        public const string ScreenShown = "kq_subscription_ScreenShown";
    }

    public static class Gameplay
    {
        public const string StartBattle = "kq_startBattle";
        /// <summary>
        /// AllowEvent judges each name, not its class: this one is sent once, its neighbour
        /// StartBattle each time.
        /// </summary>
        public const string FirstLaunchComplete = "kq_s_firstLaunchComplete";
    }

    /// <summary>
    /// None of these has the marker, since the "s_" in "Taps_" has no underscore before it.
    /// Repeated taps are therefore sent and nothing is stored for them.
    /// </summary>
    public static class Taps
    {
        public const string BattleButton = "kq_Taps_battleButton";
        public const string MoreGold = "kq_Taps_moreGold";
        public const string MoreMoney = "kq_Taps_moreMoney";
        public const string MoreCorn = "kq_Taps_moreCorn";
        public const string TakeBox = "kq_Taps_takeBox";
        public const string OpenBox = "kq_Taps_openBox";
        public const string TakeDailyBonus = "kq_Taps_takeDailyBonus";
        public const string NeedMoreMedKit = "kq_Taps_needMoreMedkit";
        public const string NeedMoreGrenade = "kq_Taps_needMoreGrenade";
        public const string NeedMoreTrap = "kq_Taps_needMoreTrap";
        public const string SelectWeapon = "kq_Taps_weaponSelect";
        public const string RateUsAccept = "kq_Taps_rateus_accepted";
        public const string DailyRewardGold = "kq_Taps_dailyReward_gold";
        public const string DailyRewardSoft = "kq_Taps_dailyReward_soft";
        public const string DailyRewardChest = "kq_Taps_dailyReward_chest";
        public const string ProgressReward = "kq_Taps_progressRewardTaken";
        public const string MenuStarterPack = "kq_Taps_menuStarterPack";
        public const string JoinChat = "kq_Taps_JoinChatButton";
        public const string WeaponSkillInfo = "kq_Taps_WeaponSkillInfo";
        /// <summary>
        /// The trailing space belongs to the name. AnalyticsWrapper passes names on untrimmed, so
        /// without it the services would receive a different event.
        /// </summary>
        public const string PositionSelect = "kq_Taps_positionSelect ";
    }

    public static class Views
    {
        /// <summary>
        /// The four tutorial steps are the only views sent once; the other names here lack the
        /// marker and are sent at each call.
        /// </summary>
        public const string CoreTutorialStep1 = "kq_s_Views_coreTutorialStep1";
        public const string CoreTutorialStep2 = "kq_s_Views_coreTutorialStep2";
        public const string CoreTutorialStep3 = "kq_s_Views_coreTutorialStep3";
        public const string CoreTutorialStep4 = "kq_s_Views_coreTutorialStep4";
        public const string MatchNotFound = "kq_Views_matchNotFound";
        public const string SeasonScreen = "kq_Views_seasonScreen";
        public const string TasksScreen = "kq_Views_battleTasksScreen";
        public const string StoreScreen = "kq_Views_storeScreen";
        public const string ArsenalScreen = "kq_Views_arsenalScreen";
        public const string LeaderBoardScreen = "kq_Views_leaderboardScreen";
        public const string ProfileScreen = "kq_Views_profileScreen";
        public const string SettingsScreen = "kq_Views_settingsScreen";
        public const string FriendsScreen = "kq_Views_friendsScreen";
        /// <summary>
        /// The text says "linearProgress", not the constant's name; likewise CornScreen is sent as
        /// "energyScreen" and TasksScreen as "battleTasksScreen".
        /// </summary>
        public const string LevelProgressScreen = "kq_Views_linearProgress";
        public const string OlympiadScreen = "kq_Views_olympiad";
        public const string OlympiadFinish = "kq_Views_olympiadEnd";
        public const string OlympiadRewards = "kq_Views_olympiadRewards";
        public const string RewardsScreen = "kq_Views_rewards";
        public const string SkinsScreen = "kq_Views_skinsScreen";
        public const string Weapon = "kq_Views_weapon";
        public const string SpeedUpBox = "kq_Views_speedUpBox";
        public const string UnlockBox = "kq_Views_unlockBox";
        public const string MainScreen = "kq_Views_mainScreen";
        public const string OutfitTab = "kq_views_outfit_tab";
        public const string RateUsScreen = "kq_views_rateus_shown";
        public const string MicrotransactionPopup = "kq_Views_Microtransaction";
        public const string ChatPromotion = "kq_Views_JoinChat";
        public const string PlayerInfo = "kq_Views_playersInfo";
        public const string SuperAbilities = "kq_Views_superAbilities";
        public const string CornScreen = "kq_Views_energyScreen";
        public const string CurrencyOffer = "kq_Views_currencyOffer";
        public const string OfferScreen = "kq_Views_offer";
        public const string PositionSelect = "kq_Views_positionSelect";
        /// <summary>
        /// The capital K matters to a case-sensitive filter on "kq_", but not to AllowEvent, which
        /// looks only for "_s_".
        /// </summary>
        public const string Boostersubs = "Kq_views_boostersubs";
    }

    public static class Meta
    {
        /// <summary>
        /// The name holds no level, so reaching level 2 and level 3 sends the same text; only an
        /// argument can tell them apart.
        /// </summary>
        public const string PlayerLevelUp = "kq_Meta_playerLevelUp";
        public const string BattlePassLevelUp = "kq_Meta_battlePassLevelUp";
        public const string ForceCompleteTask = "kq_Meta_forceCompleteTask";
        public const string TakePassReward = "kq_Meta_takePassReward";
        public const string ItemUpgraded = "kq_Meta_item_upgraded";
        public const string PurchaseMoney = "kq_Meta_purchaseMoney";
        public const string PurchaseMicrotransaction = "kq_Meta_purchaseMicrotransaction";
        public const string PurchaseMedKits = "kq_Meta_purchaseMedkits";
        public const string PurchaseGrenades = "kq_Meta_purchaseGrenades";
        public const string PurchaseTraps = "kq_Meta_purchaseTraps";
        public const string PurchaseBox = "kq_Meta_purchaseBox";
        public const string PurchaseOutfit = "kq_Meta_outfit_purchased";
        /// <summary>
        /// For schemes the rarity is part of the name, so a further rarity needs a constant of its
        /// own.
        /// </summary>
        public const string PurchaseCommonScheme = "kq_Meta_purchaseCommonScheme";
        public const string PurchaseUncommonScheme = "kq_Meta_purchaseUnommonScheme";
        public const string PurchaseRareScheme = "kq_Meta_purchaseRareScheme";
    }

    public static class Ads
    {
        public const string Error = "kq_Ads_error";
        public const string Watched = "kq_Ads_watched";
        public const string Present = "kq_Ads_present";
        public const string Closed = "kq_Ads_closed";
    }

    public static class Purchases
    {
        /// <summary>
        /// AnalyticsWrapper.Purchase sends this for a Consumable, with the product, revenue and
        /// currency as arguments.
        /// </summary>
        public const string MakePurchase = "kq_Purchases_makePurchase";
        /// <summary>
        /// AnalyticsWrapper.Purchase sends this for a Subscription, whatever its product id; the
        /// event to the default services carries only the source.
        /// </summary>
        public const string BoosterTrial = "kq_purchases_boostersubs_trial";
    }

    /// <summary>
    /// ResourcesWrapper sends both with "type" and "value"; the third argument is "target" for
    /// Spent and "source" for Received.
    /// </summary>
    public static class Resources
    {
        public const string Spent = "kq_Resources_spent";
        public const string Received = "kq_Resources_received";
    }

    public static class Other
    {
        public const string ChangeName = "kq_Other_changeName";
        public const string ConnectFacebook = "kq_Other_connectFacebook";
        /// <summary>
        /// SingleEvents keeps names without arguments, so once this is sent, a later call with
        /// another value is dropped; the same holds for DeviceModel and Idfa. Properties.DeviceName
        /// is a separate key that can be set repeatedly.
        /// </summary>
        public const string DeviceName = "kq_s_Other_deviceName";
        public const string DeviceModel = "kq_s_Other_deviceModel";
        public const string Idfa = "kq_s_Other_idfa";
        public const string GdprConfirm = "kq_other_gdpr_accepted";
        public const string MatchFound = "kq_Other_matchFound";
        /// <summary>
        /// AnalyticsWrapper has a sending method for this name and for Disconnected, Reconnect and
        /// Restored, which fixes the argument keys: two for each of the first three, none for
        /// Restored.
        /// </summary>
        public const string ConnectErrorRender = "kq_Other_connectErrorRender";
        public const string ConnectErrorResolve = "kq_Other_connectErrorResolve";
        public const string ConnectErrorNoServers = "kq_Other_connectErrorNoServers";
        public const string ConnectErrorDisconnected = "kq_Other_connectErrorDisconnected";
        public const string ConnectErrorReconnect = "kq_Other_connectErrorReconnect";
        public const string ConnectErrorRestored = "kq_Other_connectErrorRestored";
    }

    /// <summary>
    /// Without the marker, a repeated tutorial is reported again, unlike the once-only steps in
    /// Onboarding and Views.
    /// </summary>
    public static class Tutorial
    {
        public const string TutorialStarted = "kq_Tutorial_TutorialStarted";
        public const string TutorialFinished = "kq_Tutorial_Finished";
        public const string Step1Started = "kq_Tutorial_Step1Started";
        public const string Step2Started = "kq_Tutorial_Step2Started";
        public const string Step3Started = "kq_Tutorial_Step3Started";
        public const string Step4Started = "kq_Tutorial_Step4Started";
        public const string Step5Started = "kq_Tutorial_Step5Started";
        public const string Step6Started = "kq_Tutorial_Step6Started";
    }

    /// <summary>
    /// Some constants share their names with those in Tutorial; the "kq_MenuTutorial_" prefix keeps
    /// the sent events apart.
    /// </summary>
    public static class MenuTutorial
    {
        public const string Step1Started = "kq_MenuTutorial_Step1Started";
        public const string Step2Started = "kq_MenuTutorial_Step2Started";
        public const string Step3Started = "kq_MenuTutorial_Step3Started";
        public const string MenuTutorialStarted = "kq_MenuTutorial_TutorialStarted";
        public const string MenuTutorialFinished = "kq_MenuTutorial_TutorialFinished";
        public const string WeaponCrafted = "kq_MenuTutorial_WeaponCrafted";
        public const string WeaponAdded = "kq_MenuTutorial_WeaponAdded";
    }

    public static class Properties
    {
        public const string Source = "kq_source";
        /// <summary>
        /// A different key from PlayerName, so setting one leaves the other as it was.
        /// </summary>
        public const string Name = "kq_nickName";
        public const string DeviceName = "kq_deviceName";
        public const string DeviceModel = "kq_deviceModel";
        public const string InstallDate = "kq_installDate";
        public const string InstallMonth = "kq_installMonth";
        public const string InstallWeek = "kq_installWeek";
        public const string CohortDay = "kq_cohortDay";
        public const string PlayerName = "kq_playerName";
        public const string PlayerId = "kq_playerId";
        public const string IsConverted = "kq_isConverted";
        public const string PurchaseCount = "kq_purchaseCount";
        public const string TutorialStatus = "kq_tutorialStatus";
        public const string PlayerLevel = "kq_playerLevel";
        public const string GamesCount = "kq_gamesCount";
    }
}
