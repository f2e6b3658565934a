/*
 * Lists the skins and sells one by name, either for an advert or for its soft and hard prices,
 * with the wardrobe deciding whether the player can still receive it.
 */
using Game.Loadout;
using Game.Meta;
using LocalBackend.Definitions;

namespace LocalBackend.Endpoints;

/// <summary>The routes that list and sell skins.</summary>
static class SkinEndpoints
{
    public static void Map(Calls calls, GameDefinitions definitions, Accounting accounting)
    {
        calls.MapQuery("/skin", (_, _) => new SkinsWrapper { Skins = Array.ConvertAll(definitions.Skins, skin => skin.ToRecord()) });

        calls.MapCommand("POST", "/skin/buy/{name}", (request, me) =>
        {
            var skin = definitions.FindSkin((string)request.RouteValues["name"]!) ?? throw Refusal.NotFound("no such skin");
            // A skin tied to a season goes on sale only after that season: while season 3 runs,
            // one of season 2 can be bought and one of season 3 cannot. Season 0 means no such
            // tie.
            if (skin.IsFree || skin.Pack || skin.Season != 0 && skin.Season >= me.Season.Number) throw Refusal.WrongState("not on sale");
            if (!new Wardrobe(definitions, me.Player).Grant(skin.Name)) throw Refusal.WrongState("already owned");

            if (request.Query["isForAd"] == "true")
            {
                if (skin.Ads <= 0) throw Refusal.WrongState("not given for adverts");
            }
            else
            {
                // A missing price counts as zero: comparing with null is false, so nothing is
                // refused, and ?? 0 charges nothing. A skin with both prices costs both.
                if (me.Player.Soft < skin.Soft) throw Refusal.NotEnough("soft currency");
                me.Player.Soft -= skin.Soft ?? 0;
                accounting.Pay(me, skin.Hard ?? 0);
            }
            return accounting.Reply<AuthResult>(me);
        });
    }
}
