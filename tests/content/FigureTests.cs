/*
 * Checks the moving bodies, players and zombies, by running the game loop and looking at where
 * their bones end up. A test creates a figure in the Scene, sets animator values or fires
 * triggers, lets GameLoop pass a chosen time and then measures. Since poses change with time, the
 * waits are part of each check: they are chosen to fall within a movement or just after it.
 */
using System.Numerics;
using Game.Battle.Core;
using Game.Content;
using GameEngine;

namespace Tests.Content;

public class FigureTests : EngineTest
{
    Figure Player(int hold = 0)
    {
        var figure = Players.Create(Outfits.Random(1));
        Scene.Add(figure);
        // Visibility is forced, so the pose does not depend on whether anything is looking at the
        // figure.
        figure.Animator.IsVisible = () => true;
        figure.Animator.Set("WeaponType", hold);
        return figure;
    }

    [Theory, InlineData(1), InlineData(2), InlineData(3), InlineData(4), InlineData(5), InlineData(6), InlineData(8), InlineData(9)]
    public void Whatever_is_aimed_points_ahead_and_both_hands_are_on_it(int hold)
    {
        var figure = Player(hold);
        figure.Yaw = 90;
        figure.Animator.Set("IsAim", true);
        GameLoop.Run(1);
        // A yaw of 90 turns a figure towards +X. A product of 0.98 allows about 11 degrees of
        // error, and the bound above 1 leaves room for rounding.
        Assert.InRange(Vector3.Dot(figure.Grip.Forward, Vector3.UnitX), 0.98f, 1.01f);
        Assert.InRange(Vector3.Distance(figure.GripLeft.Position, figure.Grip.Position), 0, 0.5f);
    }

    [Fact]
    public void Feet_are_heard_by_turns_and_stay_on_the_ground()
    {
        var figure = Player();
        var steps = new List<bool>();
        figure.Stepped += steps.Add;
        figure.Animator.Set("IsRun", true);
        figure.Animator.Set("RunMultiplier", 1);
        GameLoop.Run(1.2);
        Assert.InRange(steps.Count, 4, 5);
        // The flag tells the feet apart, so two equal neighbours would mean that one foot stepped
        // twice.
        for (var i = 1; i < steps.Count; i++) Assert.NotEqual(steps[i - 1], steps[i]);
        // Looking after each single step catches a foot that sinks or floats for a moment between
        // two strides.
        for (var i = 0; i < 40; i++)
        {
            GameLoop.Step();
            Assert.InRange(Lowest(figure), -0.12f, 0.25f);
        }
    }

    /// <summary>
    /// Takes a point below each foot bone, moves it to world space and returns the height of the
    /// lower one. While running one foot may be high, so the lower one has to stay near the ground.
    /// </summary>
    static float Lowest(Figure figure) =>
        new[] { Bone.FootLeft, Bone.FootRight }.Min(b => Vector3.Transform(new(0, -0.31f, 0.05f), figure[b].World).Y);

    [Fact]
    public void A_shot_without_a_gun_is_a_strike_and_a_started_roll_ends()
    {
        var figure = Player();
        // One step puts the figure into its resting pose, so the distance below measures the
        // strike alone.
        GameLoop.Step();
        var before = figure.Grip.Position;
        figure.Animator.Fire("Shoot");
        GameLoop.Run(0.15);
        Assert.True(Vector3.Distance(before, figure.Grip.Position) > 0.3f);

        figure.Animator.Fire("Flip");
        GameLoop.Run(0.4);
        // Below 0.5 the body is tilted by more than 60 degrees; above 0.9 it is within about 26
        // degrees of upright.
        Assert.True(figure[Bone.Body].Up.Y < 0.5f);
        GameLoop.Run(0.9);
        Assert.True(figure[Bone.Body].Up.Y > 0.9f);
        Assert.Equal("idle", figure.Animator.Base.State!.Name);
    }

    [Fact]
    public void A_suit_takes_the_place_of_the_clothes_and_a_name_nobody_knows_of_the_first_piece()
    {
        var figure = Player();
        figure.Wear(new("Head3a", Body: "Shirt1", Legs: "Legs1", Suit: "Suit3"));
        Assert.True(Triangles(figure, OutfitSlot.Suit) > 0);
        Assert.Equal(0, Triangles(figure, OutfitSlot.Body));
        Assert.True(Triangles(figure, OutfitSlot.Head) > 0);

        // Leaving out the suit must bring the clothes back, and the unknown shirt must still put
        // something on the body.
        figure.Wear(new("Head3a", Body: "no such shirt", Legs: "Legs1"));
        Assert.Equal(0, Triangles(figure, OutfitSlot.Suit));
        Assert.True(Triangles(figure, OutfitSlot.Body) > 0);
    }

    /// <summary>
    /// Parts of a figure are found by the name of their slot. An object without a mesh counts 0, so
    /// 0 means that nothing is shown there.
    /// </summary>
    static int Triangles(Figure figure, OutfitSlot slot) =>
        figure.Tree().Where(o => o.Name == slot.ToString()).Sum(o => o.Get<MeshView>()?.Mesh.TriangleCount ?? 0);

    [Fact]
    public void Names_that_records_begin_with_have_a_piece()
    {
        // Comparing the name of the piece found makes sure that it is not a replacement for an
        // unknown one.
        foreach (var (slot, name) in new[]
        {
            (OutfitSlot.Head, "Head3a"), (OutfitSlot.Head, "Head2a"), (OutfitSlot.Face, "Beard2c"),
            (OutfitSlot.Body, "Shirt3"), (OutfitSlot.Legs, "Legs1"),
            (OutfitSlot.Backpack, "BackpackDefault"), (OutfitSlot.Backpack, "BackpackWithout"), (OutfitSlot.Suit, "Suit3"),
        }) Assert.Equal(name, Outfits.Find(slot, name).Name);
        foreach (var slot in Enum.GetValues<OutfitSlot>())
        {
            Assert.True(Outfits.Of(slot).Count >= 10);
            Assert.Equal(Outfits.Of(slot).Count, Outfits.Of(slot).Select(p => p.Name).Distinct().Count());
        }
    }

    [Fact]
    public void Zombies_follow_their_triggers_and_return_to_rest_after_a_strike()
    {
        var zombie = Scene.Add(Zombies.Create(ZombieType.Tank, 3));
        zombie.Animator.Fire("run");
        GameLoop.Run(0.5);
        Assert.Equal("run", zombie.Animator.Base.State!.Name);
        zombie.Animator.Fire("attack_2");
        // The strike lasts between 0.9 and 1.1 s. It ends in idle, although the zombie was running
        // before it.
        GameLoop.Run(0.9);
        Assert.Equal("attack_2", zombie.Animator.Base.State!.Name);
        GameLoop.Run(0.2);
        Assert.Equal("idle", zombie.Animator.Base.State!.Name);
    }
}
