/*
 * Checks the super ability of an avatar, from charging to use and back, and how one in use limits
 * the loot on offer. The listeners collect states and points in lists while Run moves game time
 * on. Charging starts with LaunchOnServer and ends with StopOnServer.
 */
using Game.Battle.Core;
using Workbench.Bench.Battle;
using static Game.Battle.Core.SuperAbilityState;

namespace Tests.Battle.Avatar;

public class AvatarAbilityTests : AvatarTest
{
    [Fact]
    public void The_ability_charges_runs_for_its_whole_seconds_and_charges_again()
    {
        Begin(ability: Acceleration);
        var states = Hear(Local.SuperAbilityStateListener);
        var points = Hear(Local.SuperAbilityPointsListener);
        // As on a host, where each state comes back as a packet within the same call.
        Local.SuperAbilityStateListener.Subscribe(Local.UpdateSuperAbilityState);
        Local.LaunchOnServer();
        // Eleven whole seconds at 7 points give 77, and the hit adds 20 to make 97. That is short
        // of 100, so the use that follows is ignored.
        Run(11.1);
        Local.UpdateActivationPointPerHit();
        Local.UseSuperAbility();
        Assert.Equal([Accumulate], states);

        Run(3);
        Local.UpdateActivationPointPerHit();
        // The next second would make 104 and is capped at 100. The second hit comes when the
        // charge is full and publishes nothing.
        Assert.Equal([77, 97, 100], points[^3..]);

        points.Clear();
        Local.UseSuperAbility();
        Run(4.9);
        Assert.Equal(Speed * 1.5f, Local.MoveSpeed);
        Run(1.2);
        Assert.Equal(Speed, Local.MoveSpeed);
        // While in use the points count the seconds from 1 to 5. The 7 is the first second of the
        // new charge.
        Assert.Equal([1, 2, 3, 4, 5, 7], points);
        Assert.Equal([Accumulate, Ready, Use, Accumulate], states);

        // With the 7 points already there, 14 more seconds are enough for a full charge.
        Run(14);
        Local.UseSuperAbility();
        Run(4.9);
        Assert.Equal(Speed * 1.5f, Local.MoveSpeed); // a second use lasts as long

        points.Clear();
        Local.StopOnServer();
        Run(2);
        Assert.Empty(points);
    }

    [Fact]
    public void Without_an_ability_nothing_happens()
    {
        Begin();
        var states = Hear(Local.SuperAbilityStateListener);
        Local.LaunchOnServer();
        Local.UpdateActivationPointPerHit();
        Local.UseSuperAbility();
        Run(2);
        Assert.Empty(states);
    }

    [Fact]
    public void While_the_flame_gun_is_in_use_only_what_is_taken_on_contact_is_offered()
    {
        Begin(ability: BareDefinitions.FlameGun);
        var armor = NewItem(ItemDef.ArmorDefId, 2);
        // Both items lie at the same spot, so distance cannot be what leaves out the pistol.
        World.Items = [new(new(1, 0), NewItem(BareDefinitions.Pistol, 1)), new(new(1, 0), armor)];
        var offers = Hear(Local.OverlapItemsListener);
        Local.UpdateSuperAbilityState(Use);
        Run(0.3);
        Assert.Same(armor, Assert.Single(Assert.Single(offers)).Item);
    }
}
