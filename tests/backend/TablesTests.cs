/*
 * Checks the tables that turn the texts and ids of the backend into enums and back, and two small
 * records that go with them. The readers differ in how they take unknown input: chest kinds fall
 * back to None, while rarities and models throw. The tests need no server and no game loop.
 */
using Game.Backend;

namespace Tests.Backend;

public class TablesTests
{
    /// <summary>
    /// Reading respects case, so "Bronze" is as unknown as null. None has no key, and asking for
    /// one throws.
    /// </summary>
    [Theory]
    [InlineData("bronze", BoxType.Bronze)]
    [InlineData("store_common", BoxType.Common)]
    [InlineData("fortune3", BoxType.Fortune3)]
    [InlineData("Bronze", BoxType.None)]
    [InlineData(null, BoxType.None)]
    public void Chest_kinds_are_read_exactly_and_forgivingly(string? text, BoxType type)
    {
        Assert.Equal(type, BoxTypeExtensions.GetBoxTypeFromString(text));
        if (type != BoxType.None) Assert.Equal(text, type.GetKeyString());
        else Assert.ThrowsAny<Exception>(() => type.GetKeyString());
    }

    [Fact]
    public void Rarities_are_read_exactly_or_not_at_all()
    {
        Assert.Equal(RarityToken.Legendary, RarityTokenExtensions.GetRarityItemFromString("legendary"));
        Assert.ThrowsAny<Exception>(() => RarityTokenExtensions.GetRarityItemFromString("Legendary"));
        // Enum.GetValues goes by numeric value, so this is the level of each rarity in that order,
        // with 0 for the first two and the last.
        Assert.Equal([0, 0, 1, 2, 3, 0], Enum.GetValues<RarityToken>().Select(r => r.GetLevel()));
    }

    [Theory]
    [InlineData("102907", TokenType.Machinegun4, WeaponTypes.Machinegun)]
    [InlineData("1007", TokenType.Smg1, WeaponTypes.Smg)]
    [InlineData("102001", TokenType.Pistol5, WeaponTypes.Pistol)]
    [InlineData("", TokenType.None, WeaponTypes.All)]
    public void Models_are_known_by_their_ids(string id, TokenType type, WeaponTypes kind)
    {
        Assert.Equal(type, TokenTypeExtensions.GetCardTypeFromString(id));
        Assert.Equal(kind, type.GetWeaponType());
        // The first four characters name the model and "01" makes the root: "102907" gives
        // "102901" and "1007" gives "100701".
        if (id != "") Assert.Equal(id[..4] + "01", type.GetRootId());
    }

    /// <summary>
    /// Only the empty id is forgiven as None. One that is too short or has no model throws.
    /// </summary>
    [Theory]
    [InlineData("100")]
    [InlineData("1031")]
    [InlineData("2000")]
    public void An_unknown_model_is_an_error(string id) => Assert.ThrowsAny<Exception>(() => TokenTypeExtensions.GetCardTypeFromString(id));

    [Fact]
    public void Every_model_has_a_basic_card()
    {
        var cards = TokenTypeExtensions.GetAllRootBlueprints();
        // Reading each id back and dropping duplicates proves that 30 different models are
        // covered, not just that there are many cards.
        Assert.Equal(30, cards.Select(c => TokenTypeExtensions.GetCardTypeFromString(c.ItemId)).Distinct().Count());
        Assert.Equal(["100100", "100700"], cards.Take(2).Select(c => c.ItemId));
        Assert.All(cards, card => Assert.True(card.IsBasic && card.Count == 0));
        // Basic ids such as "100100" end in "00", but "1000" ends so too and is not basic.
        Assert.False(new Blueprint { ItemId = "1000" }.IsBasic);
    }

    [Fact]
    public void A_card_tells_only_real_changes_of_being_new()
    {
        var told = 0;
        var card = new Blueprint();
        card.UpdatedNewStatus += () => told++;
        // A card starts as not new, so this sets what is already there and tells nobody. Only the
        // first change to true counts.
        card.IsNew = false;
        card.IsNew = true;
        card.IsNew = true;
        Assert.Equal(1, told);
    }

    [Fact]
    public void Empty_slots_travel_as_signs()
    {
        var prefs = new RemotePrefs();
        Assert.Equal([null, null, null, null], prefs.SlotsIds);
        prefs.SlotsIds = [null, "a", null, null];
        // A null slot is written as "#" and turned back into null on reading, so the four places
        // keep their order.
        Assert.Equal(["#", "a", "#", "#"], prefs.SlotTokens!);
        var read = Json.FromJson<RemotePrefs>(Json.AsJson(prefs))!;
        Assert.Equal([null, "a", null, null], read.SlotsIds);
        Assert.DoesNotContain("previous_Level", Json.AsJsonString(prefs));
    }
}
