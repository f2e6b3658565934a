using Newtonsoft.Json;

namespace Game.Social;

/// <summary>An invitation to be friends. Two with the same id are equal.</summary>
public sealed class Invite
{
    [JsonProperty("id")] public string? Id;
    [JsonProperty("recipient")] public Meta.Player? Recipient;
    [JsonProperty("sender")] public Meta.Player? Sender;
    [JsonProperty("isAccept")] public bool IsAccept;
    [JsonProperty("version")] public int Version;
    [JsonProperty("isDenied")] public bool IsDenied;
    [JsonProperty("isCanceled")] public bool IsCanceled;

    /// <summary>Marks it as withdrawn, so that its disappearance is not taken for a refusal.</summary>
    public void Canceled() => IsCanceled = true;

    public override bool Equals(object? other) => other is Invite invite && invite.Id == Id;

    public override int GetHashCode() => Id?.GetHashCode() ?? 0;
}
