/*
 * Defines the MessagePack layout of a player's result, in which each number is a position in an
 * array. Reordering or reusing numbers would make a client that has the old layout read wrong
 * fields, so new ones belong at the end, from 18.
 */
using MessagePack;

namespace Game.Battle.Core;

/// <summary>The result as it is sent to the player.</summary>
[MessagePackObject]
public sealed class PlayerGameResult
{
    [Key(0)] public int Place { get; set; }
    [Key(1)] public int Exp { get; set; }
    [Key(2)] public int Soft { get; set; }
    [Key(3)] public int Honor { get; set; }
    /// <summary>
    /// Null outside arena and duel, where no prize money is calculated.
    /// </summary>
    [Key(4)] public int? Hard { get; set; }
    [Key(5)] public int OlympiadPoints { get; set; }
    [Key(6)] public int OlympiadResult { get; set; }
    [Key(7)] public int Rating { get; set; }
    [Key(8)] public int RatingResult { get; set; }
    [Key(9)] public int SeasonPoints { get; set; }
    [Key(10)] public List<TrackerValue>? Statistics { get; set; }
    [Key(11)] public int PlayerKillsCount { get; set; }
    [Key(12)] public int PlayerDeathsCount { get; set; }
    [Key(13)] public byte PreviewPlayerIdentity { get; set; }
    [Key(14)] public int PreviewPlayerWeaponDefIndex { get; set; }
    [Key(15)] public int RedTeamKillsCount { get; set; }
    [Key(16)] public int BlueTeamKillsCount { get; set; }
    [Key(17)] public int TeamPlace { get; set; }
}
