using Newtonsoft.Json;

namespace Game.Battle.Core;

/// <summary>The order in which the menu shows waiting popups.</summary>
public class Popups
{
    [JsonProperty("windows")] public PopupWindow[] Windows { get; set; } = [];
}
