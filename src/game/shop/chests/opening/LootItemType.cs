/*
 * Separates weapon cards from soft currency among a chest's contents.
 */
namespace Game.Shop;

public enum LootItemType { Card, Soft }
