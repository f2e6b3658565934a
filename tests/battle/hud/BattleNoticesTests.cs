/*
 * Drives the battle HUD's notices in simulated time: a test opens the page, reports events to its
 * parts and then advances GameLoop by chosen seconds before it reads texts, opacities and arrow
 * positions. The inherited Open has to run before Page is used. As the effects are timed, the runs
 * within a test add up, and most assertions sit just before or just after a change is due. One
 * test opens the whole gallery page instead and probes the screen for elements that take presses.
 */
using System.Numerics;
using Game.Battle.Core;
using Game.Battle.Hud;
using Game.Battle.Server;
using Game.Ui;
using GameEngine;

namespace Tests.Battle.Hud;

public class BattleNoticesTests : NoticesTest
{
    /// <summary>
    /// The label keeps its text when the banner fades, so the text alone proves nothing. A banner
    /// in mid-fade counts as no tip.
    /// </summary>
    string? Tip => Page.Tip.Banner.Opacity > 0.9f ? Page.Tip.TitleText.Text : null;

    /// <summary>
    /// Searches the tree anew at each use and skips inactive arrows, so a hidden arrow does not
    /// count.
    /// </summary>
    ActorIndicatorItem[] Arrows => [.. Page.Shooters.View.GetAllInChildren<ActorIndicatorItem>(alsoInactive: false)];

    /// <summary>The second case is the last second of the first tip, in which its auto-hide is due.</summary>
    [Theory]
    [InlineData(2), InlineData(4.5)]
    public void A_new_tip_fades_the_old_one_out_and_stays_for_five_seconds(double after)
    {
        Open();
        Page.Tip.Show(GameTipType.MoveToArea);
        GameLoop.Run(after);
        Page.Tip.Show(GameTipType.ShrinkZone);
        // The text is swapped only after the old tip has faded, so 0.9 s after the second call it
        // is still the old one. The new tip is opaque at 5.9 s and gone at 7.1 s.
        GameLoop.Run(0.9);
        Assert.Equal("MOVE TO SAFE AREA", Page.Tip.TitleText.Text);
        GameLoop.Run(5);
        Assert.Equal("ZONE IS SHRINKING", Tip);
        GameLoop.Run(1.2);
        Assert.Equal(0, Page.Tip.Banner.Opacity);
    }

    [Fact]
    public void An_air_drop_is_announced_pointed_at_and_reported_when_taken()
    {
        Open();
        Actor(2).DisplayName = "Ann";
        HiveAirDrop east = new() { Id = 1, Position = new() { X = 30 } }, north = new() { Id = 2, Position = new() { Y = 80 } };
        // East is reported twice but gets one place on the map, hence the count of 2 after three
        // calls.
        foreach (var drop in new[] { north, east, east }) Page.AirDrops.SetAirDropState(drop, MapEntityState.Notice, 0);
        GameLoop.Run(2.9);
        Assert.Equal((null, 2), (Tip, Page.Map.AirDropPlaces.Count));
        GameLoop.Run(1.2);
        Assert.Equal("AIRDROP", Tip);
        // Seen from the origin, east is 30 away and north 80, so the arrow takes the nearer drop;
        // -90 is a quarter turn clockwise from straight up.
        Assert.Equal(-90, Page.Zone.AirDropArrow.Angle, 0.5f);

        // The last argument identifies who took the drop, here Ann. With east gone, the arrow
        // turns to north, at 0 degrees.
        Page.AirDrops.SetAirDropState(east, MapEntityState.Disappear, 2);
        GameLoop.Run(2.1);
        Assert.Equal("Ann GETS AIRDROP", Tip);
        Assert.Equal(0, Page.Map.AirDropArrow.Angle, 0.5f);

        // With 0 no taker is named in the tip, and both arrows hide because no drop is left.
        Page.AirDrops.SetAirDropState(north, MapEntityState.Disappear, 0);
        GameLoop.Run(2.1);
        Assert.Equal(("LOOT BOXES SPOTTED", false, false), (Tip, Page.Zone.AirDropArrow.ActiveInTree, Page.Map.AirDropArrow.ActiveInTree));
    }

    [Fact]
    public void A_chest_says_once_that_it_is_near_and_not_after_it_was_opened()
    {
        Open();
        Actor(2).DisplayName = "Ann";
        HiveMemory.Hive.ChestDrops = [new() { Id = 1, Position = new() { X = 50 } }, new() { Id = 2, Position = new() { X = -50 } }];
        Page.Chests.InitializePlayerRoot(Page.Player);
        // Advances in steps of 0.1 s, so the chest check runs many times at the same spot.
        string? TipAt(float x, double seconds)
        {
            Page.Player.Position = new(x, 0, 0);
            GameLoop.Run(seconds, 0.1);
            return Tip;
        }
        // The first chest is 27 away from x = 23 and 13 away from x = 37, so the range of the
        // notice ends somewhere between.
        Assert.Null(TipAt(23, 1.1));
        Assert.Equal("LOOT BOX NEARBY", TipAt(37, 1.1));
        // Six seconds outlast the first tip, so a repeated notice would show here, right on the
        // chest.
        Assert.Null(TipAt(50, 6));

        // Chest 2 is opened before the player reaches it. At -50 he sees who took it, not the
        // nearby tip, and one place remains on the map.
        Page.Chests.SetChestDropState(2, MapEntityState.Disappear, 2);
        Assert.Equal(("Ann GETS CHEST", 1), (TipAt(-50, 3), Page.Map.ChestPlaces.Count));
    }

    [Fact]
    public void A_shooter_keeps_one_arrow_in_his_colour_until_he_stops_firing()
    {
        Open(MatchMode.DeathMatch);
        var (east, south) = (new SceneObject { Position = new(30, 0, 0) }, new SceneObject { Position = new(0, 0, -11) });
        Page.Shooters.InitializeAlly(2);
        // Ally 3 never fires and so must not get an arrow.
        Page.Shooters.InitializeAlly(3);
        Page.Shooters.Render(2, east);
        for (var shot = 0; shot < 2; shot++)
        {
            // Actor 9 was not registered as an ally, which gives his arrow the enemy colour. His
            // second shot renews that arrow instead of adding one.
            Page.Shooters.Render(9, south);
            GameLoop.Run(0.6);
        }
        // The shooters are 30 and 11 away, yet both arrows sit 320 from the centre: only the
        // direction counts, with world z as screen y.
        Assert.Equal(
            [(Arrows[0].AllyColor, new(320, 0)), (Arrows[0].EnemyColor, new(0, -320))],
            Arrows.Select(arrow => (arrow.ArrowRoot.Head.Color, Vector2.Round(arrow.View.AnchoredPosition))));

        // The arrow keeps the direction of the last shot when the shooter moves. The ally's arrow
        // has gone 1.8 s after his shot; the enemy's is there at 1.2 s and gone at 1.6 s.
        south.Position = new(9, 0, 0);
        GameLoop.Run(0.6);
        Assert.Equal(new(0, -320), Vector2.Round(Assert.Single(Arrows).View.AnchoredPosition));
        GameLoop.Run(0.4);
        Assert.Empty(Arrows);
    }

    [Fact]
    public void The_vignette_falls_one_second_after_the_last_hit_and_takes_no_press()
    {
        Open();
        var vignette = Page.State.DamageLayer;
        Page.State.RenderDamage();
        GameLoop.Run(0.5);
        // The second hit restarts the hold: 0.95 s later, which is 1.45 s after the first, the
        // layer is still at full strength.
        Page.State.RenderDamage();
        GameLoop.Run(0.95);
        Assert.InRange(vignette.Opacity, 0.97f, 1);
        Assert.Null(Interface.ElementAt(new(10, 500)));
        GameLoop.Run(0.35);
        Assert.InRange(vignette.Opacity, 0.2f, 0.6f);
        GameLoop.Run(2);
        Assert.Equal(0, vignette.Opacity);
    }

    [Fact]
    public void Of_all_displays_only_the_minimap_takes_a_press()
    {
        new Workbench.Gallery.NoticesPage().Open(Scene);
        // Lets the page's displays come up before the screen is probed in a grid of 20 units.
        // Points that hit nothing are fine.
        GameLoop.Run(2.4, 0.2);
        var minimap = Views.Find("Minimap");
        for (var x = 0; x < Screen.Width; x += 20)
            for (var y = 0; y < Screen.Height; y += 20)
                if (Interface.ElementAt(new(x, y)) is { } hit) Assert.True(hit == minimap || hit.IsDescendantOf(minimap), hit.Name);
    }

    [Fact]
    public void An_empty_bar_is_hidden_and_a_slow_connection_is_red()
    {
        Open();
        // A negative value counts as empty: the bar hides and its text is cleared instead of
        // showing -5.
        Page.Bars.ChangeHealthBar(-5);
        Page.Bars.ChangeArmorBar(100);
        Assert.Equal((false, "", "100"), (Page.Bars.HealthObject.Active, Page.Bars.HealthText.Text, Views.TextOf("Armor")));

        Page.Readout.UpdateConnectionState(129, isWarning: true);
        // The frame length sets the expected reading, as steps of 1/30 s make 30 frames per
        // second.
        GameLoop.Run(2, 1 / 30.0);
        Assert.Equal(("129", Style.Red), (Views.TextOf("Latency"), Page.Readout.ConnectionText.Color));
        Assert.Equal("30", Views.TextOf("Frames"));
    }

    [Fact]
    public void A_long_task_title_scrolls_to_its_end_and_starts_over()
    {
        Open();
        Assert.Null(Views.TryFind("BATTLE TASKS"));
        var done = 0;
        Page.Tasks.AddTask("Short", () => (done, 3));
        Page.Tasks.AddTask("A title that is far too long for its row", () => (1, 1));
        // Changed after the task was added, so 2/3 proves that progress is read through the
        // delegate later on.
        done = 2;
        Views.Tap("BATTLE TASKS");
        Assert.Equal("2/3", Views.TextOf("Progress"));

        var (fitting, overlong) = (Views.Find("Short"), Views.Find("A title that is far too long for its row"));
        var overflow = overlong.PreferredWidth - overlong.ParentElement!.Width;
        // The title rests for 1 s and then moves 100 units per second, so at 1.5 s it is at -50.
        // The third run would carry it 50 past the end, but it stops at -overflow, and 0.6 s later
        // it is back at 0.
        foreach (var (seconds, x) in new[] { (0.9, 0), (0.6, -50), (overflow / 100.0, -overflow), (0.6, 0) })
        {
            GameLoop.Run(seconds);
            Assert.Equal(x, overlong.X, 3f);
            Assert.Equal(0, fitting.X);
        }
    }
}
