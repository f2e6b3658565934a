using Newtonsoft.Json;

namespace Game.Battle.Core;

/// <summary>How an item is crafted.</summary>
public class FormulaDef
{
    public FormulaDef() { }

    protected FormulaDef(FormulaDef other)
    {
        Id = other.Id;
        FrameDefId = other.FrameDefId;
        RootItemDefId = other.RootItemDefId;
        Resource1 = other.Resource1;
        Resource2 = other.Resource2;
        AssemblesAfter = other.AssemblesAfter;
        ClipSize = other.ClipSize;
    }

    [JsonProperty("id")] public string Id { get; set; } = "";

    /// <summary>The gun frame that the player must carry; a negative number when none is needed.</summary>
    [JsonProperty("frame_id")] public string? FrameDefId { get; set; }
    [JsonProperty("item_id")] public string RootItemDefId { get; set; } = "";
    [JsonProperty("resource_1")] public short Resource1 { get; set; }
    [JsonProperty("resource_2")] public short Resource2 { get; set; }
    [JsonProperty("assembles_after")] public float AssemblesAfter { get; set; }
    [JsonProperty("clip_size")] public int ClipSize { get; set; }
}
