namespace Game.Battle.Server;

/// <summary>The owner of the match server's admin API. Only a dedicated server would activate it: the game never opens this port.</summary>
public sealed class HttpServerBehaviour : Component
{
    public const int Port = 80;
    public const string PathPrefix = "/api/v1";

    public static HttpServerBehaviour? Instance { get; private set; }

    /// <summary>The running HTTP server, if any. It is disposed with this component.</summary>
    public AdminHttpServer? Server { get; set; }

    public static AdminHttpServer NewInstance(int port = Port) => new(port, PathPrefix);

    protected override void Created()
    {
        if (Instance.Exists()) Destroy();
        else Instance = this;
    }

    protected override void Destroyed()
    {
        Server?.Dispose();
        if (Instance == this) Instance = null;
    }
}
