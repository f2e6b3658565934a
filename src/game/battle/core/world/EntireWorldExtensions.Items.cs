/*
 * Creates items, places them on the ground and scatters the loot of the dead. Every new item takes
 * its id from one counter, whether it is placed or not. Loot passes through AddNearby, which picks
 * a random point for each item, then through the AddWorldItem overload that moves the point to
 * walkable ground, and ends in the overload that appends to the world's list.
 */
namespace Game.Battle.Core;

/// <summary>Items on the ground.</summary>
public static partial class EntireWorldExtensions
{
    /// <summary>
    /// Each call uses up an id, even if the caller then drops the item.
    /// </summary>
    public static int GetNewItemId(this EntireWorld world) => ++world.ItemIndexCounter;

    /// <summary>Creates an item without placing it.</summary>
    public static Item CreateItem(this EntireWorld world, ItemDef def) =>
        new(world.GetNewItemId(), GameMeta.GetItemDefIndex(def.Id), def.NewItemValue());

    /// <summary>
    /// An unknown definition gives null before an id is taken.
    /// </summary>
    public static Item? CreateItem(this EntireWorld world, string itemDefId) =>
        GameMeta.GetItemDef(itemDefId) is { } def ? world.CreateItem(def) : null;

    public static List<WorldItem> GetAllWorldItems(this EntireWorld world) => world.Items ?? [];

    public static WorldItem? GetWorldItem(this EntireWorld world, int itemId) => world.Items?.Find(item => item.Item.Id == itemId);

    public static void RemoveWorldItem(this EntireWorld world, int itemId) => world.Items?.RemoveAll(item => item.Item.Id == itemId);

    /// <summary>Creates an item at the nearest walkable position. Items at the origin stay there to be dealt to players.</summary>
    public static WorldItem AddWorldItem(this EntireWorld world, int itemDefIndex, int value, Position2 position)
    {
        if (position != Position2.Zero)
        {
            // The navigation mesh works on a 3D point and changes it in place, hence the
            // conversion there and back.
            var point = position.ToVector3();
            BattleScene.Current.PutPointOnNavMesh(ref point);
            position = point.ToPosition2();
        }
        return world.AddWorldItem(new Item(world.GetNewItemId(), itemDefIndex, value), position);
    }

    /// <summary>Places an existing item at exactly this position.</summary>
    public static WorldItem AddWorldItem(this EntireWorld world, Item item, Position2 position)
    {
        var placed = new WorldItem(position, item);
        (world.Items ??= []).Add(placed);
        return placed;
    }

    /// <summary>Places the loot of a killed zombie.</summary>
    public static void AddDynamicItems(this EntireWorld world, HiveZombieDrop drop, Position2 origin, float radius)
    {
        // The amount becomes the value of a single item: 25 armor gives one item worth 25, and 0
        // gives none.
        Place(ItemDef.ArmorDefId, drop.Armor);
        Place(ItemDef.FastMedkitDefId, drop.Health);
        Place(ItemDef.Resource1DefId, drop.Resource1);
        Place(ItemDef.Resource2DefId, drop.Resource2);

        void Place(string itemDefId, int amount)
        {
            if (amount > 0) world.AddNearby(itemDefId, amount, 1, origin, radius);
        }
    }

    /// <summary>Places the loot that a killed player leaves besides the inventory, by the damage that the killer did.</summary>
    public static void AddDynamicItems(this EntireWorld world, DynamicRules rules, Position2 origin,
        float radius, int incomeValue, bool addAmmo)
    {
        foreach (var rule in rules.Rules)
        {
            // Drawn once per rule, so all items of that rule share the same number.
            var value = rule.GenerateDropValue();
            switch (rule.Kind)
            {
                // For resources the drawn number is the count and each item is worth 1, whereas
                // for armor and health it is the value of each item.
                case DynamicRuleDef.TypeResource1: world.AddNearby(ItemDef.Resource1DefId, 1, value, origin, radius); break;
                case DynamicRuleDef.TypeResource2: world.AddNearby(ItemDef.Resource2DefId, 1, value, origin, radius); break;
                case DynamicRuleDef.TypeArmor: world.AddNearby(ItemDef.ArmorDefId, value, Count(rule, value), origin, radius); break;
                case DynamicRuleDef.TypeHealth: world.AddNearby(ItemDef.FastMedkitDefId, value, Count(rule, value), origin, radius); break;
            }
        }
        if (addAmmo) world.AddNearby(ItemDef.AmmoDefId, 0, 1, origin, radius);

        // The guard for 0 prevents a division by zero. The cast applies to the product, and the
        // division then drops the remainder: factor 0.5, income 130 and value 20 give 65 / 20 = 3
        // items, or 2 if MaxItems is 2.
        int Count(DynamicRuleDef rule, short value) => value == 0 ? 0 : Math.Min((int)(rule.Factor * incomeValue) / value, rule.MaxItems);
    }

    static void AddNearby(this EntireWorld world, string itemDefId, int value, int count, Position2 origin, float radius)
    {
        var index = GameMeta.GetItemDefIndex(itemDefId);
        // A count of 0 or less places nothing.
        for (var i = 0; i < count; i++) world.AddWorldItem(index, value, origin.GetNearbyRandomPosition(radius));
    }
}
