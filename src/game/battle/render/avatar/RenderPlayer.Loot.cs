using System.Reactive.Subjects;
using Game.Battle.Core;
using Game.Battle.Server;

namespace Game.Battle.Render;

// The items within the local player's reach, on the ground and in the boxes of dead players.
public sealed partial class RenderPlayer
{
    const float ScanItemsInterval = 0.25f, OverlapItemRadius = 3;

    readonly Subject<List<OverlapItem>> overlapItemsSubject = new();
    readonly List<OverlapItem> overlapItems = [];
    readonly HashSet<int> publishedItemIds = [];
    bool wasAimingAtPublish, wasArmedAtPublish;
    Countdown scanItemsPause;

    /// <summary>
    /// The items in reach, whenever they change or the player starts or stops aiming or holding a gun. It is the same list every time.
    /// </summary>
    public IObservable<List<OverlapItem>> OverlapItemsListener => overlapItemsSubject;

    /// <summary>
    /// True when the item may be taken, despite the name. While an ability's weapon is in use, only what is taken on contact may be.
    /// </summary>
    public bool CantTakeItemIfUseSuperAbility(Item item) =>
        !(IsUseSuperAbility && superAbilityItemDef is { } ability && (ability.IsFlameGun() || ability.IsGrenadeGun())) || item.IsAutoTake();

    /// <inheritdoc cref="CantTakeItemIfUseSuperAbility(Item)"/>
    public bool CantTakeItemIfUseSuperAbility(WorldItem item) => CantTakeItemIfUseSuperAbility(item.Item);

    void UpdateScanningItems()
    {
        if (scanItemsPause.IsRunning) return;
        scanItemsPause.Start(ScanItemsInterval);
        CollectOverlapItems();
        if (IsPublished()) return;

        wasAimingAtPublish = IsAimState;
        wasArmedAtPublish = HasActiveGun;
        publishedItemIds.Clear();
        foreach (var overlap in overlapItems) publishedItemIds.Add(overlap.Item.Id);
        overlapItemsSubject.OnNext(overlapItems);
    }

    void CollectOverlapItems()
    {
        overlapItems.Clear();
        if (HiveMemory.World?.Items is { } items)
            foreach (var item in items)
                if (IsInReach(item.Position)) AddOverlapItem(item.Item, null);

        if (HiveMemory.World?.DropBoxes is not { } boxes) return;
        foreach (var box in boxes)
        {
            if (box is not { Type: DropBoxType.Player, Items: { } content } || !IsInReach(box.Position)) continue;
            foreach (var item in content) AddOverlapItem(item, box);
        }
    }

    bool IsInReach(Position2 position) => SqrDistanceTo(position.ToVector3()) <= OverlapItemRadius * OverlapItemRadius;

    void AddOverlapItem(Item item, DropBox? box)
    {
        if (CantTakeItemIfUseSuperAbility(item)) overlapItems.Add(item.ToOverlapItem(box));
    }

    bool IsPublished()
    {
        foreach (var overlap in overlapItems)
            if (!publishedItemIds.Contains(overlap.Item.Id)) return false;
        if (overlapItems.Count != publishedItemIds.Count) return false;
        // A first gun that was crafted makes the ammunition in reach worth taking, though nothing on the ground has changed.
        return overlapItems.Count == 0 || wasAimingAtPublish == IsAimState && wasArmedAtPublish == HasActiveGun;
    }
}
