/*
 * Holds the data that matches are set up from: modes, the shrinking zone, loot, zombies, bots and
 * the population. Six root classes, whose names end in File, stand beside the entry classes that
 * their arrays contain. Nothing here checks or computes a value, so ranges and cross-references
 * are up to the code that reads them. Strings and collections start empty rather than null, so a
 * figure that is left out can still be enumerated; numbers start at 0 unless an initializer says
 * otherwise.
 */
using Game.Battle.Core;

namespace LocalBackend.Definitions;

// The shapes of the files that matches are made from. Each file explains its figures at its top.

sealed class ModesFile
{
    public ModeEntry[] Modes = [];
}

/// <summary>
/// Large is the zero value, so a mode that sets no Maps counts as Large. Putting another member
/// first would change that.
/// </summary>
enum MapKind { Large, Arena }

/// <summary>
/// Landings is the zero value and so the layout of a mode that names none.
/// </summary>
enum StartLayout { Landings, Duel, Bases }

sealed class ModeEntry
{
    public string Name = "";
    public MapKind Maps;
    public StartLayout Layout;
    public int Players;
    public int TeamSize;
    public int Zombies;
    public int SearchMs;
    public int StartMs;
    public float Loot;
    public int Chests;
    public int AirDrops;
    public float ZoneTime;
    public Dictionary<string, int> Dealt = [];
    public int StrengthShift;
    public float Truce;
    public int Attackers;
    public float Peace;
    public float Hunt;
    public float Teleport;
}

sealed class ZoneFile
{
    public float Side;
    public StageEntry[] Stages = [];
    public float DeathMatchDamage;
}

sealed class StageEntry
{
    public float Radius;
    public int Shrinks;
    public int Ends;
    public float Damage;
}

sealed class LootFile
{
    /// <summary>Placeholders in lists of item ids, for a whole gun and for a frame that are drawn for each match.</summary>
    public const string AnyGun = "gun", AnyFrame = "frame";

    public float FrameSpacing;
    public float OwnFrames;
    public Dictionary<string, int> GunWeights = [];
    public HeapEntry[] Heaps = [];
    /// <summary>
    /// The outer array holds one list of strings per element, and the lists may differ in length.
    /// </summary>
    public string[][] Chests = [];
    public string[] AirDrop = [];
    public int AirDropGunLevel;
    public AirDropEntry[] AirDrops = [];
}

sealed class HeapEntry
{
    public string[] Items = [];
    public int[] Count = [];
    public float Density;
}

sealed class AirDropEntry
{
    public int Starts;
    public int Lands;
    public int Disappears;
}

sealed class ZombiesFile
{
    public ZombieEntry[] Zombies = [];
}

sealed class ZombieEntry
{
    public ZombieType Type;
    public int Weight;
    /// <summary>
    /// A short holds at most 32,767, so a higher figure does not fit without widening the type.
    /// </summary>
    public short Health;
    public float Walk;
    public float Run;
    public float Damage;
    public float AttackRange;
    public float DetectRange;
    public float WanderRange;
    /// <summary>
    /// Starts as an object with its own defaults, so a zombie that sets no Drop does not leave null
    /// here.
    /// </summary>
    public HiveZombieDrop Drop = new();
}

sealed class BotsFile
{
    public int BeginnerGames;
    public StrengthEntry[] Strengths = [];
    public float LeaderRangeToAlly;
    public BotKindEntry[] Kinds = [];
}

/// <summary>
/// Health starts at 1 and the other figures at 0, so an entry that leaves Health out keeps the full
/// share rather than none.
/// </summary>
sealed class StrengthEntry
{
    public int FromRating;

    /// <summary>The share of its level's health that the bot has.</summary>
    public float Health = 1;

    public int AimError;
    public int ZombieError;
    public float AimTime;
    public float Craft;
    public float Equip;
    public float Heal;
    public float HealChance;
    public float Throw;
    public float Roll;
    public float Ability;
    public float Trap;
    public float Patience;
    public float Respite;
}

sealed class BotKindEntry
{
    public string Name = "";
    public int LootRange;
    public float HealBelow;
    public float TrapChance;
    public float Zeal;
    public float RangeToAlly;
}

sealed class PopulationFile
{
    /// <summary>Numbers in names stay below this. They then hold a 0 or a 1, which no real player's code does.</summary>
    public const int Numbers = 20;

    public string[] Words = [];
    public int PlayersPerWord;
    public string[] Shapes = [];
    public float[] MatchesPerDay = [];
    public float[] HighestLevel = [];
    public float[] HighestRating = [];
    public float[] HeadStartDays = [];
    public int ExperiencePerMatch;
    public int RatingPerMatch;
    public float HomeShare;
    public float OlympiadShare;
    public float OlympiadPlays;
    public float[] OlympiadWins = [];
    public string[] Countries = [];
}
