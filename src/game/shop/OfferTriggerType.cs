namespace Game.Shop;

/// <summary>The moments at which a personal offer may show.</summary>
public enum OfferTriggerType
{
    None, GameLaunch, ReturnFromMatch, CustomizeScreen, UpgradeCard, NotEnoughSoft, NotEnoughHard, NotEnoughCards,
    NotEnoughSoftPopupClose, NotEnoughHardPopupClose, VioletBulletTap, GreenBulletTap, RedBulletTap, BlueBulletTap,
}
