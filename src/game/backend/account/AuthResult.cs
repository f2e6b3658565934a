using Newtonsoft.Json;

namespace Game.Auth;

/// <summary>A sign-in's reply: a player, and the token to act for him.</summary>
public class AuthResult : Meta.AuthResult
{
    [JsonProperty("token")] public string? Token;
}
