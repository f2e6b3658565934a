/*
 * Checks how avatars move: running, sprinting and rolling, the local player of a client who is
 * held near the server's position, and remote players who follow poses. Inputs are given frame by
 * frame through Repeat, while Run lets a movement go on without input. Expected distances come
 * from Speed, 5 units a second, and from the multipliers and the roll distance of 6.5 that the
 * AvatarTest constructor sets.
 */
using System.Numerics;
using GameEngine;
using Workbench.Bench.Battle;
using static Game.Battle.Core.Orientation;

namespace Tests.Battle.Avatar;

public class AvatarMovementTests : AvatarTest
{
    /// <summary>
    /// The input (3, 0) is longer than 1 and still gives 5 units in a second, so its length does
    /// not add speed. The roll goes 6.5 units along the facing, and the input (0, 1) given
    /// meanwhile must leave Z at 0. It is still running after 0.75 seconds and complete after 0.9.
    /// </summary>
    [Theory]
    [InlineData(20)]
    [InlineData(60)]
    [InlineData(240)]
    public void Running_and_rolling_cover_the_same_ground_at_any_frame_rate(int fps)
    {
        Begin();
        GameLoop.Step(1.0 / fps);
        Repeat(1, () => Local.MoveLocalPlayer(3, 0), 1.0 / fps);
        Assert.Equal(Speed, Local.Position.X, 0.01f);
        Assert.Equal(0, Local.Position.Y, 0.02f);
        Assert.Equal(90, Local.Root.Yaw, 0.1f);

        var flip = Local.Flip();
        Repeat(0.75, () => Local.MoveLocalPlayer(0, 1), 1.0 / fps);
        Assert.True(Local.IsFlipState);
        GameLoop.Run(0.15, 1.0 / fps);
        Assert.True(flip.IsCompletedSuccessfully);
        Assert.Equal(Speed + 6.5f, Local.Position.X, 0.02f);
        Assert.Equal(0, Local.Position.Z, 0.02f);
    }

    [Fact]
    public void A_sprint_needs_a_second_since_its_first_request_and_ends_with_aiming_or_a_roll()
    {
        Begin();
        Hold(Local, BareDefinitions.Pistol);
        Repeat(0.6, () => Local.IsSprintState = true);
        Assert.False(Local.IsSprintState);
        // Withdrawing the request does not restart the wait, so the next request takes effect at
        // once.
        Repeat(3, () => Local.IsSprintState = false);
        Local.IsSprintState = true;
        Assert.Equal(Speed * 1.25f, Local.MoveSpeed);

        Local.IsAimState = true;
        // Aiming wins over requests however long they last: the speed stays at 2.5.
        Repeat(2, () => Local.IsSprintState = true);
        Assert.Equal(Speed * 0.5f, Local.MoveSpeed);

        Local.IsAimState = false;
        Repeat(1.1, () => Local.IsSprintState = true);
        Assert.True(Local.IsSprintState);
        Local.Flip().Forget();
        Assert.False(Local.IsSprintState);
    }

    [Fact]
    public void A_roll_ends_at_a_wall_and_is_cancelled_by_a_death()
    {
        Begin();
        // The wall's near face is at z 2.9, and the body stops about half a unit before it instead
        // of rolling on to 6.5.
        AddSolid(new(0, 1, 3), new(20, 2, 0.2f));
        Local.Flip().Forget();
        Run(1);
        Assert.InRange(Local.Position.Z, 2.3f, 2.5f);

        var flip = Avatar(2).Flip();
        Run(0.2);
        Kill(Avatar(2));
        var diedAt = Avatar(2).Position;
        Run(1);
        Assert.True(flip.IsCanceled);
        Assert.False(Avatar(2).IsFlipState);
        Assert.Equal(diedAt, Avatar(2).Position);
    }

    /// <summary>
    /// Two seconds of running would cover 10 units, but the player halts about 4 ahead of the
    /// server's last pose. A pose at z 4 moves that limit to 8, so the next 0.4 seconds give their
    /// full 2 units.
    /// </summary>
    [Fact]
    public void A_client_waits_for_the_server_once_it_is_four_units_ahead()
    {
        Begin(isHost: false);
        Repeat(2, () => Local.MoveLocalPlayer(0, 1));
        Assert.InRange(Local.Position.Z, 3.99f, 4.1f);

        Local.SetLocalPlayerOrientation(Pose(0, 4));
        Repeat(0.4, () => Local.MoveLocalPlayer(0, 1));
        Assert.InRange(Local.Position.Z, 5.9f, 6.1f);
        Assert.Equal(State.Move, Local.GetLocalPlayerOrientation().States);
    }

    [Fact]
    public void The_reported_position_lies_ahead_by_the_latency_but_never_in_a_wall()
    {
        Begin(isHost: false);
        Assert.Equal(1.2f, Local.PredictPosition(latencyMs: 120).Z, 0.001f);
        // The near face lies at z 1, so the prediction ends one collider radius before it.
        AddSolid(new(0, 1, 1.1f), new(4, 2, 0.2f));
        Assert.Equal(1 - Local.MainCollider.Radius, Local.PredictPosition(latencyMs: 120).Z, 0.001f);
    }

    [Fact]
    public void A_remote_player_walks_to_a_near_pose_and_jumps_to_a_far_one()
    {
        Begin(isHost: false);
        var remote = Avatar(2);
        remote.MoveTo(Vector3.UnitX * 10);
        remote.SetRemoteOrientation(Pose(10.4f, 0, State.Move));
        GameLoop.Step();
        Assert.Equal(10 + Speed * Frame, remote.Position.X, 0.001f);

        var from = remote.Position.X;
        remote.SetRemoteOrientation(Pose(from + 3.9f, 0, State.Move));
        Run(0.5);
        // With 3.9 units to catch up he walks slightly faster than Speed. He faces the way he
        // walks, although the pose has yaw 0.
        Assert.InRange(remote.Position.X - from, Speed * 0.5f + 0.1f, Speed * 0.5f + 0.3f);
        Assert.Equal(90, remote.Root.Yaw, 0.1f);

        remote.SetRemoteOrientation(Pose(30, 0));
        GameLoop.Step();
        Assert.Equal(30, remote.Position.X);
    }

    [Fact]
    public void A_restored_remote_player_stays_where_he_was_restored()
    {
        Begin(isHost: false, mode: "deathmatch");
        var remote = Avatar(2);
        // This pose from before the death must not pull him back after the restore.
        remote.SetRemoteOrientation(Pose(-40, 9));
        Kill(remote);
        Run(5);
        remote.Restore(new(20, 0, 20));
        Run(0.5);
        Assert.Equal(new(20, 0, 20), remote.Position);
    }
}
