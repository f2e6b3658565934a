/*
 * Registers a route that lists the buildings and one that collects from a building. A building's
 * stock is not stored: both routes compute it from the clock and the player's ProducingSince entry
 * for that building. Collecting therefore adds the currency and then moves that entry forward,
 * which is what empties the building.
 */
using System.Globalization;
using Game.Backend;
using Game.Meta;
using LocalBackend.Definitions;
using LocalBackend.Store;

namespace LocalBackend.Endpoints;

/// <summary>The routes of the town's buildings, which produce currency over real time.</summary>
static class TownEndpoints
{
    public static void Map(Calls calls, GameDefinitions definitions, Accounting accounting)
    {
        calls.MapQuery("/builds", (_, me) => new BuildsWrapper
        {
            Builds = [.. definitions.Town.Buildings.Select(building => new BuildDef
            {
                Id = building.Id,
                CreatedAt = Text(me.Player.CreatedAt),
                LastCollectAt = Text(DateTimeOffset.FromUnixTimeMilliseconds(Since(me, building)).UtcDateTime),
                ResourceType = building.Makes,
                Amount = building.Amount,
                Period = building.PeriodMs,
                MaxAmount = building.Holds,
                Count = Stock(me, building),
            })],
        });

        calls.MapCommand("GET", "/builds/collect/{id:int}", (request, me) =>
        {
            var id = int.Parse((string)request.RouteValues["id"]!, CultureInfo.InvariantCulture);
            var building = Array.Find(definitions.Town.Buildings, b => b.Id == id) ?? throw Refusal.NotFound("no such building");
            var stock = Stock(me, building);
            // Tested before the stock, so a full barn is reported even when nothing has grown. It
            // also keeps the room computed below above zero; otherwise a player over the limit
            // would lose corn by collecting.
            if (building.Makes == "corn" && me.Player.Corn >= definitions.Common.MaxPlayerCorn)
                throw Refusal.WrongState("the barn is full");
            if (stock == 0) throw Refusal.WrongState("nothing is ready");
            var taken = building.Makes == "corn" ? (int)Math.Min(stock, definitions.Common.MaxPlayerCorn - me.Player.Corn) : stock;
            switch (building.Makes)
            {
                case "soft": me.Player.Soft += taken; break;
                case "hard": me.Player.Hard += taken; break;
                default: me.Player.Corn += taken; break;
            }
            // What has begun to grow goes on growing; a full store began to wait.
            var begun = stock < building.Holds ? (accounting.Now - Since(me, building)) % building.PeriodMs : 0;
            // Food that does not fit stays in the building, as the periods that it took to grow.
            var periodsLeft = (long)(stock - taken) / building.Amount;
            // Example: a period of 1000 ms makes 10, and 3500 ms have passed, so stock is 30 and
            // begun is 500. With room for 20 corn, one period is left and the new start is now -
            // 1500, which gives a stock of 10 at once.
            me.ProducingSince[building.Id] = accounting.Now - begun - periodsLeft * building.PeriodMs;
            return accounting.Reply<AuthResult>(me);
        });

        static long Since(SavedPlayer me, BuildingEntry building) => me.ProducingSince[building.Id];

        // Only whole periods count, as the division is between integers. The lower bound of 0
        // covers a start that lies after the present time.
        int Stock(SavedPlayer me, BuildingEntry building) =>
            (int)Math.Clamp((accounting.Now - Since(me, building)) / building.PeriodMs * building.Amount, 0, building.Holds);

        static string Text(DateTime utc) => DateTime.SpecifyKind(utc, DateTimeKind.Utc).ToString("O", CultureInfo.InvariantCulture);
    }
}
