/*
 * Tests the skin catalogue and the wardrobe against scripted web replies, without any screen. Load
 * sets the reply for the catalogue and then lets the manager fetch it, in that order. The tests
 * then ask which skins are listed and wearable, and how an outfit sent by the server is treated.
 */
using Game.Backend;
using Game.Loadout;
using Tests.Backend;

namespace Tests.Loadout;

public class SkinsManagerTests : BackendTest
{
    static SkinsManager Skins => SkinsManager.Instance;

    static MetaPlayer Player => MetaManager.Instance.MetaPlayer;

    /// <summary>
    /// A null cost means free, while a cost of 0 is still a price: "cheap" costs 0 and may not be
    /// worn unowned.
    /// </summary>
    static Skin Record(string name, int? cost = null, bool? available = null, int season = 0, string? currency = null) => new(name, name)
    {
        RawType = "body", Version = 2, Price = cost, AvailableFlag = available, Season = season, RawCurrency = currency,
    };

    void Load(params Skin[] skins)
    {
        Web.Answer("GET /skin", Json.AsJsonString(new SkinsWrapper { Skins = skins }));
        Finish(Skins.InitializeAsync(false));
    }

    [Fact]
    public void The_wardrobe_lists_wearable_skins_first_and_locked_ones_last()
    {
        // The player owns only "legacy". Its version 1 record names "successor" in the comment, so
        // that newer skin counts as owned and is wearable.
        Player.Skins = [new("1", "legacy")];
        Load(
            Record("pack", 5, available: false, season: int.MaxValue, currency: "real"),
            Record("hidden", 5, available: false),
            Record("dear", 9), Record("cheap", 0), Record("successor", 0), Record("free"), Record("also free"),
            new("0", "legacy") { Version = 1, Comment = "successor" },
            new("0", "unknown version") { Version = 3 });

        // Free and owned skins come first, then those for sale by price, then the locked pack. The
        // unavailable "hidden" and the record of version 3 are left out.
        Assert.Equal(["free", "also free", "successor", "cheap", "dear", "pack"], Skins.Available.Select(skin => skin.RawName));
        Assert.Equal(["free", "successor", "Empty"], ((string[])["free", "successor", "cheap", "hidden", "Empty"]).Where(Skins.CanApply));
    }

    [Fact]
    public void A_reply_without_skins_fails_and_a_loaded_catalogue_is_not_asked_for_again()
    {
        Web.Answer("GET /skin", "{}");
        Assert.Throws<InvalidDataException>(() => Finish(Skins.InitializeAsync(false)));
        // With no catalogue loaded there is nothing to judge by, so a name is not refused.
        Assert.True(Skins.CanApply("anything"));

        Load();
        Load(Record("late"));
        // The failed load is asked for again, the good but empty one is not. The reply with "late"
        // is therefore never fetched.
        Assert.Equal(["GET /skin?version=1", "GET /skin?version=1"], Web.Calls);
        Assert.False(Skins.CanApply("late"));
    }

    [Fact]
    public void A_refused_outfit_gives_way_to_the_default_one_and_is_saved_once_even_when_that_is_refused_too()
    {
        Load();
        PlayerPreferencesManager.Instance.PlayerRemoteProps.UpdateSettings(new());
        // The catalogue is empty, so the default outfit in this reply is refused as well.
        // Answering that with another save would go round in a loop.
        Web.Answer("PUT /player", Json.AsJsonString(new Game.Meta.AuthResult { Player = SkinsManager.DefaultOutfit }));

        Player.UpdateCustomization(new() { Body = "Body-Shirt:Gone" }, fromServer: true);
        GameEngine.GameLoop.Run(1);

        Assert.Equal(SkinsManager.DefaultBody, Player.Body);
        Assert.Single(Web.Calls, "PUT /player");
    }

    [Fact]
    public void An_outfit_from_the_server_waits_for_the_end_of_a_try_on()
    {
        // Save opens the try-on and ReturnToDefault closes it. The head sent in between is held
        // back and becomes the one to return to.
        SkinWardrobe.Save();
        SkinWardrobe.DressPlayer(Player, SkinType.Head, "tried");
        Player.UpdateCustomization(new() { Head = "sent" }, fromServer: true);
        Assert.Equal("tried", Player.Head);
        SkinWardrobe.ReturnToDefault();
        Assert.Equal("sent", Player.Head);
    }
}
