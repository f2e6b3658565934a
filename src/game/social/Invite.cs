/*
 * Carries a friend invitation in JSON under the names in the attributes; when read, a field
 * missing from the JSON keeps its default of null, 0 or false.
 */
using Newtonsoft.Json;

namespace Game.Social;

/// <summary>One player asks another to be friends.</summary>
public class Invite
{
    [JsonProperty("id")] public string? Id;
    [JsonProperty("recipient")] public Meta.Player? Recipient;
    [JsonProperty("sender")] public Meta.Player? Sender;
    [JsonProperty("isAccept")] public bool IsAccept;
    [JsonProperty("version")] public int Version;
    [JsonProperty("isDenied")] public bool IsDenied;
    [JsonProperty("isCanceled")] public bool IsCanceled;
}
