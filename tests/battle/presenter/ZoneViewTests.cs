/*
 * Checks what the zone draws on the ground and shows in the HUD: the safe circle, the closing
 * border, the chevrons and the tips. BeginAt comes first, because the border arc and the chevrons
 * depend on where the player stands. The tests then hand stages to the zone or the HUD, in most
 * cases let the game loop run, and read back the points of the named lines.
 */
using System.Numerics;
using Game.Battle.Core;
using Game.Battle.Render;
using GameEngine;

namespace Tests.Battle.Presenter;

public sealed class ZoneViewTests : PresenterTest
{
    ZoneBehaviour Zone => Hud.ZoneBehaviour!;

    IReadOnlyList<Vector3> Line(string name) => Zone.Object.Find(name)!.Get<ZoneCircleBehaviour>()!.Points;

    /// <summary>The chevrons on the ground.</summary>
    IEnumerable<WorldLine> Chevrons => Zone.Object.Find("Safe way")!.GetAllInChildren<WorldLine>().Where(line => line.Points.Count > 0);

    /// <summary>
    /// Times are in seconds from the start of the stage, so the shrink lasts exactly shrinkSeconds.
    /// </summary>
    static HiveStage Stage(float radius, long shrinkSeconds = 10) =>
        new() { Radius = radius, ShrinksAfter = 5, EndsAfter = 5 + shrinkSeconds };

    /// <summary>
    /// Measures from the origin, so it suits only stages that leave their point unset.
    /// </summary>
    static void AssertOnCircle(float radius, IReadOnlyList<Vector3> points) =>
        Assert.All(points, point => Assert.Equal(radius, new Vector2(point.X, point.Z).Length(), 0.1));

    void BeginAt(float x, MatchMode mode = MatchMode.Classic)
    {
        Begin(mode);
        Show([PlayerAt(Me, x)]);
    }

    /// <summary>
    /// The last point repeats the first, so 41 points make 40 pieces. The cases fit three quarters
    /// of the radius, held between 40 and 200 pieces: 100 gives 75 + 1, while 40 and 300 meet the
    /// limits.
    /// </summary>
    [Theory]
    [InlineData(40, 41)]
    [InlineData(100, 76)]
    [InlineData(300, 201)]
    public void The_safe_area_is_a_closed_circle_with_more_points_the_larger_it_is(float radius, int points)
    {
        BeginAt(0);
        Zone.RenderStage(ZoneStageType.Start, Stage(400), Stage(radius));
        Zone.RenderStage(ZoneStageType.Start, Stage(radius), null);
        var line = Line("Safe area");
        Assert.Equal(points, line.Count);
        Assert.True(Vector3.Distance(line[0], line[^1]) < 0.01f);
        AssertOnCircle(radius, line);
    }

    [Fact]
    public void The_border_closes_in_as_an_unbroken_arc_near_the_player_and_ends_as_a_circle()
    {
        BeginAt(-70);
        Zone.RenderStage(ZoneStageType.Start, Stage(100), Stage(60));
        // The shrink call brings no stages of its own; the radii and times come from the start
        // call before it.
        Zone.RenderStage(ZoneStageType.Shrink, null, null);
        GameLoop.Run(5, 0.25);
        var arc = Line("Border");
        // Halfway through ten seconds the radius is 100 - 40 / 2 = 80, which puts the border 10
        // units from the player at -70.
        AssertOnCircle(80, arc);
        Assert.InRange(arc.Count, 5, 9);
        Assert.All(arc.Zip(arc.Skip(1)), piece => Assert.InRange(Vector3.Distance(piece.First, piece.Second), 5, 10));
        Assert.All(arc, point => Assert.True(Vector3.Distance(point, Avatar(Me).Position) < 30));

        // 10.5 s have now passed, so the shrink is over and the arc must have given way to the
        // full circle: 60 * 0.75 = 45 pieces, 46 points.
        GameLoop.Run(5.5, 0.25);
        Assert.Equal(46, Line("Border").Count);
        AssertOnCircle(60, Line("Border"));
    }

    [Theory]
    [InlineData(0)] // a shrink that takes no time
    [InlineData(10)] // the next stage is announced before the border has arrived
    public void The_border_never_stays_behind_open(long shrinkSeconds)
    {
        BeginAt(-70);
        Zone.RenderStage(ZoneStageType.Start, Stage(100, shrinkSeconds), Stage(60));
        Zone.RenderStage(ZoneStageType.Shrink, null, null);
        // In the ten-second case the border is still at about 61 here, so the new stage has to
        // bring it to 60 and close it.
        GameLoop.Run(9.75, 0.25);
        Zone.RenderStage(ZoneStageType.Start, Stage(60), Stage(30));
        Assert.Equal(46, Line("Border").Count);
        AssertOnCircle(60, Line("Border"));
    }

    [Fact]
    public void Each_step_of_the_zone_has_its_tip()
    {
        BeginAt(0);
        foreach (var (step, tip) in new[] { (ZoneStageType.Start, "MOVE TO SAFE AREA"), (ZoneStageType.Shrink, "ZONE IS SHRINKING") })
        {
            Hud.RenderZoneStage(step, null);
            GameLoop.Run(2.5, 0.1);
            Assert.Equal(tip, Hud.GameTipLayout.TitleText.Text);
        }
    }

    [Theory]
    [InlineData(45, 0)]
    [InlineData(0, 1)]
    [InlineData(90, -1)]
    public void The_way_to_a_death_matchs_circle_shows_only_outside_of_it(float x, int direction)
    {
        BeginAt(x, MatchMode.DeathMatch);
        Zone.RenderDeathMatchStage(new() { Point = new(50, 0), Radius = 20 });
        GameLoop.Run(0.1);
        // The circle spans x from 30 to 70. At 45 the player is inside and the empty sum gives 0;
        // from 0 the chevrons lie towards +x, from 90 towards -x.
        Assert.Equal(direction, Math.Sign(Chevrons.Sum(chevron => chevron.Points[1].X - x)));
        Assert.True(Hud.ZoneIndicatorLayout.Object.Active, "The stage came in the frame in which the indicator was laid out.");
    }
}
