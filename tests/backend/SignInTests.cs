/*
 * Checks how a player is registered, remembered and signed out, and how game definitions are
 * fetched and cached. Web gives scripted answers by method and path and keeps the requests in
 * Sent, so a test can prove that something was asked, or that nothing was. The current account
 * lives in two files, and the account of a player who is left is kept under a key with his id.
 * Finish runs a task to its end and throws what the task threw.
 */
using Game.Backend;
using Game.Storage;
using GameEngine;

namespace Tests.Backend;

public class SignInTests : BackendTest
{
    static AuthorizationManager Manager => AuthorizationManager.Instance;

    [Fact]
    public void The_first_start_makes_a_player_and_later_ones_keep_him()
    {
        Web.Answer("GET /auth/anonymous", """{"player":{"id":"me","fbId":""},"token":"secret"}""");
        var account = Finish(Manager.AuthorizeAsync(false));
        Assert.Equal(("me", "secret", Account.Type.Default), (account.Id, account.Token, account.AccountType));
        // The stored account answers the second call, which is why only one request was sent.
        Assert.Equal("secret", Finish(Manager.AuthorizeAsync(false)).Token);
        Assert.Single(Web.Sent);
        Assert.False(Manager.HasConnectedAccount);

        // Forgetting the account forces a new registration, this time of a player with a Facebook
        // id, who counts as connected.
        Manager.CurrentAccount = null;
        Web.Answer("GET /auth/anonymous", """{"player":{"id":"me","fbId":"7"},"token":"secret"}""");
        Finish(Manager.AuthorizeAsync(false));
        Assert.True(Manager.HasConnectedAccount);
        // The second request may not repeat the address of the first. It ends in a device id of
        // twelve hex digits, such as 0a1b2c3d4e5f.
        Assert.NotEqual(Web.Sent[0].Url, Web.Sent[1].Url);
        Assert.Matches("[?]deviceId=[0-9a-f]{12}$", Web.Sent[1].Url);
    }

    /// <summary>
    /// Each of the two files is damaged in turn while the other stays whole.
    /// </summary>
    [Theory]
    [InlineData("preferences.json", "cut"), InlineData("preferences.json", "garbled"), InlineData("preferences.json", "deleted")]
    [InlineData("account", "cut"), InlineData("account", "garbled"), InlineData("account", "deleted")]
    public void The_account_survives_damage_to_either_of_its_copies(string name, string damage)
    {
        Manager.CurrentAccount = new(Account.Type.Default, "me", "secret");
        var file = Path.Join(DataFolder.Path, name);
        var text = File.ReadAllText(file);
        // "cut" drops the last three characters. "garbled" changes one letter and keeps the
        // length, so the text may still be readable and the damage must be noticed in another way.
        if (damage == "deleted") File.Delete(file);
        else File.WriteAllText(file, damage == "cut" ? text[..^3] : text.Replace("secret", "sacret"));
        // The preferences are read again from disk, as on a new start, or the copy in memory would
        // hide the damage.
        Preferences.Load();

        Assert.Equal("secret", Finish(Manager.AuthorizeAsync(false)).Token);
        Assert.Empty(Web.Sent);
        // Signing in also repairs the damaged file from the whole one, without asking the server.
        Assert.Contains("secret", File.ReadAllText(file));
    }

    /// <summary>
    /// An answer of 200 is not enough: an empty body, a record without player or token and a page
    /// of HTML must fail like a 500 does.
    /// </summary>
    [Theory]
    [InlineData("", 500)]
    [InlineData("", 200)]
    [InlineData("{}", 200)]
    [InlineData("<html>", 200)]
    public void A_failed_registration_stores_nobody(string body, int status)
    {
        Web.Answer("GET /auth/anonymous", body, status);
        Assert.ThrowsAny<Exception>(() => Finish(Manager.AuthorizeAsync(false)));
        Assert.False(Manager.Authorized);
    }

    /// <summary>
    /// Being turned away takes both the status 400 and the text AuthFail. Another 400, or a 401
    /// with "authfail", leaves the player signed in.
    /// </summary>
    [Theory]
    [InlineData("HTTP/1.1 400 AuthFail", 400, false)]
    [InlineData("HTTP/1.1 400 Bad Request", 400, true)]
    [InlineData("HTTP/1.1 401 authfail", 401, true)]
    public void Only_a_player_who_is_turned_away_is_signed_out(string line, int status, bool staysIn)
    {
        Manager.CurrentAccount = new(Account.Type.Default, "me", "secret");
        // The handler writes the whole status line itself, since the wording after the number
        // decides the case.
        Web["GET /player/"] = request =>
        {
            request.Outcome = line;
            return (status, "");
        };
        Web.KeepsOutcome = true;
        // The caller gets the error with its code in each case, whether the player is signed out
        // or not.
        Assert.Equal(status, Assert.Throws<HttpException>(() => Finish(MetaManager.Instance.InitializeAsync(null, false))).Code);
        Assert.Equal(staysIn, Manager.Authorized);
        // His token is the only way back to him.
        if (!staysIn) Assert.Contains("secret", Preferences.GetText("velk_account_key.me"));
    }

    [Fact]
    public void Signing_in_as_somebody_else_keeps_the_way_back()
    {
        Manager.CurrentAccount = new(Account.Type.Default, "me", "old");
        // The same player with a new token is no change of player, so nothing is put aside.
        Manager.UpdateAccount(new() { Player = new() { PlayerId = "me" }, Token = "secret" });
        Assert.False(Preferences.Has("velk_account_key.me"));
        Manager.UpdateAccount(new() { Player = new() { PlayerId = "other", FacebookId = "f" }, Token = "new" });
        Assert.Equal("new", Manager.CurrentAccount!.Token);
        // What is kept is the latest token of the player who was left, "secret", and not the "old"
        // one he began with.
        Assert.Contains("secret", Preferences.GetText("velk_account_key.me"));
    }

    [Fact]
    public void Definitions_are_fetched_once_and_then_asked_about()
    {
        const string call = "GET /player/config";
        Web.Answer(call, """{"config":{"data":{"items2":[{"id":"100101"}],"common":{"rare_card_power":1}},"checksum":"ab"}}""");
        Finish(Game.Meta.MetaSettings.InitializeAsync(new(), false));
        Assert.DoesNotContain(Web.Sent[0].Headers, h => h.Name == "if-match");

        // A 304 has no body: the definitions and the hash of the first answer must stay in use,
        // and the player handed in comes back.
        Web.Answer(call, "", 304);
        Assert.Equal("me", Finish(Game.Meta.MetaSettings.InitializeAsync(new() { Id = "me" }, false)).Id);
        Assert.Contains(("if-match", "ab"), Web.Sent[1].Headers);
        Assert.Equal(("100101", "ab"), (Game.Meta.MetaSettings.Settings!.Items.Single().Id, Game.Meta.MetaSettings.Hash));
        Assert.Equal("100101", PrefsStorage.Instance.MetaSettings!.Items.Single().Id);

        // An answer without data must not bring its checksum along. With "cd" stored beside the
        // old definitions, the next request would claim to hold a version that never arrived.
        Web.Answer(call, """{"config":{"checksum":"cd"}}""");
        Finish(Game.Meta.MetaSettings.InitializeAsync(new(), false));
        Assert.Equal("ab", Game.Meta.MetaSettings.Hash);
    }

    /// <summary>
    /// A rare card power of 0 makes readable definitions as useless as damaged text.
    /// </summary>
    [Theory]
    [InlineData("""{"common":{"rare_card_power":0}}""")]
    [InlineData("{ damaged")]
    public void Definitions_that_are_no_good_are_fetched_anew(string stored)
    {
        Preferences.SetText("velk_settings_metaDef", stored);
        PrefsStorage.Instance.SettingsHash = "ab";
        Web.Answer("GET /player/config", "{}");
        Finish(Game.Meta.MetaSettings.InitializeAsync(new(), false));
        // The stored hash "ab" must not be sent, as a 304 in reply would leave the game without
        // usable definitions.
        Assert.DoesNotContain(Web.Sent[0].Headers, h => h.Name == "if-match");
    }
}
