/*
 * Builds the tables that the static look-ups of AssetsStorage search. They are field initializers,
 * so each new instance fills its own from the content lists in Sounds, Props, Pictures and the
 * template classes. Battle objects are held as templates around a build function, not as finished
 * objects. Tables made from an enum have a row for each of its values; those made from content
 * lists have only what the lists hold, and a look-up for anything else gives null.
 */
using Game.Backend;
using Game.Battle.Core;
using Game.Battle.Render;
using Game.Content;
using Game.Loadout;

namespace Game.Ui;

public sealed partial class AssetsStorage
{
    public sealed record ZombieData(ZombieType ZombieType, Template<SceneObject> RenderZombie);
    /// <summary>
    /// Volume is 1 unless given; soundData below passes each sound's DefaultVolume.
    /// </summary>
    public sealed record SoundData(Sound Id, SoundClip Clip, float Volume = 1);
    public sealed record BulletSoundData(BulletSoundType Id, SoundClip Clip);
    /// <summary>
    /// DefId holds the RootId of a prop, and GetRenderItem compares it with the RootId of an item.
    /// The two must be equal to the letter, or the item has no template.
    /// </summary>
    public sealed record ItemData(string DefId, Template<SceneObject> RenderItem);
    public sealed record ThrowableBulletData(ThrowableBulletType Id, Template<SceneObject> Bullet);
    public sealed record ExplosionData(ExplosionType Id, Template<SceneObject> Explosion);
    public sealed record IconData(string Id, Sprite Sprite);
    public sealed record DollIconData(DollSlotType Id, Sprite Sprite);
    public sealed record RarityIconData(RarityToken Id, Sprite Sprite);
    public sealed record GunMechanicIconData(GunMechanicType Id, Sprite Sprite);
    /// <summary>
    /// Both pictures have the same type, so swapped arguments would still compile: the battle's
    /// comes first, then the menu's.
    /// </summary>
    public sealed record SuperAbilityIconData(SuperAbilityType Id, Sprite HiveSprite, Sprite MetaSprite);
    /// <param name="rare">Dark enough that players who confuse red and green tell it from the blue of <paramref name="uncommon"/>.</param>
    /// <param name="rareText">The same violet, as bright as small text needs it.</param>
    public sealed record RarityColorData(
        Color frame, Color common, Color uncommon, Color rare, Color rareText, Color medkit, Color grenade, Color trap);

    // ---- actors
    public Template<SceneObject>? renderPlayer = new(AvatarTemplate.Build) { Name = "Avatar" };
    public ZombieData[] renderZombieData = ZombieTemplates.All;

    // ---- sounds
    public SoundData[] soundData = [.. Sounds.Table.Select(e => new SoundData(e.Sound, e.Clip, e.DefaultVolume))];
    public BulletSoundData[] bulletSoundsData = [.. Sounds.Guns.Select(e => new BulletSoundData(e.Type, e.Clip))];

    // ---- items
    public ItemData[] itemsData =
    [
        .. Props.Guns.Concat(Props.Things).Select(p => new ItemData(p.RootId, new(() => ItemTemplates.Of(p)) { Name = p.Name })),
    ];
    /// <summary>
    /// Spray and Step are passed as methods, not called here; the template gets the function
    /// itself.
    /// </summary>
    public Template<SceneObject>? sprayData = new(GroundTemplates.Spray), playerStepData = new(GroundTemplates.Step);

    // ---- drop boxes
    public Template<SceneObject>? playerDropBox = new(() => GroundTemplates.DropBox(DropBoxType.Player));
    public Template<SceneObject>? airDropBox = new(() => GroundTemplates.DropBox(DropBoxType.Air));
    public Template<SceneObject>? chestDropBox = new(() => GroundTemplates.DropBox(DropBoxType.Chest));

    // ---- bullets
    public Template<SceneObject>? bullet = new(EffectTemplates.Bullet), bulletMuzzleFlare = new(EffectTemplates.MuzzleFlare);
    public Template<SceneObject>? bulletImpactData = new(EffectTemplates.Impact), bulletShell = new(EffectTemplates.Shell);
    public Template<SceneObject>? renderThrowableAim = new(EffectTemplates.ThrowableAim);
    public ColoredBulletsSettings coloredBulletSettings = BulletColors.Settings;
    /// <summary>
    /// A new enum value gets its row here without a change, but EffectTemplates.Projectile must
    /// then be able to build it. Each row's function captures its own t.
    /// </summary>
    public ThrowableBulletData[] throwableBulletData =
    [
        .. Enum.GetValues<ThrowableBulletType>().Select(t => new ThrowableBulletData(t, new(() => EffectTemplates.Projectile(t)))),
    ];

    // ---- explosions, blood, damage
    public ExplosionData[] explosionData =
    [
        .. Enum.GetValues<ExplosionType>().Select(t => new ExplosionData(t, new(() => EffectTemplates.Explosion(t)))),
    ];
    /// <summary>
    /// Blood has one field for each type and side, picked by the switches in GetPlayerBlood and
    /// GetZombieBlood. A new BloodType needs two fields and a case in both switches, or it shows as
    /// arterial.
    /// </summary>
    public Template<SceneObject>? playerArterialBloodData = Blood(BloodType.Arterial, isPlayer: true);
    public Template<SceneObject>? playerImpactBloodData = Blood(BloodType.Impact, isPlayer: true);
    public Template<SceneObject>? playerSmashBloodData = Blood(BloodType.Smash, isPlayer: true);
    public Template<SceneObject>? zombieArterialBloodData = Blood(BloodType.Arterial, isPlayer: false);
    public Template<SceneObject>? zombieImpactBloodData = Blood(BloodType.Impact, isPlayer: false);
    public Template<SceneObject>? zombieSmashBloodData = Blood(BloodType.Smash, isPlayer: false);
    public Template<SceneObject>? renderDamageTextData = new(EffectTemplates.DamageText);

    // ---- icons
    public IconData[] itemsIconsData = [.. Props.Guns.Concat(Props.Things).Select(p => new IconData(p.RootId, Pictures.Of(p)))];
    public DollIconData[] dollItemsIcons = [.. Pictures.Slots.Select(e => new DollIconData(e.Key, e.Value))];
    public RarityIconData[] itemRarityIcons = [.. Enum.GetValues<RarityToken>().Select(r => new RarityIconData(r, Pictures.Stripe(r)))];
    public RarityIconData[] itemBackgroundRarityIcons =
    [
        .. Enum.GetValues<RarityToken>().Select(r => new RarityIconData(r, Pictures.Plate(r))),
    ];
    /// <summary>
    /// Has the same keys as itemsIconsData, so one id finds both pictures; only the source differs,
    /// Pictures.Large instead of Pictures.Of.
    /// </summary>
    public IconData[] itemPreviewIconsData = [.. Props.Guns.Concat(Props.Things).Select(p => new IconData(p.RootId, Pictures.Large(p)))];
    public GunMechanicIconData[] gunMechanicIconData = [.. Pictures.Mechanics.Select(e => new GunMechanicIconData(e.Key, e.Value))];
    public SuperAbilityIconData[] superAbilityIconData =
    [
        .. Pictures.Abilities.Select(e => new SuperAbilityIconData(e.Key, e.Value.Battle, e.Value.Menu)),
    ];

    // ---- colours
    public RarityColorData rarityColorData = new(frame: Color.Rgb(0xAEB9D0), common: Color.Rgb(0x62D873),
        uncommon: Color.Rgb(0x4AA3F0), rare: Color.Rgb(0x8A35F0), rareText: Color.Rgb(0xB773FF),
        medkit: Color.Rgb(0xFF5F6B), grenade: Color.Rgb(0xFF9A3D), trap: Color.Rgb(0xFFD24A));
    /// <summary>
    /// The red equals Style.Red but is written out here, so a change to one leaves the other as it
    /// is.
    /// </summary>
    public Color redTeamColor = Color.Rgb(0xFF4D5A), blueTeamColor = Color.Rgb(0x3F9DFF);

    /// <summary>
    /// Static because field initializers cannot call instance methods. It binds both arguments into
    /// a function without parameters, the form a template takes.
    /// </summary>
    static Template<SceneObject> Blood(BloodType type, bool isPlayer) => new(() => EffectTemplates.Blood(type, isPlayer));
}
