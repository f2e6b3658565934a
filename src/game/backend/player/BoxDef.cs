using Game.Backend;
using Newtonsoft.Json;

namespace Game.RequestModels;

/// <summary>A chest in one of the player's chest slots.</summary>
public class BoxDef
{
    [JsonProperty("id")] public string Id = "";
    [JsonProperty("position")] public int Position;
    [JsonProperty("type")] public string? BoxType;
    /// <summary>The remaining milliseconds at the time of the reply. Null until unlocking starts.</summary>
    [JsonProperty("timeLeft")] public long? UnlockTimeLeft;

    [JsonIgnore] public Backend.BoxType Type => BoxTypeExtensions.GetBoxTypeFromString(BoxType);

    [JsonIgnore]
    public BoxStatus Status => UnlockTimeLeft switch
    {
        null => BoxStatus.Lock,
        > 0 => BoxStatus.Processing,
        _ => BoxStatus.Unlock,
    };
}
