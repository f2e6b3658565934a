namespace Game.Shop;

public enum ProductType
{
    None, Soft, Hard, Kit, Box, Token, Throwable, Trap, Pass, Subscription, Boost, Blueprint, Pack, Corn, Skin, ColoredBullet,
}
