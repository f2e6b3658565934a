/*
 * One entry of the list in Popups, known only by its id.
 */
using Newtonsoft.Json;

namespace Game.Battle.Core;

public class PopupWindow
{
    [JsonProperty("id")] public string Id { get; set; } = "";
}
