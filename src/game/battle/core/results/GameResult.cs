namespace Game.Battle.Core;

/// <summary>What a match brought a player, as the server reckons it.</summary>
public class GameResult
{
    public string PlayerId { get; set; } = "";
    public byte PlayerIdentity { get; set; }
    public string HiveId { get; set; } = "";
    public int Place { get; set; }
    public int Exp { get; set; }
    public int Soft { get; set; }
    public int Honor { get; set; }

    /// <summary>The price of the match, so mostly below 0.</summary>
    public int Corns { get; set; }

    /// <summary>In arena and duel only.</summary>
    public int? Hard { get; set; }
    public int OlympiadPoints { get; set; }

    /// <summary>The player's points and rating after the match, which the backend knows.</summary>
    public int OlympiadResult { get; set; }
    public int RatingResult { get; set; }
    public int SeasonPoints { get; set; }

    /// <summary>The change.</summary>
    public int Rating { get; set; }
    public List<TrackerValue> Statistics { get; set; } = [];
    public List<ConsumableResults> Consumables { get; set; } = [];
    public int PlayerKillsCount { get; set; }
    public int PlayerDeathsCount { get; set; }

    /// <summary>Whom the end screen shows, and with which weapon (-1 for none).</summary>
    public byte PreviewPlayerIdentity { get; set; }
    public int PreviewPlayerWeaponDefIndex { get; set; }
    public int RedTeamKillsCount { get; set; }
    public int BlueTeamKillsCount { get; set; }
    public int TeamPlace { get; set; }
}
