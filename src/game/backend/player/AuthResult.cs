using Game.Progression;
using Newtonsoft.Json;

namespace Game.Meta;

/// <summary>How the backend answers whatever changes a player: the player after the change, and what he got with it.</summary>
public class AuthResult
{
    [JsonProperty("player")] public Player? Player;
    [JsonProperty("rewards")] public List<Reward>? Rewards;
}
