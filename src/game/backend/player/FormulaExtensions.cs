/*
 * Links a formula to the player's card through the item definitions that share its root id.
 */
using Game.Backend;
using Game.Battle.Core;

namespace Game.Extensions;

/// <summary>Finds the player's card for a crafting formula.</summary>
public static class FormulaExtensions
{
    public static Blueprint? CurrentCardDef(this Formula formula)
    {
        var ids = Meta.MetaSettings.Settings?.Items.Where(item => item.RootId == formula.RootItemDefId).Select(item => item.Id);
        // A card of any level matches; without definitions ids is null and the result is null.
        return MetaManager.Instance.MetaPlayer.Cards?.Find(card => ids?.Contains(card.ItemId) == true);
    }

    /// <summary>
    /// Medkit is the fallback when no card or weapon model is found.
    /// </summary>
    public static RarityToken Rarity(this Formula formula) => formula.CurrentCardDef()?.Token?.Rarity ?? RarityToken.Medkit;
}
