using Newtonsoft.Json;

namespace Game.Backend;

/// <summary>The connection key that a client sends to a match server.</summary>
public class Handshake
{
    [JsonProperty("identity")] public byte Identity;
    [JsonProperty("hive_id")] public string? HiveId;
    [JsonProperty("reconnect")] public bool Reconnect;

    public Handshake() { }

    public Handshake(byte identity, string? hiveId, bool reconnect)
    {
        Identity = identity;
        HiveId = hiveId;
        Reconnect = reconnect;
    }
}
