using Game.Backend;
using Game.Battle.Core;

namespace Game.Extensions;

/// <summary>The player's own card behind what he can build in a battle.</summary>
public static class FormulaExtensions
{
    public static Blueprint? CurrentCardDef(this Formula formula)
    {
        var ids = Meta.MetaSettings.Settings?.Items.Where(item => item.RootId == formula.RootItemDefId).Select(item => item.Id);
        return MetaManager.Instance.MetaPlayer.Cards?.Find(card => ids?.Contains(card.ItemId) == true);
    }

    public static RarityToken Rarity(this Formula formula) => formula.CurrentCardDef()?.Token?.Rarity ?? RarityToken.Medkit;
}
