/*
 * Opens a winter match and checks that exactly one snowfall exists and that it spares a point
 * under a roof but not the open lake.
 */
using System.Numerics;
using Game.Battle.Core;
using Game.Content;
using GameEngine;
using Tests.Battle;
using Workbench;

namespace Tests.Content;

public sealed class WeatherTests : HostedMatchTest
{
    [Fact]
    public void A_winter_battle_has_one_snowfall_which_stays_out_of_rooms()
    {
        Match.Open(SampleMatches.Generate(MatchMode.Classic, new() { Map = MapPlans.SiberianResort }, 1));
        var house = Scenes.AllComponents<Volume>().First(volume => volume.Object.Name == "Roof");
        var room = Vector3.Transform(house.Center, house.Object.World);
        var lake = new Vector3(6, 0, 24);
        // Accepts snow from either source, the weather or the map's own, so that a doubled
        // snowfall is caught by the Single below.
        var snowfalls = Scenes.AllComponents<Particles>()
            .Where(particles => particles.Object is { Name: "Weather" } or { Parent.Name: "Snow" })
            .ToList();

        var snow = Assert.Single(snowfalls);
        Assert.Equal((true, false), (snow.IsSheltered?.Invoke(room), snow.IsSheltered?.Invoke(lake)));
    }
}
