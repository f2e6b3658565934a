using Game.Backend;

namespace Game.Progression;

/// <summary>The requests of the olympiad.</summary>
public static class OlympiadRequests
{
    public abstract class EditionRequest(OlympiadType type) : GetHttpRequest
    {
        protected EditionRequest(bool current) : this(current ? OlympiadType.Current : OlympiadType.Previous) { }

        public override bool Authorized => true;
        public override Dictionary<string, string?> PathVariables => new() { ["type"] = $"{type}".ToLowerInvariant() };
    }

    [Path("/olympiads/{type}"), Emits(typeof(OlympiadsWrapper))]
    public class GetOlympiadInformation(OlympiadType type) : EditionRequest(type);

    [Path("/olympiads/{type}/top"), Emits(typeof(TopPlayersWrapper))]
    public class GetPlayersRequest(bool current) : EditionRequest(current);

    /// <summary>
    /// The current edition, or the last finished one in which the player has played. Fails with 404 when there is none.
    /// </summary>
    [Path("/olympiads/{type}/position"), Emits(typeof(PlayerPositionDef))]
    public class GetPositionRequest(bool current) : EditionRequest(current);

    /// <summary>Collects the prizes of the last finished edition in which the player has played.</summary>
    [Path("/olympiads/{type}/reward"), Emits(typeof(OlympiadFinalRewards))]
    public class GetOlympiadReward() : EditionRequest(OlympiadType.Previous)
    {
        public override bool CountsEachTime => true;
    }
}
