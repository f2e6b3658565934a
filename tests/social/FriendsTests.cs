/*
 * Plays the friends screens through taps, keys and simulated time against the sandbox backend, and
 * compares the texts on screen with the shared FriendsData. A test opens a gallery page as its
 * starting state, acts, and lets polls run with Settle or RunUntil before it asserts. The polling
 * loop changes the same data that the rows and toasts show, so several tests let polls pass in the
 * middle of an action or stop the loop.
 */
using Game.Social;
using Game.Ui;
using GameEngine;
using Workbench.Gallery;

namespace Tests.Social;

public class FriendsTests : MenuTest
{
    static FriendsData Data => FriendsMonitorBehaviour.FriendsData;

    [Fact]
    public void A_name_from_the_board_can_be_invited_and_its_answer_is_announced()
    {
        Open(new RatingPage { Edit = saved => saved.AskedToBeFriendsAt = Clock.UnixMilliseconds });
        var name = Views.Texts.First(text => text.EndsWith(" [bot]"));
        Press(KeyCode.Escape);
        Tap("Friends");
        Assert.Contains("YOU HAVEN'T GOT FRIENDS YET", Views.Texts);

        Tap("AddFriend");
        // The first seven characters of the displayed name serve as the code; the outcome must
        // then show the whole name.
        Views.Keys.Type(name[..7]);
        Settle();
        Press(KeyCode.Enter);
        Assert.Equal($"Invite to {SocialTexts.Highlight(name)} send", Views.TextOf("Outcome"));
        Press(KeyCode.Enter);
        // The sent invitation has to appear as a row first, and the toast with its answer comes
        // later.
        Sandbox.RunUntil(() => Views.TryFind("UNINVITE") != null);
        Sandbox.RunUntil(() => Views.TryFind("Toast") != null);

        var highlighted = SocialTexts.Highlight(name);
        // The bot may accept or refuse, so the expected text follows from the data: exactly one
        // friend means that it accepted.
        var expected = Data.Friends is [_] ? $"You and {highlighted} are friends now" : $"Player {highlighted} rejected your invite";
        Assert.Equal(expected, Views.TextOf("News"));
    }

    [Fact]
    public void Each_bad_code_gets_its_message()
    {
        Open(new AddFriendFailedPage());
        Assert.Equal("The invitation has already been sent", Views.TextOf("Outcome"));
        (string Code, string Reason)[] cases =
        [
            ("ZZZZZZZ", "The code is not correct"), (Player.Code!, "The code is not correct"), ("///////", "The code is not correct"),
            ("../?#%\\", "The code is not correct"), (Sandbox.Find("bot1").Code.ToLower(), "The player is already friend"),
        ];
        // Enter leaves the previous outcome, so that the code field can be filled again. Two of
        // the codes consist of characters with a meaning in an address and must still count as
        // plain wrong codes. The lower-case code of bot1 is recognised as a friend's, so case does
        // not matter.
        foreach (var (code, reason) in cases)
        {
            Press(KeyCode.Enter);
            Find<FriendAddPopupBehaviour>().CodeField.Text = code;
            Tap("INVITE");
            Assert.EndsWith(reason, Views.TextOf("Outcome"));
        }
    }

    [Fact]
    public void After_the_third_match_somebody_asks_and_can_be_accepted_on_the_toast()
    {
        // Two games are booked and the last request lies at time zero, so the missing third match
        // is what holds the request back. BookGames(1) then completes the count.
        Open(new NoFriendsPage { Edit = saved => (saved.AskedToBeFriendsAt, saved.Player.GameCount) = (0, 2) });
        Settle(3);
        Assert.Empty(Data.GetInvites!);

        Sandbox.BookGames(1);
        Sandbox.RunUntil(() => Views.TryFind("SURE") != null);
        Tap("AddFriend");
        Settle(2 * FrendsNewsShowerBehaviour.DelayVisibleInvite); // it waits behind the popup
        Find<FriendAddPopupBehaviour>().Close();
        Settle();
        Tap("SURE");
        Assert.EndsWith(" [bot]", Data.Friends!.Single().UserName);
        Settle(5);
        Assert.Equal((true, 0), (Data.Friends!.Single().IsOnline, Data.GetInvites!.Length));
    }

    [Fact]
    public void The_rows_withdraw_decline_and_remove_even_when_polls_pass_during_the_click()
    {
        Open(new FriendsPage());
        Tap("UNINVITE");
        Settle(2);
        Tap("YES");
        var refusals = 0;
        Data.NewRejectInvites.Listen(_ => refusals++);

        // The button is held for 2.5 seconds while polls refresh the list, and the release must
        // still count as a click on the same row.
        Views.Pointer.Down(Views.Find("DECLINE"));
        Settle(2.5);
        Views.Pointer.Up();
        Settle();
        Tap("Remove");
        Tap("YES");
        Settle(3);
        // The invitation withdrawn above is gone from the list too, yet the refusal counter must
        // stay at zero.
        Assert.Equal((4, 0, 0, 0), (Data.Friends!.Length, Data.SendInvites!.Length, Data.GetInvites!.Length, refusals));
    }

    [Fact]
    public void Polls_outlast_failures_and_write_nothing_while_nothing_changes()
    {
        Open(new FriendsPage());
        // During eleven seconds of failed requests the last known invitation stays in the data.
        // Six seconds after they end, a successful poll has emptied the list.
        using (Sandbox.Fail("/friends")) Settle(11);
        Assert.Single(Data.SendInvites!);
        Settle(6);
        Assert.Empty(Data.SendInvites!);
        Settle(2); // the request that emptied the list may still have been writing

        (string, DateTime)[] Files() =>
        [
            .. Directory.GetFiles(DataFolder.Path, "*", SearchOption.AllDirectories)
                .Where(file => !file.EndsWith("-shm"))
                .Select(file => (file, File.GetLastWriteTimeUtc(file))),
        ];
        // The snapshot pairs each path with its write time, so new, missing and rewritten files
        // all show as a difference. Names ending in -shm, as SQLite's shared-memory files do, are
        // left out because mere reading can touch them.
        var (before, polls) = (Files(), 0);
        Data.PropertyChanged += (_, _) => polls++;
        Settle(8);
        // Without this lower bound the comparison of files would also pass if polling had stopped.
        Assert.True(polls >= 15);
        Assert.Equal(before, Files());
    }

    [Fact]
    public void The_own_code_is_copied_and_toasts_queue_beyond_three()
    {
        Open(new FriendsPage());
        var keys = Views.Keys;
        Tap("OwnCode");
        Assert.Equal((Player.Code, "CODE WAS COPY"), (keys.Clipboard, Views.TextOf("CopyInfo")));

        // With the loop stopped, no poll can replace the friends or add toasts while the five
        // confirmations are counted.
        FriendsMonitorBehaviour.Instance!.StopLoop();
        foreach (var name in "abcde") Data.UpdateConfirmInvate(new() { Sender = new() { PlayerId = $"{name}", UserName = $"{name}" } });
        // Three toasts show at first, the two that queued follow after 4.2 seconds, and none is
        // left after 8.4.
        int[] toasts = [.. Enumerable.Range(0, 3).Select(_ => CountThenWait())];
        Assert.Equal([3, 2, 0], toasts);
        Assert.Equal("TAP TO COPY CODE", Views.TextOf("CopyInfo"));

        static int CountThenWait()
        {
            var count = Views.Shown<Heading>().Count(label => label.Name == "NewsTitle");
            Settle(4.2);
            return count;
        }
    }
}
