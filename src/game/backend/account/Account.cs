/*
 * Json stores the kind, id and token under fixed names, and a Meta.Player with a non-empty
 * FacebookId becomes a Facebook account.
 */
using Newtonsoft.Json;

namespace Game.Backend;

/// <summary>The signed-in player's id and authorisation token.</summary>
public class Account
{
    /// <summary>
    /// Json writes these as numbers, so reordering them would change what already stored accounts
    /// mean.
    /// </summary>
    public enum Type { Default, Facebook }

    [JsonProperty("account_type")] public Type AccountType;
    [JsonProperty("id")] public string? Id;
    [JsonProperty("token")] public string? Token;

    public Account() { }

    public Account(Type type, string? id, string? token)
    {
        AccountType = type;
        Id = id;
        Token = token;
    }

    public Account(Meta.Player player, string? token)
        : this(string.IsNullOrEmpty(player.FacebookId) ? Type.Default : Type.Facebook, player.PlayerId, token) { }
}
