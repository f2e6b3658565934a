/*
 * Checks the buttons for rolling and for the super ability: which taps get through, what the
 * cooldown image shows and when the rest of the controls is blocked. Record collects the clicks
 * that a button passes on, while GameLoop.Run moves the cooldowns forward. Both tests of cooldowns
 * and states go through one sequence, so each step depends on the state left by the one before.
 */
using Game.Battle.Core;
using GameEngine;

namespace Tests.Battle.Hud;

public class ActionButtonTests : ControlsViewTest
{
    [Fact]
    public void A_cooldown_swallows_taps_and_ends_in_the_state_last_asked_for()
    {
        var roll = Page.Actions.FlipButton;
        var clicks = Record(roll.ClickListener);
        // A cooldown of 0 does not block, so this tap is the one click counted at the end.
        roll.RenderCooldown(0).Forget();
        Views.Tap(roll.Button);
        GameLoop.Run(0.1);
        Assert.Equal(0.7, roll.Button.Scale, 0.05);

        roll.RenderCooldown(2).Forget();
        GameLoop.Run(1);
        Assert.Equal(0.5, roll.CooldownImage.Fill, 0.02);
        // Asking for an interactable button does not end the running cooldown, so the next tap is
        // still swallowed. The later false is what holds once the time is over.
        roll.SetInteractable(true);
        Views.Tap(roll.Button);
        roll.SetInteractable(false);
        GameLoop.Run(1);
        Assert.Equal((1, false, false, 0f), (clicks.Count, roll.IsCooldown, roll.Button.Interactable, roll.CooldownImage.Fill));
        Assert.Equal(1, roll.Button.Scale);

        // The button is not interactable now, and no cooldown starts on it.
        roll.RenderCooldown(2).Forget();
        Assert.False(roll.IsCooldown);
    }

    [Theory, InlineData("104001", true), InlineData("105001", true), InlineData("106001", false)]
    public void The_super_ability_charges_is_applied_once_and_blocks_only_with_a_weapon_of_its_own(string item, bool blocks)
    {
        var ability = Page.SuperAbility;
        var applies = Record(ability.ApplyListener);
        Assert.False(ability.Object.Active);
        ability.Construct(new() { Id = "100", ItemDefId = item, TotalActivationPoints = 120, WorkTime = 4 });
        ability.UpdatePoints(37);
        Views.Keys.Tap(KeyCode.Q);
        // 37 of 120 points are 30.8 percent, shown rounded.
        Assert.Equal(["31%"], TextsOf(ability.Object));
        Assert.Empty(applies);

        ability.UpdateSuperAbilityState(SuperAbilityState.Ready);
        // Points no longer count once the ability is ready, so the text stays at 31% and does not
        // become 50%.
        ability.UpdatePoints(60);
        Views.Keys.Tap(KeyCode.Q);
        // The key has already applied the ability, so this tap must not do it again.
        Views.Tap(ability.Button);
        Assert.Equal((1, "31%", false), (applies.Count, ability.InfoText.Text, ability.IsBlockUiBySuperAbility()));

        ability.UpdateSuperAbilityState(SuperAbilityState.Use);
        GameLoop.Run(1);
        // One second of the WorkTime of 4.
        Assert.Equal(0.25, ability.CooldownImage.Fill, 0.01);
        Assert.Equal(blocks, ability.IsBlockUiBySuperAbility());

        ability.UpdateSuperAbilityState(SuperAbilityState.Accumulate);
        Assert.Equal(["0%"], TextsOf(ability.Object));
        Assert.False(ability.IsBlockUiBySuperAbility());
    }

    [Fact]
    public void An_ability_without_points_or_work_time_divides_by_nothing()
    {
        Page.SuperAbility.Construct(new() { Id = "100" });
        Page.SuperAbility.UpdatePoints(5);
        Assert.Equal("0%", Page.SuperAbility.InfoText.Text);
        Page.SuperAbility.UpdateSuperAbilityState(SuperAbilityState.Use);
        // Without a work time the image is full at once.
        Assert.Equal(1, Page.SuperAbility.CooldownImage.Fill);
    }
}
