/*
 * Opens the home page and checks when its badges and the free blueprint appear and vanish. The
 * tests change the player, the stored preferences or the clock, and read the same view again
 * without reopening the page.
 */
using Game.Backend;
using Game.Menu;
using Game.Shop;
using Game.Storage;
using GameEngine;
using LocalBackend.Store;
using Workbench.Gallery;

namespace Tests.Menu;

public class BadgeTests : MenuTest
{
    [Fact]
    public void A_new_card_calls_for_attention_unless_it_is_in_the_loadout()
    {
        Open(new HomePage());
        var bubble = Find<ArsenalBuildCardReflector>().Bubble;
        // This card stays new to the end, so the last check also shows that a card in use is still
        // ignored.
        Player.Cards!.First(card => card.IsUsing).IsNew = true;
        Assert.False(bubble.IsShown);

        var spare = Player.Cards!.First(card => !card.IsUsing);
        spare.IsNew = true;
        Assert.True(bubble.IsShown);
        spare.IsNew = false;
        Assert.False(bubble.IsShown);
    }

    [Fact]
    public void An_unlocked_ability_calls_for_attention_until_its_screen_was_seen()
    {
        // Set before the page opens, so the badge is there from the start.
        PrefsStorage.Instance.Rewards.NextAvailableSkill = 8;
        Open(new HomePage());
        var bubble = Find<SkillBuildReflector>().Bubble;
        Assert.True(bubble.IsShown);

        Menu.SuperAbilities!.NavigationItem.Open();
        Settle();
        Press(KeyCode.Escape);
        Assert.False(bubble.IsShown);
    }

    [Fact]
    public void The_free_blueprint_comes_back_at_midnight_while_the_menu_is_open()
    {
        foreach (var rarity in (RarityToken[])[RarityToken.Common, RarityToken.Uncommon, RarityToken.Rare])
            LastBlueprintWrapper.SetLastBlueprint(rarity, position: 3, Clock.UtcNow);
        // The catalogue leaves out what was taken today.
        Open(new HomePage
        {
            Edit = saved =>
            {
                // Marks boxes 0 to 19 as taken today; the whole-number division turns the present
                // time into a day number.
                for (var box = 0; box < 20; box++) saved.Shop.DailyBoxes.Add(Clock.UnixMilliseconds / SavedGifts.MsPerDay, box);
            },
        });
        Assert.Null(Views.TryFind("FreeBlueprint"));

        // One step right up to the next UTC midnight, with the page left open.
        GameLoop.Step((Clock.UtcNow.Date.AddDays(1) - Clock.UtcNow).TotalSeconds);
        Settle();
        Assert.NotNull(Views.TryFind("FreeBlueprint"));
        Assert.Equal(-1, LastBlueprintWrapper.Common!.Position);
    }
}
