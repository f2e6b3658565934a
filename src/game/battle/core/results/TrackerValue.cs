/*
 * Pairs a counter's name with its value for both MessagePack and JSON.
 */
using MessagePack;
using Newtonsoft.Json;

namespace Game.Battle.Core;

/// <summary>One counter of a player's match.</summary>
[MessagePackObject]
public sealed class TrackerValue
{
    [Key(0), JsonProperty("key")] public string Key { get; set; } = "";
    [Key(1), JsonProperty("value")] public int Value { get; set; }

    public TrackerValue() { }

    /// <summary>
    /// MessagePack matches the parameters to the keys by position, so their order must follow
    /// Key(0) and Key(1).
    /// </summary>
    [SerializationConstructor]
    public TrackerValue(string key, int value)
    {
        Key = key;
        Value = value;
    }
}
