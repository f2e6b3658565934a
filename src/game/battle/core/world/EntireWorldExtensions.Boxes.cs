/*
 * Manages the boxes, traps and sprays of a world, and finds or removes the drops that refer to a
 * box. Adding creates the list on first use and takes the next id from the world's counter for
 * that type. Lookups and removals accept a missing list and an unknown id: they return null or
 * change nothing.
 */
namespace Game.Battle.Core;

/// <summary>Boxes, traps, sprays and the drops that boxes belong to.</summary>
public static partial class EntireWorldExtensions
{
    /// <summary>
    /// With no list yet, the result is a new empty list that the world does not hold, so additions
    /// must go through AddDropBox.
    /// </summary>
    public static List<DropBox> GetDropBoxes(this EntireWorld world) => world.DropBoxes ?? [];

    public static DropBox AddDropBox(this EntireWorld world, DropBoxType type, List<Item> items, Position2 position)
    {
        // The counter rises before it is read: from 0, the first box gets id 1 and the counter
        // stays at 1.
        var box = new DropBox(++world.DropBoxIndexCounter, type, items, position);
        (world.DropBoxes ??= []).Add(box);
        return box;
    }

    public static DropBox? GetDropBox(this EntireWorld world, int id) => world.DropBoxes?.Find(box => box.Id == id);

    /// <summary>The first box of this type within opening range of the position.</summary>
    public static DropBox? GetDropBox(this EntireWorld world, DropBoxType type, Position2 position) =>
        world.DropBoxes?.Find(box => box.Type.IsSet(type) && Position2.Distance(box.Position, position) < DropBox.OpeningRange);

    public static List<DropBox> GetDropBoxesByType(this EntireWorld world, DropBoxType type) =>
        world.GetDropBoxes().FindAll(box => box.Type.IsSet(type));

    /// <summary>
    /// The counter is left alone, so the id of a removed box does not come back.
    /// </summary>
    public static void RemoveDropBox(this EntireWorld world, int id) => world.DropBoxes?.RemoveAll(box => box.Id == id);

    public static List<TrapHook> GetAllTrapHooks(this EntireWorld world) => world.Traps ?? [];

    public static void AddTrapHook(this EntireWorld world, byte emitter, Position2 position) => (world.Traps ??= [])
        .Add(new(emitter, ++world.TrapHookIndexCounter, GameMeta.GetItemDefIndex(ItemDef.TrapDefId), position));

    public static void RemoveTrapHook(this EntireWorld world, int id) => world.Traps?.RemoveAll(trap => trap.Id == id);

    public static List<SprayDraw> GetAllSprayDraws(this EntireWorld world) => world.Sprays ?? [];

    public static void AddSprayDraw(this EntireWorld world, byte emitter, Position2 position) =>
        (world.Sprays ??= []).Add(new(emitter, ++world.SprayDrawIndexCounter, position));

    /// <summary>
    /// The link runs from the drop to its box, so the search compares DropBoxId.
    /// </summary>
    public static AirDrop? GetAirDropByDropBoxId(this EntireWorld world, int dropBoxId) =>
        world.AirDrops?.Find(drop => drop.DropBoxId == dropBoxId);
    /// <summary>
    /// Expects the drop's own id, not the id of its box that the lookup above takes.
    /// </summary>
    public static void RemoveAirDrop(this EntireWorld world, int id) => world.AirDrops?.RemoveAll(drop => drop.Id == id);

    public static ChestDrop? GetChestDropByDropBoxId(this EntireWorld world, int dropBoxId) =>
        world.ChestDrops?.Find(chest => chest.DropBoxId == dropBoxId);
    public static void RemoveChestDrop(this EntireWorld world, int id) => world.ChestDrops?.RemoveAll(chest => chest.Id == id);
}
