using Game.Backend;
using Newtonsoft.Json;
using Serilog;

namespace Game.Battle.Server;

/// <summary>How the match server runs. What its text does not name stays empty.</summary>
public class ServerSettings
{
    /// <summary>The command-line argument that is followed by the name of a settings file.</summary>
    public const string ArgsKey = "-settings";
    public const string EmbeddedPath = "Settings/Embedded";

    /// <summary>Opens the backend's calls that only a server may make: a secret, never logged.</summary>
    [JsonProperty("meta_server_token")] public string? MetaServerToken { get; set; }

    /// <summary>Season points for each point of experience.</summary>
    [JsonProperty("meta_season_points_factor")] public float MetaPointsFactor { get; set; }
    [JsonProperty("ai_enabled")] public bool AiEnabled { get; set; }

    /// <summary>How far a player sees others, in map units.</summary>
    [JsonProperty("engine_occlude_distance_units")] public int OccludeDistance { get; set; }

    /// <summary>How far a player sees items, boxes, traps and sprays.</summary>
    [JsonProperty("engine_items_occlude_distance_units")] public int ItemsOccludeDistance { get; set; }
    [JsonProperty("net_aws_region")] public string? AwsRegion { get; set; }
    [JsonProperty("net_port")] public int NetPort { get; set; }

    // Carried by the format, read by nobody here.
    [JsonProperty("server_players_start_rate")] public float PlayersStartRate { get; set; }
    [JsonProperty("server_ready_shift")] public int ReadyShift { get; set; }
    [JsonProperty("server_squeeze_delay")] public int SqueezeDelay { get; set; }

    /// <summary>How long a delayed restart of the server waits, in ms.</summary>
    [JsonProperty("server_recycle_delay")] public int RecycleDelay { get; set; }

    /// <summary>Loads the file that the command line names, or else the embedded settings. Returns null when that fails.</summary>
    public static ServerSettings? Initialize(string[]? commandLine = null)
    {
        var args = commandLine ?? Environment.GetCommandLineArgs();
        var key = Array.IndexOf(args, ArgsKey);
        Assets.AddFrom(typeof(ServerSettings).Assembly);
        try
        {
            if (key < 0) return Assets.Load(EmbeddedPath) is byte[] text ? Json.FromJson<ServerSettings>(text) : null;
            return key + 1 < args.Length ? Json.FromJson<ServerSettings>(File.ReadAllText(args[key + 1])) : null;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or ArgumentException or JsonException)
        {
            Log.Warning(Logger.Events.Exception, e.Message);
            return null;
        }
    }

    /// <summary>A copy that may be logged.</summary>
    public ServerSettings WithoutToken()
    {
        var copy = (ServerSettings)MemberwiseClone();
        copy.MetaServerToken = null;
        return copy;
    }
}
