/*
 * Serves what a client needs at start-up: the version check, sign-in and the game definitions.
 * Anonymous sign-in creates a player with NewPlayer, while the Facebook route either moves to the
 * player already linked to the account or links the current one. Both end in SignIn, which adds a
 * new token to the usual reply. The config route spares the client a download when its checksum
 * still matches.
 */
using System.Security.Cryptography;
using Game.Backend;
using LocalBackend.Definitions;
using LocalBackend.People;
using LocalBackend.Store;
using Microsoft.AspNetCore.Http;

namespace LocalBackend.Endpoints;

/// <summary>The start-up routes: version check, sign-in and game definitions.</summary>
static class StartEndpoints
{
    // Letters and digits that are hard to confuse when read aloud.
    const string CodeAlphabet = "ABCDEFGHJKLMNPQRSTUVWXYZ23456789";
    /// <summary>
    /// The alphabet has 32 characters, so seven of them give 32^7, about 34 billion codes, and a
    /// drawn code is rarely taken.
    /// </summary>
    const int CodeLength = 7;

    /// <summary>
    /// NewPlayer adds a number from 100 to 999, as in Otter512, which makes 16 * 900 = 14,400
    /// names. Nothing checks whether a name is free, so names may repeat; the id and the code
    /// identify a player.
    /// </summary>
    static readonly string[] names =
        [
            "Otter", "Badger", "Magpie", "Walrus", "Ferret", "Bison", "Puffin", "Marmot", "Raven",
            "Hedgehog", "Lynx", "Heron", "Beaver", "Weasel", "Moose", "Toad",
        ];

    public static void Map(Calls calls, PlayerStore store, GameDefinitions definitions, Accounting accounting, SocialTokens social)
    {
        // Client and backend ship together, so no version is too old.
        calls.MapPublic("GET", "/settings/check_version", _ => true);

        // There is no current player yet, so the handler opens the transaction itself. It spans
        // the check for a free code, the adding of the player and the token.
        calls.MapPublic("GET", "/auth/anonymous", _ => store.Transaction(() => SignIn(NewPlayer(store, definitions, accounting))));

        calls.MapCommand("POST", "/auth/facebook", (request, current) =>
        {
            var account = social.Redeem(Calls.Body<FacebookToken>(request).Token)
                ?? throw new Refusal(401, "SocialTokenError", "unknown token");
            // The lookup comes before the check for an existing link, so a player can sign in
            // again with the account already linked. When the account belongs to another player,
            // the client gets that one and the current player is left unchanged.
            if (store.FindBySocialId(account) is { } linked) return SignIn(linked);
            if (!string.IsNullOrEmpty(current.Player.FacebookId)) throw Refusal.WrongState("another account is linked");
            current.Player.FacebookId = account;
            return SignIn(current);
        });

        calls.MapQuery("/player/config", (request, _) =>
        {
            // The client sends the checksum of its copy in If-Match. When it is the current one,
            // the answer is 304 without a body.
            if (request.Headers.IfMatch == definitions.Checksum)
            {
                request.HttpContext.Response.StatusCode = StatusCodes.Status304NotModified;
                return null;
            }
            return new MetaDataWrapper { Meta = new() { MetaSettings = definitions.Meta, Hash = definitions.Checksum } };
        });

        calls.MapQuery("/settings", (_, _) => definitions.SettingsJson);

        Game.Auth.AuthResult SignIn(SavedPlayer saved)
        {
            var reply = accounting.Reply<Game.Auth.AuthResult>(saved);
            reply.Token = store.NewToken(saved.Player.PlayerId!);
            return reply;
        }
    }

    static SavedPlayer NewPlayer(PlayerStore store, GameDefinitions definitions, Accounting accounting)
    {
        string code;
        // Draws again until the code is free. This must stay in one transaction with the Add
        // below, or two new players could get the same code.
        do code = RandomNumberGenerator.GetString(CodeAlphabet, CodeLength); while (store.HasCode(code));
        // The starting cards are copied into new objects for each player, so that a later change
        // of a count does not reach the shared definitions.
        var goods = definitions.Player.StartsWith;
        return store.Add(new()
        {
            Player = new()
            {
                PlayerId = Guid.NewGuid().ToString("N"),
                Code = code,
                UserName = $"{names[Random.Shared.Next(names.Length)]}{Random.Shared.Next(100, 1000)}",
                CountryCode = PopulationOrigin.MachineCountry,
                VictoryPoints = definitions.Common.PlayerSpawnBoxPoints,
                Soft = goods.Soft,
                Hard = goods.Hard,
                Corn = definitions.Common.MaxPlayerCorn,
                Cards = [.. goods.Cards.Select(c => new Blueprint { ItemId = c.ItemId, Count = c.Count })],
                CreatedAt = DateTimeOffset.FromUnixTimeMilliseconds(accounting.Now).UtcDateTime,
                SuperAbilities = [goods.Ability],
                ChoosedBullet = goods.Bullet,
            },
            Consumables = new(goods.Consumables),
        });
    }
}
