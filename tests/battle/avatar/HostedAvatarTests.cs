/*
 * Runs the local avatar inside a whole hosted match and checks that super abilities and restores
 * pass through the server's rules and back to the avatar. Begin opens the match, runs it to its
 * start and stops the bots; the tests then act through Match and read the result from Local and
 * Effect.
 */
using Game.Battle.Core;
using Game.Battle.Render;
using GameEngine;
using Workbench.Match;

namespace Tests.Battle.Avatar;

/// <summary>The local avatar as the server's body, where the rules' packets come back in the middle of its own calls.</summary>
public class HostedAvatarTests : HostedMatchTest
{
    static RenderPlayer Local => RenderWorld.GetRenderPlayer(SampleHive.Person, ignoreKill: true)!;

    /// <summary>
    /// The first match wins, so the order matters: the gun comes last, and a running ability is
    /// named even with a gun in hand. Hiding and acceleration count only if the state is set and
    /// the effect is active in the scene.
    /// </summary>
    static string Effect =>
        Local.HasActiveGrenadeGun ? "launcher"
        : Local.CurrentGun is RenderFlameWeapon ? "flame"
        : Local.HealingEffect.IsRunning ? "healing"
        : Local.Player!.Orientation.IsInvisibility && Local.InvisibilityEffect.ActiveInTree ? "hidden"
        : Local.Player.Orientation.IsAcceleration && Local.AccelerationEffect.ActiveInTree ? "fast"
        : Local.HasActiveGun ? "gun"
        : "nothing";

    [Theory]
    [InlineData("100", "flame", true)]
    [InlineData("101", "launcher", true)]
    [InlineData("101", "launcher", false)]
    [InlineData("102", "healing", true)]
    [InlineData("103", "hidden", true)]
    [InlineData("104", "fast", true)]
    public void An_ability_shows_for_its_time_and_gives_the_hand_back(string ability, string effect, bool hasGun)
    {
        var hive = SampleHive.Create(dealt: hasGun ? [SampleHive.Gun] : []);
        // The ability belongs to the hive and so has to be set before Begin opens the match with
        // it.
        hive.Players![0].SuperAbilityIds = [ability];
        Begin(hive);
        Match.LocalPlayer.Health = 100;
        // Enough hits to charge the ability before it is applied.
        for (var hit = 0; hit < 200; hit++) Local.UpdateActivationPointPerHit();
        Match.Wire.SendApplySuperAbility(SampleHive.Person);
        Match.Run(2.05);
        Assert.Equal(effect, Effect);

        // Together with the 2.05 seconds before, this goes past the end of the work time, so the
        // effect must be gone and the hand as it was: the gun again, or nothing if none was dealt.
        Match.Run(Local.SuperAbility!.WorkTime);
        Assert.Equal(hasGun ? "gun" : "nothing", Effect);
        Assert.False(Local.IsUseSuperAbility);
    }

    [Fact]
    public void A_player_killed_in_a_death_match_comes_back_shielded_and_is_heard_by_the_server_again()
    {
        Begin(SampleHive.Create(MatchMode.DeathMatch, dealt: SampleHive.Gun));
        Match.Kill(SampleHive.Person);
        Assert.True(Local.IsKilled);
        Match.Run(2);
        // Two seconds after the death the body has to lie on the ground, not fall through it.
        Assert.InRange(Local.GetRagDollPosition().Y, 0, 1);

        Match.RunUntil(() => !Local.IsKilled);
        Match.Run(2.2);
        Assert.True(Local.ForceShield.IsRunning && Local.OverHead.PlayerInfoRoot.Active);
        Local.Flip().Forget();
        Match.Run(0.3);
        // The roll starts at the avatar and is read from the server's player, which shows that his
        // poses arrive again.
        Assert.True(Match.LocalPlayer.Orientation.IsFlip);
    }

    void Begin(EntireHive hive)
    {
        Match.Open(hive);
        Match.RunToStart();
        Match.Run(0.2);
        RenderWorld.GetNpcRenderPlayers().ForEach(bot => bot.Stop());
    }
}
