/*
 * Raises one weapon card by a level in exchange for copies of it and soft currency. The single
 * route finds the card, checks level, copies and currency, and only then changes the player, so a
 * refusal leaves the cards and the balance as they were.
 */
using Game.Backend;
using Game.Meta;
using LocalBackend.Definitions;

namespace LocalBackend.Endpoints;

/// <summary>The route that creates and upgrades weapon cards.</summary>
static class CardEndpoints
{
    public static void Map(Calls calls, GameDefinitions definitions, Accounting accounting) =>
        calls.MapCommand("GET", "/player/card/{id}/upgrade", (request, me) =>
        {
            // The id holds the level, so a repeated request finds no card and charges nothing.
            var (id, player) = ((string)request.RouteValues["id"]!, me.Player);
            var index = player.Cards!.FindIndex(card => card.ItemId == id);
            if (index < 0 || definitions.Settings.RarityTokens.GetToken(id) is not { } model) throw Refusal.NotFound("no such card");
            if (model.PlayerLevelAvailable > definitions.LevelAt(player.Experience)) throw Refusal.WrongState("not open at this level");

            // The level is what follows the fixed-length token in the id: a suffix of "03" gives 3
            // + 1 = 4, written back below as "04".
            var level = int.Parse(id[TokenTypeExtensions.IdTokenLength..]) + 1;
            var steps = definitions.Settings.RarityPatterns.GetRarityPattern(model.Rarity);
            // A level without a step yields 0, and 0 copies is how the last level is recognized.
            var (copies, soft) = (steps.CardsSteps.GetValueOrDefault(level), steps.SoftSteps.GetValueOrDefault(level));
            if (copies == 0) throw Refusal.WrongState("already at the last level");
            if (player.Cards[index].Count < copies) throw Refusal.NotEnough("copies");
            if (player.Soft < soft) throw Refusal.NotEnough("soft currency");

            player.Soft -= soft;
            // The card keeps its place in the list, even when no copies remain.
            player.Cards[index] = new()
            {
                ItemId = $"{id[..TokenTypeExtensions.IdTokenLength]}{level:00}", Count = player.Cards[index].Count - copies,
            };
            return accounting.Reply<AuthResult>(me);
        });
}
