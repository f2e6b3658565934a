/*
 * Tests renaming and the hero cards, comparing the name on screen, the Player in memory and the
 * record in the sandbox store. Rename fills the form and confirms it, while a paid change needs a
 * further tap on the question that follows. Prices are never read directly: they show as the
 * difference in the stored Hard amount. The card test also checks that a borrowed look is not
 * saved as the player's own.
 */
using Game.Backend;
using Game.Battle.Core;
using Game.Social;
using GameEngine;
using Workbench.Gallery;

namespace Tests.Social;

public class ProfileTests : MenuTest
{
    (string? Name, long Hard) Stored => (Sandbox.StoredPlayer.Player.UserName, Sandbox.StoredPlayer.Player.Hard);

    [Fact]
    public void The_first_change_is_free_and_the_next_is_paid_once_after_a_question()
    {
        Open(new ProfilePage { Edit = saved => saved.Player.Hard = 120 });
        Assert.Contains("632/672 XP", Views.Texts);
        // Two letters are refused and the old name stays, while the three letters of the next
        // attempt are accepted.
        Rename("Ab");
        Assert.Equal("Otter", Views.TextOf("UserName"));

        Tap("EditName");
        Views.Keys.Type("Two");
        Settle();
        Tap("SaveName");
        // The amount is still 120, so the first change cost nothing.
        Assert.Equal(("Two", 120), Stored);
        Assert.Contains("x50 000", Views.Texts);

        Rename("Declined");
        Tap("NO THANKS");
        Assert.Equal("Two", Views.TextOf("UserName"));
        Rename("Failed");
        // The request fails after the player has agreed to pay. The old name must stay, and the
        // final amount shows that this attempt was not charged.
        using (Sandbox.Fail("/player/nickname")) Tap("YES");
        Assert.Equal("Two", Views.TextOf("UserName"));
        Rename("Badger");
        Tap("YES");
        // 120 less 50 is 70: one payment for three paid attempts, equal in the store and in
        // memory.
        Assert.Equal((("Badger", 70), 70), (Stored, Player.Hard));
    }

    [Fact]
    public void A_name_with_tags_and_strange_characters_breaks_neither_the_profile_nor_the_board()
    {
        Open(new ProfilePage());
        Rename("<size=900>😀龍𒀱 [bot]WWWWWWWWW");
        // The angle brackets and the bot mark are taken out, so the name can neither format text
        // nor pass for a bot's. The row of wide letters then tests the space in both views.
        Assert.Equal("size=900😀龍𒀱 WWWWWWWWW", Player.UserName);
        Views.AssertTextsFit();
        Menu.LeaderboardItem!.Open();
        Settle();
        Views.AssertTextsFit();
    }

    [Fact]
    public void A_name_that_is_cut_short_keeps_the_mark_of_a_bot()
    {
        var label = new Game.Ui.PlayerNameText("Name", widest: 220) { FontSize = 24 };
        label.Show("Wolfgang Amadeus the Long [bot]");
        // The ellipsis goes before the mark, so the name itself is shortened and the mark survives
        // within the 220 units.
        Assert.Matches(@"^Wolf.*… \[bot]$", label.Text);
        Assert.InRange(label.PreferredWidth, 0, 220);
    }

    [Fact]
    public void Escape_while_the_name_is_written_keeps_the_old_one()
    {
        Open(new ProfilePage());
        Tap("EditName");
        Views.Keys.Type("Bad");
        Press(KeyCode.Escape);
        Assert.Equal(("Otter", 0), (Player.UserName, Player.NicknameChangeCount));
        Assert.Same(Menu.ProfileItem, Menu.CurrentItem);
        Assert.Contains("Otter", Views.Texts);
    }

    [Fact]
    public void Without_the_gold_nothing_is_sent()
    {
        // One earlier change makes this one paid, and 36 does not cover the price of 50. The name
        // and amount stay as they were and the menu moves to another item.
        Open(new ProfilePage { Edit = saved => saved.Player.NicknameChangeCount = 1 });
        Rename("Badger");
        Assert.Equal(("Otter", 36), Stored);
        Assert.NotSame(Menu.ProfileItem, Menu.CurrentItem);
    }

    [Fact]
    public void A_heros_card_wears_his_outfit_and_gold_which_never_become_the_viewers()
    {
        (string?, string?, string?, string?, bool) Look() =>
            (Player.Head, Player.Body, Player.Legs, Player.Suit, Player.Statuses?.ToArray().HasGold() == true);

        Open(new OlympiadPage());
        var own = Look();
        Tap("Previous");
        Views.Tap(Views.Shown<Button>().First(button => button.Name == "Info"));
        Settle();
        Assert.EndsWith(" [bot]", Views.TextOf("CardName"));
        // Look reads Player itself, which carries the hero's gold while the card is open. Closing
        // the card has to bring back every part of the own look.
        Assert.True(Look().Item5);
        Press(KeyCode.Escape);
        Assert.Equal(own, Look());

        Views.Tap(Views.Shown<Button>().First(button => button.Name == "Info"));
        Settle();
        // Saves while the second card is still open, the moment when the hero's outfit could reach
        // the stored record.
        Sandbox.Complete(PlayerPreferencesManager.Instance.Save(withCustomize: false));
        Assert.Equal((own.Item1, own.Item2), (Sandbox.StoredPlayer.Player.Head, Sandbox.StoredPlayer.Player.Body));
    }

    static void Rename(string name)
    {
        Tap("EditName");
        // Sets the field directly instead of typing, so any text can be tried; a question about
        // payment is left open for the caller.
        Find<ProfileSettingsBehaviour>().UserNameInputField.Text = name;
        Press(KeyCode.Enter);
    }
}
