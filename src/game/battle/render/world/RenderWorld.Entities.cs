using System.Numerics;
using Game.Battle.Core;
using Game.Content;
using Serilog;

namespace Game.Battle.Render;

// The slowly changing part of the battle, kept in step with the server's diffs: loot, drop boxes, traps and sprays.
public sealed partial class RenderWorld
{
    const float GroundProbeHeight = 1;
    const float HeightAboveGround = 0.1f;

    readonly Dictionary<int, RenderItem> renderItems = [];
    readonly Dictionary<int, RenderDropBox> renderDropBoxes = [];
    readonly Dictionary<int, RenderTrapWeapon> renderTraps = [];
    readonly Dictionary<int, RenderSpray> renderSprays = [];

    public static void UpdateRenderItems(List<WorldItem>? created, List<int>? deleted) =>
        ApplyDiff(Instance.renderItems, created, deleted, item => item.Item.Id, ShowItem, ReturnRenderItem);

    /// <summary>Taking from a bag replaces it with a new one that holds the rest. That one was not dropped, so it makes no sound.</summary>
    public static void UpdateRenderDropBoxes(List<DropBox>? created, List<int>? deleted)
    {
        var isRest = deleted is { Count: > 0 };
        ApplyDiff(Instance.renderDropBoxes, created, deleted, box => box.Id, box => ShowDropBox(box, isRest), ReturnDropBox);
    }

    public static void UpdateRenderTraps(List<TrapHook>? created, List<int>? deleted) =>
        ApplyDiff(Instance.renderTraps, created, deleted, hook => hook.Id, ShowTrap, ReturnRenderItem);

    public static void UpdateRenderSprays(List<SprayDraw>? created, List<int>? deleted) =>
        ApplyDiff(Instance.renderSprays, created, deleted, draw => draw.Id, ShowSpray, ReturnSpray);

    public static void UpdateRenderDropBoxProgress(int id, ProgressState state) =>
        instance?.renderDropBoxes.GetValueOrDefault(id)?.UpdateProgress(state);

    /// <summary>Lifts a ground point just above the floor that lies on it, or above the ground itself.</summary>
    public static void RecalculateItemHeightPosition(ref Vector3 position)
    {
        if (Physics.CastLine(position.Lift(GroundProbeHeight), position, BattleLayers.WallsMask, out var hit)) position = hit.Point;
        position = position.Lift(HeightAboveGround);
    }

    /// <summary>Deletions come first, so an id that is in both lists ends up with a fresh object.</summary>
    static void ApplyDiff<TRecord, TObject>(Dictionary<int, TObject> shown, List<TRecord>? created, List<int>? deleted,
        Func<TRecord, int> getId, Func<TRecord, TObject?> show, Action<TObject> release) where TObject : class
    {
        foreach (var id in deleted ?? [])
            if (shown.Remove(id, out var gone)) release(gone);
        foreach (var record in created ?? [])
            if (!shown.ContainsKey(getId(record)) && show(record) is { } fresh) shown[getId(record)] = fresh;
    }

    static RenderItem? ShowItem(WorldItem worldItem)
    {
        if (RentRenderItem(worldItem.Item) is not { } item) return Skip<RenderItem>(worldItem.Item.Id, worldItem.Item.ItemDefIndex);
        item.UseOnGround();
        return PutOnGround(item, worldItem.Position);
    }

    static RenderDropBox? ShowDropBox(DropBox dropBox, bool isRest)
    {
        if (RentDropBox(dropBox.Type) is not { } box) return Skip<RenderDropBox>(dropBox.Id, dropBox.Type);
        box.Initialize(dropBox);
        if (isRest && dropBox.Type == DropBoxType.Player) box.AudioSource?.Stop();
        return PutOnGround(box, dropBox.Position);
    }

    static RenderTrapWeapon? ShowTrap(TrapHook hook)
    {
        var trap = RentRenderTrapWeapon(GameMeta.GetItemDefByIndex(hook.ItemDefIndex));
        if (trap == null) return Skip<RenderTrapWeapon>(hook.Id, hook.ItemDefIndex);
        trap.Initialize(hook);
        return PutOnGround(trap, hook.Position);
    }

    static RenderSpray? ShowSpray(SprayDraw draw)
    {
        if (GetRenderPlayer(draw.Emitter)?.HiveActor is not { } author) return null;
        var spray = RentSpray();
        spray.Render(author.SpraySkin, Grounded(draw.Position), author.IsVip());
        return spray;
    }

    static T PutOnGround<T>(T entity, Position2 point) where T : Component
    {
        entity.Object.Position = Grounded(point);
        entity.Object.Rotation = Quaternion.Identity;
        entity.Object.LocalScale = Vector3.One;
        return entity;
    }

    static Vector3 Grounded(Position2 point)
    {
        var position = point.ToVector3();
        RecalculateItemHeightPosition(ref position);
        return position;
    }

    /// <summary>A diff is sent only once, so an entity that cannot be shown must not cost the ones after it.</summary>
    static T? Skip<T>(int id, object kind) where T : class
    {
        Log.Warning("{Entity:l} {Id} is not shown: there is no model for {Kind}", typeof(T).Name, id, kind);
        return null;
    }
}
