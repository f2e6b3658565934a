using Game.Battle.Core;

namespace Game.Battle.Server;

/// <summary>A player's connection as the server's code sees it. Every member fails once the player has left for good.</summary>
public interface IPeerHandle
{
    byte PlayerId { get; }

    /// <summary>The view of the world that was last sent to this player.</summary>
    EntireWorld EntireWorld { get; set; }

    /// <summary>False once the player's match is over: no more diffs or snapshots are sent.</summary>
    bool IsUpdateStaticWorld { get; }

    void DisableUpdateStaticWorld();

    /// <summary>Sends a whole packet; it is dropped while the connection is lost.</summary>
    void Send(byte[]? bytes, bool reliable);

    void Send(byte code, byte[]? bytes, bool reliable);
}
