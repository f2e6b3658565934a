/*
 * Plays the details screen of a card: which buttons each state shows, how an upgrade is paid for,
 * and where the player is led when money or blueprints are missing.
 * MainMenuBehaviour.SlotInformation is the card on show and the thread through all tests: an
 * upgrade gives it the next id, and leaving for the shop sets it to null. Page edits prepare the
 * saved player before the menu opens, and taps and keys then run the dialogs in order.
 */
using Game.Backend;
using Game.Battle.Core;
using Game.I18n;
using Game.Loadout;
using Game.Menu;
using GameEngine;
using Workbench.Gallery;

namespace Tests.Loadout;

public class CardDetailsTests : MenuTest
{
    static MainMenuBehaviour Controller => MainMenuBehaviour.Instance!;

    /// <summary>
    /// The names come in the order of this list, not of the screen, so results can be compared as
    /// text. Buttons with other names are ignored.
    /// </summary>
    static string[] ShownButtons =>
    [
        .. new[] { "Upgrade", "Create", "NotEnough", "BuyChest", "Unavailable", "Select", "Remove" }
            .Where(name => Views.Shown<Button>().Any(button => button.Name == name)),
    ];

    [Fact]
    public void Each_state_of_a_card_shows_its_buttons_and_only_an_upgrade_at_hand_shows_gains()
    {
        Open(new CardDetailsPage());
        (string Id, int Count, string Buttons, string Progress)[] cases =
        [
            ("101900", 9, "Unavailable", "9 / 1"), ("100200", 0, "BuyChest", "0 / 2"), ("100200", 1, "NotEnough", "1 / 2"),
            ("100200", 2, "Create", "2 / 2"), ("100203", 13, "NotEnough Select", "13 / 14"), ("100203", 15, "Upgrade Select", "15 / 14"),
            ("100210", 3, "Select", "MAX"),
        ];
        // 100200 needs 2 copies: none leads to a chest, one is not enough, two allow creating it.
        // 101900 stays unavailable even with 9 of 1, and 100210 has no further level. 100203 can
        // be selected with or without enough copies.
        foreach (var (id, count, buttons, progress) in cases)
        {
            Controller.SlotInformation = new() { ItemId = id, Count = count };
            Assert.Equal((buttons, progress), (string.Join(' ', ShownButtons), Find<CardInfoBehaviour>().ProgressSlider.Text));
            // A gain in brackets must appear exactly when the upgrade is possible.
            Assert.Equal(buttons.StartsWith("Upgrade"), Views.Texts.Any(text => text.Contains("(+")));
        }
    }

    [Fact]
    public void An_upgrade_pays_shows_the_new_level_with_the_battle_s_figures_and_stays_in_its_slot()
    {
        Open(new CardDetailsPage());
        Assert.Contains("120 000", Views.Texts);
        // A failed request must cost nothing and leave the level alone. Enter then carries the
        // upgrade through.
        using (Sandbox.Fail("/player/card")) Tap("Upgrade");
        Assert.Equal((245, "101204"), (Player.Soft, Controller.SlotInformation!.ItemId));

        Press(KeyCode.Enter);

        // The price is shown as 120 000 but takes 120 from the balance: 245 - 120 = 125.
        Assert.Equal((125, 3), (Player.Soft, Controller.SlotInformation!.Count));
        Assert.Equal("LEVEL 5", Views.TextOf("Banner"));
        Assert.Equal(["NotEnough", "Remove"], ShownButtons);
        var details = Find<CardInfoBehaviour>();
        // The expected damage is worked out from the definition of the new level, so the test
        // follows when the figures are changed.
        var damage = GameMeta.GetItemDef("101205")!.GetDamage(isAutoFire: false, isCritical: false);
        Assert.Contains($">{damage}<", details.WeaponInfoStats.PropertySliders[2].PercentText.Text);
        Assert.Equal([true, true, false], details.PassiveSkillCards.Select(cell => cell.EnableStatus.Active));
        // An upgrade changes the card's id, so the slot must take over the new one or it would
        // point to a card he no longer has.
        Assert.Equal("101205", PlayerPreferencesManager.Instance.PlayerRemoteProps.SlotsIds![0]);
    }

    [Fact]
    public void Without_the_money_the_cost_is_red_and_the_upgrade_follows_once_when_gold_was_exchanged()
    {
        // 60 is half the price, while 200 copies make sure that blueprints do not stand in the
        // way.
        Open(new CardDetailsPage { Edit = saved => (saved.Player.Soft, saved.Player.Cards![0].Count) = (60, 200) });
        Assert.Equal(CardInfoUpgradeBehaviour.UnavailableColor, Find<CardInfoUpgradeBehaviour>().UpgradeSoftText.Color);
        Tap("Upgrade");
        // Escape declines the exchange, which must leave the card at its level.
        Press(KeyCode.Escape);
        Assert.Equal("101204", Controller.SlotInformation!.ItemId);

        Tap("Upgrade");
        Press(KeyCode.Enter);
        // The exchange buys exactly what is missing: 60 + 60 - 120 = 0. A further exchange or
        // payment would show in these balances.
        Assert.Equal(("101205", 0, 30), (Controller.SlotInformation!.ItemId, Player.Soft, Player.Hard));
        Assert.Same(Find<CardInfoBehaviour>().NavigationItem, Menu.CurrentItem);
        Assert.Equal("LEVEL 5", Views.TextOf("Banner"));
    }

    [Fact]
    public void An_advert_for_the_missing_money_is_followed_by_the_upgrade()
    {
        // One short of the price of 120. The advert brings 12, so 119 + 12 - 120 leaves 11.
        Open(new CardDetailsPage { Edit = saved => saved.Player.Soft = 119 });
        Tap("Upgrade");
        Tap("GET");
        WatchAdvert();
        Assert.Equal(("101205", 11), (Controller.SlotInformation!.ItemId, Player.Soft));
        Assert.Equal("LEVEL 5", Views.TextOf("Banner"));
    }

    [Fact]
    public void Missing_blueprints_lead_to_the_shop_s_chests()
    {
        Open(new CardDetailsPage { Edit = saved => saved.Player.Cards![0].Count = 1 });
        Tap("NotEnough");
        // Declining stays on the card, which is why the same button can be tapped again.
        Tap("NO THANKS");
        Tap("NotEnough");
        Tap("SURE");
        // Going to the shop must also let go of the card, not just cover its screen.
        Assert.Null(Controller.SlotInformation);
        Assert.Contains("SHOP", Views.Texts);
        Assert.Null(Views.TryFind("CardInfo"));
    }

    [Fact]
    public void A_bought_offer_pays_for_the_next_level_at_once()
    {
        Open(new CardOfferPage());
        Assert.Contains("UPGRADE WEAPON TO LEVEL 5", Views.Texts);
        // The payment is cancelled first. The card must still be at level 4 and the offer still
        // open, since Enter buys from it next.
        Tap("Buy");
        Tap("Cancel");
        Tap("OK");
        Assert.Equal("100404", Controller.SlotInformation!.ItemId);

        Press(KeyCode.Enter);
        Tap("Pay");
        Settle(2);

        Assert.Null(Views.TryFind("UpgradeOffer"));
        // One purchase leads straight to the next level, without a separate tap on the upgrade.
        Assert.Equal(("100405", 1, 170), (Controller.SlotInformation!.ItemId, Controller.SlotInformation.Count, Player.Soft));
    }

    [Fact]
    public void Escape_asks_before_it_gives_up_the_offer_and_leaves_the_card_open()
    {
        Open(new CardOfferPage());
        Press(KeyCode.Escape);
        // Declining the question returns to the offer. Only the second answer gives it up, and the
        // card beneath stays open.
        Tap("NO THANKS");
        Assert.NotNull(Views.TryFind("UpgradeOffer"));

        Press(KeyCode.Escape);
        Tap("SURE");

        Assert.Null(Views.TryFind("UpgradeOffer"));
        Assert.Equal("100404", Controller.SlotInformation?.ItemId);
    }

    [Theory]
    [InlineData(1, 15)]
    [InlineData(41, 38)]
    public void No_offer_follows_in_the_first_game_or_while_the_next_level_is_affordable(int games, int copies)
    {
        // The first case has too few copies but is the first game. The second is a later game with
        // enough copies for the next level.
        Open(new CardOfferPage { Edit = saved => (saved.Player.GameCount, saved.Player.Cards![2].Count) = (games, copies) });
        Assert.Equal("100404", Controller.SlotInformation!.ItemId);
        Assert.Null(Views.TryFind("UpgradeOffer"));
    }

    [Fact]
    public void New_cards_neither_reopen_the_closed_screen_nor_strand_a_card_in_the_comparison()
    {
        Open(new CardDetailsPage());
        Tap("COMPARE");
        // A changed card arrives while the collection is open to choose a partner for the
        // comparison. The details must not come back because of it.
        Sandbox.EditPlayer(saved => saved.Player.Cards![0].Count++);
        Assert.Same(Menu.CollectionItem, Menu.CurrentItem);

        Tap("Slot 1");
        Tap("NOT COMPARE");
        // The card now has another count than when it was put into the comparison, and must still
        // be found and taken out.
        Assert.Empty(Controller.SlotsCompare);
    }

    [Fact]
    public void No_gun_s_skill_is_described_as_a_gain_of_nothing()
    {
        Open(new CardDetailsPage());
        var cells = Find<CardInfoBehaviour>().PassiveSkillCards.Cast<CardPassiveSkillWithDescription>().ToList();
        // One gun of each model is enough, and those without skills have nothing to describe.
        foreach (var gun in GameMeta.SettingsDef.Items.Where(item => GameMeta.GetRootGunSkills(item).Length > 0).DistinctBy(i => i.RootId))
        {
            CardPassiveSkillBehaviour.ShowSkills(cells, gun, cardLevel: 1);
            // The word boundary lets "10%" pass, as there is none between 1 and 0, while "0%" and
            // "0 %" fail.
            Assert.All(cells, cell => Assert.DoesNotMatch(@"\b0\s?%", cell.SkillDescriptionText.Text));
        }
    }

    public static TheoryData<string> Languages => [.. Views.Languages];

    [Theory, MemberData(nameof(Languages))]
    public void A_skill_s_description_slides_in_and_every_skill_fits_its_cell(string language)
    {
        // The language is set before the page opens, so that its texts are built in it.
        Device.Language = language;
        Messages.Initialize(Locale.CurrentCultureInfo);
        Open(new CardDetailsPage());
        var cell = (CardPassiveSkillWithDescription)Find<CardInfoBehaviour>().PassiveSkillCards[0];
        Views.Tap(cell.InfoButton);
        Settle();
        // X is 0 once the panel has slid fully into its cell.
        Assert.Equal((0, true), (cell.InfoPanel.X, cell.InfoPanel.Active));
        // The unknown mechanic is added so that the text shown for it is measured as well. One
        // cell is filled again and again, with the panel still open.
        foreach (var skill in GameMeta.SettingsDef.GunSkills.Append(new() { MechanicId = "unknown" }))
        {
            cell.Initialize(3, skill, enabled: false);
            Views.AssertTextsFit(language);
        }
    }
}
