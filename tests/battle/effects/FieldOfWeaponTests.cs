/*
 * Checks whom the weapon's aiming cone picks as a target and how the beam shows it. Aim sets a
 * range of 15 and the full angle of the cone on the local player's field; the tests then place
 * avatars and solids around the origin and call GetTarget or Render.
 */
using System.Numerics;
using Game.Battle.Render;
using GameEngine;
using Tests.Battle.Avatar;

namespace Tests.Battle.Effects;

public class FieldOfWeaponTests : AvatarTest
{
    FieldOfWeapon Aim(float angle)
    {
        Local.FoW.Initialize(15, angle);
        return Local.FoW;
    }

    [Fact]
    public void The_sweep_prefers_the_centre_then_the_right_side_and_ends_at_the_edge_of_the_cone()
    {
        Begin();
        var field = Aim(80);
        (Avatar(2).Root.Position, Avatar(3).Root.Position) = (Directions.OnGround(-10) * 6, Directions.OnGround(10) * 12);
        Avatar(4).Root.Position = new(0, 0, 14);
        // The centre wins although Avatar(4), at 14, is the farthest of the three.
        Assert.Equal((Avatar(4), true), (field.GetTarget(out var isCenter), isCenter));

        // The pillar covers only the centre line. Of the two left, the right one at 12 is chosen
        // over the left one at 6.
        AddSolid(new(0, 1, 10), new(0.6f, 2, 0.6f));
        Assert.Equal((Avatar(3), false), (field.GetTarget(out isCenter), isCenter));

        (Avatar(2).Root.Position, Avatar(3).Root.Position) = (Directions.OnGround(-40) * 12, Directions.OnGround(50) * 12);
        // 80 degrees reach 40 to each side: -40 is still inside, 50 is not.
        Assert.Same(Avatar(2), field.GetTarget());
        Avatar(2).Root.Position = Directions.OnGround(-40) * 16;
        Assert.Null(field.GetTarget());
    }

    [Fact]
    public void The_sweep_passes_through_an_ally_who_can_be_hit_again_afterwards()
    {
        Begin(mode: "duo");
        (Avatar(2).Root.Position, Avatar(3).Root.Position) = (new(0, 0, 3), new(0, 0, 9));
        Assert.Same(Avatar(3), Aim(4).GetTarget());
        // The ally must still stop a line after the sweep, so passing through may not leave its
        // body switched off.
        Assert.True(Physics.CastLine(new(0, 1, 1), new(0, 1, 5), FieldOfWeapon.ShotLayers));
    }

    [Theory]
    [InlineData(3), InlineData(60)]
    public void The_beam_ends_at_what_it_meets_and_is_green_only_on_a_body(float angle)
    {
        Begin();
        var field = Aim(angle);
        var beam = field.Object.Get<WorldLine>()!;
        AddSolid(new(0, 1, 10.5f), new(4, 2, 1));
        field.Render();
        // The solid's front face is at 10.5 - 0.5 = 10.
        Assert.True(Vector3.Distance(new(0, 1.05f, 10), beam.Points[1]) < 0.05f);
        Assert.Equal(Color.White, beam.EndColor);

        Avatar(2).Root.Position = new(0, 0, 6);
        field.Render();
        Assert.InRange(beam.Points[1].Z, 5, 6);
        Assert.True(beam.EndColor is { G: 255, R: < 100 });

        field.Hide();
        Assert.Empty(beam.Points);
    }
}
