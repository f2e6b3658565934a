using Game.Progression;
using Newtonsoft.Json;

namespace Game.Meta;

/// <summary>The reply to any request that changes a player: the updated player and the rewards granted.</summary>
public class AuthResult
{
    [JsonProperty("player")] public Player? Player;
    [JsonProperty("rewards")] public List<Reward>? Rewards;
}
