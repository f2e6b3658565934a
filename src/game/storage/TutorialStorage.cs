/*
 * Keeps tutorial progress as one JSON record, in which a flag never set reads as false and the
 * menu phase as 0. Each setter saves the whole object through PrefsStorage, so work on a freshly
 * read one.
 */
using Newtonsoft.Json;

namespace Game.Storage;

/// <summary>The player's tutorial progress. Every change saves the whole record.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class TutorialStorage
{
    [JsonProperty] string? lastBattlePassHintShowed;
    [JsonProperty] bool? seasonTutorialShowed;
    [JsonProperty] bool? gameTutorialShowed;
    [JsonProperty] bool? positionTutorialShowed;
    /// <summary>
    /// This name, not that of the MenuTutorialPhase property, is the JSON name; renaming it would
    /// send players back to phase 0.
    /// </summary>
    [JsonProperty] int? menuTutorialStep;
    [JsonProperty] bool? characterCreated;

    public string? LastBattlePassHintShowed { get => lastBattlePassHintShowed; set { lastBattlePassHintShowed = value; Save(); } }
    public bool SeasonTutorialShowed { get => seasonTutorialShowed ?? false; set { seasonTutorialShowed = value; Save(); } }
    public bool GameTutorialShowed { get => gameTutorialShowed ?? false; set { gameTutorialShowed = value; Save(); } }
    public bool PositionTutorialShowed { get => positionTutorialShowed ?? false; set { positionTutorialShowed = value; Save(); } }
    public int MenuTutorialPhase { get => menuTutorialStep ?? 0; set { menuTutorialStep = value; Save(); } }
    public bool CharacterCreated { get => characterCreated ?? false; set { characterCreated = value; Save(); } }

    public void Save() => PrefsStorage.Instance.Tutorial = this;
}
