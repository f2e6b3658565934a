/*
 * Paints the card it is given and runs the select, remove and compare actions for it. SetCard
 * fills the texts, the stand, the stats, the skills and the upgrade block, while the buttons act
 * on the menu's SlotInformation, so both must stand for the same card. When the player's card list
 * changes, UpdatedPropertyValue looks up the shown model in the new list and replaces
 * SlotInformation.
 */
using System.Numerics;
using Game.Backend;
using Game.Menu;
using Game.Ui;
using static Game.Loadout.CardInfoUpgradeBehaviour;

namespace Game.Loadout;

/// <summary>The detail screen of the card in <see cref="MainMenuBehaviour.SlotInformation"/>.</summary>
public sealed class CardInfoBehaviour : MetaPropertyReflectorBehaviour<List<Blueprint>?>
{
    public required UiNavogationItemBehaviour NavigationItem { get; init; }
    public required Label NameText { get; init; }
    public required Label LevelText { get; init; }
    public required CardInfoUpgradeBehaviour UpgradeBehaviour { get; init; }
    public required Toggle IsAutoRotate { get; init; }
    public required ManikinRotateBehaviour RotateBehaviour { get; init; }
    public required WeaponStand Stand { get; init; }
    public required Bar ProgressSlider { get; init; }
    public required WeaponInfoStatsBehaviour WeaponInfoStats { get; init; }
    public required Plate TopImage { get; init; }
    public required Image Glow { get; init; }
    public required Label ResourceOneText { get; init; }
    public required Label ResourceTwoText { get; init; }
    public required Button SelectButton { get; init; }
    public required Button RemoveButton { get; init; }
    public required PlateButton CompareButton { get; init; }
    public required IReadOnlyList<CardPassiveSkillBehaviour> PassiveSkillCards { get; init; }

    static MainMenuBehaviour Menu => MainMenuBehaviour.Instance!;

    static Blueprint? CurrentInfoBlueprint => Menu.SlotInformation;

    public void SetCard(Blueprint? card)
    {
        // A card without an item counts as an empty slot: the name says so, and the other parts
        // keep what they showed before.
        if (card?.Item is not { } item)
        {
            NameText.Text = GetString("Slot empty").ToUpper();
            return;
        }
        WeaponInfoStats.SetCard(card);
        NameText.Text = card.Name;
        LevelText.Text = card.LevelText;
        Stand.Show(item.RootId, spin: false);
        // The caption is worked out here from the comparison set, so it holds the state at the
        // time of this call.
        CompareButton.Text = (IsAddedToCompare(card) ? GetString("Not compare") : GetString("Compare")).ToUpper();
        // A card without a token gives an empty text rather than a zero.
        ResourceOneText.Text = $"{card.Token?.CountResource1}";
        ResourceTwoText.Text = $"{card.Token?.CountResource2}";
        TopImage.Look = Style.Of(card.RarityColor);
        Glow.Color = card.RarityColor;
        SetAvailableInformation(card);
        CardPassiveSkillBehaviour.ShowSkills(PassiveSkillCards, item, card.Level);
    }

    /// <summary>Follows the shown model into a new list of cards, without opening the screen.</summary>
    public override void UpdatedPropertyValue(List<Blueprint>? value)
    {
        // An empty slot or an unavailable card is left as it is. For other cards a null list, or
        // one without the model, passes null on.
        if (CurrentInfoBlueprint is { Item: not null, IsUnavailable: false } shown)
            Menu.ReplaceSlotInformation(value?.Find(shown.IsSameModel));
    }

    protected override void Enabled()
    {
        // The spawn point may have been turned during the last visit, so each opening starts from
        // the same angle.
        Stand.SpawnPoint.LocalRotation = Quaternion.Identity;
        MenuLightBehaviour.Instance?.SetProperties(isBox: false, isCard: true);
    }

    protected override void Started()
    {
        // Set before the listener is attached, so that this first value does not sound like a
        // click.
        IsAutoRotate.IsOn = true;
        IsAutoRotate.Changed.Listen(this, isOn =>
        {
            MenuSound.Click();
            RotateBehaviour.IsAutoRotate = isOn;
        });
        OnClick(SelectButton, SelectClick);
        OnClick(RemoveButton, RemoveClick);
        OnClick(CompareButton, CompareClick);
        Bind(p => p.Cards, p => p.Cards);
    }

    protected override void Disabled() => MenuLightBehaviour.Instance?.SetProperties(isBox: false, isCard: false);

    void SetAvailableInformation(Blueprint card)
    {
        card.ShowProgress(ProgressSlider);
        // A basic card shows neither button; for the others IsUsing picks one of the two, so they
        // never appear together.
        SelectButton.Active = card is { IsBasic: false, IsUsing: false };
        RemoveButton.Active = card is { IsBasic: false, IsUsing: true };
        // The first match wins, so the order matters: a locked card is Unavailable even if it is
        // also basic, and a basic card with CanUpdate false is NotEnoughCount, not Create. A card
        // that gets past these is Upgrade at level 4 of 5 and None at 5 of 5.
        UpgradeBehaviour.SetCard(card, card switch
        {
            { IsLocked: true } => CardStatus.Unavailable,
            { IsUnavailable: true } => CardStatus.BuyChest,
            { CanUpdate: false } => CardStatus.NotEnoughCount,
            { IsBasic: true } => CardStatus.Create,
            _ => card.Level == card.MaxLevel ? CardStatus.None : CardStatus.Upgrade,
        });
    }

    /// <summary>Each of the three actions also closes the screen.</summary>
    void OnClick(Button button, Action<Blueprint> action) => button.Clicked.Listen(this, _ =>
    {
        // With no card in the slot the action is skipped, but the screen still closes.
        if (CurrentInfoBlueprint is { } card) action(card);
        NavigationItem.Close();
    });

    static bool IsAddedToCompare(Blueprint card) => Menu.SlotsCompare.Any(card.IsSameModel);

    static void SelectClick(Blueprint card)
    {
        Menu.SelectCardForSlot(card);
        MenuSound.Click();
        Dictionary<string, object?> arguments = new() { ["itemId"] = card.ItemId, ["itemLevel"] = card.Level };
        AnalyticsWrapper.Event(Analytics.Taps.SelectWeapon, arguments, AnalyticsWrapper.Default);
    }

    static void RemoveClick(Blueprint card)
    {
        Menu.RemoveCard(card);
        MenuSound.Click();
    }

    static void CompareClick(Blueprint card)
    {
        // The set may hold a different object for this model, so the one found there is removed,
        // not the card that is shown. This also keeps a model from being added twice by this
        // button.
        if (Menu.SlotsCompare.FirstOrDefault(card.IsSameModel) is { } added) Menu.SlotsCompare.Remove(added);
        else Menu.SlotsCompare.Add(card);
    }
}
