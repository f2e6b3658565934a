using System.Net;
using System.Net.Sockets;
using Game.Backend;
using Game.Battle.Core;
using Game.Battle.Net;
using Game.Battle.Server;
using Game.Menu;
using Game.Shell;
using Game.Tutorial;
using GameEngine;

namespace Workbench.Match;

/// <summary>
/// Real matches for tests, gallery pages and benchmarks: the map, the battle scene, the match server on a free port and the local
/// backend. It needs no window, and can open one match after another.
/// </summary>
public sealed class HostedMatch : Sandbox
{
    public HostedMatch(bool isNewcomer = false) : base(isNewcomer)
    {
        Settings.NetPort = FreePort();
        Scenes.Loaded += Attach;
    }

    /// <summary>The settings of the next match's server: the game's own, with a free port.</summary>
    public ServerSettings Settings { get; } = ServerSettings.Initialize([])!;

    public HiveWireBehaviour Wire { get; private set; } = null!;

    public ServerBehaviour Server { get; private set; } = null!;

    public Engine Engine => Server.Engine!;

    public EntireWorld World => HiveMemory.World;

    public Game.Actors.Player LocalPlayer => World.GetPlayer(HiveMemory.LocalIdentity)!;

    /// <summary>What the result packet told the local player; null until it has come.</summary>
    public PlayerGameResult? Result { get; private set; }

    /// <summary>Raised for every packet that the client gets, from the first one on.</summary>
    public event Action<byte, byte[]?>? PacketReceived;

    public static int FreePort()
    {
        using var probe = new UdpClient(new IPEndPoint(IPAddress.Loopback, 0));
        return ((IPEndPoint)probe.Client.LocalEndPoint!).Port;
    }

    /// <summary>Opens the battle, and steps frames until the first snapshot has been shown.</summary>
    public void Open(EntireHive hive)
    {
        var hasSnapshot = false;
        void Note(byte code, byte[]? body) => hasSnapshot |= code == Codes.DynamicWorld;
        PacketReceived += Note;
        Load(hive);
        RunUntil(() => hasSnapshot);
        PacketReceived -= Note;
    }

    /// <summary>Begins to open the battle and returns at once. The signed-in player becomes the definition's first person.</summary>
    public void Load(EntireHive hive)
    {
        var person = hive.Players!.First(actor => !actor.IsAi);
        person.Id = AuthorizationManager.Instance.CurrentAccount!.Id!;
        HiveMemory.CreateOnClient(hive, person.Identity);
        SceneFactory.Open(SceneType.Hive, mapId: hive.MapId);
    }

    /// <summary>Opens the scripted first battle as the menu does, and steps frames until its scene is there.</summary>
    public TutorialManager OpenFirstBattle()
    {
        SearchMatchBehaviour.LoadTutorialHive().Forget();
        RunUntil(() => Scenes.FindComponent<TutorialManager>() != null);
        return Scenes.FindComponent<TutorialManager>()!;
    }

    /// <summary>Steps frames until everybody has landed and the bots and zombies are launched.</summary>
    public void RunToStart() => RunUntil(() => Engine.GetTrigger<StartTrigger>().Off, HiveMemory.Hive.DelayTime / 1000.0 + 1);

    public PlayerGameResult RunToResult(double limitSeconds = 600)
    {
        RunUntil(() => Result != null, limitSeconds);
        return Result!;
    }

    /// <summary>Lets the local player take new items, by the rules.</summary>
    public void Give(params string[] itemDefIds)
    {
        foreach (var id in itemDefIds)
        {
            var item = World.CreateItem(id) ?? throw new ArgumentException($"There is no item {id}.");
            World.AddWorldItem(item, Position2.Zero); // what lies at the origin is in everybody's reach
            Engine.Dispatch(new TakeAction(HiveMemory.LocalIdentity, item.Id, 0));
        }
    }

    /// <summary>Kills a player by the rules, with all that follows from it.</summary>
    public void Kill(byte target, byte killer = KillerId.Zone)
    {
        var player = World.GetPlayer(target)!;
        player.Health = 0;
        Engine.Dispatch(new KillAction(killer, target, player.Orientation.Position3.ToPosition2(), -1));
    }

    public override void Dispose()
    {
        Scenes.Loaded -= Attach;
        base.Dispose();
    }

    /// <summary>Runs a frame before the battle's root starts its server, also for a match that the menu has opened.</summary>
    void Attach(Scene scene)
    {
        if (scene.Name != nameof(SceneType.Hive)) return;
        Result = null;
        Assets.Add(ServerSettings.EmbeddedPath, Json.AsJson(Settings));
        Server = Scenes.FindComponent<ServerBehaviour>(alsoInactive: true)!;
        Wire = Scenes.FindComponent<HiveWireBehaviour>(alsoInactive: true)!;
        Wire.Port = Settings.NetPort; // for a match on a remote server
        Wire.PacketReceived += Receive;
        // Holding on to them would keep the whole scene in memory.
        Wire.DestroyToken.Register(() =>
        {
            Server = null!;
            Wire = null!;
        });
    }

    void Receive(byte code, byte[]? body)
    {
        if (code == Codes.DeathTrigger) Result = Compact.FromCompact<DeathTriggerArg>(body!).Result;
        if (code == Codes.EndTrigger) Result = Compact.FromCompact<EndTriggerArg>(body!).Result;
        PacketReceived?.Invoke(code, body);
    }
}
