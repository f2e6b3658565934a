using Game.Backend;
using Game.Battle.Core;

namespace Tests.Backend;

/// <summary>A test with a backend that answers what it is told to, and small definitions.</summary>
public abstract class BackendTest : EngineTest
{
    protected BackendTest()
    {
        Servers.Instance.Initialize();
        Executor.Transport = Web;
    }

    private protected FakeWeb Web { get; } = new();

    /// <summary>Two models with two levels each ("1001", common, and "1007", rare); a level takes 2, then 4 copies.</summary>
    protected static void GiveDefinitions()
    {
        var items = new List<ItemDef>();
        foreach (var model in new[] { "1001", "1007" })
            for (var level = 1; level <= 2; level++)
                items.Add(new() { Id = $"{model}0{level}", RootId = model + "01", Level = level });
        Game.Meta.MetaSettings.Settings = new() { Items = items, CommonSettings = new() { RareCardPower = 1 } };

        static TokenModelDef Model(string id, string rarity) =>
            new() { Id = id + "01", UpgradePattern = rarity, Items = [id + "00", id + "01", id + "02"] };
        GameMeta.Initialize(new()
        {
            RarityTokens = new() { Common = [Model("1001", "common")], Rare = [Model("1007", "rare")] },
            RarityPatterns = new()
            {
                Common = new() { CardsStep1 = 2, CardsStep2 = 4, SoftStep1 = 10, SoftStep2 = 20 },
                Rare = new() { CardsStep1 = 2, CardsStep2 = 4 },
            },
        });
    }
}
