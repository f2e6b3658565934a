using System.Numerics;
using Game.Battle.Core;
using Game.Battle.Hud;
using Game.Battle.Render;
using Game.Battle.Server;
using Game.Content;
using Game.Util;
using GameEngine;
using Workbench.Match;

namespace Tests.Battle.Hud;

/// <summary>A hosted match on open ground, with one enemy who stands still and out of the way, played by mouse and keys.</summary>
public abstract class PlayedMatchTest : HostedMatchTest
{
    protected const string Pistol = "100101", Shotgun = "100401", Smg = "100701", Rifle = "101201", Sniper = "102701",
        MachineGun = "101801", BurstSmg = "102301";

    readonly List<Packet> packets = [];

    /// <summary>A packet that the client got, and where the local avatar faced at that moment.</summary>
    protected sealed record Packet(byte Code, byte[]? Body, double Time, float Yaw)
    {
        public T Read<T>() => Compact.FromCompact<T>(Body!);
    }

    protected static RenderPlayer Me => Hud.LocalRenderPlayer!;

    protected static RenderPlayer Enemy => RenderWorld.GetRenderPlayer(SampleHive.Person + 1)!;

    protected static ScriptedPointers Mouse => Views.Pointer;

    protected static ScriptedKeyboard Keys => Views.Keys;

    protected static Crosshair Crosshair => Hud.PlayLayoutRoot.Get<Crosshair>()!;

    /// <summary>The id of the person's super ability; set it before <see cref="Begin"/>.</summary>
    protected string Ability { get; set; } = "100";

    protected Game.Actors.Player Record => Match.LocalPlayer;

    protected List<Packet> Shots => Received(Codes.ShotTrigger);

    /// <summary>The packets of a kind since the last <see cref="Settle"/>.</summary>
    protected List<Packet> Received(byte code) => packets.FindAll(packet => packet.Code == code);

    protected void Begin(int framesPerSecond = 60, params string[] items)
    {
        Screen.Resize(1280, 720);
        Mouse.Hover(new Vector2(640, 500));
        _ = Keys;
        var hive = SampleHive.Create();
        hive.Stages!.RemoveAt(1);
        (hive.Stages[0].ShrinksAfter, hive.Stages[0].EndsAfter) = (900, 901);
        hive.Players![1].Health = short.MaxValue;
        hive.Players[0].SuperAbilityIds = [Ability];
        Match.FrameSeconds = 0.1;
        Match.Open(hive);
        Match.RunToStart();
        Match.Run(0.2);
        Match.FrameSeconds = 1.0 / framesPerSecond;
        Scenes.FindComponent<NpcRenderPlayerManager>()!.Stop();
        foreach (var solid in Scenes.AllComponents<Collider>().Where(c => c.Object.PhysicsLayer == BattleLayers.Walls).ToList())
            solid.IsEnabled = solid is BoxCollider { Center.Y: < 0 }; // only the ground stays
        Me.MoveTo(default);
        Enemy.MoveTo(new(34, 0, 0));
        foreach (var id in items) Give(id);
        Match.PacketReceived += (code, body) => packets.Add(new(code, body, Clock.Seconds, Me.Root.Yaw));
        Settle();
    }

    /// <summary>An item at the origin is in everybody's reach.</summary>
    protected Item Give(string id)
    {
        var item = Match.World.CreateItem(id)!;
        Match.World.AddWorldItem(item, Position2.Zero);
        Match.Engine.Dispatch(new TakeAction(SampleHive.Person, item.Id, 0));
        return item;
    }

    /// <summary>Puts an item where the loot panel will offer it.</summary>
    protected Item Drop(string id) => Match.World.AddWorldItem(Match.World.CreateItem(id)!, new(1, 0)).Item;

    /// <summary>Lets the gun cool down and the camera come to rest, refills the gun and forgets the packets so far.</summary>
    protected void Settle(double seconds = 1.7)
    {
        Match.Run(seconds);
        if (Record.ActiveWeapon() is { } gun && gun.IsGun()) gun.DynamicValue = 60;
        packets.Clear();
    }

    protected void UseSuperAbility()
    {
        var usual = Match.FrameSeconds;
        Match.FrameSeconds = 0.2;
        Match.RunUntil(() => Hud.SuperAbilityLayout.SuperAbilityButton.Button.Interactable, 300);
        Match.FrameSeconds = usual;
        Tap(KeyCode.Q);
    }

    protected void Frame() => Match.Run(Match.FrameSeconds);

    protected static Vector2 PixelOf(Vector3 point) => Camera.Main!.ToScreen(point).AsVector2();

    /// <summary>Puts the mouse on a point beside the avatar; the camera must be at rest.</summary>
    protected static Vector3 PointAt(float yaw, float distance = 6, float height = Crosshair.GunHeight)
    {
        var point = Me.Position.OnGround().Lift(height) + Directions.OnGround(yaw) * distance;
        Mouse.Hover(PixelOf(point));
        return point;
    }

    /// <summary>Holds a button for so long, and for one frame at least.</summary>
    protected void Click(MouseButton button, double seconds = 0)
    {
        Mouse.Press(button);
        Match.Run(Math.Max(seconds, Match.FrameSeconds));
        Mouse.Release(button);
    }

    protected void Tap(KeyCode key)
    {
        Keys.Press(key);
        Frame();
        Keys.Release(key);
        Frame();
    }

    protected static void AssertYaw(float expected, float actual, float tolerance, string what = "") =>
        Assert.True(Math.Abs(Directions.DeltaAngle(expected, actual)) <= tolerance, $"{what}: {actual:0.0} is not {expected:0.0} degrees.");
}
