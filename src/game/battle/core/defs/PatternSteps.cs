/*
 * Reads ten numbered steps each of cards, soft currency and power from flat JSON properties, and
 * offers the cards and soft steps as dictionaries keyed by level. Each dictionary is built by
 * ByLevel on its first read and then kept. The step properties must therefore be filled before
 * CardsSteps or SoftSteps is read.
 */
using Newtonsoft.Json;

namespace Game.Battle.Core;

/// <summary>The copies and the soft currency needed for each level from 1 to 10.</summary>
public class PatternSteps
{
    /// <summary>
    /// Null until the first read of CardsSteps. A step property changed after that no longer
    /// reaches the dictionary.
    /// </summary>
    Dictionary<int, int>? cards;
    Dictionary<int, int>? soft;

    [JsonProperty("cards_step_1")] public int CardsStep1 { get; set; }
    [JsonProperty("cards_step_2")] public int CardsStep2 { get; set; }
    [JsonProperty("cards_step_3")] public int CardsStep3 { get; set; }
    [JsonProperty("cards_step_4")] public int CardsStep4 { get; set; }
    [JsonProperty("cards_step_5")] public int CardsStep5 { get; set; }
    [JsonProperty("cards_step_6")] public int CardsStep6 { get; set; }
    [JsonProperty("cards_step_7")] public int CardsStep7 { get; set; }
    [JsonProperty("cards_step_8")] public int CardsStep8 { get; set; }
    [JsonProperty("cards_step_9")] public int CardsStep9 { get; set; }
    [JsonProperty("cards_step_10")] public int CardsStep10 { get; set; }
    [JsonProperty("soft_step_1")] public int SoftStep1 { get; set; }
    [JsonProperty("soft_step_2")] public int SoftStep2 { get; set; }
    [JsonProperty("soft_step_3")] public int SoftStep3 { get; set; }
    [JsonProperty("soft_step_4")] public int SoftStep4 { get; set; }
    [JsonProperty("soft_step_5")] public int SoftStep5 { get; set; }
    [JsonProperty("soft_step_6")] public int SoftStep6 { get; set; }
    [JsonProperty("soft_step_7")] public int SoftStep7 { get; set; }
    [JsonProperty("soft_step_8")] public int SoftStep8 { get; set; }
    [JsonProperty("soft_step_9")] public int SoftStep9 { get; set; }
    [JsonProperty("soft_step_10")] public int SoftStep10 { get; set; }
    /// <summary>
    /// The power steps have no dictionary by level, so they are read one by one.
    /// </summary>
    [JsonProperty("power_step_1")] public int PowerStep1 { get; set; }
    [JsonProperty("power_step_2")] public int PowerStep2 { get; set; }
    [JsonProperty("power_step_3")] public int PowerStep3 { get; set; }
    [JsonProperty("power_step_4")] public int PowerStep4 { get; set; }
    [JsonProperty("power_step_5")] public int PowerStep5 { get; set; }
    [JsonProperty("power_step_6")] public int PowerStep6 { get; set; }
    [JsonProperty("power_step_7")] public int PowerStep7 { get; set; }
    [JsonProperty("power_step_8")] public int PowerStep8 { get; set; }
    [JsonProperty("power_step_9")] public int PowerStep9 { get; set; }
    [JsonProperty("power_step_10")] public int PowerStep10 { get; set; }

    /// <summary>
    /// Derived from the step properties, so it stays out of the JSON. A step that the JSON lacks
    /// still has an entry, with the value 0.
    /// </summary>
    [JsonIgnore]
    public IReadOnlyDictionary<int, int> CardsSteps => cards ??= ByLevel(CardsStep1, CardsStep2, CardsStep3, CardsStep4, CardsStep5,
        CardsStep6, CardsStep7, CardsStep8, CardsStep9, CardsStep10);

    [JsonIgnore]
    public IReadOnlyDictionary<int, int> SoftSteps => soft ??= ByLevel(SoftStep1, SoftStep2, SoftStep3, SoftStep4, SoftStep5,
        SoftStep6, SoftStep7, SoftStep8, SoftStep9, SoftStep10);

    /// <summary>
    /// The position of an argument decides its level, so callers must pass the steps in ascending
    /// order.
    /// </summary>
    static Dictionary<int, int> ByLevel(params ReadOnlySpan<int> steps)
    {
        var byLevel = new Dictionary<int, int>(steps.Length);
        // Levels start at 1: steps[0] is stored under 1 and steps[9] under 10. Keys 0 and 11 do
        // not exist, and indexing with them throws.
        for (var i = 0; i < steps.Length; i++) byLevel[i + 1] = steps[i];
        return byLevel;
    }
}
