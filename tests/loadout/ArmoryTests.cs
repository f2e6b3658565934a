/*
 * Plays the card collection by taps and keys: sorting and filtering, choosing cards for the four
 * slots, restoring stored slots, comparing cards, and the power widgets. Each test first opens a
 * gallery page, which builds the menu that the static helpers search. The helpers search anew at
 * every call, so they show the state after the last tap. Changes are checked both in the views and
 * in the player that Sandbox stores.
 */
using Game.Backend;
using Game.Battle.Core;
using Game.Loadout;
using Game.Menu;
using Game.Ui;
using GameEngine;
using Workbench.Gallery;

namespace Tests.Loadout;

public class ArmoryTests : MenuTest
{
    /// <summary>
    /// Hidden views are left out, so under a filter this holds just the cards that can be seen, in
    /// the order of the grid.
    /// </summary>
    static CardBehaviour[] Owned => [.. Find<CardsReflectorBehaviour>().Object.GetAllInChildren<CardBehaviour>(alsoInactive: false)];

    static int MissingCount => Find<CardsReflectorBehaviour>().Object.GetAllInChildren<NotAvalibleCardBehaviour>(false).Count();

    static List<SlotBehaviour> Slots => Find<SlotsColectionReflectorBehaviour>().Slots;

    /// <summary>
    /// An empty slot is written as "#", as in the stored tokens.
    /// </summary>
    static string SlotIds => string.Join(' ', Slots.Select(slot => slot.Blueprint?.ItemId ?? "#"));

    /// <summary>
    /// Throws unless exactly one visible card has this id, so a filter that hides the card makes it
    /// fail.
    /// </summary>
    static CardBehaviour ViewOf(string id) => Owned.Single(view => view.Blueprint!.ItemId == id);

    /// <summary>
    /// Settles after the tap, so that its effects are in place before the next line looks at them.
    /// </summary>
    static void Tap(Element element)
    {
        Views.Tap(element);
        Settle();
    }

    [Fact]
    public void The_grid_sorts_by_level_then_rarity_and_filters_owned_and_missing_cards_by_class()
    {
        Open(new ArsenalPage());
        // The last two digits of an id are its level here: they fall from 04 to 00, and rarity
        // decides among equals.
        Assert.Equal("101204 100103 100403 100702 101302 100802 101601 101001 100301 100500 101400",
            string.Join(' ', Owned.Select(view => view.Blueprint!.ItemId)));
        Assert.Equal(19, MissingCount);

        Tap("Pistol");
        Assert.Equal(["100103", "100301"], Owned.Select(view => view.Blueprint!.ItemId));
        Assert.Equal(3, MissingCount);

        // A view that is made later still stands before the missing cards.
        Tap("All");
        Sandbox.EditPlayer(saved => saved.Player.Cards!.Add(new() { ItemId = "100200", Count = 1 }));
        // The new card moves from one group to the other: 11 + 19 becomes 12 + 18.
        Assert.Equal((12, 18), (Owned.Length, MissingCount));
        // Sibling indices 0 to 11 without a gap mean that no missing card stands among the owned
        // ones.
        Assert.Equal(Enumerable.Range(0, 12), Owned.Select(view => view.Object.SiblingIndex));
    }

    [Fact]
    public void Looking_at_a_new_card_clears_its_label_and_the_marker_of_its_class_only()
    {
        Open(new ArsenalPage());
        static bool IsMarked(string weaponClass) => Views.Find(weaponClass).First<NewsMark>()!.Active;
        Assert.Equal((true, true, false), (IsMarked("Pistol"), IsMarked("Shotgun"), IsMarked("Smg")));

        // 100301 is a pistol, so the pistol marker must go out once the card was opened, and the
        // shotgun marker must stay.
        Tap(ViewOf("100301").Card);
        Press(KeyCode.Escape);

        Assert.Equal((false, true), (IsMarked("Pistol"), IsMarked("Shotgun")));
        Assert.False(ViewOf("100301").Card.NewLabel.Active);
    }

    [Fact]
    public void A_selected_card_waits_for_its_slot_and_replaces_what_was_there_and_the_loadout_is_saved()
    {
        Open(new ArsenalPage());
        Tap(ViewOf("100103").OptionsButton);
        Tap("SELECT");
        // While a card waits, all slots are marked as possible places. Choosing one ends the wait.
        Assert.All(Slots, slot => Assert.True(slot.Selected));
        Tap("Slot 2");
        Assert.DoesNotContain(Slots, slot => slot.Selected);
        // 100802 was in slot 2 until now, so it must lose its sign of being in use.
        Assert.Equal((true, false), (ViewOf("100103").UsingState!.Active, ViewOf("100802").UsingState!.Active));

        Tap(ViewOf("100702").OptionsButton);
        Tap(Slots[0].OptionsButton);
        // Opening the options of a slot closes those of the card tapped before, so REMOVE concerns
        // slot 1.
        Assert.False(ViewOf("100702").InfoSlot.Object.Active);
        Tap("REMOVE");
        Assert.Equal("# 100103 100403 #", SlotIds);

        Press(KeyCode.Escape);
        Assert.Equal(["#", "100103", "100403", "#"], Sandbox.StoredPlayer.Player.Settings!.SlotTokens);
    }

    [Fact]
    public void Cancelling_or_leaving_drops_the_waiting_card()
    {
        Open(new ArsenalSlotPage());
        Tap("CANCEL");
        // A tap on the empty slot is the proof: had the card still been waiting, it would now be
        // there.
        Tap("Slot 4");
        Assert.True(Slots[3].IsEmpty);

        // The second way out: a card is made to wait, the screen is left with Escape and opened
        // again.
        MainMenuBehaviour.Instance!.SelectCardForSlot(ViewOf("100103").Blueprint!);
        Press(KeyCode.Escape);
        Menu.CollectionItem!.Open();
        Tap("Slot 4");
        Assert.True(Slots[3].IsEmpty);
    }

    [Fact]
    public void Stored_ids_are_restored_by_model_and_bad_ones_dropped_also_after_the_definitions_were_loaded_again()
    {
        Open(new ArsenalPage());
        var preferences = PlayerPreferencesManager.Instance.PlayerRemoteProps;
        // Of five ids only the second survives. 100101 is an older level of a model he owns, so it
        // becomes the 100103 of his collection. The fifth names an owned card but lies beyond the
        // four slots.
        preferences.SlotsIds = ["999901", "100101", "10", "103001", "100702"];
        Assert.Equal("# 100103 # #", SlotIds);
        Assert.Equal([null, "100103", null, null], preferences.SlotsIds);

        GameMeta.Initialize(Json.FromJson<SettingsDef>(Workbench.SampleMatches.Definitions.SettingsJson)!);
        // The slot remembers the model, not the level: with 100104 in the collection it shows that
        // card, even though the definitions are new objects.
        Player.Cards = [new() { ItemId = "100104" }];
        Assert.Equal("# 100104 # #", SlotIds);
    }

    [Fact]
    public void Another_player_s_row_shows_exactly_his_slotted_cards_in_the_order_of_his_collection()
    {
        Open(new ArsenalPage());
        var row = PlayerSlotsBehaviour.Build();
        // Ids must match exactly here: token 100402 does not bring up the card 100403. 101205 is
        // slotted first but stands second, because the collection gives the order.
        row.SetSlots(new()
        {
            Cards = [new() { ItemId = "100102" }, new() { ItemId = "100403" }, new() { ItemId = "101205" }],
            Settings = new() { SlotTokens = ["101205", "#", "100402", "100102"] },
        });
        Assert.Equal(["100102", "101205", null, null], row.Object.GetAllInChildren<SlotBehaviour>().Select(slot => slot.Blueprint?.ItemId));
    }

    [Fact]
    public void The_comparison_counts_ties_and_low_costs_as_best_and_closes_below_two_cards()
    {
        Open(new ComparisonPage());
        // Searched anew each time, as removing a card changes the columns and shifts their
        // indices.
        static CardComparisonInfoBehaviour[] Columns() =>
            [.. Find<CardComparisonBehaviour>().Object.GetAllInChildren<CardComparisonInfoBehaviour>()];
        // Each number counts the rows in which that card is best. Tied cards each count the row.
        Assert.Equal(["4", "5", "5", "3"], Columns().Select(column => column.ResultText.Text));
        // The last row is the cost, where three cards share the best value and the fourth does
        // not.
        Assert.Equal([true, true, true, false], Columns().Select(c => c.RowTexts[^1].Color == CardComparisonInfoBehaviour.BetterColor));

        Tap(Columns()[1].RemoveButton);
        Assert.Equal(["LEVEL 4", "LEVEL 2", "LEVEL 1"], Columns().Select(column => column.LevelText.Text));
        Tap(Columns()[0].RemoveButton);
        // Two cards were left before this tap. With one the comparison closes by itself, and its
        // button stays visible but disabled.
        Tap(Columns()[0].RemoveButton);

        Assert.Same(Menu.CollectionItem, Menu.CurrentItem);
        Assert.False(Views.Find("COMPARE: 1").IsInteractable);
    }

    [Fact]
    public void The_power_widgets_write_the_grouped_level_and_open_their_popup()
    {
        // The page is just a host: the widgets are built by hand and added to the collection, then
        // settled before they are read.
        Open(new ArsenalPage());
        var (button, label) = (new PlateButton("Power"), new Heading("PowerLevel"));
        button.Children.Add(label);
        button.Add(new PowerInfoButtonBehaviour(Menu.ProfileItem!));
        button.Add(new PowerSliderBehaviour { Slider = new Bar("Power"), PowerValueText = label });
        label.Add(new PowerLevelTextBehaviour()).UpdatePowerLevel(12500);
        Menu.CollectionItem!.Object.Children.Add(button);
        Settle();
        Assert.Equal("COLLECTION LEVEL 12 500", label.Text);

        Tap(button);
        Assert.Same(Menu.ProfileItem, Menu.CurrentItem);
    }
}
