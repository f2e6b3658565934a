using System.Numerics;
using Game.Battle.Core;
using Game.Battle.Render;
using Game.Battle.Server;
using Game.Content;
using Game.Util;
using GameEngine;

namespace Workbench.Scripted;

/// <summary>What the scripted player may know of the world: only what the window shows.</summary>
static class Eyes
{
    const float FarthestSight = 40, EyeHeight = 1.5f;

    /// <summary>The pixel at which a point is drawn.</summary>
    public static Vector2 PixelOf(Vector3 point) => Camera.Main!.ToScreen(point).AsVector2();

    public static bool Sees(Vector3 point) => Camera.Main?.Shows(point) == true;

    /// <summary>The enemies and zombies that are neither hidden nor behind a wall: in the window, or firing from beyond it.</summary>
    public static IEnumerable<RenderActor> Enemies(RenderPlayer me) => RenderWorld.GetRenderActorsExcept(me, FarthestSight)
        .Where(actor => actor is not RenderPlayer player || !player.IsInvisibleState && !me.IsAlly(player))
        .Where(actor => (Sees(actor.Position) || actor is RenderPlayer { IsAimFire: true }) && !IsCovered(me.Position, actor.Position));

    /// <summary>The items in the window, on the ground or in the boxes of the dead.</summary>
    public static IEnumerable<(Item Item, Vector3 Position)> Loot()
    {
        var world = HiveMemory.World;
        foreach (var lying in world.Items ?? [])
            if (Sees(lying.Position.ToVector3())) yield return (lying.Item, lying.Position.ToVector3());
        foreach (var box in world.DropBoxes ?? [])
        {
            if (box.Type != DropBoxType.Player || !Sees(box.Position.ToVector3())) continue;
            foreach (var item in box.Items ?? []) yield return (item, box.Position.ToVector3());
        }
    }

    static bool IsCovered(Vector3 from, Vector3 to) =>
        Physics.CastLine(from.Lift(EyeHeight), to.Lift(EyeHeight), BattleLayers.WallsMask);
}
