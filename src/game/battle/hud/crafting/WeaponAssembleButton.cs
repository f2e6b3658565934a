/*
 * Ties one weapon formula to its row and emits it on a click. Construct fixes the formula and the
 * card once; Render may follow any number of times to refresh costs and the veil for the player's
 * current resources.
 */
using System.Reactive.Subjects;
using Game.Actors;
using Game.Battle.Core;
using Game.Extensions;
using Game.Ui;

namespace Game.Battle.Hud;

/// <summary>The row of one weapon formula in the crafting panel.</summary>
public sealed class WeaponAssembleButton : Component
{
    readonly Subject<RootFormula> actionSubject = new();
    Formula? currentFormula;
    Player? currentPlayer;

    public required Button ActionButton { get; init; }
    public required FormulaCard Card { get; init; }
    public required ResourceCost Resource1 { get; init; }
    public required ResourceCost Resource2 { get; init; }
    public required Element DisableOverlay { get; init; }

    public IObservable<RootFormula> ActionListener => actionSubject;

    public bool Available => currentFormula != null && currentPlayer?.CanAfford(currentFormula) == true;

    public void Construct(Player player, Formula formula)
    {
        // Must come before Render, which relies on a formula being set.
        currentFormula = formula;
        Card.Show(formula, AssetsStorage.GetItemBackgroundRarityIcon(formula.Rarity()));
        Render(player);
    }

    public void Render(Player player)
    {
        // Stored first, since Available, used by all the lines below, asks this player.
        currentPlayer = player;
        ShowCost(Resource1, currentFormula!.Resource1);
        ShowCost(Resource2, currentFormula.Resource2);
        DisableOverlay.Active = !Available;
    }

    protected override void Created() => ActionButton.Clicked.Listen(this, _ =>
    {
        // The veil only reflects the last Render, so the resources are checked anew.
        if (Available) actionSubject.OnNext(currentFormula!);
    });

    void ShowCost(ResourceCost view, int cost)
    {
        // A resource that costs nothing is hidden. The colour follows the whole formula: if only
        // the second resource is short, both costs appear unaffordable.
        view.Active = cost > 0;
        view.Amount.Text = cost.ToString();
        view.ShowAffordable(Available, alsoIcon: true);
    }
}
