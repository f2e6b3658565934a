using Game.Battle.Core;

namespace Game.Tutorial;

/// <summary>The lesson's match as its configuration gives it.</summary>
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

public class TutorialHiveZombieArg
{
    public byte Identity;
    public UnitPoint Point = new();
    public float Health;
    public float Speed;
    public float Damage;
    public ZombieType Type;
    public HiveZombieDrop? Drop;
    public float EnemyDetectRange;
    public float AttackRange;

    public TutorialHiveZombieArg() { }

    public TutorialHiveZombieArg(TutorialSettings.TutorialZombieArg zombie)
    {
        (Identity, Point, Type) = (zombie.Id, new(zombie.Position.X, zombie.Position.Y), zombie.Type);
        (Health, Speed, Damage) = (zombie.Health, zombie.Speed, zombie.Damage);
        Drop = new(armor: 0, health: 0, zombie.Resource1, zombie.Resource2);
        (EnemyDetectRange, AttackRange) = (50, 2);
    }
}
