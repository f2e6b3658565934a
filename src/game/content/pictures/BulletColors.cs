/*
 * Defines the colours of shots as settings built by Make, and looks up the preview colour for a
 * pack of bullets. Of goes from the pack to an id and through Preview to the entry in Settings, so
 * both share the same id strings.
 */
using Game.Shop;
using Game.Ui;

namespace Game.Content;

/// <summary>The colours that shots can have.</summary>
public static class BulletColors
{
    /// <summary>
    /// The ids have to match those in Of; a renamed one would no longer be found there.
    /// </summary>
    public static ColoredBulletsSettings Settings { get; } = new(
        Make("default", OfferTriggerType.None, 0xFFD24A, 0xFFF3C4),
        Make("violet", OfferTriggerType.VioletBulletTap, 0xB35CFF, 0xF0D6FF),
        Make("green", OfferTriggerType.GreenBulletTap, 0x5CE04A, 0xE0FFD0),
        Make("red", OfferTriggerType.RedBulletTap, 0xFF4552, 0xFFD9D0),
        Make("blue", OfferTriggerType.BlueBulletTap, 0x3FA9FF, 0xD6F1FF));

    /// <summary>The colour of a pack of bullets; null for any other pack.</summary>
    public static Color? Of(PackType pack) => pack switch
    {
        PackType.VioletBullets => Preview("violet"),
        PackType.RedBullets => Preview("red"),
        PackType.GreenBullets => Preview("green"),
        PackType.BlueBullets => Preview("blue"),
        _ => null,
    };

    static Color Preview(string id) => Settings.GetColoredBulletOrDefault(id).PreviewColor;

    /// <summary>White-hot in the middle, and its own colour as it cools.</summary>
    static ColoredBullet Make(string id, OfferTriggerType trigger, uint color, uint heat)
    {
        Color own = Color.Rgb(color), hot = Color.Rgb(heat);
        // Gradient keys run from 0 to 1. A shot is hot at 0, has its own colour at 0.3 and is
        // faded to 0.2 at the end, while flare and glow fade out completely.
        return new()
        {
            Id = id, Trigger = trigger, PreviewColor = own, Color = Color.White,
            BulletColor = new((0, hot), (0.3f, own), (1, own.Fade(0.2f))),
            FlareColor = new((0, Color.White), (0.25f, hot), (0.7f, own), (1, own.Fade(0))),
            GlowColor = new((0, own.Fade(0.55f)), (1, own.Fade(0))),
        };
    }
}
