/*
 * Assembles a complete match from fixed positions, the tutorial settings and the player's own
 * looks. GetHive calls one helper for each kind of content, and each call makes new ids, so two
 * matches never share them.
 */
using Game.Backend;
using Game.Battle.Core;

namespace Game.Tutorial;

/// <summary>Builds the match definition of the first battle, which needs no backend.</summary>
public static class TutorialConfig
{
    /// <summary>
    /// Read anew on each access, so nothing is kept from an earlier settings instance.
    /// </summary>
    static TutorialSettings Settings => TutorialSettings.Instance;

    public static EntireHive GetHive() => new(new TutorialHiveArg
    {
        Id = NewId(), MapName = EntireHive.ModeTutorial,
        Actors = GetHiveActors(), Items = GetHiveItems(), Stages = GetHiveStages(), Zombies = GetHiveZombies(),
    });

    static List<HiveActor> GetHiveActors()
    {
        static LocalSettings Formula(string id) => new(new TutorialHiveActorFormulaArg { RootFormulaIds = [id] });

        // The player's record must be available by now, because the first actor takes its skins
        // from it. The second actor has fixed skins and the empty formula.
        var player = MetaManager.Instance.MetaPlayer;
        return
        [
            new(new TutorialHiveActorArg
            {
                Identity = 1, Point = new(-18.4f, -19.7f), LocalSettings = Formula($"{Settings.CraftingWeaponId}"),
                HeadSkin = player.Head, BodySkin = player.Body, LegsSkin = player.Legs, BackPackSkin = player.Backpack,
            }),
            new(new TutorialHiveActorArg
            {
                Identity = 2, Point = new(13.0605f, 13.90547f), LocalSettings = Formula(LocalSettings.EmptyFormulaId),
                HeadSkin = "Head-Head2a:Head2$Beard2c:Beard", SuitSkin = "Suit-Suit3:True",
            }),
        ];
    }

    static Dictionary<string, List<HiveItem>> GetHiveItems()
    {
        static HiveItem Item(string defId, float x, float y) =>
            new(new TutorialHiveItemArg { Id = NewId(), ItemDefId = defId, Point = new(x, y) });

        // The single key holds all six items. They lie between the two actors, with the resources
        // leading from the first actor's corner towards the gun at (1, 1).
        return new()
        {
            ["wave-1"] =
            [
                Item(ItemDef.Resource1DefId, -16.57f, -14.4f), Item(ItemDef.Resource2DefId, -12.2f, -13.46f),
                Item(ItemDef.Resource1DefId, -8.11f, -11.04f), Item(ItemDef.Resource2DefId, -5.58f, -6.12f),
                Item(ItemDef.AmmoDefId, 4.03f, 4.58f), Item(TutorialSettings.GunDefId, 1, 1),
            ],
        };
    }

    /// <summary>Builds a zone that deals no damage.</summary>
    static List<HiveStage> GetHiveStages()
    {
        static HiveStage Stage() =>
            new(new TutorialHiveStageArg { Id = NewId(), Radius = 1000, StartsAfter = 10000, ShrinksAfter = 10, EndsAfter = 9999 });

        // Two separate calls give each stage its own id.
        return [Stage(), Stage()];
    }

    /// <summary>
    /// The three waves become one list in wave order. An empty wave adds nothing, but a null one
    /// throws.
    /// </summary>
    static List<HiveZombie> GetHiveZombies() =>
    [
        .. Settings.ZombieWave1
            .Concat(Settings.ZombieWave2)
            .Concat(Settings.ZombieWave3)
            .Select(zombie => new HiveZombie(new TutorialHiveZombieArg(zombie))),
    ];

    static string NewId() => Guid.NewGuid().ToString();
}
