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
        Enum.TryParse<PlayerStatus>(status.Name, ignoreCase: true, out var kind) && kind == PlayerStatus.Gold
            && RichTime.IsAhead(status.FinishAt));
}
