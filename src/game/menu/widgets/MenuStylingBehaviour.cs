using Game.Backend;
using Game.Ui;

namespace Game.Menu;

/// <summary>The colours of weapon cards. By default they are the battle's, so that a rarity looks the same everywhere.</summary>
public sealed class MenuStylingBehaviour : Component
{
    static MenuStylingBehaviour? instance;

    static MenuStylingBehaviour() => GameLoop.ResetParts += () => instance = null;

    /// <summary>The palette in use; the default one before a scene carries its own.</summary>
    public static MenuStylingBehaviour Istance => instance ??= new();

    public Color FrameColor { get; init; } = AssetsStorage.Instance.rarityColorData.frame;
    public Color CommonColor { get; init; } = AssetsStorage.Instance.rarityColorData.common;
    public Color UncommonColor { get; init; } = AssetsStorage.Instance.rarityColorData.uncommon;
    public Color RareColor { get; init; } = AssetsStorage.Instance.rarityColorData.rare;
    public Color FullProgressBarColor { get; init; } = Style.Gold;
    public Color SimpleProgressBarColor { get; init; } = Style.Green;
    public Color SoftColor { get; init; } = Color.Rgb(0xF2B632);

    protected override void Created() => instance = this;

    public static Color GetCardColor(RarityToken rarity, float? alpha = null)
    {
        var color = rarity switch
        {
            RarityToken.Frame => Istance.FrameColor,
            RarityToken.Rare => Istance.RareColor,
            RarityToken.Uncommon => Istance.UncommonColor,
            _ => Istance.CommonColor,
        };
        return alpha is { } opacity ? (color with { A = byte.MaxValue }).Fade(opacity) : color;
    }

    public static Color GetCardSliderColor(float value) => IsUpgrade(value) ? Istance.FullProgressBarColor : Istance.SimpleProgressBarColor;

    public static Color GetSoftSlotColor() => Istance.SoftColor;

    /// <summary>Whether a card's progress bar of this fill is full.</summary>
    public static bool IsUpgrade(float value) => RichNumber.GreaterOrEquals(value, 1, RichNumber.EpsilonF);
}
