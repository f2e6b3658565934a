using Newtonsoft.Json;

namespace Game.Backend;

/// <summary>What the social network gave to show that the player is signed in there.</summary>
public class FacebookToken
{
    [JsonProperty("token")] public string? Token;
}
