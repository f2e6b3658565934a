/*
 * Lists the shop's currencies, with None as the default value.
 */
namespace Game.Shop;

public enum Currency { None, Hard, Real, Pass, Soft, Free, Ads, Corn }
