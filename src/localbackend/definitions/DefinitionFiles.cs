using Game.Battle.Core;

namespace LocalBackend.Definitions;

// The shapes of the files beside this one, as people write them.

sealed class GunsFile
{
    public int Levels;
    public float DamagePerLevel;
    public int[] SkillLevels = [];
    public float AutoFireDamage;
    public Dictionary<string, string> Frames = [];
    public float FrameDamage;
    public GunEntry[] Guns = [];
}

sealed class GunEntry
{
    public string Model = "";
    public string Type = "";
    public string Rarity = "";
    public int OpensAt;
    public short Damage;
    public float Interval;
    public float First;
    public int Burst = 1;
    public float BurstInterval;
    public float Range;
    public float Cone;
    public float Accuracy;
    public float Critical;
    public float CriticalDamage;
    public int Clip;
    public int Max;
    public float Aim;
    public float Run;
    public int Pose;
    public FlameEntry? Flame;
    public short[] Scrap = [];
    public float BuildsIn;
    public string[] Skills = [];

    /// <summary>The id of the gun at a level, which is also the id of its card.</summary>
    public string ItemId(int level) => $"{Model}{level:00}";
}

sealed class FlameEntry
{
    public float Seconds;
    public short Damage;
    public float Interval;
}

sealed class ItemsFile
{
    public ItemDef[] Items = [];
}

sealed class SkillsFile
{
    public GunSkillDef[] Skills = [];
}

sealed class BattleFile
{
    public ActorDef[] Actors = [];
    public SuperAbilityDef[] Abilities = [];
    public RootFormula[] Consumables = [];
    public DynamicRuleDef[] Drops = [];
    public string[] Popups = [];
}

sealed class CardsFile
{
    public PatternEntry[] Patterns = [];
}

sealed class PatternEntry
{
    public string Rarity = "";
    public int[] Cards = [];
    public int[] Soft = [];
}

sealed class ChestsFile
{
    public string[] Loop = [];
    public int Slots;
    public int HardPerHour;
    public int[] AdCardCopies = [];
    public FirstChestEntry First = new();
    public ChestEntry[] Chests = [];
}

/// <summary>The fixed contents of a player's first chest.</summary>
sealed class FirstChestEntry
{
    public int Soft;
    public string Card = "";
    public int Copies;
}

/// <summary>A kind of chest: its unlock time and its contents.</summary>
sealed class ChestEntry
{
    public string Type = "";
    public int UnlocksInMs;
    public int[] Soft = [];
    public int Draws;
    public int[] Copies = [];
    public Dictionary<string, int> Weights = [];

    /// <summary>The copies that it holds for certain, by rarity, beside its draws.</summary>
    public Dictionary<string, int> Least = [];
}

sealed class TownFile
{
    public BuildingEntry[] Buildings = [];
}

/// <summary>A town building: what it produces per period, and its capacity.</summary>
sealed class BuildingEntry
{
    public int Id;
    public string Makes = "";
    public int Amount;
    public int PeriodMs;
    public int Holds;
}

/// <summary>A new player's starting goods and the level curve.</summary>
sealed class PlayerFile
{
    public int ExperiencePerLevel;
    public int Levels;
    public int Health;
    public int HealthPerLevel;
    public StartingGoods StartsWith = new();
}

sealed class StartingGoods
{
    public int Soft;
    public int Hard;
    public Game.Backend.Blueprint[] Cards = [];
    public string[] Slots = [];
    public Dictionary<string, int> Consumables = [];
    public string Ability = "";
    public string Bullet = "";
}
