/*
 * Builds the definitions and the match record that a BareMatch runs on. No random number is drawn,
 * so the same arguments give equal data each time. Settings joins fixed items with 300 generated
 * guns and one formula for each gun model; Hive spreads players, zombies and loot over a disc and
 * names items by the same ids, so an id has to change on both sides. Identities are bytes counted
 * from 1, so neither players nor zombies may number more than 255.
 */
using Game.Battle.Core;

namespace Workbench.Bench.Battle;

/// <summary>Made-up definitions of a game and its matches: as large as the real ones, with figures that are easy to reckon with.</summary>
public static class BareDefinitions
{
    /// <summary>
    /// The first six must agree with what Gun generates: 100401 is model 4 at level 1, and the
    /// fourth entry of types makes it an assault gun. The last three use the numbers 40, 50 and 60,
    /// beyond the 30 generated models, so their ids can't collide with a generated one.
    /// </summary>
    public const string Pistol = "100101", Shotgun = "100201", Smg = "100301", Assault = "100401", Sniper = "100501",
        MachineGun = "100601", FlameGun = "104001", GrenadeGun = "105001", Healing = "106001";

    /// <summary>New records each time, so that whoever asks may change them.</summary>
    public static SettingsDef Settings() => new()
    {
        Actors = [new() { Id = 1, Health = 100, MaxArmor = 100, Speed = 5 }],
        Items =
        [
            new() { Id = ItemDef.MeleeDefId, Type = ItemDef.TypeMelee, Health = 25, Distance = 2, ReloadTime = 0.5f },
            new() { Id = ItemDef.MedKitDefId, Type = ItemDef.TypeMedkit, Health = 50, ReloadTime = 3 },
            new() { Id = ItemDef.FastMedkitDefId, Type = ItemDef.TypeMedkit, Health = 10 },
            new() { Id = ItemDef.ThrowableDefId, Type = ItemDef.TypeGrenade, Health = 40, MaxAngle = 4, Distance = 15, ReloadTime = 1 },
            new() { Id = ItemDef.TrapDefId, Type = ItemDef.TypeTrap, Health = 60, MaxAngle = 3, ReloadTime = 2 },
            new() { Id = ItemDef.ArmorDefId, Type = ItemDef.TypeArmor, Health = 30 },
            new() { Id = ItemDef.AmmoDefId, Type = ItemDef.TypeAmmo },
            new() { Id = ItemDef.SprayDrawDefId, Type = "spray", AttackInterval = 2 },
            new() { Id = ItemDef.Resource1DefId, Type = ItemDef.TypeResources, Resource1 = 2 },
            new() { Id = ItemDef.Resource2DefId, Type = ItemDef.TypeResources, Resource2 = 1 },
            new()
            {
                Id = FlameGun, RootId = FlameGun, Type = ItemDef.TypeFlameGun, Health = 1, BulletsCount = 50, MaxBullets = 50, Distance = 6,
                MaxAngle = 30, AccuracyRate = 1, AttackInterval = 0.2f, DotType = ItemDef.TypeDotFlame,
                DotHealth = 5, DotInterval = 1, DotTime = 3,
            },
            new()
            {
                Id = GrenadeGun, RootId = GrenadeGun, Type = ItemDef.TypeGrenadeGun, Health = 30,
                MaxAngle = 4, Distance = 20, ReloadTime = 1,
            },
            new() { Id = Healing, Type = ItemDef.TypeHeal, DotType = ItemDef.TypeDotHeal, DotHealth = 10, DotInterval = 1, DotTime = 5 },
            .. Enumerable.Range(1, 30).SelectMany(model => Enumerable.Range(1, 10).Select(level => Gun(model, level))),
        ],
        GunSkills =
        [
            new() { SkillId = "ammo", MechanicId = "ammo_up", Param1 = 0.2f },
            new() { SkillId = "heal", MechanicId = "kill_healing", Param1 = 0.1f },
        ],
        SuperAbilities =
        [
            new() { Id = "100", ItemDefId = FlameGun }, new() { Id = "101", ItemDefId = GrenadeGun },
            new() { Id = "102", ItemDefId = Healing },
        ],
        Formulas = [.. Enumerable.Range(1, 30).Select(model => new FormulaDef
        {
            Id = $"craft{model}", FrameDefId = "1101", RootItemDefId = $"10{model:00}01", Resource1 = 3,
            Resource2 = 1, AssemblesAfter = 2, ClipSize = 20,
        })],
        DynamicRules = new()
        {
            Rules =
            [
                new() { Kind = DynamicRuleDef.TypeResource1, DropValue = "rnd(1, 3)" },
                new() { Kind = DynamicRuleDef.TypeArmor, DropValue = "rnd(20, 21)", Factor = 0.5f, MaxItems = 3 },
            ],
        },
        CommonSettingsDef = new()
        {
            ArenaRateKill = 2, ArenaRateWin = 10, DuelRateWin = 7, ClassicCornCost = 1, DuoCornCost = 2,
            ArenaCornCost = 3, DuelCornCost = 4,
        },
    };

    /// <summary>
    /// The order matters: model 1 takes the first type, model 6 the last, and model 7 begins again
    /// with the pistol. Moving an entry would give the gun constants above another type than their
    /// names tell.
    /// </summary>
    static readonly string[] types =
        [ItemDef.TypePistol, ItemDef.TypeShotgun, ItemDef.TypeSmg, ItemDef.TypeAssault, ItemDef.TypeSniper, ItemDef.TypeMachineGun];

    /// <summary>
    /// Model 4 at level 3 becomes 100403 with the root 100401, which is also the root that the
    /// formula craft4 names. Health rises from 10 at level 1 to 19 at level 10, while the other
    /// figures stay the same across levels. The skills of levels 3 and 5 must exist under the same
    /// SkillId in GunSkills. Only the burst depends on the type.
    /// </summary>
    static ItemDef Gun(int model, int level) => new()
    {
        Id = $"10{model:00}{level:00}",
        RootId = $"10{model:00}01",
        Level = level,
        Type = types[(model - 1) % types.Length],
        SkillId = level switch { 3 => "ammo", 5 => "heal", _ => null },
        Health = (short)(9 + level),
        BulletsCount = 20,
        MaxBullets = 60,
        Distance = 15,
        MaxAngle = 30,
        AccuracyRate = 0.7f,
        CriticalRate = 0.1f,
        CriticalMultiplier = 2,
        AutoFireMultiplier = 0.5f,
        FirstAttackDelay = 0.2f,
        AttackInterval = 0.3f,
        BurstInterval = 0.1f,
        BurstCount = types[(model - 1) % types.Length] switch { ItemDef.TypeShotgun => 5, ItemDef.TypeAssault => 3, _ => 1 },
    };

    /// <summary>
    /// A match of people and zombies within a circle of some radius. It begins a second after the world is made, and its zone
    /// closes within five minutes.
    /// </summary>
    public static EntireHive Hive(string mode, int players, int zombies = 0, int items = 0, float radius = 60, int bots = 0) => new()
    {
        Id = "match",
        MapId = "Map1",
        Mode = mode,
        DelayTime = 1000,
        Server = new() { Host = "embedded" },
        Players = [.. Enumerable.Range(1, players).Select(i => new HiveActor
        {
            Id = $"account{i}",
            Identity = (byte)i,
            DisplayName = $"Player {i}",
            Point = Spread(i, players, radius * 0.9f),
            Health = 100,
            IsAi = i > players - bots,
            Team = mode switch { "duo" => $"team{(i + 1) / 2}", "deathmatch" => i % 2 == 1 ? "red" : "blue", _ => null },
            LocalSettings = new() { RootFormulaIds = [Assault, Smg, LocalSettings.EmptyFormulaId] },
            Consumables =
            [
                new()
                {
                    // These records are made anew for each player, so a count that changes for one
                    // leaves the others alone. Unlike the loot, they have to be assembled first,
                    // at the price of one Resource1.
                    Id = "medkit", FrameDefId = "-1", RootItemDefId = ItemDef.MedKitDefId, AssemblesAfter = 1, Resource1 = 1, Count = 2,
                },
                new()
                {
                    Id = "grenade", FrameDefId = "-2", RootItemDefId = ItemDef.ThrowableDefId, AssemblesAfter = 1, Resource1 = 1, Count = 4,
                },
                new() { Id = "trap", FrameDefId = "-3", RootItemDefId = ItemDef.TrapDefId, AssemblesAfter = 1, Resource1 = 1, Count = 1 },
            ],
        })],
        Zombies = [.. Enumerable.Range(1, zombies).Select(i => Zombie((byte)i, Spread(i, zombies, radius * 0.6f)))],
        Items = new()
        {
            ["loot"] =
            [
                .. Enumerable.Range(0, players).Select(_ => new HiveItem { ItemDefId = Pistol }),
                .. Enumerable.Range(0, items)
                    .Select(i => new HiveItem { ItemDefId = loot[i % loot.Length], Point = Spread(i + 1, items, radius) }),
            ],
        },
        Stages = mode == "deathmatch"
            ? [new() { Id = "arena", Radius = radius, EndsAfter = 210, Damage = 1, Point = new(0.01f, 0) }]
            :
            [
                new() { Id = "wide", Radius = radius, StartsAfter = 5, ShrinksAfter = 60, EndsAfter = 120, DamageDelay = 1, Damage = 5 },
                new()
                {
                    Id = "narrow", Radius = radius / 3, StartsAfter = 120, ShrinksAfter = 180, EndsAfter = 300,
                    DamageDelay = 1, Damage = 10,
                },
            ],
        AirDrops =
        [
            new()
            {
                // This place is 5 from the origin around which Spread lays everybody out, and it
                // doesn't grow or shrink with the radius of the match.
                Id = 1, StartAfter = 10, LandAfter = 15, DisappearAfter = 60, Position = new() { X = 3, Y = 4 },
                ItemDefIds = [Sniper, ItemDef.ArmorDefId],
            },
        ],
        ChestDrops =
        [
            new()
            {
                // About 11.2 from the origin, whatever the radius, so a match with a smaller
                // radius than that has its chest outside the circle.
                Id = 1,
                Position = new() { X = -10, Y = 5 },
                ItemDefIds = [MachineGun, ItemDef.MedKitDefId, ItemDef.AmmoDefId, ItemDef.TrapDefId],
            },
        ],
    };

    /// <summary>
    /// Hive walks through this list in order and starts over after its 14 entries, so 20 items hold
    /// the whole list and then its first six again. Fewer than 14 items leave out the kinds at the
    /// end. Ammo and the first resource stand here twice and so turn up more often.
    /// </summary>
    static readonly string[] loot =
    [
        Assault, ItemDef.AmmoDefId, ItemDef.Resource1DefId, ItemDef.ArmorDefId, ItemDef.ThrowableDefId, Shotgun, ItemDef.Resource2DefId,
        ItemDef.MedKitDefId, Smg, ItemDef.TrapDefId, ItemDef.AmmoDefId, ItemDef.FastMedkitDefId, MachineGun, ItemDef.Resource1DefId,
    ];

    /// <summary>
    /// The script of BareFight reads the run speed and both the attack and the detection range.
    /// With 30 steps a second a zombie runs 4 / 30, about 0.13, each step, so from the edge of its
    /// sight at 12 it needs 79 steps to come within 1.5 of a prey that stands still. Players walk
    /// at 5 and can outrun it.
    /// </summary>
    public static HiveZombie Zombie(byte id, UnitPoint point) => new()
    {
        Id = id, x = point.UnitX, y = point.UnitY, Type = ZombieType.Man, Health = 60, WalkSpeed = 2,
        RunSpeed = 4, Damage = 8, AttackRange = 1.5f,
        EnemyDetectRange = 12, ChaseRange = 20, Drop = new(0, 10, 1, 0),
    };

    // Evenly over the disc, like the seeds of a sunflower.
    static UnitPoint Spread(int i, int count, float radius)
    {
        // The factor is the golden angle in radians, about 137.5 degrees. Successive points
        // therefore never line up in spokes, whatever their count.
        var (sin, cos) = MathF.SinCos(i * 2.39996f);
        // The root gives each point an equal share of the area; without it they would crowd in the
        // middle. The half keeps the first off the centre and the last inside the rim: for ten
        // players and a disc of 54 they stand at about 12.1 and 52.6. Here i runs from 1 to count,
        // so a count of zero never gets here.
        var distance = radius * MathF.Sqrt((i - 0.5f) / count);
        return new(distance * sin, distance * cos);
    }
}
