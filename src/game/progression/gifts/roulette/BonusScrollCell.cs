/*
 * Shows one gift in a cell that RouletteStrip uses again and again. Initialize therefore has to
 * set everything that depends on the gift, while the strip itself clears the highlight before each
 * roll.
 */
using Game.Backend;
using Game.Menu;
using Game.Shop;
using Game.Ui;

namespace Game.Progression;

/// <summary>One gift on the roulette's strip. The more it is worth, the larger its pile and the rarer its colour.</summary>
public sealed class BonusScrollCell : ViewBehaviour
{
    public required Plate Ground { get; init; }
    public required Image Icon { get; init; }
    public required Label CountText { get; init; }
    public required SceneObject HighlightPanel { get; init; }

    public void Initialize(BonusItemWrapper gift, string valueKey)
    {
        // If the largest gift is 1000, one of 700 gets the large key and pile 5, 400 gets pile 3,
        // and 100 gets pile 1.
        var (pile, rarity) = valueKey switch
        {
            SoftRoulette.LargeKey => (5, RarityToken.Rare),
            SoftRoulette.MiddleKey => (3, RarityToken.Uncommon),
            _ => (1, RarityToken.Frame),
        };
        Ground.Look = Style.Of(rarity);
        Icon.Sprite = gift.Type == RewardType.Soft
            ? MenuItemStorageBehaviour.GetProductIcon(ProductType.Soft, pile)
            : MenuItemStorageBehaviour.GetRewardIcon(gift.Type, valueKey);
        CountText.Text = $"x{gift.CountText}";
    }

    public void SetHighlighted(bool isHighlighted)
    {
        HighlightPanel.Active = isHighlighted;
        // Pops only when switched on, so resetting all cells stays still.
        if (isHighlighted) Style.Pop(Ground, 0.2f);
    }
}
