namespace Game.Battle.Core;

/// <summary>A player's result of a match, calculated by the match server.</summary>
public class GameResult
{
    public string PlayerId { get; set; } = "";
    public byte PlayerIdentity { get; set; }
    public string HiveId { get; set; } = "";
    public int Place { get; set; }
    public int Exp { get; set; }
    public int Soft { get; set; }
    public int Honor { get; set; }

    /// <summary>The balance of the match, usually negative because it includes the entry price.</summary>
    public int Corns { get; set; }

    /// <summary>Arena and duel only.</summary>
    public int? Hard { get; set; }
    public int OlympiadPoints { get; set; }

    /// <summary>The player's points and rating after the match, supplied by the backend.</summary>
    public int OlympiadResult { get; set; }
    public int RatingResult { get; set; }
    public int SeasonPoints { get; set; }

    /// <summary>The change of the rating.</summary>
    public int Rating { get; set; }
    public List<TrackerValue> Statistics { get; set; } = [];
    public List<ConsumableResults> Consumables { get; set; } = [];
    public int PlayerKillsCount { get; set; }
    public int PlayerDeathsCount { get; set; }

    /// <summary>The killer that the result screen shows, with the weapon's index (-1 for none).</summary>
    public byte PreviewPlayerIdentity { get; set; }
    public int PreviewPlayerWeaponDefIndex { get; set; }
    public int RedTeamKillsCount { get; set; }
    public int BlueTeamKillsCount { get; set; }
    public int TeamPlace { get; set; }
}
