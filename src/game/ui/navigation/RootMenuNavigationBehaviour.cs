/*
 * Connects the menu's buttons, the stacks of open items, and the back button and click sound that
 * follow those stacks. Created wires the buttons and registers the items with their containers;
 * Started then opens the first view, which needs that registration. From there a click opens an
 * item, the containers change their stacks and raise UpdatedNavigationTree, and that event leads
 * back here to refresh the back button. Having no parent, this root takes part only through its
 * stack: its own Open does nothing.
 */
using Game.Backend;
using Game.Loadout;
using Game.Menu;
using Game.Progression;
using Game.Shell;
using Game.Shop;
using Game.Social;

namespace Game.Ui;

/// <summary>
/// The root of the menu's navigation. It opens screens from the menu's fixed buttons, any of which may be absent, and shows the back
/// button where it applies.
/// </summary>
public sealed class RootMenuNavigationBehaviour : UiNavogationItemsBehaviour
{
    /// <summary>
    /// How many matches must be played before the purse leads into the shop. The menu tutorial follows the first one, and does not start
    /// for a player who has taken the shop's free card.
    /// </summary>
    const int GamesBeforeMore = 2;

    /// <summary>
    /// False until the back button has been updated once, so that first update plays no click.
    /// </summary>
    bool initedNavigation;

    static RootMenuNavigationBehaviour() => GameLoop.ResetParts += () => Instance = null;

    /// <summary>The last one that was created.</summary>
    public static RootMenuNavigationBehaviour? Instance { get; private set; }

    // ---- buttons; where there are two, each of the two first views has its own

    public Button? BackButton { get; set; }
    public Button? ShopButtonV1 { get; set; }
    public Button? ShopButtonV2 { get; set; }
    public Button? CollectionButton { get; set; }
    public Button? ProfileButtonV1 { get; set; }
    public Button? ProfileButtonV2 { get; set; }
    public Button? AddCornButton { get; set; }
    public Button? AddSoftButton { get; set; }
    public Button? AddHardButton { get; set; }
    public Button? LeaderboardButton { get; set; }
    public Button? SettingsButton { get; set; }
    public Button? CustomizeButton { get; set; }
    public Button? FriendButton { get; set; }
    public Button? OlympiadButton { get; set; }
    public Button? LevelProgressButton { get; set; }
    public Button? AddFriendButton { get; set; }
    public Button? RewardsButton { get; set; }
    public Button? CardsCompareButton { get; set; }
    public Button? SuperAbilitiesButton { get; set; }
    public List<Button> BattlePassButton { get; init; } = [];
    public List<Button> QuestsButton { get; init; } = [];
    public SceneObject? BackButtonObject { get; set; }

    // ---- where they lead; items name this root as their parent, so they come after it

    public UiNavogationItemBehaviour? CollectionItem { get; set; }
    public UiNavogationItemBehaviour? ProfileItem { get; set; }
    public UiNavogationItemBehaviour? SettingsItem { get; set; }
    public UiNavogationItemBehaviour? LeaderboardItem { get; set; }
    public UiNavogationItemBehaviour? OlympiadItem { get; set; }
    public UiNavogationItemBehaviour? CustomizeItem { get; set; }
    public UiNavogationItemBehaviour? FriendsItem { get; set; }
    public UiNavogationItemBehaviour? RewardsItem { get; set; }
    public UiNavogationItemBehaviour? AddFriendItem { get; set; }
    public UiNavogationItemBehaviour? CardsCompareItem { get; set; }
    public SceneObject? HubTown { get; set; }
    public FirstMenuViewNavigationBehaviour? MainMenuItem { get; set; }
    public FirstMenuViewNavigationBehaviour? HubTownItem { get; set; }
    public ShopNavigationBehaviour? ShopNavigationBehaviour { get; set; }
    public BuyBoxPopupBehaviour? BuyBoxPopupBehaviour { get; set; }
    public SkipPopupBehaviour? SkipPopupBehaviour { get; set; }
    public BattlePassBehaviour? BattlePassItem { get; set; }
    public PlayerInfoBehaviour? PlayerInfo { get; set; }
    public SuperAbilitiesBehaviour? SuperAbilities { get; set; }
    public LevelProgressBehaviour? LevelProgress { get; set; }

    /// <summary>
    /// The remote flag is read at each use, not stored. Null when the chosen view has not been set.
    /// </summary>
    FirstMenuViewNavigationBehaviour? FirstView => Remotes.Instance.NewMenuEnabled ? HubTownItem : MainMenuItem;

    protected override void Created()
    {
        Instance = this;
        ListenToButtons();
        UpdatedNavigationTree += OnTreeUpdated;
        // Without this the containers know no children, and ChildOpened would not put a screen on
        // its stack.
        InitAllChild();
    }

    protected override void Started()
    {
        if (!Remotes.Instance.NewMenuEnabled) SceneObjects.NotActive(AddCornButton, HubTown);
        // With 0 or 1 matches all three are hidden; from 2 on they are left as they are.
        if (MetaManager.Instance.MetaPlayer.GameCount < GamesBeforeMore)
            SceneObjects.NotActive(AddCornButton, AddSoftButton, AddHardButton);
        FirstView?.Open();
        UpdatedVisibleBackButton();
    }

    /// <summary>
    /// The event is static: a handler left behind would keep this root in memory and go on running
    /// for it.
    /// </summary>
    protected override void Destroyed() => UpdatedNavigationTree -= OnTreeUpdated;

    public override void NavigateBack()
    {
        base.NavigateBack();
        CloseCardInformation();
    }

    /// <summary>Goes back to the first view, however many screens lie above it.</summary>
    public void NavigateToMenu()
    {
        if (FirstView is not { } first) return;
        CloseCardInformation();
        // Only the root's own stack is compared, so items open inside the first view stay open.
        // With the first view, a plain screen and a popup on the stack, one pass closes the popup,
        // the next closes the screen, and the loop ends.
        while (CurrentItem != first)
        {
            var deepest = DeepCurrentItem;
            // The base method leaves out the card information, which has been cleared once
            // already.
            base.NavigateBack();
            // An unchanged deepest item means that the close had no effect, as on an empty stack,
            // where it is the root itself; going on would loop forever.
            if (DeepCurrentItem != deepest) continue;
            // Nothing is left to close, and it was not among it.
            first.Open();
            return;
        }
    }

    static void CloseCardInformation()
    {
        if (MainMenuBehaviour.Instance is { } menu) menu.SlotInformation = null;
    }

    /// <summary>
    /// Targets are looked up at the click, so an item may be set after this has run, and a null one
    /// is skipped. The buttons themselves must be set before.
    /// </summary>
    void ListenToButtons()
    {
        On(BackButton, NavigateBack);
        BackButton?.Add(new KeyFinger(KeyCode.Escape));
        On(ShopButtonV1, () => ShopNavigationBehaviour?.NavigateTo(ProductType.None));
        On(ShopButtonV2, () => ShopNavigationBehaviour?.NavigateTo(ProductType.None));
        On(AddCornButton, () => ShopNavigationBehaviour?.ShowCornOffer(notEnough: false, amount: 0), Analytics.Taps.MoreCorn);
        On(AddSoftButton, () => ShopNavigationBehaviour?.NavigateTo(ProductType.Soft), Analytics.Taps.MoreMoney);
        On(AddHardButton, () => ShopNavigationBehaviour?.NavigateTo(ProductType.Hard), Analytics.Taps.MoreGold);
        On(CollectionButton, () => CollectionItem?.Open(), Analytics.Views.ArsenalScreen);
        On(ProfileButtonV1, () => ProfileItem?.Open(), Analytics.Views.ProfileScreen);
        On(ProfileButtonV2, () => ProfileItem?.Open(), Analytics.Views.ProfileScreen);
        On(SettingsButton, () => SettingsItem?.Open(), Analytics.Views.SettingsScreen);
        On(CustomizeButton, () => CustomizeItem?.Open(), Analytics.Views.SkinsScreen);
        On(FriendButton, () => FriendsItem?.Open(), Analytics.Views.FriendsScreen);
        On(LevelProgressButton, () => LevelProgress?.NavigationItem.Open(), Analytics.Views.LevelProgressScreen);
        On(OlympiadButton, () => OlympiadItem?.Open(), Analytics.Views.OlympiadScreen);
        On(SuperAbilitiesButton, () => SuperAbilities?.NavigationItem.Open(), Analytics.Views.SuperAbilities);
        On(RewardsButton, () => RewardsItem?.Open());
        On(LeaderboardButton, () => LeaderboardItem?.Open());
        On(AddFriendButton, () => AddFriendItem?.Open());
        On(CardsCompareButton, () => CardsCompareItem?.Open());
        // These play their click themselves, so it does not depend on what the tree update
        // decides.
        foreach (var button in BattlePassButton) On(button, () => OpenWithClick(() => BattlePassItem?.OpenSeason()));
        foreach (var button in QuestsButton) On(button, () => OpenWithClick(() => BattlePassItem?.OpenTasks()));
    }

    /// <summary>
    /// The analytics event goes out before the action, so it is sent even when the target is null.
    /// </summary>
    void On(Button? button, Action action, string? analytic = null) => button?.Clicked.Listen(this, _ =>
    {
        if (analytic != null) AnalyticsWrapper.Event(analytic);
        action();
    });

    static void OpenWithClick(Action open)
    {
        SoundsManagerBehaviour.PlaySound(SceneType.Menu, Sound.ButtonClick);
        open();
    }

    void OnTreeUpdated()
    {
        // The event is raised in the middle of opening and closing: ChildClosed raises it before
        // Close sets IsOpen to false. An exception let through here would leave the item half
        // closed.
        try { UpdatedVisibleBackButton(); }
        catch (Exception e) { Serilog.Log.Error(Logger.Events.Exception, e); }
    }

    void UpdatedVisibleBackButton()
    {
        var deepest = DeepCurrentItem;
        // The root's top item counts here, not the deepest one: a screen nested inside the first
        // view gets no back button, while a popup over that view does, unless it sets
        // HideBackButton. On an empty stack the deepest item is this root, so its own flag
        // decides.
        if (BackButtonObject != null)
            BackButtonObject.Active = !deepest.HideBackButton && CurrentItem is not FirstMenuViewNavigationBehaviour;
        // One tap may change several stacks, but is one click.
        if (initedNavigation && !deepest.OpensSilently && deepest.NavigationItem != NavigationItems.SkipBoxTimePopup)
            SoundsManagerBehaviour.PlaySoundNotDuplicate(SceneType.Menu, Sound.ButtonClick);
        initedNavigation = true;
    }
}
