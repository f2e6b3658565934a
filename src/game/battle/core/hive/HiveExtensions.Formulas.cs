namespace Game.Battle.Core;

public static partial class HiveExtensions
{
    /// <summary>What a player can craft: the weapons of the crafting slots, then the formulas with limited uses.</summary>
    public static List<Formula> GetActorFormulas(this EntireHive hive, byte identity)
    {
        var actor = hive.GetPlayer(identity)!;
        var formulas = new List<Formula>();
        foreach (var id in actor.LocalSettings!.RootFormulaIds)
            if (GameMeta.GetItemDef(id) is { } item && GameMeta.GetFormulaDef(item.RootId) is { } formula)
                formulas.Add(new(formula) { OutputItemDefId = id });
        foreach (var consumable in actor.Consumables ?? [])
            if (consumable.Count > 0 && !string.IsNullOrEmpty(consumable.FrameDefId))
                formulas.Add(new(consumable) { Count = consumable.Count, OutputItemDefId = consumable.RootItemDefId });
        return formulas;
    }
}
