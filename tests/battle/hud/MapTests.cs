/*
 * Checks the minimap, the big map and the zone widget by where things end up on the screen.
 * Positions are turned from the screen back into points of the world, or the other way round, so
 * the scrolling and scaling of the map are tested along with the markers. After a change the game
 * loop has to run, since the arrow and the map move over time.
 */
using System.Numerics;
using Game.Battle.Core;
using Game.Battle.Hud;
using Game.Battle.Render;
using Game.Battle.Server;
using Game.Ui;
using GameEngine;

namespace Tests.Battle.Hud;

public class MapTests : NoticesTest
{
    PlayerMapLayout Map => Page.Map;

    /// <summary>The point of the world over which the player's arrow is drawn.</summary>
    Vector2 ArrowPoint =>
        Map.MapImageRoot.TryToLocal(Map.PlayerIndicator.ToScreen(default), out var local) ? MapSpace.ToMap(local) : default;

    [Fact]
    public void The_arrow_follows_the_player_on_the_minimap_and_on_the_big_map()
    {
        Open();
        var names = new Element();
        Map.Construct(null, names);
        (Page.Player.Position, Page.Player.Yaw) = (new(40, 0, -25), 90);
        GameLoop.Run(1);
        // After one second the arrow is only part of the way to 40: it glides and does not jump.
        Assert.InRange(ArrowPoint.X, 20, 30);
        GameLoop.Run(7, 0.1);
        Assert.True(Vector2.Distance(new(40, -25), ArrowPoint) < 0.1f);
        // The angle on the map turns the opposite way to the yaw of the world.
        Assert.Equal(-90, Map.PlayerIndicator.Angle, 0.5f);

        Views.Tap("Minimap");
        GameLoop.Run(0.3);
        Assert.Equal((true, Vector2.Zero, 1f), (names.ActiveInTree, Map.MapImageRoot.AnchoredPosition, Views.OpacityOf(Map.MapRoot)));
        Assert.True(Vector2.Distance(new(40, -25), ArrowPoint) < 0.1f);

        Views.Tap("Big map");
        GameLoop.Run(0.3);
        Assert.Equal((false, 1f, 1f), (names.ActiveInTree, Map.MapRoot.Scale, Views.OpacityOf(Map.MapRoot)));
        // On the minimap the map moves under the arrow, which stays in the middle of the button.
        Assert.True(Vector2.Distance(Map.MiniMapButton.ToScreen(Map.MiniMapButton.Center), Map.PlayerIndicator.ToScreen(default)) < 0.1f);
        Assert.True(Vector2.Distance(new(40, -25), ArrowPoint) < 0.1f);
    }

    [Fact]
    public void Keys_open_and_close_the_big_map_but_not_while_it_moves()
    {
        Open();
        ((Element)Map.Object).TakesEveryPress = true; // as all controls of the HUD do
        (KeyCode Key, double Pause, bool IsOpen)[] presses =
        [
            (KeyCode.Escape, 0.3, false), (KeyCode.M, 0.05, true), (KeyCode.M, 0.3, true), (KeyCode.M, 0.05, false),
            (KeyCode.M, 0.3, false), (KeyCode.M, 0.3, true), (KeyCode.Escape, 0.3, false),
        ];
        // A pause of 0.05 seconds ends while the map still moves, so the M after it is ignored and
        // the state stays as it was. After 0.3 seconds the movement is over and M works again.
        foreach (var (key, pause, isOpen) in presses)
        {
            Views.Keys.Tap(key);
            GameLoop.Run(pause);
            Assert.Equal(isOpen, Map.IsBigMapOpened);
        }
    }

    [Fact]
    public void The_big_map_leaves_the_countdown_and_the_middle_of_the_window_in_sight()
    {
        Open();
        // The countdown exists only once it has a time, so this comes before the check of its
        // place.
        Page.Zone.SetTimerTime(9000, isReadyShrink: false);
        Views.Tap("Minimap");
        GameLoop.Run(0.3);
        Assert.True(Map.IsBigMapOpened);
        // Null means that no element takes a press there, so the map covers neither point.
        Assert.Null(Interface.ElementAt(Page.Zone.Countdown.ToScreen(Page.Zone.Countdown.Corner)));
        Assert.Null(Interface.ElementAt(new Vector2(Screen.Width, Screen.Height) / 2));
    }

    [Fact]
    public void The_minimap_of_a_small_map_shows_more_than_the_window_and_its_markers_keep_their_size()
    {
        Open(MatchMode.DeathMatch);
        Map.AddChestPlace(1, new(25, 0, 0));
        // One chest is added before this call and one after it, and both must have a marker.
        Map.Construct(null, null);
        Map.AddChestPlace(2, new(-25, 0, 0));
        GameLoop.Step();
        Element[] markers = [.. Views.Shown<Element>().Where(element => element.Name == "Marker")];
        Assert.Equal(2, markers.Length);
        Assert.All(markers, marker =>
        {
            Assert.NotNull(Interface.ElementAt(marker.ToScreen(marker.Center))); // only the minimap takes a press
            // One unit of the marker measures one interface unit on the screen, so the scale of
            // the map does not reach it.
            Assert.Equal(Interface.PixelsPerUnit, Vector2.Distance(marker.ToScreen(default), marker.ToScreen(Vector2.UnitX)), 0.01f);
        });
    }

    [Theory]
    [InlineData(MatchMode.Classic, true), InlineData(MatchMode.DeathMatch, false)]
    public void A_death_match_shows_the_way_to_the_zone_only_in_the_widget(MatchMode mode, bool isOnMap)
    {
        Open(mode);
        Map.UpdateIndicatorDirection(true, 30);
        Page.Zone.UpdateIndicatorDirection(true, 30);
        Assert.Equal((isOnMap, true), (Map.ZoneArrow.ActiveInTree, Page.Zone.ZoneArrow.ActiveInTree));
    }

    [Fact]
    public void The_zone_is_drawn_where_it_is_with_the_land_outside_tinted()
    {
        Open();
        // Near the zone's edge, so that the minimap shows land on both sides of it.
        Page.Player.Position = new(50, 0, 60);
        Map.Construct(null, null);
        Map.UpdateOuterZoneTransform(new(30, 0, 40), 25);
        GameLoop.Step();
        using var renderer = new InterfaceRenderer();
        using var picture = SkiaSharp.SKBitmap.FromImage(renderer.Snapshot(Screen.Width, Screen.Height, Color.Black));
        byte GreenAt(float x, float z)
        {
            // Converts metres of the world into the 1024 units of the map picture.
            var pixel = Map.MapImageRoot.ToScreen(new Vector2(x, z) * 1024 / MapManager.MapSize);
            // The screen counts y from the bottom, the bitmap its rows from the top.
            return picture.GetPixel((int)pixel.X, Screen.Height - (int)pixel.Y).Green;
        }
        // The zone has its centre at 30, 40 and a radius of 25. The point 35, 45 is about 7 away
        // and untinted, while the two others are about 35 away and outside.
        Assert.Equal(255, GreenAt(35, 45));
        Assert.All([GreenAt(65, 45), GreenAt(35, 75)], green => Assert.InRange(green, 150, 220));
    }

    [Theory]
    [InlineData(MatchMode.Duo, false), InlineData(MatchMode.DeathMatch, true)]
    public void Only_a_death_match_shows_an_ally_in_the_colour_of_the_side(MatchMode mode, bool hasSides)
    {
        Open(mode);
        var ally = HiveMemory.Hive.GetAllies(1)![0];
        Map.InitializeAllyIndicator(ally.Identity, Page.Player);
        var marker = (Image)Map.MapImageRoot.Find("Ally")!;
        // Without sides an ally has the common ally colour.
        Assert.Equal(hasSides ? AssetsStorage.RedTeamColor : HudStyle.Ally, marker.Color);
    }

    [Fact]
    public void The_countdown_appears_with_its_first_time_and_shows_whole_seconds()
    {
        Open();
        Assert.Null(Views.TryFind("Countdown"));
        // Parts of a second are cut off and not rounded, so 65,900 milliseconds show 65. Values
        // below ten get a leading zero.
        foreach (var (ms, text) in new[] { (60_400, "60"), (65_900, "65"), (9_000, "09") })
        {
            Page.Zone.SetTimerTime(ms, isReadyShrink: false);
            Assert.Equal(text, Views.TextOf("Zone time"));
        }
    }
}
