/*
 * Pairs a stage's id with the centre and radius of its circle, in a form that MessagePack and
 * Newtonsoft.Json can both read and write.
 */
using MessagePack;
using Newtonsoft.Json;

namespace Game.Battle.Core;

/// <summary>The circle that remains safe in a stage.</summary>
[MessagePackObject]
public sealed class Zone
{
    [Key(0), JsonProperty("stage_id")] public string StageId { get; set; } = "";
    [Key(1), JsonProperty("center")] public Position2 Center { get; set; }
    [Key(2), JsonProperty("radius")] public float Radius { get; set; }

    public Zone() { }

    /// <summary>
    /// MessagePack fills these parameters by key, so their order must follow keys 0 to 2.
    /// </summary>
    [SerializationConstructor]
    public Zone(string stageId, Position2 center, float radius)
    {
        StageId = stageId;
        Center = center;
        Radius = radius;
    }
}
