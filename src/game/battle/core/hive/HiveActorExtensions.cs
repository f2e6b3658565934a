using System.Globalization;

namespace Game.Battle.Core;

public static class HiveActorExtensions
{
    /// <summary>He plays with a booster.</summary>
    public static bool IsVip(this HiveActor actor) => actor.Boosts is { Count: > 0 } || actor.BoosterSubscription != null;
}

public static class PlayerStatusExtensions
{
    public enum PlayerStatus { None = 0, Gold = 1, Blue = 2 }

    /// <summary>He wears the golden status now. A date that cannot be read gives none.</summary>
    public static bool HasGold(this Status[]? statuses) => statuses != null && Array.Exists(statuses, status =>
        Enum.TryParse<PlayerStatus>(status.Name, ignoreCase: true, out var kind) && kind == PlayerStatus.Gold && IsAhead(status.FinishAt));

    static bool IsAhead(string? date) =>
        DateTime.TryParse(date, CultureInfo.InvariantCulture, DateTimeStyles.AdjustToUniversal, out var time) &&
        time > (time.Kind == DateTimeKind.Utc ? Clock.UtcNow : Clock.Now);
}
