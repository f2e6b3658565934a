using Newtonsoft.Json;

namespace Game.Storage;

/// <summary>How often an offer was made on one day.</summary>
public sealed class DailyPromotion
{
    [JsonProperty("count")] public int Count { get; set; }
    [JsonProperty("date")] public DateTime Date { get; set; }
}
