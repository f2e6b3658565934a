using Game.Content.Town;
using Game.Loadout;
using Game.Progression;
using Game.Shop;
using Game.Social;
using Game.Tutorial;

namespace Game.Menu;

/// <summary>The menu's scene: an empty frame, and the features that hang their screens in it.</summary>
public static class MenuScene
{
    /// <summary>One line per feature. Within a layer of the frame, a later one is created later and drawn on top.</summary>
    static readonly Action<MenuFrame>[] features =
    [
        // shell
        LostReplyBehaviour.AddTo,
        HeaderView.AddTo,
        HomeView.AddTo,
        HubTownView.AddTo,
        PlayFlowView.AddTo,
        BuyBoxPopupView.AddTo,
        PurchaseCompleteView.AddTo,
        OlympiadInformationView.AddTo,

        // outfit
        ManikinStage.AddTo,
        CustomizationView.AddTo,
        ColoredBulletsView.AddTo,

        // cards
        ArmoryView.AddTo,
        CardInfoView.AddTo,
        CardComparisonView.AddTo,
        CardUpgradeOfferView.AddTo,
        SuperAbilitiesView.AddTo,

        // offers and chests
        OfferRootBehaviour.AddTo,
        BoosterMenuView.AddTo,
        ChestsView.AddTo,
        BoxOpenedView.AddTo,

        // shop
        ShopView.AddTo,

        // levels and gifts
        LevelProgressView.AddTo,
        LevelUpView.AddTo,
        RankBadgeView.AddTo,
        RewardsView.AddTo,

        // season pass
        BattlePassRootBehaviour.AddTo,

        // friends and boards
        FriendsView.AddTo,
        FriendAddPopupView.AddTo,
        FriendNewsView.AddTo,
        PartyView.AddTo,
        ProfileView.AddTo,
        RatingBoardView.AddTo,
        OlympiadView.AddTo,

        // first view, with the badges and promotions that watch all of the above
        BadgesView.AddTo,
        ClassicView.AddTo,
        PromotionsView.AddTo,

        // settings and popups
        ChatPromotionView.AddTo,
        RateView.AddTo,
        SettingsView.AddTo,
        MainMenuBehaviour.AddTo,

        // tutorials, which point at all of the above
        TutorialMenuView.AddTo,
        OnboardView.AddTo,
    ];

    /// <summary>Starts the work that the menu can have done on workers while the game is loading.</summary>
    public static void Prepare()
    {
        TownArt.Prepare();
    }

    public static IEnumerable<float> Build(SceneObject root)
    {
        Prepare();
        var menu = new MenuFrame(root);
        for (var i = 0; i < features.Length; i++)
        {
            features[i](menu);
            yield return (float)i / features.Length;
        }
        for (var workers = menu.Workers; !Scenes.WaitBriefly(workers);) yield return 1;
        menu.Complete();
    }
}
