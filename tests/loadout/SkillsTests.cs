/*
 * Checks the abilities screen through its visible texts and the player's data: equipping,
 * repeating a failed request, and a locked ability. Equipping goes through the backend, so the
 * client's list may change only after a good reply.
 */
using Game.Storage;
using GameEngine;
using Workbench.Gallery;

namespace Tests.Loadout;

public class SkillsTests : MenuTest
{
    [Fact]
    public void An_equipped_ability_replaces_the_old_one_and_is_kept()
    {
        Open(new SkillsPage());
        Assert.Contains("EQUIPPED", Views.Texts);

        Tap("Medication");
        // The text belongs to the ability being looked at, so it goes away as soon as another one
        // is selected.
        Assert.DoesNotContain("EQUIPPED", Views.Texts);
        Tap("EQUIP");

        Assert.Contains("EQUIPPED", Views.Texts);
        Assert.Equal(["102"], Sandbox.StoredPlayer.Player.SuperAbilities);
    }

    [Fact]
    public void A_failed_request_changes_nothing_and_can_be_repeated()
    {
        Open(new SkillsPage());
        Tap("Medication");
        using (Sandbox.Fail("/player/choosed_abilities")) Tap("EQUIP");
        Assert.Equal(["100"], Player.SuperAbilities);

        // The failure ended with the using statement above, so the request that Enter repeats gets
        // through.
        Press(KeyCode.Enter);
        Assert.Equal(["102"], Player.SuperAbilities);
    }

    [Fact]
    public void A_locked_ability_names_its_level_and_escape_leads_back()
    {
        Open(new SkillsLockedPage());
        Assert.Contains("UNLOCK AT LEVEL 8", Views.Texts);
        Assert.Equal(4, PrefsStorage.Instance.Rewards.NextAvailableSkill);

        Press(KeyCode.Escape);
        Assert.Same(Menu.HubTownItem, Menu.CurrentItem);
    }
}
