using MessagePack;
using Newtonsoft.Json;

namespace Game.Battle.Core;

/// <summary>How many uses of a limited formula a match took.</summary>
[MessagePackObject]
public sealed class ConsumableResults
{
    [Key(0), JsonProperty("id")] public string Id { get; set; } = "";
    [Key(1), JsonProperty("count")] public int Count { get; set; }
}
