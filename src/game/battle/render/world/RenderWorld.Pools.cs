/*
 * Hands out reusable scene objects and takes them back. A rent goes through Instance and throws
 * when no battle scene is loaded; a return goes through the nullable field and does nothing then,
 * so an effect that ends after the scene can still call it. Pools with a key are asked for a kind
 * of object, the others hold a single kind. Plain items, weapons and traps share one pool, and
 * RentModel checks the class on the way out. Destroyed ends the pools through DisposePools.
 */
using Game.Battle.Core;
using Game.Ui;

namespace Game.Battle.Render;

// Renting and returning the pooled objects of a battle.
public sealed partial class RenderWorld
{
    /// <summary>
    /// The key is the RootId of an item definition, so definitions with the same RootId draw on the
    /// same models.
    /// </summary>
    readonly RenderPools<string, RenderItem> itemsPool = new(AssetsStorage.GetRenderItem);
    /// <summary>
    /// The factory ignores the key and makes the same flare for each type, so a new flare does not
    /// know its type until RentBulletMuzzleFlare writes it.
    /// </summary>
    readonly RenderPools<BulletObjectType, RenderBulletMuzzleFlare> bulletMuzzleFlaresPool = new(_ => AssetsStorage.GetBulletMuzzleFlare());
    /// <summary>
    /// Player and zombie blood have the same key and class but different templates, so the compiler
    /// cannot catch a mix-up: return each with the method that matches its rent.
    /// </summary>
    readonly RenderPools<BloodType, RenderBlood> playerBloodsPool = new(AssetsStorage.GetPlayerBlood);
    readonly RenderPools<BloodType, RenderBlood> zombieBloodsPool = new(AssetsStorage.GetZombieBlood);
    readonly RenderPools<ExplosionType, RenderExplosion> explosionsPool = new(AssetsStorage.GetExplosion);
    readonly RenderPools<ThrowableBulletType, RenderThrowableBullet> throwablesPool = new(AssetsStorage.GetThrowableBullet);
    readonly RenderPools<DropBoxType, RenderDropBox> dropBoxesPool = new(AssetsStorage.GetRenderDropBox);
    readonly RenderPools<ZombieType, RenderZombie> zombiesPool = new(AssetsStorage.GetRenderZombie);
    readonly RenderPool<RenderBullet> bulletsPool = new(AssetsStorage.GetBullet);
    readonly RenderPool<RenderSpray> spraysPool = new(AssetsStorage.GetRenderSpray);
    readonly RenderPool<RenderStep> stepsPool = new(AssetsStorage.GetPlayerStep);
    readonly RenderPool<RenderDamageText> damageTextsPool = new(AssetsStorage.GetDamageText);
    readonly RenderPool<RenderBulletImpact> bulletImpactsPool = new(AssetsStorage.GetBulletImpact);
    readonly RenderPool<RenderBulletShell> bulletShellsPool = new(AssetsStorage.GetBulletShell);
    readonly RenderPool<RenderThrowableAim> throwableAimsPool = new(AssetsStorage.GetRenderThrowableAim);

    // ---- items; null for an item without a definition or a model, or with a model of another kind

    public static RenderItem? RentRenderItem(Item item) => RentRenderItem(GameMeta.GetItemDef(item));
    public static RenderItem? RentRenderItem(ItemDef? itemDef) => RentModel<RenderItem>(itemDef);
    public static RenderWeapon? RentRenderWeapon(ItemDef? itemDef) => RentModel<RenderWeapon>(itemDef);
    public static RenderGunWeapon? RentRenderGunWeapon(ItemDef? itemDef) => RentModel<RenderGunWeapon>(itemDef);
    public static RenderThrowableWeapon? RentRenderThrowableWeapon(ItemDef? itemDef) => RentModel<RenderThrowableWeapon>(itemDef);
    public static RenderTrapWeapon? RentRenderTrapWeapon(ItemDef? itemDef) => RentModel<RenderTrapWeapon>(itemDef);
    public static RenderMeleeWeapon? RentRenderMeleeWeapon(ItemDef? itemDef) => RentModel<RenderMeleeWeapon>(itemDef);
    /// <summary>
    /// Takes weapons and traps too, as they come from the same pool; UpdateRenderTraps releases its
    /// traps through it. Null is accepted, which RentModel relies on.
    /// </summary>
    public static void ReturnRenderItem(RenderItem? item) => instance?.itemsPool.Return(item);

    /// <summary>
    /// The pool knows only the RootId, not the class a caller needs, so the class is checked after
    /// renting.
    /// </summary>
    static T? RentModel<T>(ItemDef? itemDef) where T : RenderItem
    {
        // A missing definition and a definition without a RootId both end as null here, before the
        // pool is asked.
        var item = itemDef?.RootId is { } rootId ? Instance.itemsPool.TryRent(rootId) : null;
        // Asking for a RenderGunWeapon with a definition whose model is a plain RenderItem fails
        // this test; asking for a RenderItem accepts a model of any subclass.
        if (item is T wanted) return wanted;
        // A model of the wrong class goes straight back, or it would stay rented with nobody
        // holding it. The item is null here when nothing was rented.
        ReturnRenderItem(item);
        return null;
    }

    /// <summary>Null for a type without a template.</summary>
    public static RenderDropBox? RentDropBox(DropBoxType type) => Instance.dropBoxesPool.TryRent(type);
    public static void ReturnDropBox(RenderDropBox box) => instance?.dropBoxesPool.Return(box);

    /// <summary>
    /// Unlike the item and drop box rents, this one is not nullable, and ShowSpray uses the result
    /// unchecked.
    /// </summary>
    public static RenderSpray RentSpray() => Instance.spraysPool.Rent();
    public static void ReturnSpray(RenderSpray spray) => instance?.spraysPool.Return(spray);

    // ---- shots and throws

    public static RenderBullet RentBullet() => Instance.bulletsPool.Rent();
    public static void ReturnBullet(RenderBullet bullet) => instance?.bulletsPool.Return(bullet);

    /// <summary>Null for the flame gun, which has no flare.</summary>
    public static RenderBulletMuzzleFlare? RentBulletMuzzleFlare(BulletObjectType type)
    {
        if (type == BulletObjectType.FlameGun) return null;
        var flare = Instance.bulletMuzzleFlaresPool.Rent(type);
        // Set on each rent, so the flare carries the key of the pool it was taken from.
        flare.Id = type;
        return flare;
    }

    /// <summary>
    /// Accepts null, so a caller can hand back whatever RentBulletMuzzleFlare gave, the flame gun's
    /// null included.
    /// </summary>
    public static void ReturnRenderBulletMuzzleFlare(RenderBulletMuzzleFlare? flare) => instance?.bulletMuzzleFlaresPool.Return(flare);

    public static RenderBulletImpact RentBulletImpact() => Instance.bulletImpactsPool.Rent();
    public static void ReturnBulletImpact(RenderBulletImpact impact) => instance?.bulletImpactsPool.Return(impact);

    public static RenderBulletShell RentBulletShell() => Instance.bulletShellsPool.Rent();
    public static void ReturnBulletShell(RenderBulletShell shell) => instance?.bulletShellsPool.Return(shell);

    public static RenderThrowableBullet RentRenderThrowableBullet(ThrowableBulletType type) => Instance.throwablesPool.Rent(type);
    public static void ReturnThrowableBullet(RenderThrowableBullet bullet) => instance?.throwablesPool.Return(bullet);

    public static RenderThrowableAim RentRenderThrowableAim() => Instance.throwableAimsPool.Rent();
    public static void ReturnRenderThrowableAim(RenderThrowableAim aim) => instance?.throwableAimsPool.Return(aim);

    public static RenderExplosion RentExplosion(ExplosionType type) => Instance.explosionsPool.Rent(type);
    public static void ReturnExplosion(RenderExplosion? explosion) => instance?.explosionsPool.Return(explosion);

    // ---- what actors leave behind

    public static RenderBlood RentPlayerBlood(BloodType type) => Instance.playerBloodsPool.Rent(type);
    public static void ReturnPlayerBlood(RenderBlood blood) => instance?.playerBloodsPool.Return(blood);

    public static RenderBlood RentZombieBlood(BloodType type) => Instance.zombieBloodsPool.Rent(type);
    public static void ReturnZombieBlood(RenderBlood blood) => instance?.zombieBloodsPool.Return(blood);

    public static RenderStep RentPlayerStep() => Instance.stepsPool.Rent();
    public static void ReturnPlayerStep(RenderStep step) => instance?.stepsPool.Return(step);

    public static RenderDamageText RentDamageText() => Instance.damageTextsPool.Rent();
    public static void ReturnDamageText(RenderDamageText text) => instance?.damageTextsPool.Return(text);

    /// <summary>
    /// Destroyed clears the instance before calling this, so a static return made while the pools
    /// are disposed does nothing and cannot put an object into a pool that is going away.
    /// </summary>
    void DisposePools()
    {
        // The list is kept by hand: a new pool field must be added here too, or it is not disposed
        // with the scene.
        IDisposable[] pools =
        [
            itemsPool, bulletMuzzleFlaresPool, playerBloodsPool, zombieBloodsPool, explosionsPool, throwablesPool, dropBoxesPool,
            zombiesPool, bulletsPool, spraysPool, stepsPool, damageTextsPool, bulletImpactsPool, bulletShellsPool, throwableAimsPool,
        ];
        foreach (var pool in pools) pool.Dispose();
    }
}
