using Game.Battle.Core;

namespace Game.Battle.Server;

/// <summary>
/// The current match on this device, from the moment it is found until the next one. The menu may still read the last one.
/// When this process hosts the match, the world is the server's own object and everybody reads that one.
/// </summary>
public static class HiveMemory
{
    static long unixTime;
    static double unixTimeSetAt;

    static HiveMemory() => GameLoop.ResetParts += () =>
    {
        Hive = null!;
        World = null!;
        Tracker = null;
        LocalIdentity = 0;
        IsDeathMatch = IsHost = false;
        Now = RichTime.UnixTime();
    };

    /// <summary>Null before the first match, which no battle code can observe.</summary>
    public static EntireHive Hive { get; private set; } = null!;
    public static byte LocalIdentity { get; private set; }
    public static bool IsDeathMatch { get; private set; }

    /// <summary>This process runs the match. Decided once, when the match is taken: every question of roles follows it.</summary>
    public static bool IsHost { get; private set; }

    /// <summary>Null until the server has built it or the first world packet has arrived.</summary>
    public static EntireWorld World { get; private set; } = null!;

    /// <summary>What everybody has done so far. Null on the client of another machine, which is not told.</summary>
    public static Tracker? Tracker { get; set; }

    /// <summary>
    /// The match's time, in Unix ms. The calendar is read once, when the match is taken. A system clock that is corrected later moves
    /// nothing in it.
    /// </summary>
    public static long Now
    {
        get => unixTime + (long)Math.Round((Clock.RealSeconds - unixTimeSetAt) * 1000);
        set
        {
            unixTime = value;
            unixTimeSetAt = Clock.RealSeconds;
        }
    }

    public static void CreateOnClient(EntireHive hive, byte localIdentity)
    {
        Hive = hive;
        LocalIdentity = localIdentity;
        IsDeathMatch = hive.IsDeathMatchMode();
        IsHost = ServerDef.IsEmbedded(hive.Server);
        World = null!;
        Tracker = null;
        Now = RichTime.UnixTime();
    }

    public static void SetWorldOnEmbeddedServer(EntireWorld world) => World = world;

    public static void UpdateStaticWorldOnClient(StaticWorld diff) => (World ??= new()).UpdateWorld(diff);

    public static void UpdateDynamicWorldOnClient(DynamicWorld snapshot) => (World ??= new()).UpdateWorld(snapshot);
}
