namespace Game.Battle.Net;

/// <summary>How often and how fast a <see cref="NetClient"/> tries again.</summary>
/// <param name="ConnectsLimit">Failed attempts after which a first connection gives up.</param>
/// <param name="ReconnectsLimit">Failed attempts after which a lost connection is given up.</param>
/// <param name="DelayMilliseconds">The wait before each new attempt.</param>
public sealed record ReconnectionConfig(int ConnectsLimit, int ReconnectsLimit, int DelayMilliseconds)
{
    public const int Default = 4;
    public const int Unlimited = -1;
    public const int DefaultDelay = 1000;

    public bool IsConnectsLimited => ConnectsLimit != Unlimited;
    public bool IsConnectsUnlimited => !IsConnectsLimited;
    public bool IsReconnectsLimited => ReconnectsLimit != Unlimited;
    public bool IsReconnectsUnlimited => !IsReconnectsLimited;

    public static ReconnectionConfig CreateDefault() => new(Default, Unlimited, DefaultDelay);
}

/// <summary>What a client was doing when its connection ended.</summary>
public enum EDisconnectMode
{
    /// <summary>Its very first attempt.</summary>
    OnConnect = 0,

    /// <summary>It had been connected, or was already trying again.</summary>
    OnReconnect = 1,
}
