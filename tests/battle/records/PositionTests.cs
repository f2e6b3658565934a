/*
 * Checks the arithmetic of positions, rotations and pose flags, which need no definitions or
 * match. Positions and angles are stored as whole hundredths, so many of the checks concern what
 * is lost on the way to and from floats.
 */
using System.Numerics;
using Game.Battle.Core;

namespace Tests.Battle.Records;

public sealed class PositionTests : EngineTest
{
    /// <summary>
    /// The cut drops the fraction instead of rounding it: -8.11 as a float lies just above -8.11,
    /// so it becomes -810.
    /// </summary>
    [Theory]
    [InlineData(0.019f, 1)]
    [InlineData(-0.019f, -1)]
    [InlineData(-8.11f, -810)]
    [InlineData(12.5f, 1250)]
    public void A_float_is_cut_to_hundredths_towards_zero(float value, int hundredths) =>
        Assert.Equal((hundredths, hundredths), (new Position2(value, 0).X, new Position3(0, 0, value).Z));

    /// <summary>
    /// The value turns into a float and is cut again. Where the product falls just short of a whole
    /// number a hundredth is lost, as with 5, so the conversion must not be used where exact
    /// equality matters.
    /// </summary>
    [Theory]
    [InlineData(1, 1)]
    [InlineData(2, 2)]
    [InlineData(5, 4)]
    [InlineData(10, 9)]
    [InlineData(30, 29)]
    [InlineData(100, 100)]
    [InlineData(1000, 1000)]
    [InlineData(-5, -4)]
    public void A_point_taken_through_floats_may_lose_a_hundredth(int before, int after)
    {
        Assert.Equal(after, new Position3 { X = before }.ToPosition2().X);
        Assert.Equal(after, new Position2 { Z = before }.ToPosition3().Z);
    }

    [Fact]
    public void Loot_is_scattered_on_a_circle_around_its_place()
    {
        var origin = new Position2(10, -20);
        var places = Enumerable.Range(0, 50).Select(_ => origin.GetNearbyRandomPosition(3)).ToList();
        // The tolerance covers the cut to hundredths on both axes.
        Assert.All(places, place => Assert.Equal(3, Position2.Distance(origin, place), 0.03));
        Assert.True(places.Distinct().Count() > 40);
    }

    [Fact]
    public void Between_two_points_there_is_no_way_out()
    {
        var (a, b) = (new Position2(0, 0), new Position2(4, 8));
        // Factors below 0 or above 1 are held at the end points.
        Assert.Equal((new Position2(1, 2), a, b), (Position2.Lerp(a, b, 0.25f), Position2.Lerp(a, b, -1), Position2.Lerp(a, b, 7)));
    }

    [Fact]
    public void A_heading_comes_back_within_the_circle()
    {
        // A negative heading comes back as 270 degrees, in hundredths.
        Assert.Equal(27000, new Rotation(-90).ToQuaternion().ToRotation().Y, 2.0);
        // Heading 0 looks along +Z, and 90 turns it to +X.
        var east = Vector3.Transform(Vector3.UnitZ, new Rotation(90).ToQuaternion());
        Assert.Equal(1, east.X, 1e-5);
    }

    [Fact]
    public void A_pose_tells_its_states()
    {
        var pose = new Orientation(Position3.Zero, Rotation.Zero, Orientation.State.Move | Orientation.State.Immortal);
        Assert.True(pose is { IsMove: true, IsImmortal: true, IsSprint: false, IsInBush: false });
        // IsSet asks for all the given flags, not for one of them, so None is set in any state.
        Assert.False(Orientation.State.Move.IsSet(Orientation.State.Move | Orientation.State.Sprint));
        Assert.True(Orientation.State.Move.IsSet(Orientation.State.None));
    }
}
