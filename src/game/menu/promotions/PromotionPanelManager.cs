/*
 * Adds promotion panels to the promotionPanelOrder as their conditions hold. Started hands
 * ShowPackOrChat to Init as the callback for the shop's products, and runs the checks for the
 * modes and the friends panel directly. ShowPackOrChat prefers a starter pack on sale and
 * otherwise offers the chat, if the backend's popup order has it.
 */
using Game.Backend;
using Game.Progression;
using Game.Shop;

namespace Game.Menu;

/// <summary>Decides which promotion panels the first view offers.</summary>
public sealed class PromotionPanelManager : ShopDataReflectorBehaviour
{
    readonly PromotionPanelOrder promotionPanelOrder;

    public PromotionPanelManager() => promotionPanelOrder = new(DestroyToken);

    public required ChatPromotionPanelBehaviour ChatPanel { get; init; }
    public required ArenaModePromotionPanelBehaviour ArenaPanel { get; init; }
    public required OlympiadPromotionPanelBehaviour OlympiadPanel { get; init; }
    public required StarterPackPromotionPanelBehaviour StarterPackPanel { get; init; }
    public required FriendsPromotionPanelBehaviour FriendsPanel { get; init; }

    protected override void Started()
    {
        Init(shop => shop.ShopProducts, shop => shop, _ => ShowPackOrChat());
        ShowModePromotions();
        ShowFriendPanel();
    }

    void ShowPackOrChat()
    {
        // Takes the first action that has a pack of the same id. Without a match, or without offer
        // data, both values are null, the patterns below fail and the chat branch runs.
        var (action, pack) = ActionInfo.AllActions
            .Join(Player.OfferData?.Packs ?? [], action => action.Id, pack => pack.Id, (action, pack) => (action, pack))
            .FirstOrDefault();
        // The pack comes first: asking the action for its time starts the sale.
        if (pack is { IsAvailable: true } && action is { IsAvailable: true, ActionLeftTime: > 0 and var left })
        {
            // Set before Add, so the panel has its time when it is shown.
            StarterPackPanel.ActionLeftTime = left;
            promotionPanelOrder.Add(StarterPackPanel);
        }
        else
        {
            promotionPanelOrder.Remove(StarterPackPanel);
            if (PopupOrderBehaviour.IsOffered(PopupOrderBehaviour.ChatPromotion)) promotionPanelOrder.Add(ChatPanel);
        }
    }

    void ShowModePromotions()
    {
        var remotes = Remotes.Instance;
        if (MetaManager.Instance.MetaPlayer.GameCount < remotes.ModeSelectionGameCount) return;
        // This panel waits for a finish time to arrive, and each new one updates it. A default
        // time gives 0; one that is 90 minutes ahead gives 5,400,000 milliseconds.
        if (remotes.DuelEnabled)
            OlympiadRootBehaviour.Instance?.GetCurrentFinishTime().Listen(this, finish =>
            {
                OlympiadPanel.FinalTime = finish == default ? 0 : (finish - Clock.UtcNow).TotalMilliseconds;
                promotionPanelOrder.Add(OlympiadPanel);
            });
        if (remotes.ArenaEnabled) promotionPanelOrder.Add(ArenaPanel);
    }

    /// <summary>
    /// Called apart from ShowModePromotions, whose early return for players with few games would
    /// otherwise hide this panel too.
    /// </summary>
    void ShowFriendPanel() => promotionPanelOrder.Add(FriendsPanel);
}
