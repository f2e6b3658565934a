/*
 * Feeds backend records into a MetaPlayer and checks both the values it ends up with and the
 * property names it announces. Most tests parse Record with Read, apply it through one of the
 * update methods and compare; the handler set up in the constructor writes each announced name to
 * told, in order. Other tests cover the rules around cards, loot and chests: levels and costs,
 * what counts as new, and when a chest is reported as opened. The card ids rely on the definitions
 * given in the constructor.
 */
using Game.Backend;
using Game.Battle.Core;
using Game.Extensions;
using Game.Shop;
using Action = System.Action;

namespace Tests.Backend;

public class PlayerModelTests : BackendTest
{
    /// <summary>
    /// Some entries are there for their edge cases: card 999901 has no definition, card 100700 has
    /// a count of 0 and is not among new_items, and equipment 2000 appears twice with different
    /// counts.
    /// </summary>
    const string Record = """
        {"id":"me","nickname":"Ann","soft":5,"hard":6,"corns":7,"level":3,"skillPoints":2,"nextBoxType":"gold","isPayer":true,
         "cards":[{"id":"100101","count":2},{"id":"100700","count":0},{"id":"999901","count":1}],
         "boxes":[{"id":"b","position":1,"type":"gold","timeLeft":9}],"skins":[{"id":"s"}],"gifts":[{"id":1}],
         "boosts":[{"id":"x","finishAt":"2026-05-04T12:00:10Z"}],"statuses":[{"id":"t"}],"progressRewards":[{"index":1}],
         "subscription":{"productId":"p"},"usedOffers":["o"],"choosedAbilities":["a"],"bullets":["r"],"choosedBullet":"r",
         "equipments":[{"id":"2000","count":3},{"id":"2000","count":9},{"id":"4000","count":1}],
         "settings":{"new_items":["100101"]},"bodySkin":"Body-A"}
        """;

    readonly MetaPlayer model = new();
    readonly List<string> told = [];

    public PlayerModelTests()
    {
        GiveDefinitions();
        // Names are kept in order and with repeats, so tests can also notice a property that is
        // announced twice.
        model.PropertyChanged += (sender, name) =>
        {
            Assert.Same(model, sender);
            told.Add(name);
        };
    }

    /// <summary>
    /// Each call parses again, so two results have equal content but share no objects; the tests of
    /// announcements depend on that.
    /// </summary>
    static Game.Meta.Player Read(string json = Record) => Json.FromJson<Game.Meta.Player>(json)!;

    /// <summary>
    /// Returns a copy, because told is cleared and filled again by the next call.
    /// </summary>
    List<string> Told(Action change)
    {
        told.Clear();
        change();
        return [.. told];
    }

    [Fact]
    public void A_load_takes_over_everything()
    {
        model.UpdateValue(Read(), byPause: false);
        Assert.Equal(("Ann", 5L, 6L, 7L, 3, 2), (model.UserName, model.Soft, model.Hard, model.Corn, model.Level, model.SkillPoints));
        // Of the two entries for 2000 the first counts, giving 3 rather than 9 or 12. No entry
        // supplies a throwable, hence 0.
        Assert.Equal((3, 0, 1), (model.AidKitCount, model.ThrowableCount, model.TrapCount));
        // The card without a definition is dropped, and IsNew follows the new_items of the
        // settings.
        Assert.Equal([("100101", true), ("100700", false)], model.Cards!.Select(c => (c.ItemId, c.IsNew)));
        Assert.Equal((BoxType.Gold, "Body-A", true), (model.NextBoxType, model.Body, model.HasAnyPurchases));
    }

    [Fact]
    public void Views_hear_what_changed_and_of_fresh_objects()
    {
        model.UpdateValue(Read(), false);
        // Amounts and texts that are equal stay silent, but lists and objects parsed afresh are
        // announced even with the same content. HasSpeedBooster comes twice because both the
        // subscription and the boosts can change it.
        Assert.Equal(
        [
            "ProgressRewards", "Cards", "Boxes", "Skins", "Subscription", "HasSpeedBooster", "Gifts",
            "Boosts", "HasSpeedBooster", "Statuses",
        ],
            Told(() => model.UpdateValue(Read(), false)));
        var record = Read();
        model.UpdateValue(record, false);
        // With the very same record applied again only the cards are announced.
        Assert.Equal(["Cards"], Told(() => model.UpdateValue(record, false)));
        // After a reset the amounts are news again although the record did not change, so views
        // get to draw them anew.
        model.ResetCurrency();
        Assert.Equal(["Cards", "Soft", "Hard", "Corn"], Told(() => model.UpdateValue(record, false)));
        // This name starts with a small letter, unlike the property; a listener that compares
        // names has to use this spelling.
        Assert.Equal(["skillPoints"], Told(() => model.SkillPoints++));
    }

    [Fact]
    public void A_first_amount_of_nothing_is_news()
    {
        // An amount never set differs from a zero that was set, so a view is told to show the
        // first 0 and not the second.
        Assert.Equal(["Soft"], Told(() => model.Soft = 0));
        Assert.Empty(Told(() => model.Soft = 0));
    }

    [Fact]
    public void A_missing_text_list_counts_as_changed()
    {
        // Null is announced, whereas a new list with equal texts is not: these lists are compared
        // by content, unlike the objects above.
        Assert.Equal(["UsedOffers", "ChoosedBullet"], Told(() => (model.UsedOffers, model.ChoosedBullet) = (null, null)));
        model.UsedOffers = ["a"];
        Assert.Empty(Told(() => model.UsedOffers = ["a"]));
        Assert.Equal(["UsedOffers"], Told(() => model.UsedOffers = ["a", "b"]));
    }

    [Fact]
    public void Back_from_a_pause_the_player_keeps_his_clothes()
    {
        model.Body = "Body-Tried";
        // The record says "Body-A", which a normal load would take over.
        model.UpdateValue(Read(), byPause: true);
        Assert.Equal("Body-Tried", model.Body);
    }

    [Fact]
    public void Only_a_spawned_chest_can_clear_the_next_one()
    {
        model.UpdateValue(Read(), false);
        // A record without a next chest leaves the known one alone. In a spawn reply, by contrast,
        // the value is always taken, and a type that cannot be recognised becomes None.
        model.UpdateValue(Read("{}"), false);
        Assert.Equal(BoxType.Gold, model.NextBoxType);
        model.UpdateValueBoxSpawn(new() { Player = Read("""{"nextBoxType":"unheard of"}""") });
        Assert.Equal(BoxType.None, model.NextBoxType);
    }

    [Fact]
    public void A_boost_ends_with_its_time()
    {
        model.Boosts = Read().Boosts;
        Assert.True(model.HasSpeedBooster);
        // One second more than the boost lasts. After that a subscription alone is enough, even
        // one without any data.
        GameEngine.GameLoop.Run(11);
        Assert.False(model.HasSpeedBooster);
        model.Subscription = new();
        Assert.True(model.HasSpeedBooster);
    }

    [Fact]
    public void An_upgraded_card_stays_in_its_slot_and_new()
    {
        model.UpdateValue(Read(), false);
        model.Cards![0].IsUsing = true;
        model.UpdateCards(new() { Player = Read("""{"soft":1,"cards":[{"id":"100102","count":0},{"id":"100701","count":9}]}""") });
        // The marks pass from 100101 to 100102, the next level of the same model. 100701 follows
        // 100700, which was neither used nor new, so its count of 9 does not make it new.
        Assert.Equal([("100102", true, true), ("100701", false, false)], model.Cards!.Select(c => (c.ItemId, c.IsUsing, c.IsNew)));
    }

    // The player has "100101", which needs 4 copies for its next level.
    [Theory]
    [InlineData(3, false, "100101", 4, true)] // now it can be upgraded
    [InlineData(4, false, "100101", 5, false)] // it could before
    [InlineData(0, true, "100101", 1, true)] // he has not looked yet
    [InlineData(0, false, "100701", 1, true)] // a model he did not have
    public void A_chest_tells_what_is_new_in_it(int before, bool wasNew, string won, int after, bool isNew)
    {
        (Loot?, BoxType)? opened = null;
        model.BoxOpened += (loot, type) => opened = (loot, type);
        model.Cards = [new() { ItemId = "100101", Count = before, IsNewCard = wasNew }];
        var loot = new Loot { Cards = [new() { ItemId = won, Count = 1 }] };
        // The reply's cards replace the old list, so it holds just the card won. With 4 copies
        // needed, going from 3 to 4 crosses the limit and marks the card, while going from 4 to 5
        // does not.
        model.UpdateValue(new Box(loot) { Player = new() { Cards = [new() { ItemId = won, Count = after }] } }, BoxType.Gold, null);
        Assert.Equal(isNew, model.Cards.Single().IsNew);
        Assert.Equal((loot, BoxType.Gold), opened);
    }

    [Fact]
    public void A_chest_without_a_player_takes_the_one_beside_it_or_none()
    {
        model.Soft = 1;
        // Neither the chest nor the third argument brings a player, so the model keeps its values;
        // below, the third argument fills in.
        model.UpdateValue(new Box(), BoxType.Gold, null);
        Assert.Equal(1, model.Soft);
        model.UpdateValue(new Box(), BoxType.Gold, new() { Soft = 8 });
        Assert.Equal(8, model.Soft);
    }

    [Fact]
    public void A_purchase_opens_a_chest_only_when_it_holds_one()
    {
        var opened = 0;
        model.BoxOpened += (_, _) => opened++;
        // Loot without a chest type does not raise the event, nor does a type without loot; both
        // are needed.
        model.UpdateValueBoxPurchase(new() { Player = Read(), Loot = new() }, BoxType.None);
        model.UpdateValueBoxPurchase(new() { Player = Read() }, BoxType.Gold);
        Assert.Equal(0, opened);
        model.UpdateValueBoxPurchase(new() { Player = Read(), Loot = new() }, BoxType.Gold);
        Assert.Equal(1, opened);
    }

    [Fact]
    public void Cards_know_their_levels_and_costs()
    {
        var basic = new Blueprint { ItemId = "100100", Count = 2 };
        // An id ending in 00 is level 0 and takes its item from 100101. The 2 copies it has meet
        // the 2 it needs, so it can be upgraded.
        Assert.Equal(("100101", 0, 2, 10, 2, true, false),
            (basic.Item!.Id, basic.Level, basic.CountCardForNextLevel, basic.CountSoftForNextLevel,
                basic.MaxLevel, basic.CanUpdate, basic.IsUnavailable));
        Assert.Equal("100102", basic.GetNextItem()!.Id);
        var last = new Blueprint { ItemId = "100102" };
        // At the last level the cost is 0 and CanUpdate is still true; only the null from
        // GetNextItem tells that no level follows.
        Assert.Equal((2, 0, true, null), (last.Level, last.CountCardForNextLevel, last.CanUpdate, last.GetNextItem()));
        var unknown = new Blueprint { ItemId = "999901" };
        // Without a definition the card must yield nulls and zeros instead of throwing, also when
        // compared with another unknown card.
        unknown.CheckIsNew([new() { ItemId = "888801" }]);
        Assert.Equal((null, null, 0, 0, 0, false),
            (unknown.Item, unknown.Token, unknown.Level, unknown.MaxLevel, unknown.CountSoftForNextLevel, unknown.IsNew));
    }

    [Fact]
    public void Loot_shows_money_first_and_the_players_own_cards()
    {
        // GetLoots takes no player; it looks up owned cards in the one of MetaManager, so the test
        // has to fill that one.
        MetaManager.Instance.MetaPlayer.Cards = [new() { ItemId = "100102" }];
        var loot = new Loot
        {
            Soft = 4,
            Cards = [new() { ItemId = "100101", Count = 3 }, new() { ItemId = "999901" }, new() { ItemId = "100701", Count = 1 }],
        };
        // The won 100101 is shown with the player's own 100102, the same model at a higher level.
        // The undefined card is left out, and a model he does not own has no Blueprint.
        Assert.Equal([(LootItemType.Soft, 4L, null), (LootItemType.Card, 3L, "100102"), (LootItemType.Card, 1L, null)],
            loot.GetLoots().Select(i => (i.LootType, i.Count, i.Blueprint?.ItemId)));
        loot.Soft = 0;
        // A Soft of 0 gets no entry, which leaves the two known cards.
        Assert.Equal(2, loot.GetLoots().Count);

        Assert.Equal(RarityToken.Common, new Formula { RootItemDefId = "100101" }.Rarity());
        Assert.Equal(RarityToken.Medkit, new Formula { RootItemDefId = "100701" }.Rarity());
    }

    /// <summary>
    /// Null means the wait has not begun; once it has, a time at or below zero means it is over.
    /// </summary>
    [Theory]
    [InlineData(null, BoxStatus.Lock)]
    [InlineData(1L, BoxStatus.Processing)]
    [InlineData(0L, BoxStatus.Unlock)]
    [InlineData(-5L, BoxStatus.Unlock)]
    public void A_chests_time_tells_its_state(long? left, BoxStatus status) =>
        Assert.Equal(status, new Game.RequestModels.BoxDef { UnlockTimeLeft = left }.Status);

    /// <summary>
    /// The second text lists the announced names in order. The model starts empty and Record fills
    /// nearly everything, so a property missing from a list is one that this reply must not touch,
    /// such as Soft when a wait is skipped.
    /// </summary>
    [Theory]
    [InlineData("chest opened", "Soft Cards Boxes HasAnyPurchases Gifts ProgressRewards")]
    [InlineData("chest spawned", "NextBoxType Boxes")]
    [InlineData("chest skipped", "Boxes Hard")]
    [InlineData("card upgraded", "Soft Cards")]
    [InlineData("purchase", "Soft Hard Corn HasAnyPurchases AidKitCount TrapCount UsedOffers Cards")]
    [InlineData("pack purchase", "Soft Hard Corn HasAnyPurchases Body Cards UsedOffers Skins")]
    public void A_reply_changes_only_what_its_request_can_change(string request, string properties)
    {
        var player = Json.FromJson<Game.Meta.Player>(Record);
        // The last arm stands for "pack purchase", so a misspelled name in the data would end up
        // there too.
        Action apply = request switch
        {
            "chest opened" => () => model.UpdateValue(new Box { Player = player }, BoxType.Gold, null),
            "chest spawned" => () => model.UpdateValueBoxSpawn(new() { Player = player }),
            "chest skipped" => () => model.UpdateValue(new BoxSkipTimeByHardDef { Player = player }),
            "card upgraded" => () => model.UpdateCards(new() { Player = player }),
            "purchase" => () => model.UpdateValue(new PurchaseResult { Player = player }),
            _ => () => model.UpdateValueBoxPurchase(new() { Player = player }, BoxType.None),
        };
        apply();
        Assert.Equal(properties, string.Join(' ', told));
    }
}
