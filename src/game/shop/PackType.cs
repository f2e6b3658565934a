/*
 * Lists the packs that ShopNames turns into titles and skin names.
 */
namespace Game.Shop;

public enum PackType { None, Starter, Varkon, Mexico, Football, Jorrik, Shark, VioletBullets, RedBullets, GreenBullets, BlueBullets }
