/*
 * Shows one LootItem's count, picture and colour on a small summary card, and can be filled again
 * when RewardPanelBehaviour reuses the view.
 */
using Game.Ui;

namespace Game.Shop;

/// <summary>One card of the summary of an opened chest.</summary>
public sealed class CardRewardBehaviour : ViewBehaviour
{
    public required Label CountText { get; init; }
    public required Image CardImage { get; init; }
    public required Plate BackgroundImage { get; init; }
    public required Image ShineImage { get; init; }
    public required Element Grid { get; init; }

    /// <summary>
    /// Must set everything that differs between items, because a reused card still holds its former
    /// values.
    /// </summary>
    public void Initialize(string count, Sprite? sprite, Color color, bool isCard)
    {
        CountText.Text = count;
        CardImage.Sprite = sprite;
        Grid.Active = isCard;
        BackgroundImage.Look = Style.Of(color);
        ShineImage.Color = Color.Lerp(color, Color.White, 0.6f).Fade(0.6f);
    }
}
