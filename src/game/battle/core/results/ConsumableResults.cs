using MessagePack;
using Newtonsoft.Json;

namespace Game.Battle.Core;

/// <summary>The number of times that a formula with limited uses was used in a match.</summary>
[MessagePackObject]
public sealed class ConsumableResults
{
    [Key(0), JsonProperty("id")] public string Id { get; set; } = "";
    [Key(1), JsonProperty("count")] public int Count { get; set; }
}
