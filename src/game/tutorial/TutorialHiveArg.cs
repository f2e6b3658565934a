/*
 * Plain data holders describe the map, actors, zombies, items and stages of the first battle. They
 * validate nothing, and the nullable collections start as null, so a reader has to handle a
 * missing one. The zombie class differs: it copies its values from one TutorialSettings entry when
 * it is constructed.
 */
using Game.Battle.Core;

namespace Game.Tutorial;

/// <summary>The arguments from which the first battle's match definition is constructed.</summary>
public class TutorialHiveArg
{
    public string Id = "";
    public string MapName = "";
    public List<HiveActor>? Actors;
    public List<HiveZombie>? Zombies;
    public Dictionary<string, List<HiveItem>>? Items;
    public List<HiveStage>? Stages;
}

public class TutorialHiveActorArg
{
    public byte Identity;
    public UnitPoint Point = new();
    public LocalSettings? LocalSettings;
    public string? SuitSkin;
    public string? HeadSkin;
    public string? BodySkin;
    public string? LegsSkin;
    public string? BackPackSkin;
}

public class TutorialHiveActorFormulaArg
{
    public List<string> RootFormulaIds = [];
}

public class TutorialHiveItemArg
{
    public string Id = "";
    public string ItemDefId = "";
    public UnitPoint Point = new();
}

public class TutorialHiveStageArg
{
    public string Id = "";
    public float Radius;
    public long StartsAfter;
    public long ShrinksAfter;
    public long EndsAfter;
    public float DamageDelay;
    public float Damage;
    public UnitPoint Point = new();
    public float SquareWidth;
    public float SquareDirection;
    public bool FixedAxis;
    public bool AxisDirection;
}

/// <summary>
/// Identity has to equal the settings entry's Id, because TutorialManager looks the avatar up by
/// that Id when it reveals a wave.
/// </summary>
public class TutorialHiveZombieArg(TutorialSettings.TutorialZombieArg zombie)
{
    public byte Identity { get; } = zombie.Id;
    public UnitPoint Point { get; } = new(zombie.Position.X, zombie.Position.Y);
    public float Health { get; } = zombie.Health;
    public float Speed { get; } = zombie.Speed;
    public float Damage { get; } = zombie.Damage;
    public ZombieType Type { get; } = zombie.Type;
    /// <summary>
    /// An entry with the default resources gives 2 of each, so a wave of three carries 6 of each.
    /// </summary>
    public HiveZombieDrop Drop { get; } = new(armor: 0, health: 0, zombie.Resource1, zombie.Resource2);
    public float EnemyDetectRange => 50;
    public float AttackRange => 2;
}
