/*
 * Builds one column for each card in the main menu's comparison set and keeps the columns in step
 * with that set. Open makes the columns from scratch, and a change of the set while the component
 * runs either calls Open again or closes the screen. The static Rows array fixes the order of rows
 * for the values here and for the captions and labels of the view.
 */
using System.Collections.ObjectModel;
using Game.Backend;
using Game.Menu;
using Game.Ui;

namespace Game.Loadout;

/// <summary>Shows the cards of the comparison set side by side, with the best value of each row highlighted.</summary>
public sealed class CardComparisonBehaviour : MetaReflectorBehaviour
{
    public static readonly ComparisonRow[] Rows =
    [
        .. new[]
        {
            WeaponStat.Dps, WeaponStat.DpsAuto, WeaponStat.Damage, WeaponStat.DamageAuto, WeaponStat.Distance, WeaponStat.RunSpeed,
            WeaponStat.RateOfFire, WeaponStat.Accuracy, WeaponStat.Critical,
        }.Select(ComparisonRow.For),
        ComparisonRow.Cost(card => card.Token!.CountResource1),
        ComparisonRow.Cost(card => card.Token!.CountResource2),
    ];

    public required UiNavogationItemBehaviour NavigationItem { get; init; }
    public required Element SpawnPoint { get; init; }
    public required Func<CardComparisonInfoBehaviour> CompareTemplate { get; init; }
    public required Button ClearButton { get; init; }

    static ObservableCollection<Blueprint> Slots => MainMenuBehaviour.Instance!.SlotsCompare;

    /// <summary>Rebuilds the columns. A card that was upgraded since it joined the set is shown as it is now.</summary>
    public void Open()
    {
        SpawnPoint.DestroyChildren();
        // The set may hold an outdated object for a model, so the player's present card is looked
        // up by model, and the one in the set serves if none is found.
        Blueprint[] cards = [.. Slots.Select(card => Player.Cards?.Find(card.IsSameModel) ?? card)];
        foreach (var card in cards)
        {
            var column = CompareTemplate();
            // The whole array goes along because a row's best value can only be found across all
            // the cards.
            column.Initialized(GetArgs(card, cards));
            SpawnPoint.Children.Add(column.Object);
        }
    }

    protected override void Started()
    {
        ClearButton.Clicked.Listen(this, _ =>
        {
            NavigationItem.Close();
            Slots.Clear();
        });
        Slots.CollectionChanged += (_, _) => CollectionChangedMethod();
    }

    void CollectionChangedMethod()
    {
        if (!IsRunning) return;
        // One card has nothing to be compared with, so going from two cards to one closes the
        // screen, while going from three to two rebuilds it.
        if (Slots.Count <= 1) NavigationItem.Close();
        else Open();
    }

    static CardComparisonArgs GetArgs(Blueprint card, Blueprint[] all) => new(card.Icon, card.Rarity, card.Name,
        card.Model.GetWeaponType().GetWeaponName(), card.Item!.Level, [.. Rows.Select(row => row.Compare(card, all))]);
}
