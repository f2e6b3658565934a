using Newtonsoft.Json;

namespace Game.Battle.Core;

public class Formula : RootFormula
{
    public Formula() { }

    public Formula(FormulaDef formula) : base(formula) { }

    /// <summary>What it makes for this player: a weapon at the level of his card.</summary>
    [JsonProperty("output_item_id")] public string OutputItemDefId { get; set; } = "";
}
