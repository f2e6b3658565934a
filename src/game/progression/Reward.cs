using Game.Backend;
using Newtonsoft.Json;

namespace Game.Progression;

/// <summary>One thing that the player is given.</summary>
public class Reward
{
    public const string SoftKey = "soft";
    public const string HardKey = "hard";
    public const string BoxKey = "box";
    public const string LegsKey = "legs";
    public const string BodyKey = "body";
    public const string SuitKey = "suit";
    public const string BackpackKey = "backpack";
    public const string SprayKey = "spray";
    public const string HeadKey = "head";

    [JsonProperty("Id")] public string? Id;
    /// <summary>One of the keys above.</summary>
    [JsonProperty("type")] public string? Type;
    /// <summary>An amount, the kind of a chest, or the name of a skin.</summary>
    [JsonProperty("value")] public string? Value;
    [JsonProperty("loot")] public Loot? Loot;
}
