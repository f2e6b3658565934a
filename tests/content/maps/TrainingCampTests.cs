/*
 * Holds the fixed positions of the scripted first battle against the training camp's layout, so
 * that moving a wall or a trigger cannot break the script unnoticed. The constructor loads the
 * camp's scene before each test, as the grid, the physics and the triggers exist only with it.
 * Some tests also read the blueprint, which knows pieces and hideouts that the loaded scene's grid
 * does not tell apart.
 */
using System.Numerics;
using Game.Battle.Render;
using Game.Content;
using Game.Content.Maps;
using Game.Content.Maps.Camp;
using GameEngine;

namespace Tests.Content;

/// <summary>The first battle is scripted with fixed points, and the training camp must fit them.</summary>
public sealed class TrainingCampTests : EngineTest
{
    const float PickupReach = 3;

    static readonly Vector3 start = new(-18.4f, 0, -19.7f);

    /// <summary>
    /// In the order in which they are visited; the first test joins each to the next, so the order
    /// matters.
    /// </summary>
    static readonly Vector3[] items =
    [
        new(-16.57f, 0, -14.4f), new(-12.2f, 0, -13.46f), new(-8.11f, 0, -11.04f), new(-5.58f, 0, -6.12f), new(1, 0, 1),
        new(4.03f, 0, 4.58f),
    ];

    /// <summary>
    /// The second one is also the end of the lane and the point from which the tower is tested.
    /// </summary>
    static readonly Vector3[] zombies = [new(14.91f, 0, 8.61f), new(12.32f, 0, 12.1f), new(8.41f, 0, 14.75f), new(12.58f, 0, 13.81f)];

    public TrainingCampTests()
    {
        MapScene.Register();
        Finish(Scenes.LoadAsync(MapDef.GetSceneType(MapPlans.Tutorial).ToString()));
        GameLoop.Step();
    }

    static NavGrid Grid => Navigation.Grid!;

    [Fact]
    public void The_lane_leads_straight_from_item_to_item_and_nobody_gets_past_one_out_of_reach()
    {
        Vector3[] way = [start, .. items, zombies[1]];
        // Pairs each point with its successor: the start, six items and one zombie give seven
        // legs, each of which must be free of obstacles.
        Assert.All(way.Zip(way.Skip(1)), leg => Assert.True(Grid.IsStraight(leg.First, leg.Second)));
        Assert.All(items, item =>
        {
            // With the ground within reach of the item blocked, no way may be left. The grid adds a body's width to the block.
            var reach = new Block(item, new(2 * PickupReach - 1, 2, 2 * PickupReach - 1), IsRound: true);
            // Bakes a separate grid and leaves the loaded one alone. The added block is 2 * 3 - 1
            // = 5 wide, a radius of 2.5 around the item.
            var without = NavGrid.Bake(TrainingCampMap.Design.Blueprint.Colliders.Append(reach)
                .Select(block => (block.Middle, block.Size, block.Yaw, block.IsRound)));
            // A grid keeps only its largest connected area. If both ends were still walkable they
            // would be connected, which means a way past the item; one lost end is enough to show
            // that the lane is cut.
            Assert.False(without.IsWalkable(start) && without.IsWalkable(zombies[1]));
        });
    }

    [Fact]
    public void The_yard_is_free_around_the_zombies_and_nothing_hides_in_the_camp()
    {
        var map = TrainingCampMap.Design.Blueprint;
        Assert.All(zombies, zombie => Assert.DoesNotContain(map.Solids, solid => Region.Under(solid.Block).Distance(zombie.Flat()) < 3));
        Assert.True(Grid.IsWalkable(new Vector3(13.06f, 0, 13.91f)));
        // Distance is negative inside the outline, so this covers the whole camp and a margin of 2
        // around it.
        Assert.DoesNotContain(map.Placements, placement =>
            placement.Piece.Hideout != null && map.Design.Outline.Distance(placement.Pose.Position) < 2);
    }

    [Fact]
    public void The_tower_is_solid_from_the_ground_to_its_platform()
    {
        // Casts level lines from the zombie's place into the tower at the given height, so a gap
        // at any tested height shows up as a miss.
        bool IsBlockedAt(float height) =>
            Physics.CastLine(zombies[1] with { Y = height }, new Vector3(17.05f, height, 13.55f), BattleLayers.WallsMask);
        Assert.All([0.1f, 1.5f, 2.95f], height => Assert.True(IsBlockedAt(height)));
        // Together with the cast at 2.95 this pins the top of the solid part between 2.95 and
        // 3.05.
        Assert.False(IsBlockedAt(3.05f));
    }

    /// <summary>
    /// Rows two and three lie just before and behind the entry line, rows four and five do the same
    /// for the exit line. The rest are spread over the yard, where both triggers must still hold,
    /// so neither may be a mere strip along its line.
    /// </summary>
    [Theory]
    [InlineData(-18.4f, -19.7f, false, false)]
    [InlineData(-3.8f, -4.1f, false, false)]
    [InlineData(-3.3f, -3.6f, true, false)]
    [InlineData(5.2f, 5.9f, true, false)]
    [InlineData(5.7f, 6.4f, true, true)]
    [InlineData(5, 17, true, true)]
    [InlineData(20, 6.5f, true, true)]
    [InlineData(20, 17.5f, true, true)]
    public void The_triggers_cover_all_ground_beyond_their_lines(float x, float z, bool hasEntered, bool hasExited)
    {
        var triggers = Scenes.FindComponent<CampTriggers>()!;
        var visitor = new Visitor();
        var body = triggers.Object.AddChild("Visitor", new CharacterController(0.4f, 1.8f), new CapsuleCollider(0.4f, 1.8f), visitor);
        (body.PhysicsLayer, body.Position) = (BattleLayers.Bodies, new(x, 0, z));
        // Volumes are reported to the visitor during steps of the loop, so the body needs a few
        // frames in place before the sets are read.
        for (var frame = 0; frame < 5; frame++) GameLoop.Step();

        Assert.Equal(hasEntered, visitor.Inside.Contains(triggers.EnterTrigger));
        Assert.Equal(hasExited, visitor.Inside.Contains(triggers.ExitTrigger));
    }

    sealed class Visitor : Component
    {
        /// <summary>
        /// Volumes are added and never removed. A set, because TriggerStay reports the same volume
        /// again while the body stays in it.
        /// </summary>
        public HashSet<Volume> Inside { get; } = [];

        protected override void TriggerStay(Volume volume) => Inside.Add(volume);
    }
}
