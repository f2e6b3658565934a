using Game.Tutorial;
using Newtonsoft.Json;

namespace Game.Battle.Core;

/// <summary>A player's crafting slots, each with the item that it makes.</summary>
public class LocalSettings
{
    public const string EmptyFormulaId = "#";

    [JsonProperty("slot_tokens")] public List<string> RootFormulaIds { get; set; } = null!;

    public LocalSettings() { }

    public LocalSettings(TutorialHiveActorFormulaArg arg) => RootFormulaIds = arg.RootFormulaIds;
}
