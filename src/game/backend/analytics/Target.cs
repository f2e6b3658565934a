/*
 * Numbers the reasons from 0 in the order written, so inserting one earlier shifts the values
 * after it.
 */
namespace Game.Backend;

/// <summary>What a resource was spent on.</summary>
public enum Target
{
    WeaponUpgrade, OutfitUnlock, BoxSpeedUp, TaskSpeedUp, PurchaseMedKits, PurchaseGrenades, PurchaseMines, PurchaseMoney,
    PurchaseMicrotransaction, PurchaseBoxSoldier, PurchaseBoxVeteran, PurchaseBoxChampion, PurchaseStoreBlueprint, BattleArena, Energy,
}
