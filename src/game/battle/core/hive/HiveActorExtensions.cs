namespace Game.Battle.Core;

public static class HiveActorExtensions
{
    /// <summary>Whether a booster was active when the match started.</summary>
    public static bool IsVip(this HiveActor actor) => actor.Boosts is { Count: > 0 } || actor.BoosterSubscription != null;
}

public static class PlayerStatusExtensions
{
    public enum PlayerStatus { None = 0, Gold = 1, Blue = 2 }

    /// <summary>Whether the golden status is active now. An unreadable date counts as expired.</summary>
    public static bool HasGold(this Status[]? statuses) => statuses != null && Array.Exists(statuses, status =>
        Enum.TryParse<PlayerStatus>(status.Name, ignoreCase: true, out var kind) && kind == PlayerStatus.Gold
            && RichTime.IsAhead(status.FinishAt));
}
