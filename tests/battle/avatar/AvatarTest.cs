/*
 * Builds a small battle for avatar tests from bare definitions, and offers helpers for input,
 * time, scenery and items. The constructor adjusts Settings; a test may change them further
 * through Def, and then calls Begin, which hands them to GameMeta and creates the hive, the scene
 * and the four avatars. Helpers that look up an avatar or hold an item need Begin first. After
 * that, time moves on only through GameLoop, directly or by way of Run and Repeat.
 */
using System.Numerics;
using Game.Battle.Core;
using Game.Battle.Render;
using Game.Battle.Server;
using Game.Content;
using GameEngine;
using Workbench.Bench.Battle;

namespace Tests.Battle.Avatar;

/// <summary>
/// A test of avatars on flat ground, without rules or wire. The local player (1) stands at the origin and faces north; the
/// others (2 to 4) stand far apart. In a duo, 2 is the local player's ally.
/// </summary>
public abstract class AvatarTest : EngineTest
{
    protected const float Frame = 1 / 60f, Speed = 5;
    protected const string Invisibility = "107001", Acceleration = "108001";

    protected AvatarTest()
    {
        Settings.Items =
        [
            .. Settings.Items,
            new() { Id = Invisibility, Type = ItemDef.TypeInvisibility },
            new() { Id = Acceleration, Type = ItemDef.TypeAcceleration, AimSpeedMultiplier = 1.5f },
        ];
        // Acceleration items keep their own multipliers. For the others running is 5 units a
        // second and aiming 2.5, so that tests can work out distances from Speed alone.
        foreach (var item in Settings.Items)
        {
            if (item.RootId == "") item.RootId = item.Id;
            if (!item.IsAcceleration()) (item.RunSpeedMultiplier, item.AimSpeedMultiplier) = (1, 0.5f);
        }
        var actor = Settings.Actors[0];
        (actor.Speed, actor.SprintSpeedMultiplier, actor.FlipDistance, actor.FootprintsDelay) = (Speed, 1.25f, 6.5f, 2);
    }

    protected SettingsDef Settings { get; } = BareDefinitions.Settings();

    protected EntireWorld World { get; } = new();

    protected RenderPlayer Local => Avatar(1);

    /// <summary>
    /// Killed avatars are found too, so a test can go on reading one after Kill. The identity has
    /// to exist, because a missing avatar is not checked for.
    /// </summary>
    protected static RenderPlayer Avatar(byte identity) => RenderWorld.GetRenderPlayer(identity, ignoreKill: true)!;

    /// <summary>
    /// Starts as the host unless isHost is false, in which case the hive gets a server host and the
    /// avatars behave as on a client. The definitions and the hive must be in place before the
    /// first avatar is created, and one frame is stepped at the end so that tests begin with a
    /// scene that has run.
    /// </summary>
    protected void Begin(bool isHost = true, string mode = "classic", string? ability = null)
    {
        var hive = BareDefinitions.Hive(mode, players: 4);
        if (!isHost) hive.Server!.Host = "battle.drovik.example";
        if (ability != null)
        {
            Settings.SuperAbilities =
            [
                new()
                {
                    // The points fill in about 14.3 seconds by time alone, or with five hits.
                    Id = "ability", ItemDefId = ability, TotalActivationPoints = 100, ActivationPointsPerSecond = 7,
                    ActivationPointsPerHit = 20, WorkTime = 5.9f,
                },
            ];
            hive.Players!.ForEach(actor => actor.SuperAbilityIds = ["ability"]);
        }
        GameMeta.Initialize(Settings);
        HiveMemory.CreateOnClient(hive, localIdentity: 1);
        HiveMemory.SetWorldOnEmbeddedServer(World);
        HiveConfig.Initialize();

        var root = new SceneObject("Battle");
        Scene.Add(root);
        root.AddChild("World", new RenderWorld(), new RenderBulletSystem());
        // The ground is 1 unit thick and centred at y -0.5, which puts its surface at 0.
        AddSolid(new(0, -0.5f, 0), new(400, 1, 400));
        foreach (var actor in hive.Players!)
        {
            // Each avatar needs its record in World, with the same identity, before it is created.
            World.GetAllPlayers().Add(new() { Identity = actor.Identity, Health = actor.Health, Orientation = new() });
            // The local player stands at (0, 0, 0); 2, 3 and 4 stand at x -40 and z 8, 16 and 24.
            var avatar = RenderWorld.CreateRenderPlayer(actor, new(actor.Identity == 1 ? 0 : -40, 0, 8 * (actor.Identity - 1)), Yaw(0));
            avatar.InitializePlayerInfo(avatar.IsLocalPlayer, avatar.IsAllyOfLocalPlayer);
        }
        GameLoop.Step();
    }

    protected ItemDef Def(string id) => Settings.Items.First(item => item.Id == id);

    protected Item NewItem(string defId, int id) => new(id, GameMeta.GetItemDefIndex(defId), 10);

    /// <summary>
    /// Gives the item a fresh id from the world's counter, adds it to the player's items and makes
    /// it active. Called twice, it leaves both items with the player and the second one in hand.
    /// </summary>
    protected DollItem Hold(RenderPlayer avatar, string defId, DollSlotType slot = DollSlotType.Gun1)
    {
        var held = new DollItem(slot, NewItem(defId, ++World.ItemIndexCounter));
        avatar.Player!.GetAllDollItems().Add(held);
        avatar.SetActiveWeapon(held);
        return held;
    }

    protected void AddSolid(Vector3 center, Vector3 size) => Place(center, BattleLayers.Walls).Add(new BoxCollider(size));

    /// <summary>A bush or a roof, 4 units wide, with its mesh.</summary>
    protected MeshView AddVolume(int layer, float x, float z)
    {
        // With the centre at y 1 and a height of 2, the volume reaches from the ground to y 2, and
        // 2 units to each side of x and z.
        var place = Place(new(x, 1, z), layer);
        var view = place.Add<MeshView>();
        if (layer == BattleLayers.Bushes) place.Add(new RenderBush(view));
        place.Add(new Volume(new(4, 2, 4)));
        return view;
    }

    protected static Orientation Pose(float x, float z, Orientation.State states = default, float yaw = 0) =>
        new(new(x, 0, z), new(yaw), states);

    protected static Quaternion Yaw(float degrees) => Directions.Yaw(degrees);

    protected static void Run(double seconds) => GameLoop.Run(seconds);

    /// <summary>Gives an input in every frame, as the sticks do.</summary>
    protected static void Repeat(double seconds, System.Action input, double frame = 1 / 60.0)
    {
        // Rounding keeps the count right where the division is inexact: 0.75 seconds at 60 frames
        // a second are 45 steps. The input comes before the step, so each frame already acts on
        // it.
        for (var i = 0; i < Math.Round(seconds / frame); i++)
        {
            input();
            GameLoop.Step(frame);
        }
    }

    /// <summary>
    /// Collects what the stream sends from now on into a list that keeps growing, so it must be
    /// called before the action under test.
    /// </summary>
    protected static List<T> Hear<T>(IObservable<T> stream)
    {
        var heard = new List<T>();
        stream.Subscribe(heard.Add);
        return heard;
    }

    /// <summary>The damage numbers that float above an avatar.</summary>
    protected static List<string> Numbers(RenderPlayer avatar) =>
        [.. avatar.OverHead.DamageTextRoot.GetAllInChildren<WorldLabel>(alsoInactive: false).Select(label => label.Text)];

    /// <summary>
    /// The avatar is stopped before its death is rendered, with a vector that points up and to the
    /// north.
    /// </summary>
    protected static void Kill(RenderPlayer avatar)
    {
        RenderWorld.StopRenderPlayer(avatar);
        avatar.RenderKill(new(0, 4000, 12000));
    }

    SceneObject Place(Vector3 position, int layer)
    {
        var place = new SceneObject("Scenery") { LocalPosition = position, PhysicsLayer = layer };
        Scene.Add(place);
        return place;
    }
}
