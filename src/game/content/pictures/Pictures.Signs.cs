/*
 * Holds the shared colours, the table of finished signs and the lookup tables from game types to
 * sprites. The tables are filled while the class is initialized, through Sign for icons and
 * through Outline and Of for things with a model. Stripe and Plate instead make a new sprite at
 * each call and paint it with canvas commands. Paints made for such canvases go through Tinted, so
 * that the tint a sprite is drawn with reaches every part of it.
 */
using Game.Backend;
using Game.Battle.Core;
using Game.Loadout;
using Game.Shop;
using Game.Ui;
using SkiaSharp;

namespace Game.Content;

// Everything that has no model: shapes of the icon set, each in the colour of what it stands for.
static partial class Pictures
{
    /// <summary>
    /// Initializers in one file run from top to bottom, and the properties below already use these
    /// colours and the sign table. Both must stay above them.
    /// </summary>
    static readonly Color red = Color.Rgb(0xFF5F6B), green = Color.Rgb(0x7BE05A), olive = Color.Rgb(0x93A468), gold = Color.Rgb(0xFFC93C),
        blue = Color.Rgb(0x57B4FF), orange = Color.Rgb(0xFF9A3D),
        violet = Color.Rgb(0xC084FF), teal = Color.Rgb(0x4FE3D0), white = Color.Rgb(0xF4F7FF), dim = Color.Rgb(0x7385BE);

    /// <summary>
    /// The same icon in two colours makes two entries.
    /// </summary>
    static readonly Dictionary<(string, Color), Sprite> signs = [];

    /// <summary>A shape of the icon set in a colour, with the line that all pictures have.</summary>
    public static Sprite Sign(string icon, Color color)
    {
        if (signs.TryGetValue((icon, color), out var sprite)) return sprite;
        // The key holds the colour as it was asked for; the sprite runs from a tone 28% nearer to
        // white to a slightly shaded one.
        return signs[(icon, color)] = Icons.Outlined(icon, Color.Lerp(color, Color.White, 0.28f), color.Shade(0.9f), Style.Ink, Line);
    }

    public static Sprite AppIcon { get; } = Sign("raise-zombie", green);
    public static Sprite Kill { get; } = Sign("death-skull", white);
    public static Sprite ChestPoint { get; } = Sign("chest", gold);
    public static Sprite Heart { get; } = Sign("hearts", red);
    public static Sprite Leave { get; } = Sign("exit-door", white);

    /// <summary>What an empty slot waits for.</summary>
    public static IReadOnlyDictionary<DollSlotType, Sprite> Slots { get; } = new Dictionary<DollSlotType, Sprite>
    {
        [DollSlotType.Gun1] = Outline(Props.Guns[9], dim), [DollSlotType.Gun2] = Outline(Props.Guns[4], dim),
        [DollSlotType.Grenade] = Outline(Props.Find(ItemDef.ThrowableDefId)!, dim),
        [DollSlotType.Trap] = Outline(Props.Find(ItemDef.TrapDefId)!, dim),
        [DollSlotType.MedKit] = Outline(Props.Find(ItemDef.MedKitDefId)!, dim), [DollSlotType.SuperAbility] = Sign("lightning-helix", dim),
    };

    /// <summary>
    /// There is no fallback entry: indexing with a mechanic that is not listed throws, so a new one
    /// needs its line here.
    /// </summary>
    public static IReadOnlyDictionary<GunMechanicType, Sprite> Mechanics { get; } = new Dictionary<GunMechanicType, Sprite>
    {
        [GunMechanicType.AttackUpHealth] = Sign("enrage", red),
        [GunMechanicType.KillHealing] = Sign("heart-drop", green),
        [GunMechanicType.AmmoUpGun] = Sign("ammo-box", gold),
        [GunMechanicType.HasteUpAfterShot] = Sign("heart-beats", orange),
        [GunMechanicType.AttackUpHealthTarget] = Sign("broken-skull", red),
        [GunMechanicType.BulletLowAttackUp] = Sign("silver-bullet", gold),
        [GunMechanicType.ShootCriticalUp] = Sign("supersonic-bullet", orange),
        [GunMechanicType.CriticalUpTargetHealth] = Sign("crosshair", blue),
        [GunMechanicType.CriticalUpHealth] = Sign("bullets", teal),
        [GunMechanicType.CriticalDamageUp] = Sign("crowned-explosion", violet),
        [GunMechanicType.CriticalDamageUpHealth] = Sign("shattered-heart", violet),
        [GunMechanicType.LethalHealth] = Sign("headshot", red),
        [GunMechanicType.AttackForArmor] = Sign("broken-shield", blue),
    };

    /// <summary>
    /// Battle is a plain sign for each ability, while Menu may be the portrait of a prop. The props
    /// are looked up during initialization, where an exception would make the whole class unusable.
    /// </summary>
    public static IReadOnlyDictionary<SuperAbilityType, (Sprite Battle, Sprite Menu)> Abilities { get; } =
        new Dictionary<SuperAbilityType, (Sprite, Sprite)>
        {
            [SuperAbilityType.Flamethrower] = (Sign("flame", orange), Of(Props.Find("104001")!)),
            [SuperAbilityType.GrenadeLauncher] = (Sign("fire-bomb", green), Of(Props.Find("105001")!)),
            [SuperAbilityType.Medication] = (Sign("health-increase", red), Sign("heart-bottle", red)),
            [SuperAbilityType.Invisibility] = (Sign("ninja-head", violet), Sign("ghost", violet)),
            [SuperAbilityType.Acceleration] = (Sign("sprint", gold), Sign("syringe", gold)),
        };

    /// <summary>
    /// Currencies with a model show their smallest heap, size 1; the others get a sign.
    /// </summary>
    public static IReadOnlyDictionary<Currency, Sprite> Currencies { get; } = new Dictionary<Currency, Sprite>
    {
        [Currency.Soft] = Of(Currency.Soft, 1), [Currency.Hard] = Of(Currency.Hard, 1),
        [Currency.Corn] = Of(Currency.Corn, 1), [Currency.Ads] = Sign("play-button", white),
        [Currency.Pass] = Sign("ticket", orange), [Currency.Free] = Sign("present", red), [Currency.Real] = Sign("shopping-cart", white),
    };

    // ---- rarities: a ribbon to lie under a name, and a ground to lie under a picture

    public static Sprite Stripe(RarityToken rarity) => new(192, 48, (canvas, paint) =>
    {
        var look = Style.Of(rarity);
        using var fill = Tinted(Painting.Paint(look.Top, look.Bottom, 0, 48), paint);
        using var line = Tinted(Painting.Paint(Style.Ink), paint);
        // The dark shape fills the whole ribbon, and the fill lies 5 units inside it. Its radius
        // is smaller by the same 5, 19 against 24, so the line is equally wide round the ends.
        canvas.FillRound(new(0, 0, 192, 48), 24, line);
        canvas.FillRound(new(5, 5, 187, 43), 19, fill);
    });

    public static Sprite Plate(RarityToken rarity) => new(192, 192, (canvas, paint) =>
    {
        var look = Style.Of(rarity);
        using var fill = Tinted(Painting.Paint(look.Top, look.Bottom, 0, 192), paint);
        using var ray = Tinted(Painting.Paint(Color.White.Fade(0.09f)), paint);
        canvas.Save();
        using var corners = new SKRoundRect(new(0, 0, 192, 192), 26);
        // The clip rounds the ground and the rays alike; without it the rays would run over the
        // corners.
        canvas.ClipRoundRect(corners, antialias: true);
        canvas.DrawRect(0, 0, 192, 192, fill);
        // Rays behind the thing, from where its middle lies.
        for (var i = 0; i < 8; i++)
        {
            canvas.Save();
            // Rays start at 10 degrees and follow every 45. Each is saved and restored by itself,
            // or the turns would add up.
            canvas.RotateDegrees(i * 45 + 10, 96, 100);
            using var builder = new SKPathBuilder();
            builder.MoveTo(96, 100);
            // The ray is 200 long, more than the 139 or so from its tip to the farthest corner, so
            // its far edge stays outside the plate. At 72 wide there, it spans about 20 degrees
            // and leaves gaps of about 25.
            builder.LineTo(60, -100);
            builder.LineTo(132, -100);
            builder.Close();
            using var path = builder.Detach();
            canvas.DrawPath(path, ray);
            canvas.Restore();
        }
        canvas.Restore();
    });

    static SKPaint Tinted(SKPaint own, SKPaint tint)
    {
        // Modulate multiplies channel by channel: a white tint changes nothing, one of half
        // opacity halves the paint's. The filter may be disposed here because the paint keeps its
        // own reference. The paint passed in is changed and returned, and the caller disposes it.
        using var filter = SKColorFilter.CreateBlendMode(tint.Color, SKBlendMode.Modulate);
        own.ColorFilter = filter;
        return own;
    }
}
