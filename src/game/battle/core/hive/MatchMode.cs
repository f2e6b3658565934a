namespace Game.Battle.Core;

public enum MatchMode { Classic = 1, Duo = 2, Arena = 3, Duel = 4, DeathMatch = 5, Squad = 6 }

public static class MatchModeExtensions
{
    static readonly (string name, MatchMode mode)[] names =
    [
        ("classic", MatchMode.Classic), ("duo", MatchMode.Duo), ("arena", MatchMode.Arena),
        ("duel", MatchMode.Duel), ("deathmatch", MatchMode.DeathMatch), ("squad", MatchMode.Squad),
    ];

    /// <summary>The mode's name in requests and match definitions.</summary>
    public static string GetName(this MatchMode mode) => Array.Find(names, known => known.mode == mode).name ?? names[0].name;

    /// <summary>Names are case-sensitive. Unknown names mean a classic match.</summary>
    public static MatchMode GetModeByName(string? name)
    {
        foreach (var known in names)
            if (known.name == name) return known.mode;
        return MatchMode.Classic;
    }
}
