/*
 * Pins how the skin names stored for a player become what is drawn. ActorSkin.From turns a
 * HiveActor's names into a skin, or null if they are unusable, and RenderPlayerSkin.ToOutfit turns
 * that into an Outfit. AsSprite and AsMaterials, which take a single name apart, are tested by
 * themselves, as is the lookup of ability ids.
 */
using Game.Battle.Core;
using Game.Battle.Render;
using Game.Content;
using Game.Loadout;

namespace Tests.Loadout;

public class ActorSkinTests
{
    /// <summary>
    /// "$" parts the head from the beard and ":" parts sprite from material, which gives the sprite
    /// Head2aBeard2c and the materials Head2 and Beard.
    /// </summary>
    const string Bearded = "Head-Head2a:Head2$Beard2c:Beard";

    [Theory]
    [InlineData("spray", "Spray-Spray12", "Spray12", "2")]
    [InlineData("head", "Head-Head3a:Head3$null:null", "Head3a", "Head3")]
    [InlineData("head", Bearded, "Head2aBeard2c", "Head2,Beard")]
    [InlineData("body", "Body-Shirt:Shirt3", "Shirt3", "Shirt3")]
    [InlineData("body", "Body-Shirt3", "3", "3")]
    [InlineData("backpack", "Backpack-BackpackRed:Backpack1", "BackpackRed", "Backpack1")]
    [InlineData("suit", "Suit-Suit3:True", "Suit3", "True")]
    [InlineData("suit", "Empty", null, "")]
    public void A_skin_name_gives_its_sprite_and_its_materials(string type, string name, string? sprite, string materials)
    {
        Assert.Equal(sprite, ActorSkin.AsSprite(type, name));
        Assert.Equal(materials, string.Join(',', ActorSkin.AsMaterials(type, name)!));
    }

    /// <summary>
    /// The suit's flag is read without regard to case, so "fAlSe" passes and "Maybe" does not. An
    /// unknown head is accepted at this stage.
    /// </summary>
    [Theory]
    [InlineData(null, null, false), InlineData(Bearded, "Suit-Suit3:Maybe", false)]
    [InlineData(Bearded, "Empty", true), InlineData("nonsense", "Suit-Suit3:fAlSe", true)]
    public void Only_a_missing_head_or_a_bad_suit_flag_spoils_an_outfit(string? head, string? suit, bool isValid) =>
        Assert.Equal(isValid, ActorSkin.From(new HiveActor { HeadSkin = head, SuitSkin = suit }) != null);

    [Fact]
    public void An_outfit_takes_body_and_legs_by_material_and_falls_back_on_what_is_unknown()
    {
        var suit = Outfits.Of(OutfitSlot.Suit)[1].Name;
        // Body and legs are the same in every case: Shirt3 and Legs2 are the parts after the
        // colon, not the sprite names before it.
        Outfit Dress(string head, string? suitName = "Empty", string? backpack = "Backpack-BackpackWithout:Backpack1") =>
            RenderPlayerSkin.ToOutfit(ActorSkin.From(new HiveActor
            {
                HeadSkin = head, BodySkin = "Body-Shirt:Shirt3", LegsSkin = "Legs-Legs1:Legs2", SuitSkin = suitName,
                BackpackSkin = backpack,
            })!);

        Assert.Equal(new("Head2a", "Beard2c", "Shirt3", "Legs2"), Dress(Bearded));
        // One unknown half spoils the pair: the known head goes along with the unknown beard.
        Assert.Equal(new(null, null, "Shirt3", "Legs2"), Dress("Head-Head2a:Head2$Antlers:Horn"));
        Assert.Equal(Dress(Bearded) with { Suit = suit, SuitShowsHead = false }, Dress(Bearded, $"Suit-{suit}:False"));
        Assert.Equal(Outfit.Default, Dress(Bearded, "Suit-Unknown:False", backpack: null));
    }

    /// <summary>
    /// Nothing is trimmed or guessed: a leading blank, an unknown id and null all give None.
    /// </summary>
    [Theory]
    [InlineData("103", SuperAbilityType.Invisibility), InlineData("100", SuperAbilityType.Flamethrower)]
    [InlineData("105", SuperAbilityType.None), InlineData(" 100", SuperAbilityType.None), InlineData(null, SuperAbilityType.None)]
    public void Ability_ids_are_looked_up_exactly(string? id, SuperAbilityType type) =>
        Assert.Equal(type, SuperAbilityExtensions.GetTypeFromId(id));
}
