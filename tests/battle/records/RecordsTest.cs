/*
 * Gives the record tests their shared ground: a small set of definitions, a scene without rendered
 * bodies, and helpers to build actors and start a match. The constructor puts itself and the
 * definitions into static places before the test body runs. A test may then replace the
 * definitions, call Begin for a world, or set Ground to change where points land.
 */
using System.Numerics;
using Game.Battle.Core;
using Game.Battle.Server;
using GameEngine;

namespace Tests.Battle.Records;

/// <summary>A test of the battle's records, with a few definitions, one match and flat ground under it.</summary>
public abstract class RecordsTest : EngineTest, IBattleScene
{
    protected const string Pistol = "100101", Rifle = "101001";

    /// <summary>What the ground does to a point that is put on it.</summary>
    protected Func<Vector3, Vector3> Ground { get; set; } = point => point;

    protected RecordsTest()
    {
        BattleScene.Current = this;
        GameMeta.Initialize(new()
        {
            Actors = [new() { Armor = 10, MaxArmor = 100 }, new() { Armor = 99 }],
            Items =
            [
                new() { Id = ItemDef.MeleeDefId, Type = ItemDef.TypeMelee },
                new() { Id = Pistol, RootId = Pistol, Type = ItemDef.TypePistol, BulletsCount = 12, MaxBullets = 30 },
                new() { Id = Rifle, RootId = Rifle, Type = ItemDef.TypeAssault, BulletsCount = 25, MaxBullets = 60 },
                new() { Id = ItemDef.ArmorDefId, Type = ItemDef.TypeArmor, Health = 50 },
                new() { Id = ItemDef.FastMedkitDefId, Type = ItemDef.TypeMedkit },
                new() { Id = ItemDef.Resource1DefId, Type = ItemDef.TypeResources },
                new() { Id = ItemDef.Resource2DefId, Type = ItemDef.TypeResources },
                new() { Id = ItemDef.AmmoDefId, Type = ItemDef.TypeAmmo },
                new() { Id = ItemDef.TrapDefId, Type = ItemDef.TypeTrap },
                new() { Id = "104001", Type = ItemDef.TypeFlameGun, BulletsCount = 7 },
            ],
            SuperAbilities = [new() { Id = "100", ItemDefId = "104001" }],
            Formulas = [new() { Id = "f-rifle", RootItemDefId = Rifle, Resource1 = 4, Resource2 = 2, FrameDefId = "1102" }],
        });
    }

    protected static int Index(string id) => GameMeta.GetItemDefIndex(id);

    /// <summary>
    /// The client side is created first; the world is then built from the same definition at the
    /// current match time, stored, and handed back as HiveMemory holds it.
    /// </summary>
    protected static EntireWorld Begin(EntireHive hive)
    {
        HiveMemory.CreateOnClient(hive, 1);
        HiveMemory.SetWorldOnEmbeddedServer(EntireWorldExtensions.Create(hive, HiveMemory.Now));
        return HiveMemory.World;
    }

    protected static HiveActor Actor(byte identity, float x = 0, float y = 0, string? team = null, bool isAi = false) =>
        new() { Identity = identity, Point = new(x, y), Health = 100, Team = team, IsAi = isAi };

    /// <summary>
    /// No bodies exist here, so code under test gets null and has to work from the records.
    /// </summary>
    IPlayerBody? IBattleScene.GetRenderPlayer(byte identity, bool ignoreKill) => null;
    IActorBody? IBattleScene.GetRenderZombie(byte identity, bool ignoreKill) => null;
    void IBattleScene.PutPointOnNavMesh(ref Vector3 point) => point = Ground(point);
}
