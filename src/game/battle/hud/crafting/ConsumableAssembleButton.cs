/*
 * Shows one consumable formula and emits it on a click. CraftingLayout calls Initialize again at
 * each Render, which refreshes the formula, the player, the costs and the remaining count. Two
 * conditions are kept apart: the count decides whether the button reacts at all, while Available
 * covers resources and frame.
 */
using System.Reactive.Subjects;
using Game.Actors;
using Game.Battle.Core;
using Game.Settings;

namespace Game.Battle.Hud;

/// <summary>The button that crafts a medkit, a grenade or a trap, as long as the player has such crafts left.</summary>
public sealed class ConsumableAssembleButton : Component
{
    readonly Subject<RootFormula> actionSubject = new();
    Formula? formula;
    Player? player;

    /// <summary>The root id of the item that it crafts.</summary>
    public required string ConsumableType { get; init; }

    public required Button Button { get; init; }
    public required ResourceCost Resource1 { get; init; }
    public required ResourceCost Resource2 { get; init; }
    public required Label CountText { get; init; }
    public required Element EnableObject { get; init; }
    public required Element DisableObject { get; init; }
    public required Element NotEnoughObject { get; init; }
    public required Element ResourcesObject { get; init; }

    public IObservable<RootFormula> ActionListener => actionSubject;

    /// <summary>
    /// A formula that needs a frame also requires an item with that definition among the player's
    /// items. The remaining count plays no part here.
    /// </summary>
    public bool Available => player != null && formula != null && player.CanAfford(formula) &&
        (formula.HasNoFrame() || player.GetAllItems().Exists(item => GameMeta.GetItemDef(item)?.Id == formula.FrameDefId));

    public void Initialize(Formula formula, Player player, int count)
    {
        SetEnable(count > 0);
        // Formula and player must be stored before the lines below, because Available reads both.
        this.formula = formula;
        this.player = player;
        Resource1.Amount.Text = formula.Resource1.ToString();
        Resource2.Amount.Text = formula.Resource2.ToString();
        Resource1.ShowAffordable(Available, alsoIcon: false);
        Resource2.ShowAffordable(Available, alsoIcon: false);
        NotEnoughObject.Active = !Available;
        CountText.Text = $"x{count}";
    }

    public void SetEnable(bool value)
    {
        Button.Interactable = EnableObject.Active = ResourcesObject.Active = value;
        DisableObject.Active = !value;
    }

    protected override void Created()
    {
        Button.Clicked.Listen(this, _ =>
        {
            // Checked again at the click, since resources or items may have changed after the last
            // Initialize.
            if (Available) actionSubject.OnNext(formula!);
        });
        // Initialize may have run before this, and then its state must stand.
        if (formula == null) SetEnable(false);
    }
}
