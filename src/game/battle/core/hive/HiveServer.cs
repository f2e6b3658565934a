using Newtonsoft.Json;

namespace Game.Battle.Core;

/// <summary>The server that hosts a match.</summary>
public class HiveServer
{
    [JsonProperty("instanceId")] public string? InstanceId { get; set; }

    /// <summary>"embedded" when the server runs in the player's own process.</summary>
    [JsonProperty("hostname")] public string? Host { get; set; }
    [JsonProperty("region")] public string? Region { get; set; }

    public HiveServer() { }

    public HiveServer(string? instanceId, string? host, string? region)
    {
        InstanceId = instanceId;
        Host = host;
        Region = region;
    }

    /// <summary>The public name of a server that registers itself with the backend.</summary>
    public static string BuildHostName(string ip, string region)
    {
        var host = "ip-" + ip.Replace('.', '-');
        return region.StartsWith("us-", StringComparison.Ordinal) ? $"{host}.match.example" : $"{host}.{region}.match.example";
    }
}

public static class HiveServerExtensions
{
    public static bool IsEmbedded(this HiveServer? server) => server?.Host == "embedded";
}
