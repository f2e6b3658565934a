using Newtonsoft.Json;

namespace Game.Battle.Core;

public class RootFormula : FormulaDef
{
    public RootFormula() { }

    public RootFormula(FormulaDef formula) : base(formula) { }

    /// <summary>The number of times that the formula can be used.</summary>
    [JsonProperty("count")] public int Count { get; set; }
}
