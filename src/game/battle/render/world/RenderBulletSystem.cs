using System.Numerics;
using Game.Ui;

namespace Game.Battle.Render;

/// <summary>Moves all tracers in flight from one update, instead of one update for each.</summary>
public sealed class RenderBulletSystem : Component
{
    static RenderBulletSystem? instance;

    readonly List<RenderBullet> renderBullets = [];

    /// <summary>Rents a tracer and starts its flight.</summary>
    public static void Add(BulletObjectType type, ColoredBullet coloredBullet, Vector3 body, Vector3 muzzle, Vector3 end)
    {
        if (!instance.Exists()) return;
        var bullet = RenderWorld.RentBullet();
        bullet.Shoot(type, coloredBullet, body, muzzle, end);
        instance.renderBullets.Add(bullet);
    }

    protected override void Created()
    {
        if (instance.Exists()) Destroy();
        else instance = this;
    }

    protected override void Update()
    {
        // A tracer leaves the list in the visit that ends it: by the next frame it may be rented and listed again.
        var kept = 0;
        for (var i = 0; i < renderBullets.Count; i++)
        {
            var bullet = renderBullets[i];
            if (bullet.Active) bullet.UpdatePosition();
            if (bullet.Active) renderBullets[kept++] = bullet;
        }
        renderBullets.RemoveRange(kept, renderBullets.Count - kept);
    }

    protected override void Destroyed()
    {
        if (instance == this) instance = null;
    }
}
