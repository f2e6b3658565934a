/*
 * Checks which promotion panels the menu shows, in what order and after which waits, and where a
 * tap on each leads. The tests read the titles of the visible panels, and move either the game's
 * time or the clock to make panels appear or a sale run out.
 */
using Game.Battle.Core;
using Game.Menu;
using Game.Shell;
using Game.Shop;
using Game.Storage;
using GameEngine;
using Workbench.Gallery;

namespace Tests.Menu;

public sealed class PromotionTests : MenuTest
{
    /// <summary>
    /// Buttons without a promotion panel yield null, which OfType drops, so the titles of the
    /// panels remain in the order of the buttons.
    /// </summary>
    static string[] Panels =>
        [.. Views.Shown<Button>().Select(button => button.Get<PromotionPanelBehaviour>()?.Parts.TitleText.Text).OfType<string>()];

    [Fact]
    public void A_player_with_two_matches_sees_none_and_starts_no_sale()
    {
        Open(new TownPage { Edit = saved => saved.Player.GameCount = 2 });
        Settle(4);
        Assert.Empty(Panels);
        Assert.True(string.IsNullOrEmpty(PrefsStorage.Instance.Promotions.StarterPackActionFinish));
    }

    [Fact]
    public void The_queue_shows_four_panels_one_after_another_and_a_late_one_without_the_first_wait()
    {
        // With two matches the menu puts up no panels of its own, so those seen below come from
        // this queue.
        Open(new TownPage { Edit = saved => saved.Player.GameCount = 2 });
        Player.IncrementGameCount();
        var (panels, queue) = (Find<PromotionPanelManager>(), new PromotionPanelOrder(default));
        queue.Add(panels.FriendsPanel);
        Settle(1.4);
        queue.Add(panels.ChatPanel);
        Assert.Empty(Panels);

        Settle(0.2);
        queue.Add(panels.OlympiadPanel);
        queue.Add(panels.ArenaPanel);
        queue.Add(panels.StarterPackPanel);
        Assert.Equal(["FRIENDS"], Panels);
        // The first panel appears between 1.4 and 1.6 seconds. The chat joined at 1.4 and is
        // visible by 1.9, so it did not wait that long again.
        Settle(0.3);
        Assert.Equal(2, Panels.Length);
        Settle(0.7);
        Assert.Equal(["FRIENDS", "CHAT WITH PLAYERS!", "OLYMPIAD!", "BATTLE ARENA!"], Panels);
        Assert.Contains("STARTS SOON", Views.Texts);
        Settle(3);
        // Five panels were added, and the starter pack, the last of them, still has no place after
        // three more seconds.
        Assert.Equal(4, Panels.Length);
    }

    [Theory]
    [InlineData(false), InlineData(true)]
    public void The_sale_gives_way_to_the_chat_if_there_is_one_when_the_shop_is_loaded_after_its_end(bool hasChat)
    {
        Open(new TownPage());
        if (hasChat) GameMeta.SettingsDef.PopupOrder.Windows = [new() { Id = PopupOrderBehaviour.ChatPromotion }];
        Settle(3);
        Tap("Sale promotion");
        Assert.True(Find<PackPopupBehaviour>().IsRunning);
        Press(KeyCode.Escape);

        Clock.SetUtc(Clock.UtcNow.AddHours(25));
        // Moving the clock 25 hours on ends the sale, and loading the shop again afterwards lets
        // the menu choose its panels anew.
        Sandbox.Complete(ShopManager.Instance.Initialize(false));
        Settle();
        Assert.DoesNotContain("SALE", Panels);
        Assert.Equal(hasChat, Panels.Contains("CHAT WITH PLAYERS!"));
        if (!hasChat) return;
        string? opened = null;
        Browser.Launch = url => opened = url;
        Tap("Chat promotion");
        Assert.Equal(Links.DiscordUrl, opened);
    }

    [Fact]
    public void The_friends_and_the_olympiad_open_their_screens()
    {
        Open(new PromotionsPage());
        Tap("Friends promotion");
        Assert.Same(Menu.FriendsItem, Menu.CurrentItem);
        Press(KeyCode.Escape);
        Tap("Olympiad promotion");
        Assert.True(Menu.OlympiadItem!.IsOpen);
    }

    [Fact]
    public void The_arena_opens_the_modes_but_not_during_a_search()
    {
        Open(new TownPage());
        Settle(3);
        Tap("Arena promotion");
        Assert.True(Find<SelectModeBehaviour>().NavigationItem.IsOpen);
        Press(KeyCode.Escape);

        // Answering with 204, no content, keeps the search waiting. The declaration holds until
        // the method ends, so the search is still on when the arena is tapped.
        using var waiting = Sandbox.Fail("/match/state", 204);
        SearchMatchBehaviour.Instance!.PlayFirstGames();
        Settle(1);
        Tap("Arena promotion");
        Assert.False(Find<SelectModeBehaviour>().NavigationItem.IsOpen);
    }
}
