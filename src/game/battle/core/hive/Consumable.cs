using Newtonsoft.Json;

namespace Game.Battle.Core;

/// <summary>A formula with a limited number of uses.</summary>
public class Consumable : FormulaDef
{
    public Consumable() { }

    public Consumable(FormulaDef formula) : base(formula) { }

    [JsonProperty("count")] public int Count { get; set; }
}
