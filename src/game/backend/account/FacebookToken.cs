using Newtonsoft.Json;

namespace Game.Backend;

/// <summary>The social network's access token.</summary>
public class FacebookToken
{
    [JsonProperty("token")] public string? Token;
}
