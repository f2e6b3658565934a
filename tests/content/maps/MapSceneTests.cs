/*
 * Tests what becomes of a map design once it is laid out: its view in a gallery page, its
 * scattered trees, its loot, its picture and its loaded scene. Most tests build a small design of
 * their own through Design and then look at the blueprint, plan or picture made from it. The last
 * one loads a registered map and follows what the scene provides and takes back.
 */
using System.Numerics;
using Game.Battle.Render;
using Game.Content;
using Game.Content.Maps;
using GameEngine;
using Workbench.Gallery;

namespace Tests.Content;

public sealed class MapSceneTests : EngineTest
{
    /// <summary>
    /// The footprint of 8 by 6 is repeated as numbers in the tests below, so a change of size must
    /// be carried over to their regions and positions.
    /// </summary>
    static readonly Piece hut = new Building(8, 6, new(0xC0A080), new(0xA04030)).ToPiece();

    static MapDesign Design(Action<Site> layOut) => new(MapPlans.Tutorial, 60, Palette.Summer, Mood.Summer, layOut);

    [Fact]
    public void A_roof_vanishes_and_a_bush_turns_see_through_while_somebody_is_inside()
    {
        var page = new MapPage
        {
            Design = Design(map =>
            {
                map.At(10, 5, 30).Put(hut, 0, 0);
                map.Put(Pieces.Bush, -10, 0);
            }),
        };
        page.Open(Scene);
        MeshView roof = Scene.Find("Roof")!.Get<MeshView>()!, bush = Scene.Find("Bush")!.Get<MeshView>()!;
        (bool Roof, bool Bush) ShownFrom(float x, float z)
        {
            page.GoTo(new(x, z));
            GameLoop.Run(0.5);
            // A roof counts as shown while its shadow mode is On, and a bush while its tint is
            // fully opaque at 255.
            return (roof.Shadows == ShadowMode.On, bush.Tint.A == 255);
        }

        // The hut stands around 10,5, so 12,5 is inside it. The last position is 6 from its
        // centre, while a corner of the hut is only 5 away, so it is outside whatever the turn.
        Assert.Equal((false, true), ShownFrom(12, 5));
        Assert.Equal((true, false), ShownFrom(-10.5f, 0.5f));
        Assert.Equal((true, true), ShownFrom(10, -1));
    }

    [Fact]
    public void Nothing_is_scattered_into_rooms_doorways_roads_or_water()
    {
        var pond = Region.Blot(-15, 12, 7, 5);
        var design = Design(map =>
        {
            map.Put(hut, 10, 10);
            map.Road(RoadStyle.Dirt(map.Colors), 4, (-30, -10), (30, -10));
            map.Water(pond);
            map.Scatter(map.Everywhere, 1, [Pieces.Oak]);
        });
        var trees =
            design.Blueprint.Placements.Where(placement => placement.Piece == Pieces.Oak).Select(tree => tree.Pose.Position).ToList();

        // Without enough trees the next assertion would prove nothing, because it also passes on
        // an empty list.
        Assert.True(trees.Count > 200, $"{trees.Count} trees");
        // The third region is the way through the doors: 10.5 long, it reaches 2.25 beyond the hut
        // on both sides. The last one is the road, 4 wide. Only the position of a tree is tested,
        // so branches may hang over.
        Region[] kept = [pond, Region.Box(10, 10, 8, 6), Region.Box(10, 10, 2.5f, 10.5f), Region.Box(0, -10, 60, 4)];
        Assert.DoesNotContain(trees, tree => kept.Any(region => region.Contains(tree)));
    }

    [Fact]
    public void A_narrow_outline_keeps_the_walkable_ground_inside()
    {
        // A strip 6 wide, turned to lie along the diagonal, leaves most of the square map outside.
        // Points drawn without regard to the outline would soon miss it.
        var lane = Region.Box(0, 0, 6, 70, yaw: 45);
        var design = new MapDesign(MapPlans.Tutorial, 60, Palette.Summer, Mood.Summer, _ => { }) { Outline = lane };
        // Comes first because Assert.All passes on an empty list.
        Assert.NotEmpty(design.Plan.Loot);
        Assert.All(design.Plan.Loot, point => Assert.True(lane.Contains(point)));
    }

    [Fact]
    public void The_picture_shows_each_thing_where_it_lies_with_north_up()
    {
        const int side = 60;
        var pixels = Design(map =>
        {
            map.Water(Region.Circle(-15, 15, 8));
            map.Put(hut, 15, -15);
        }).Picture.ToPixels(side, side, Color.White);
        // With 60 pixels for 60 units, each pixel is one unit. Rows count downwards, so z is
        // subtracted: -15,15 lies in row 15, column 15, and its four bytes begin at 3660. Alpha is
        // left out.
        int StrongestChannel(int x, int z) => Enumerable.Range(0, 3).MaxBy(i => pixels[((side / 2 - z) * side + side / 2 + x) * 4 + i]);

        // Blue for the water, red for the roof and green for bare ground. The third point mirrors
        // the hut, so a picture turned upside down would fail.
        Assert.Equal((2, 0, 1), (StrongestChannel(-15, 15), StrongestChannel(15, -14), StrongestChannel(15, 15)));
    }

    [Fact]
    public void A_loaded_map_offers_its_picture_and_its_grid_and_takes_the_grid_away_again()
    {
        MapScene.Register();
        var scene = Finish(Scenes.LoadAsync("Map6"));
        GameLoop.Step();
        Assert.IsType<Sprite>(Assets.Load("MapPreview/Map6"));
        Assert.Equal((80, true), (MapManager.MapSize, Navigation.Nearest(Vector3.Zero, 10, out _)));

        // Size and grid are held statically and would outlive the scene if unloading did not clear
        // them.
        Scenes.Unload(scene);
        Assert.Equal((0, null), (MapManager.MapSize, Navigation.Grid));
    }
}
