/*
 * Requests the objects a battle is likely to need before they are first rented. CreateOnClient
 * calls Preload first and PreloadZombies last, after the avatars are prepared; CreateOnServer
 * calls neither. Preload only asks the pools for counts and starts PreloadTextures without waiting
 * for it.
 */
using Game.Battle.Core;
using Game.Ui;

namespace Game.Battle.Render;

// Filling the pools over the first frames of a battle, so that a fight finds its objects ready.
public sealed partial class RenderWorld
{
    /// <summary>
    /// The limit is for each zombie type, not for the total: 45 of one type and 10 of another
    /// preload 30 and 10.
    /// </summary>
    const int MostPreloadedZombies = 30;

    static readonly (string RootId, int Count)[] preloadedItems =
    [
        (ItemDef.MedKitDefId, 5), (ItemDef.ThrowableDefId, 5), (ItemDef.TrapDefId, 5), (ItemDef.AmmoDefId, 5),
        (ItemDef.Resource1DefId, 30), (ItemDef.Resource2DefId, 30), (ItemDef.ArmorDefId, 30), (ItemDef.FastMedkitDefId, 30),
    ];

    /// <summary>
    /// FlameGun has no place here, since RentBulletMuzzleFlare answers null for it without asking
    /// the pool.
    /// </summary>
    static readonly BulletObjectType[] preloadedFlares =
    [
        BulletObjectType.Machinegun, BulletObjectType.Pistol, BulletObjectType.Shotgun,
        BulletObjectType.Sniper, BulletObjectType.SMG, BulletObjectType.Assault,
    ];

    /// <summary>
    /// Both blood pools use these counts, so each gets 40 objects.
    /// </summary>
    static readonly (BloodType Type, int Count)[] preloadedBloods =
        [(BloodType.Arterial, 20), (BloodType.Impact, 10), (BloodType.Smash, 10)];

    /// <summary>Starts filling the pools of items and effects in the background.</summary>
    public static void Preload(EntireHive hive)
    {
        var world = Instance;
        // One melee model for each player; a hive without a player list asks for none.
        world.itemsPool.Preload(ItemDef.MeleeDefId, hive.Players?.Count ?? 0);
        foreach (var (rootId, count) in preloadedItems) world.itemsPool.Preload(rootId, count);
        // One model of each gun is enough: it builds the mesh, and further ones share it.
        foreach (var gun in GameMeta.SettingsDef.Items.Where(def => def.IsGun() || def.IsGrenadeGun()).DistinctBy(def => def.RootId))
            world.itemsPool.Preload(gun.RootId, 1);
        world.bulletsPool.Preload(200);
        world.throwablesPool.Preload(ThrowableBulletType.Grenade, 3);
        world.throwablesPool.Preload(ThrowableBulletType.GunGrenade, 3);
        foreach (var type in Enum.GetValues<DropBoxType>()) world.dropBoxesPool.Preload(type, 12);
        world.throwableAimsPool.Preload(10);
        // Large counts are spread out with perFrame: 100 shells at 5 a frame take 20 frames.
        world.bulletShellsPool.Preload(100, perFrame: 5);
        world.bulletImpactsPool.Preload(36);
        foreach (var type in preloadedFlares) world.bulletMuzzleFlaresPool.Preload(type, 10);
        world.spraysPool.Preload(20);
        foreach (var (type, count) in preloadedBloods) world.playerBloodsPool.Preload(type, count);
        foreach (var (type, count) in preloadedBloods) world.zombieBloodsPool.Preload(type, count);
        world.stepsPool.Preload(100, perFrame: 4);
        world.damageTextsPool.Preload(120, perFrame: 3);
        foreach (var type in Enum.GetValues<ExplosionType>()) world.explosionsPool.Preload(type, 5);
        // Painting is skipped when no game window is open.
        if (GameWindow.IsOpen) world.PreloadTextures(hive).Forget();
    }

    /// <summary>Each texture takes a few milliseconds to paint, so there is one for a frame.</summary>
    async Task PreloadTextures(EntireHive hive)
    {
        // This runs before the first await, so still inside Preload while the world is known to
        // exist. The text is borrowed only to reach PrepareTextures and goes straight back.
        var number = RentDamageText();
        number.PrepareTextures();
        ReturnDamageText(number);
        // Players who share a skin cost one frame together: ten players with four skins take four
        // frames.
        foreach (var spray in (hive.Players ?? []).Select(actor => actor.SpraySkin).Distinct())
        {
            await Wait.NextFrame();
            RenderSpray.PrepareTexture(spray);
        }
        foreach (var mechanic in GunMechanic.All)
        {
            await Wait.NextFrame();
            OverHeadView.PrepareIcon(AssetsStorage.GetGunMechanicIcon(mechanic.Type));
        }
    }

    static void PreloadZombies(List<HiveZombie>? zombies)
    {
        foreach (var (type, count) in (zombies ?? []).CountBy(zombie => zombie.Type))
            Instance.zombiesPool.Preload(type, Math.Min(count, MostPreloadedZombies), perFrame: 2);
    }
}
