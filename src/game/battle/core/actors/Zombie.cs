/*
 * Holds a zombie's state for two formats: MessagePack finds members by number, JSON by name.
 */
using MessagePack;
using Newtonsoft.Json;

namespace Game.Battle.Core;

[MessagePackObject]
public sealed class Zombie
{
    [Key(0), JsonProperty("identity")] public byte Identity { get; set; }
    [Key(1), JsonProperty("health")] public short Health { get; set; }
    [Key(2), JsonProperty("orientation")] public Orientation Orientation { get; set; } = null!;
}
