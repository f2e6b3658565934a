using Newtonsoft.Json;

namespace Game.Auth;

/// <summary>The reply to a sign-in: the player and their token.</summary>
public class AuthResult : Meta.AuthResult
{
    [JsonProperty("token")] public string? Token;
}
