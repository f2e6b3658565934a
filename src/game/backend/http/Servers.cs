namespace Game.Backend;

/// <summary>The choice of backend and of match host. It is stored on the device.</summary>
public sealed class Servers
{
    public enum Meta { Production, Development }

    /// <summary>Where matches run: on the host that each match names (automatic), or in this process (embedded).</summary>
    public enum Realtime { Automatic, Embedded }

    public const string MetaKey = "_kq_meta_server_key";
    public const string RealtimeKey = "_kq_realtime_server_key";
    public const string RealtimeEmbedded = "localhost";
    public const int RealtimeDefaultPort = 9966;

    static readonly Dictionary<Meta, string> metaServers = [];
    static Servers? instance;

    static Servers()
    {
        GameLoop.ResetParts += ForgetAll;
        ForgetAll();
    }

    public static Servers Instance => instance ??= new();

    /// <summary>The service that tells a match server its public address.</summary>
    public static string AddressEchoUrl { get; set; } = "";

    public Meta MetaType { get; private set; }

    /// <summary>The base URL, ending in a slash. Null until a backend is set up.</summary>
    public string? MetaEndpoint { get; private set; }

    /// <summary>The backend runs here, and can be reached without any network.</summary>
    public bool IsMetaOnThisMachine => MetaEndpoint != null && new Uri(MetaEndpoint).IsLoopback;

    public Realtime RealtimeType { get; private set; }

    /// <summary>Empty while each match names its own.</summary>
    public string RealtimeEndpoint { get; private set; } = "";

    /// <summary>
    /// Says where a backend is, before <see cref="Initialize"/>. Tokens travel with every call, so only a backend on this
    /// machine may do without encryption.
    /// </summary>
    public static void SetAddress(Meta type, string url)
    {
        var address = new Uri(url);
        if (address.Scheme != Uri.UriSchemeHttps && !address.IsLoopback)
            throw new ArgumentException($"\"{url}\" is not encrypted.", nameof(url));
        metaServers[type] = url.EndsWith('/') ? url : url + "/";
    }

    /// <summary>Gives both types the one backend that exists, so that neither choice of the developer panel leads nowhere.</summary>
    public static void SetAddress(string url)
    {
        foreach (var type in Enum.GetValues<Meta>()) SetAddress(type, url);
    }

    public void Setup(Meta type)
    {
        MetaType = type;
        MetaEndpoint = metaServers[type];
        Preferences.SetText(MetaKey, type.ToString());
    }

    public void Setup(Realtime type)
    {
        RealtimeType = type;
        RealtimeEndpoint = type == Realtime.Embedded ? RealtimeEmbedded : "";
        Preferences.SetText(RealtimeKey, type.ToString());
    }

    public void Setup(Meta meta, Realtime realtime)
    {
        Setup(meta);
        Setup(realtime);
    }

    /// <summary>Selects the endpoints by name. An empty name changes nothing, and an unknown one selects the first.</summary>
    public void Setup(string meta, string realtime)
    {
        if (!string.IsNullOrEmpty(meta)) Setup(Parse<Meta>(meta));
        if (!string.IsNullOrEmpty(realtime)) Setup(Parse<Realtime>(realtime));
    }

    public void Initialize()
    {
        var meta = Preferences.GetText(MetaKey);
        if (meta == "") Setup(RuntimeDebug.Disabled() ? Meta.Production : Meta.Development, Realtime.Automatic);
        else Setup(meta, Preferences.GetText(RealtimeKey));
    }

    /// <summary>Shows the stored choice in the two lists of the developers' panel.</summary>
    public static void Render(DropDown meta, DropDown realtime)
    {
        meta.SelectedText = Preferences.GetText(MetaKey);
        realtime.SelectedText = Preferences.GetText(RealtimeKey);
    }

    public override string ToString() =>
        $"[Servers]: Meta->(type: {MetaType} point: {MetaEndpoint}) Realtime->(type: {RealtimeType} point: {RealtimeEndpoint})";

    static T Parse<T>(string name) where T : struct, Enum =>
        Array.Find(Enum.GetValues<T>(), value => value.ToString().Equals(name, StringComparison.OrdinalIgnoreCase));

    static void ForgetAll()
    {
        instance = null;
        AddressEchoUrl = "https://ip.drovik.example";
        metaServers[Meta.Production] = "https://meta.drovik.example/api/v1/";
        metaServers[Meta.Development] = "https://meta-dev.drovik.example/api/v1/";
    }
}
