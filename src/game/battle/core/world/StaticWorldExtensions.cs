namespace Game.Battle.Core;

/// <summary>
/// Compares two views by id alone: a changed object with the same id is not reported. That is why a box gets a new id
/// when an item is taken from it.
/// </summary>
public static class StaticWorldExtensions
{
    // Runs on the main thread, 30 times a second for each player.
    static readonly HashSet<int> oldIds = [];
    static readonly HashSet<int> newIds = [];

    public static StaticWorld GetDiff(EntireWorld oldView, EntireWorld newView, out bool isChanged)
    {
        var diff = new StaticWorld();
        isChanged = diff.DiffItems(oldView.GetAllWorldItems(), newView.GetAllWorldItems());
        isChanged |= diff.DiffDropBoxes(oldView.GetDropBoxes(), newView.GetDropBoxes());
        isChanged |= diff.DiffTraps(oldView.GetAllTrapHooks(), newView.GetAllTrapHooks());
        isChanged |= diff.DiffSprays(oldView.GetAllSprayDraws(), newView.GetAllSprayDraws());
        return diff;
    }

    public static bool DiffItems(this StaticWorld diff, List<WorldItem> oldItems, List<WorldItem> newItems)
    {
        (diff.CreatedItems, diff.DeletedItems) = Compare(oldItems, newItems, item => item.Item.Id);
        return diff.CreatedItems.Count + diff.DeletedItems.Count > 0;
    }

    public static bool DiffDropBoxes(this StaticWorld diff, List<DropBox> oldBoxes, List<DropBox> newBoxes)
    {
        (diff.CreatedDropBoxes, diff.DeletedDropBoxes) = Compare(oldBoxes, newBoxes, box => box.Id);
        return diff.CreatedDropBoxes.Count + diff.DeletedDropBoxes.Count > 0;
    }

    public static bool DiffTraps(this StaticWorld diff, List<TrapHook> oldTraps, List<TrapHook> newTraps)
    {
        (diff.CreatedTraps, diff.DeletedTraps) = Compare(oldTraps, newTraps, trap => trap.Id);
        return diff.CreatedTraps.Count + diff.DeletedTraps.Count > 0;
    }

    public static bool DiffSprays(this StaticWorld diff, List<SprayDraw> oldSprays, List<SprayDraw> newSprays)
    {
        (diff.CreatedSprays, diff.DeletedSprays) = Compare(oldSprays, newSprays, spray => spray.Id);
        return diff.CreatedSprays.Count + diff.DeletedSprays.Count > 0;
    }

    static (List<T> created, List<int> deleted) Compare<T>(List<T> before, List<T> now, Func<T, int> id) where T : class
    {
        var (created, deleted) = (new List<T>(), new List<int>());

        // Views keep the order of the world, so they usually match completely.
        var same = 0;
        while (same < before.Count && same < now.Count && id(before[same]) == id(now[same])) same++;
        if (same == before.Count && same == now.Count) return (created, deleted);

        oldIds.Clear();
        newIds.Clear();
        foreach (var thing in before) oldIds.Add(id(thing));
        foreach (var thing in now) newIds.Add(id(thing));
        foreach (var thing in before)
            if (!newIds.Contains(id(thing))) deleted.Add(id(thing));
        foreach (var thing in now)
            if (!oldIds.Contains(id(thing))) created.Add(thing);
        return (created, deleted);
    }
}
