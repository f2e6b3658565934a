/*
 * Checks the searches for actors by range, visibility and distance, and the switch that takes a
 * team out of the line of fire. BeginDuo sets up the positions that the tests share, chosen so
 * that actors stand exactly on a limit or tie in distance.
 */
using System.Numerics;
using Game.Battle.Core;
using Game.Battle.Render;
using Game.Content;

namespace Tests.Battle.Presenter;

public sealed class QueryTests : PresenterTest
{
    /// <summary>
    /// Players 1 and 2 face 3 and 4. From the local player at the origin, 3 and zombie 2 are 4
    /// units away, 4 and zombie 1 are 5.
    /// </summary>
    void BeginDuo()
    {
        Begin(MatchMode.Duo);
        Show([PlayerAt(2, 1), PlayerAt(3, 4), PlayerAt(4, -5), PlayerAt(Me)], [ZombieAt(1, 0, 5), ZombieAt(2, 0, -4)]);
    }

    [Fact]
    public void Enemies_count_at_the_range_zombies_only_below_it_and_allies_never()
    {
        BeginDuo();
        Assert.Equal([Avatar(3), Avatar(4), Zombie(2)], RenderWorld.GetRenderActorsExcept(Avatar(Me), 5));
        RenderWorld.StopRenderPlayer(Avatar(3));
        Assert.Equal([Avatar(4)], RenderWorld.GetRenderPlayersInRangeExcept(Me, 5));
        // A stopped player finds nobody, even with enemies well inside the range.
        Assert.Empty(RenderWorld.GetRenderPlayersInRangeExcept(3, 50));
    }

    [Theory]
    [InlineData(true, true, 3)] // 4 stands at exactly five units
    [InlineData(true, false, 0)]
    [InlineData(false, true, 0)]
    public void A_hidden_enemy_is_seen_only_from_bush_to_bush_and_from_nearby(bool amInBush, bool areInBush, byte seen)
    {
        BeginDuo();
        var hidden = Orientation.State.Invisibility | (areInBush ? Orientation.State.InBush : default);
        Show([PlayerAt(3, 4, 0, hidden), PlayerAt(4, -5, 0, hidden), PlayerAt(Me, 0, 0, amInBush ? Orientation.State.InBush : default)]);
        // Player 3, at 4 units, is the one expected; if 4 were seen too, SingleOrDefault would
        // throw.
        Assert.Equal(seen, RenderWorld.GetRenderPlayersInRangeExcept(Me, 30).SingleOrDefault()?.Identity ?? 0);
    }

    [Fact]
    public void Closest_searches_skip_the_killed_and_the_zombies_side_and_give_a_tie_to_the_zombie()
    {
        BeginDuo();
        // Unlike the range queries, this search does return the ally.
        Assert.Same(Avatar(2), RenderWorld.GetClosestRenderActorExcept(Avatar(Me), 30));
        RenderWorld.StopRenderPlayer(Avatar(2));
        Assert.Same(Zombie(2), RenderWorld.GetClosestRenderActorExcept(Avatar(Me), 30));
        // The limit is exclusive: both candidates stand at exactly 4.
        Assert.Null(RenderWorld.GetClosestRenderActorExcept(Avatar(Me), 4));

        Avatar(Me).IsZombieTeam = true;
        Assert.True(RenderWorld.TryGetClosestRenderPlayer(Vector3.Zero, out var prey, out var sqrRange));
        Assert.Equal((Avatar(3), 16f), (prey, sqrRange));
    }

    [Fact]
    public void Only_the_own_team_is_taken_out_of_the_line_of_fire()
    {
        BeginDuo();
        // Evaluated afresh at every call, so it sees the layers after each switch.
        IEnumerable<byte> Solid() =>
            RenderWorld.GetRenderPlayers().Where(p => p.Root.PhysicsLayer == BattleLayers.Bodies).Select(p => p.Identity);
        RenderWorld.SetRaycastDetection(Avatar(Me), false);
        Assert.Equal([3, 4], Solid());
        RenderWorld.SetRaycastDetection(Avatar(Me), true);
        Assert.Equal([2, 3, 4, Me], Solid());
    }
}
