using Newtonsoft.Json;

namespace Game.Battle.Core;

public class Formula : RootFormula
{
    public Formula() { }

    public Formula(FormulaDef formula) : base(formula) { }

    /// <summary>The item that this player receives: for a weapon, the one at the level of the player's card.</summary>
    [JsonProperty("output_item_id")] public string OutputItemDefId { get; set; } = "";
}
