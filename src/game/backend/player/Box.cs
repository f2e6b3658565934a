/*
 * Adds a chest's loot and type to the common player reply.
 */
using Newtonsoft.Json;

namespace Game.Backend;

/// <summary>An opened chest.</summary>
public class Box : Meta.AuthResult
{
    [JsonProperty("loot")] public Loot? Loot;
    [JsonProperty("type")] public string? Type;

    public Box() { }

    public Box(Loot? loot) => Loot = loot;

    /// <summary>
    /// A missing or unknown type gives BoxType.None.
    /// </summary>
    [JsonIgnore] public BoxType BoxType => BoxTypeExtensions.GetBoxTypeFromString(Type);
}
