using Newtonsoft.Json;

namespace Game.Progression;

/// <summary>A daily gift that was taken.</summary>
public class Gift
{
    [JsonProperty("id")] public int Id;
    [JsonProperty("date")] public string? Date;
}
