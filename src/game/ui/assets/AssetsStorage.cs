/*
 * Answers look-ups by id or enum value through static methods, so callers need no reference to the
 * component. They read the tables of Instance, which is made on demand if no scene has brought one
 * yet; a component created in a scene then takes its place. The table searches run through an
 * array from the start, take the first match and give null when there is none. Once started with
 * an open window, the component also prepares sounds and icons in the background.
 */
using Game.Backend;
using Game.Battle.Core;
using Game.Battle.Render;
using Game.Content;
using Game.Loadout;
using Game.Shell;

namespace Game.Ui;

/// <summary>Maps the ids in the game's data to assets: templates of battle objects, sounds, icons and colours.</summary>
public sealed partial class AssetsStorage : Component
{
    /// <summary>
    /// Either made on demand by Instance or set by Created. It is emptied on ResetParts, after
    /// which the next look-up builds a new registry with fresh tables.
    /// </summary>
    static AssetsStorage? instance;

    /// <summary>
    /// Tells a registry that a scene carries from one made on demand, for which Created has not
    /// run.
    /// </summary>
    bool isInScene;

    /// <summary>
    /// A static constructor runs once, before the type is first used, so the handler is added a
    /// single time however many registries are made.
    /// </summary>
    static AssetsStorage() => GameLoop.ResetParts += () => instance = null;

    /// <summary>The registry in use. The content can be looked up also before a scene carries one.</summary>
    public static AssetsStorage Instance => instance ??= new();

    /// <summary>Reads the content's lists, which takes a moment: on any thread, before the first look-up.</summary>
    public static void WarmUp() => _ = (Sounds.Table, Pictures.Kill);

    protected override void Created()
    {
        // A living registry from a scene stays, and the newcomer destroys itself. One made on
        // demand, or one already gone, is replaced. Anything changed in the tables of a replaced
        // registry is lost to later look-ups.
        if (instance != this && instance is { isInScene: true, IsGone: false })
        {
            Destroy();
            return;
        }
        instance = this;
        isInScene = true;
    }

    protected override void Started()
    {
        // Without a window the preparation is skipped. Nobody awaits the task, so start-up goes on
        // meanwhile.
        if (GameWindow.IsOpen) Prepare().Forget();
    }

    /// <summary>Prepares sounds and icons in the background after start-up, before they are first needed.</summary>
    async Task Prepare()
    {
        // Holds the work back until the active scene is the menu.
        await Wait.Until(() => SceneFactory.ActiveType == SceneType.Menu);
        // Clips are prepared one after another, each awaited before the next. Loops are passed
        // over here.
        foreach (var sound in Sounds.Table)
            if (!sound.Clip.Recipe.IsLoop) await sound.Clip.Prepare();
        foreach (var (_, clip) in Sounds.Guns) await clip.Prepare();
        await Pictures.Prepare();
    }

    // ---- actors

    public static Template<SceneObject>? GetRenderPlayer() => Instance.renderPlayer;

    public static Template<SceneObject>? GetRenderZombie(ZombieType type) =>
        Array.Find(Instance.renderZombieData, e => e.ZombieType == type)?.RenderZombie;

    // ---- sounds

    public static SoundData? GetSoundData(Sound sound) => Array.Find(Instance.soundData, e => e.Id == sound);

    public static SoundClip? GetBulletSound(BulletSoundType type) => Array.Find(Instance.bulletSoundsData, e => e.Id == type)?.Clip;

    // ---- items

    public static Template<SceneObject>? GetRenderItem(ItemDef? itemDef) => GetRenderItem(itemDef?.RootId);

    /// <summary>
    /// A null or empty id gives null before any search, which also covers a null ItemDef in the
    /// overload above.
    /// </summary>
    public static Template<SceneObject>? GetRenderItem(string? rootId) =>
        string.IsNullOrEmpty(rootId) ? null : Array.Find(Instance.itemsData, e => e.DefId == rootId)?.RenderItem;

    public static Template<SceneObject>? GetRenderSpray() => Instance.sprayData;
    public static Template<SceneObject>? GetPlayerStep() => Instance.playerStepData;

    public static Template<SceneObject>? GetRenderDropBox(DropBoxType type) => type switch
    {
        DropBoxType.Player => Instance.playerDropBox,
        DropBoxType.Air => Instance.airDropBox,
        DropBoxType.Chest => Instance.chestDropBox,
        _ => null,
    };

    // ---- shots

    public static Template<SceneObject>? GetBullet() => Instance.bullet;
    public static Template<SceneObject>? GetBulletMuzzleFlare() => Instance.bulletMuzzleFlare;
    public static Template<SceneObject>? GetBulletImpact() => Instance.bulletImpactData;
    public static Template<SceneObject>? GetBulletShell() => Instance.bulletShell;
    public static Template<SceneObject>? GetRenderThrowableAim() => Instance.renderThrowableAim;
    public static Template<SceneObject>? GetDamageText() => Instance.renderDamageTextData;
    public static ColoredBulletsSettings GetColoredBulletsSettings() => Instance.coloredBulletSettings;
    public static Template<SceneObject>? GetExplosion(ExplosionType type) =>
        Array.Find(Instance.explosionData, e => e.Id == type)?.Explosion;
    public static Template<SceneObject>? GetThrowableBullet(ThrowableBulletType type) =>
        Array.Find(Instance.throwableBulletData, e => e.Id == type)?.Bullet;

    /// <summary>
    /// Arterial has no case of its own: it and any unlisted value take the last branch, so the
    /// switch itself never yields null for an unknown type, unlike GetRenderDropBox.
    /// </summary>
    public static Template<SceneObject>? GetPlayerBlood(BloodType type) => type switch
    {
        BloodType.Impact => Instance.playerImpactBloodData,
        BloodType.Smash => Instance.playerSmashBloodData,
        _ => Instance.playerArterialBloodData,
    };

    public static Template<SceneObject>? GetZombieBlood(BloodType type) => type switch
    {
        BloodType.Impact => Instance.zombieImpactBloodData,
        BloodType.Smash => Instance.zombieSmashBloodData,
        _ => Instance.zombieArterialBloodData,
    };

    // ---- icons

    public static Sprite? GetIconByDefId(string? id) => Array.Find(Instance.itemsIconsData, e => e.Id == id)?.Sprite;

    /// <summary>The same thing, larger and finer.</summary>
    public static Sprite? GetItemPreviewIcon(string? id) => Array.Find(Instance.itemPreviewIconsData, e => e.Id == id)?.Sprite;

    public static Sprite? GetDollItemSlotIcon(DollSlotType slot) => Array.Find(Instance.dollItemsIcons, e => e.Id == slot)?.Sprite;
    public static Sprite? GetItemRarityIcon(RarityToken rarity) => Array.Find(Instance.itemRarityIcons, e => e.Id == rarity)?.Sprite;
    public static Sprite? GetItemBackgroundRarityIcon(RarityToken rarity) =>
        Array.Find(Instance.itemBackgroundRarityIcons, e => e.Id == rarity)?.Sprite;
    public static Sprite? GetGunMechanicIcon(GunMechanicType type) => Array.Find(Instance.gunMechanicIconData, e => e.Id == type)?.Sprite;

    /// <summary>One for the battle, and a quieter one for the menu.</summary>
    public static Sprite? GetSuperAbilityIcon(SuperAbilityType type, bool isForHive = true)
    {
        // A type without a row leaves entry null, and the result is then null for either picture.
        var entry = Array.Find(Instance.superAbilityIconData, e => e.Id == type);
        return isForHive ? entry?.HiveSprite : entry?.MetaSprite;
    }

    // ---- colours

    public static Color RedTeamColor => Instance.redTeamColor;
    public static Color BlueTeamColor => Instance.blueTeamColor;

    /// <summary>What is used up has the colour of its type; everything else that of its rarity.</summary>
    public static Color GetRarityColor(ItemDef itemDef, RarityToken rarity)
    {
        var colors = Instance.rarityColorData;
        // The kind of item is asked before its rarity, so a rare throwable gets the grenade's
        // orange, not violet. An item that passed several of these tests would take the first
        // colour.
        if (itemDef.IsConsumable()) return colors.medkit;
        if (itemDef.IsThrowable()) return colors.grenade;
        if (itemDef.IsTrap()) return colors.trap;
        // Frame, like any rarity without a case, takes the frame colour.
        return rarity switch
        {
            RarityToken.Rare => colors.rare,
            RarityToken.Uncommon => colors.uncommon,
            RarityToken.Common => colors.common,
            _ => colors.frame,
        };
    }

    /// <summary>The colour in which text names something of a rarity.</summary>
    public static Color GetRarityTextColor(Color rarityColor)
    {
        var colors = Instance.rarityColorData;
        // Expects a colour from GetRarityColor and recognises rare by its exact value: 0x8A35F0
        // becomes 0xB773FF, while any other colour, even a slightly changed violet, comes back as
        // it was.
        return rarityColor == colors.rare ? colors.rareText : rarityColor;
    }
}
