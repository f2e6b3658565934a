using Game.Shop;
using Game.Ui;

namespace Game.Menu;

/// <summary>A mode's price in one currency. It is hidden until there is something to pay.</summary>
public sealed class CostPanelBehaviour : Component
{
    public required Currency Type { get; init; }
    public required Label Text { get; init; }

    /// <param name="value">The raw amount; money and gold are shown multiplied.</param>
    public void Show(int value)
    {
        Text.Text = Type.AmountText(value);
        Object.Active = true;
    }

    public void ShowAffordable(bool isAffordable) => Text.Color = isAffordable ? Style.Text : Style.Red;
}
