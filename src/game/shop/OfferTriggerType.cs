/*
 * Names the moments that can bring up a personal offer and maps their text names to enum values.
 * ShopNavigationBehaviour uses the pairs for missing money and gold: the plain trigger first, then
 * its PopupClose partner if the player declines.
 */
namespace Game.Shop;

/// <summary>The moments at which a personal offer may show.</summary>
public enum OfferTriggerType
{
    None, GameLaunch, ReturnFromMatch, CustomizeScreen, UpgradeCard, NotEnoughSoft, NotEnoughHard, NotEnoughCards,
    NotEnoughSoftPopupClose, NotEnoughHardPopupClose, VioletBulletTap, GreenBulletTap, RedBulletTap, BlueBulletTap,
}

public static class OfferTriggerExtensions
{
    /// <summary>
    /// Matches the exact, case-sensitive name. Null and unknown names give None instead of
    /// throwing, unlike CurrencyExtensions.GetCurrencyFromString, which throws.
    /// </summary>
    public static OfferTriggerType GetTypeById(string? name) => name switch
    {
        "game_launch" => OfferTriggerType.GameLaunch,
        "return_from_match" => OfferTriggerType.ReturnFromMatch,
        "customize_screen" => OfferTriggerType.CustomizeScreen,
        "upgradeTo" => OfferTriggerType.UpgradeCard,
        "not_enough_soft" => OfferTriggerType.NotEnoughSoft,
        "not_enough_hard" => OfferTriggerType.NotEnoughHard,
        "upgrade_not_enough_cards" => OfferTriggerType.NotEnoughCards,
        "not_enough_soft_closed" => OfferTriggerType.NotEnoughSoftPopupClose,
        "not_enough_hard_closed" => OfferTriggerType.NotEnoughHardPopupClose,
        "violet_bullet_tap" => OfferTriggerType.VioletBulletTap,
        "green_bullet_tap" => OfferTriggerType.GreenBulletTap,
        "red_bullet_tap" => OfferTriggerType.RedBulletTap,
        "blue_bullet_tap" => OfferTriggerType.BlueBulletTap,
        _ => OfferTriggerType.None,
    };
}
