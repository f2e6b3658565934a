using Game.Backend;
using Game.Shell;
using Game.Shop;
using Game.Ui;

namespace Game.Menu;

/// <summary>Advertises the arena. It leads to the mode selection, which is of no use during a search.</summary>
public sealed class ArenaModePromotionPanelBehaviour : PromotionPanelBehaviour
{
    protected override string Title => GetString("Battle arena").ToUpper() + "!";

    protected override void OnClick()
    {
        if (SearchMatchManager.Instance.SearchingState == SearchState.None) base.OnClick();
    }
}

/// <summary>Invites the player to the community's chat.</summary>
public sealed class ChatPromotionPanelBehaviour : PromotionPanelBehaviour
{
    protected override string Title => GetString("Chat with players").ToUpper() + "!";

    protected override void OnClick() => LicenseBehaviour.ApplyLink(Links.DiscordUrl);
}

/// <summary>Leads to the friends screen.</summary>
public sealed class FriendsPromotionPanelBehaviour : PromotionPanelBehaviour
{
    protected override string Title => GetString("Friends").ToUpper();
}

/// <summary>Advertises the olympiad, with the time until it ends.</summary>
public sealed class OlympiadPromotionPanelBehaviour : PromotionPanelBehaviour
{
    /// <summary>Milliseconds until the olympiad ends.</summary>
    public double FinalTime { get; set; }

    protected override string Title => GetString("Olympiad").ToUpper() + "!";

    public override void Show()
    {
        base.Show();
        CountDown(FinalTime, GetString("Starts soon"));
    }
}

/// <summary>Advertises the starter pack while its sale runs.</summary>
public sealed class StarterPackPromotionPanelBehaviour : PromotionPanelBehaviour
{
    /// <summary>Milliseconds until the sale ends.</summary>
    public double ActionLeftTime { get; set; }

    protected override string Title => GetString("Sale").ToUpper();

    public override void Show()
    {
        base.Show();
        CountDown(ActionLeftTime, "");
    }

    protected override void OnClick()
    {
        var id = PackExtensions.GetIdByType(PackType.Starter);
        if (ShopManager.Instance.OfferData?.Packs?.Find(offer => offer.Id == id) is not { } pack) return;
        AnalyticsWrapper.Event(Analytics.Taps.MenuStarterPack);
        RootMenuNavigationBehaviour.Instance?.ShopNavigationBehaviour?.OpenPackPromotion(pack);
    }
}
