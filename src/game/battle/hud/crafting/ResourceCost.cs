/*
 * Pairs a resource symbol with a number, for prices as well as for the player's own counts.
 * Callers write the text through Amount; ShowAffordable only recolours.
 */
using Game.Ui;

namespace Game.Battle.Hud;

/// <summary>An amount of one crafting resource, behind its symbol.</summary>
public sealed class ResourceCost : Row
{
    /// <summary>
    /// Kept so that the icon can return to its own colour after it was shown as unaffordable.
    /// </summary>
    readonly Color color;

    public ResourceCost(bool isFirst, float fontSize) : base(isFirst ? "Resource 1" : "Resource 2")
    {
        color = isFirst ? HudStyle.Resource1 : HudStyle.Resource2;
        Gap = 4;
        FitWidth = true;
        FitHeight = true;
        BlocksTouches = false;
        Children.Add(Icon = new(isFirst ? "screw" : "spring", fontSize * 1.15f, color));
        Children.Add(Amount = new Heading("Amount") { Text = "0", FontSize = fontSize, FitWidth = true, FitHeight = true });
    }

    public IconView Icon { get; }

    public Label Amount { get; }

    public void ShowAffordable(bool isAffordable, bool alsoIcon)
    {
        Amount.Color = isAffordable ? HudStyle.Affordable : HudStyle.Unaffordable;
        // Without alsoIcon the symbol keeps the colour it has.
        if (alsoIcon) Icon.Color = isAffordable ? color : HudStyle.Unaffordable;
    }
}
