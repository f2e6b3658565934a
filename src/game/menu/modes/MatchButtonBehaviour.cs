/*
 * Fills a mode's card from a record of texts and costs. Initialize writes the texts in capitals,
 * then finds the panel of each cost's currency and shows the amount there. For gold and corn it
 * also passes the inherited Init a test of the player's balance, whose result colours the price.
 */
using Game.Backend;
using Game.Shop;

namespace Game.Menu;

/// <summary>The button of one mode: its name, its descriptions, its costs and perhaps a promotion.</summary>
public sealed class MatchButtonBehaviour : MetaReflectorBehaviour
{
    /// <summary>What a button shows.</summary>
    public sealed record ModeInformation(string? Name, string? Description, string? BottomDescription, ModeInformation.ModeCost[] Cost)
    {
        public sealed record ModeCost(Currency Type, int Value);
    }

    public required Button Button { get; init; }
    public required Label Name { get; init; }
    public required Label Description { get; init; }
    public Label? BottomDescription { get; init; }
    public required IReadOnlyList<CostPanelBehaviour> Costs { get; init; }
    public ModePromotion? Promotion { get; init; }

    public void Initialize(ModeInformation information)
    {
        Name.Text = information.Name?.ToUpper() ?? "";
        Description.Text = information.Description?.ToUpper() ?? "";
        Description.Active = Description.Text.Length > 0;
        BottomDescription?.Text = information.BottomDescription?.ToUpper() ?? "";
        foreach (var (type, value) in information.Cost)
        {
            // A skipped cost leaves its panel as it was built, which is hidden. Corn is dropped
            // for the old menu even when its amount is above zero.
            if (value == 0 || type == Currency.Corn && !Remotes.Instance.NewMenuEnabled) continue;
            if (Costs.FirstOrDefault(cost => cost.Type == type) is not { } panel) continue;
            panel.Show(value);
            // An exact balance counts as enough: 50 owned for a price of 50 is affordable.
            if (type == Currency.Hard) Init(p => p.Hard, p => p.Hard >= value, panel.ShowAffordable);
            if (type == Currency.Corn) Init(p => p.Corn, p => p.Corn >= value, panel.ShowAffordable);
        }
    }

    public void ActivatePromotion(string reward, string condition) => Promotion?.Activate(reward, condition);
}
