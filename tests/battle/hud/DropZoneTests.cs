/*
 * Tests the screen on which players pick a landing point before a match. Open shows it for a mode
 * and records in sent the points it emits; Render then plays the server, passing who has joined
 * and how many milliseconds are left. Picture units, 1024 across, are converted to map units by
 * MapManager.MapSize / 1024. Once the time left falls below LandingMs, the choice is closed and
 * the screen counts down to the landing.
 */
using System.Numerics;
using Game.Battle.Core;
using Game.Battle.Hud;
using Game.Battle.Render;
using Game.Battle.Server;
using Game.Content;
using Game.I18n;
using Game.Storage;
using GameEngine;
using Workbench.Gallery;

namespace Tests.Battle.Hud;

public class DropZoneTests : EngineTest
{
    const string Hint = "CHOOSE YOUR DROP ZONE";
    const int LandingMs = 3000;

    static readonly Vector2 spawn = new(12, -9);

    /// <summary>
    /// Collects the points in map units and in the order sent.
    /// </summary>
    readonly List<Vector2> sent = [];
    MatchOnboardingLayout screen = null!;

    Element Picture => screen.MapLayout.MapContainer;

    void Open(MatchMode mode)
    {
        var page = new DropZonePage { Mode = mode, IsIdle = true };
        page.Open(Scene);
        screen = page.DropZone;
        // Subscribed before Initialize, so that a point sent from there would be recorded too.
        screen.PositionListener.Subscribe(sent.Add);
        screen.Initialize(spawn.X, spawn.Y);
        GameLoop.Step();
    }

    /// <summary>
    /// Takes each actor's position at the time of the call, so a test moves a player by changing
    /// Point and rendering again.
    /// </summary>
    void Render(int startsAfter, params IEnumerable<HiveActor> joined) => screen.Render(
        [.. joined.Select(actor => new SimplePlayer { Identity = actor.Identity, Position = actor.Point.ToPosition2() })],
        startsAfter,
        LandingMs);

    static void AssertNear(Vector2 expected, Vector2 actual) => Assert.True(Vector2.Distance(expected, actual) < 0.1f, $"It is {actual}.");

    /// <summary>
    /// Counts only elements that carry a PlayerPointer, so that others with the same name are left
    /// out.
    /// </summary>
    static int Count(string name) => Views.Shown<Element>().Count(element => element.Name == name && element.Get<PlayerPointer>() != null);

    [Theory]
    [InlineData(MatchMode.Classic, "You,Enemy"), InlineData(MatchMode.Duo, "You,Ally,Enemy"), InlineData(MatchMode.Arena, "You")]
    public void The_legend_explains_only_the_pointers_that_the_mode_has(MatchMode mode, string expected)
    {
        Open(mode);
        Assert.Equal(expected, string.Join(",", Views.Texts.Intersect(["You", "Ally", "Enemy"])));
    }

    [Theory]
    [InlineData(1024, 768), InlineData(2520, 1080)]
    public void A_tap_picks_the_point_above_the_finger_and_never_one_off_the_map(int width, int height)
    {
        // Resized before the page opens, so the layout is built for this shape of screen.
        Screen.Resize(width, height);
        Open(MatchMode.Classic);
        Assert.Contains(Hint, Views.Texts);
        // A touch picks the point 50 units above the finger, so -250 becomes -200.
        Views.Pointer.Tap(Picture.ToScreen(new(100, -250)));
        // Falls outside on both axes: x = -500 is held at -480, and y = 470 + 50 = 520 at 480.
        Views.Pointer.Tap(Picture.ToScreen(new(-500, 470)));

        Assert.Equal(2, sent.Count);
        AssertNear(new Vector2(100, -200) * MapManager.MapSize / 1024, sent[0]);
        AssertNear(new Vector2(-480, 480) * MapManager.MapSize / 1024, sent[1]);
        Assert.DoesNotContain(Hint, Views.Texts);
        // The hint goes away with the first choice, and that is stored in the preferences.
        Assert.True(PrefsStorage.Instance.Tutorial.PositionTutorialShowed);
    }

    [Fact]
    public void A_click_picks_the_point_under_the_mouse()
    {
        Open(MatchMode.Classic);
        // Hovering first makes this a mouse action, for which the 50 units of a touch are not
        // added.
        Views.Pointer.Hover(Picture.ToScreen(new(100, -250)));
        Views.Pointer.Press(MouseButton.Left);
        GameLoop.Step();
        Views.Pointer.Release(MouseButton.Left);
        GameLoop.Step();
        AssertNear(new Vector2(100, -250) * MapManager.MapSize / 1024, Assert.Single(sent));
    }

    [Fact]
    public void A_drag_is_sent_once_at_its_end_and_the_landing_locks_the_pointer()
    {
        Open(MatchMode.Classic);
        // The drag needs a distance on the screen, hence the difference of two converted points.
        // It starts at the picture's centre and ends 200 to the right, and the touch offset adds
        // 50 upwards.
        Views.Pointer.Drag(Picture, Picture.ToScreen(new(200, 0)) - Picture.ToScreen(default));
        AssertNear(new Vector2(200, 50) * MapManager.MapSize / 1024, Assert.Single(sent));

        // The time to choose excludes the landing: 9500 - 3000 = 6500 ms, shown as 06.
        Render(9500);
        Assert.Equal("06", Views.TextOf("Time to choose"));
        // Below 3000 ms the landing has begun. The chosen point is sent once more, and the tap
        // that follows changes nothing.
        Render(2900);
        Assert.Equal(("2", null), (Views.TextOf("Time to land"), Views.TryFind("Time to choose")));
        Views.Tap(Picture);
        // The last half second shows no number, and null is accepted in place of the players.
        screen.Render(null, 500, LandingMs);
        Assert.Equal("", Views.TextOf("Time to land"));
        Assert.Equal([sent[0], sent[0]], sent);
    }

    [Theory]
    [InlineData(MatchMode.Duel, 1), InlineData(MatchMode.DeathMatch, 0)]
    public void Some_modes_leave_no_choice(MatchMode mode, int sends)
    {
        Open(mode);
        Assert.DoesNotContain(Hint, Views.Texts);
        Views.Tap(Picture);
        Views.Pointer.Drag(Picture, new(80, 80));
        // Both calls lie within the landing time, yet a duel sends its spawn point once and a
        // death match sends nothing.
        Render(2000);
        Render(1000);
        Assert.Equal(sends, sent.Count);
        Assert.All(sent, point => AssertNear(spawn, point));
    }

    [Theory]
    [InlineData(MatchMode.Duo, 1, 22), InlineData(MatchMode.Arena, 0, 0), InlineData(MatchMode.DeathMatch, 0, 0)]
    public void Other_players_get_the_pointers_that_the_mode_allows(MatchMode mode, int allies, int enemies)
    {
        Open(mode);
        // In Duo, 1 ally and 22 enemies leave one of 24 players, the user himself, who has neither
        // pointer.
        Render(9000, HiveMemory.Hive.Players!);
        Assert.Equal((allies, enemies), (Count("Ally"), Count("Enemy")));
    }

    [Fact]
    public void Players_are_listed_once_and_an_enemy_shows_for_four_seconds_after_each_move()
    {
        Open(MatchMode.Classic);
        var joined = HiveMemory.Hive.Players![..2];
        Render(20_000, joined);
        var enemy = Picture.Find("Enemy") as Element;
        GameLoop.Run(2);
        // The same two players at the same places: the list must not grow, and the enemy's four
        // seconds must not start again.
        Render(18_000, joined);
        Assert.Equal(("2/24", 1), (screen.LeftPlayerListLayout.PlayersCountText.Text, enemy!.Opacity));

        // 4.1 s after the enemy appeared the pointer is gone, though it was rendered again in
        // between.
        GameLoop.Run(2.1);
        Assert.Equal(0, enemy.Opacity);
        joined[1].Point = new(30, 30);
        Render(16_000, joined);
        GameLoop.Run(1.1);
        Assert.Equal(1, enemy.Opacity);
    }

    [Fact]
    public void A_death_match_lists_each_team_and_marks_its_base()
    {
        Open(MatchMode.DeathMatch);
        var (red, blue) = HiveMemory.Hive.GetTeams();
        // Red is complete and blue has two of five, so the lists must count the teams separately.
        Render(9000, [.. red, .. blue.Take(2)]);
        Assert.Equal("5/5", screen.LeftPlayerListLayout.PlayersCountText.Text);
        Assert.Equal("2/5", screen.RightPlayerListLayout.PlayersCountText.Text);
        AssertNear(blue[0].Point.ToVector2(), MapSpace.ToMap(Views.Find("Blue base").AnchoredPosition));
    }

    /// <summary>The names come from the plans, where the catalogues' own test does not look.</summary>
    [Fact]
    public void Every_place_name_that_is_shown_has_its_translations()
    {
        string[] labelled = [MapPlans.NorthPoint, MapPlans.SiberianResort];
        string[] names = [.. labelled.SelectMany(id => MapPlans.Find(id)?.Places ?? []).Select(place => place.Name)];
        // Without any names the loop below would pass while checking nothing.
        Assert.NotEmpty(names);
        // The first language is left out; for the others, a name that is no key of the catalogue
        // makes the test fail.
        foreach (var language in Views.Languages.Skip(1))
        {
            Messages.Initialize(new(language));
            Assert.Empty(names.Except(((NGettext.Catalog)Messages.UnsafeInstance().Catalog).Translations.Keys));
        }
    }
}
