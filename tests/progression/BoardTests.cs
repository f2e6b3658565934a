/*
 * Checks the rating board and the weekly olympiad through the opened menu, against a backend and a
 * clock that the test controls. A test opens a page, changes the stored player or moves the clock,
 * lets requests and animations run, then compares list rows, texts and saved preferences. The
 * order matters: a player edit has to precede the request that reads it, and a menu instance has
 * to be remembered before the step that replaces it.
 */
using Game.Battle.Core;
using Game.Menu;
using Game.Progression;
using Game.Storage;
using GameEngine;
using LocalBackend.People;
using Workbench.Gallery;

namespace Tests.Progression;

public class BoardTests : MenuTest
{
    /// <summary>
    /// Looked up at each use, so it follows the board that is open now and not one from a menu that
    /// has since been replaced.
    /// </summary>
    static ScrollContentBehaviour List => Scenes.FindComponent<ScrollContentBehaviour>()!;

    [Fact]
    public void The_rating_board_shows_its_top_and_the_players_neighbourhood()
    {
        Open(new RatingPage());
        // Sorted from the highest, so ratings[31] is the 32nd best. The samples below put the
        // player at the very top, shortly after the thirtieth place, and far down.
        int[] ratings = [.. Sandbox.Backend.Store.Query(() => Sandbox.Backend.People.All().ToList())
            .Select(person => person.Profile.RatingPoints)
            .OrderDescending()];
        foreach (var rating in new[] { 9999, ratings[31], ratings[42], ratings[300] })
        {
            Sandbox.EditPlayer(saved => saved.Player.RatingPoints = rating);
            Sandbox.Complete(Find<RatingBoardFilterBehaviour>().UpdateFilter(RatingBoardFilterBehaviour.FilterType.World));
            var place = List.PinnedItem!.Position;
            // The board has a top of 30 and a neighbourhood that ends four or five rows around the
            // player. At place 35 the neighbours 31 to 35 join the top without a gap. At place 43
            // the list is 1 to 30, a gap written as 0, then 39 to 43.
            int[] expected = place < 30 ? [.. Enumerable.Range(1, 30)]
                : place <= 35 ? [.. Enumerable.Range(1, 35)]
                : [.. Enumerable.Range(1, 30), 0, .. Enumerable.Range(place - 4, 5)];
            // The gap is a null row, which is turned into 0 to match the expected places.
            Assert.Equal(expected, List.Items!.Select(row => row?.Position ?? 0));
            Assert.Equal(rating, List.PinnedItem.Points);
            // Equal ratings may be ordered either way, so the place is checked as a range: from
            // just after those who are strictly better to just after those who are better or
            // equal.
            Assert.InRange(place, ratings.Count(other => other > rating) + 1, ratings.Count(other => other >= rating) + 1);
        }
    }

    [Fact]
    public void The_list_reuses_its_views_and_pins_the_own_row_while_that_is_out_of_sight()
    {
        Open(new RatingPage());
        Assert.Equal(List.ScrollRect.ScrollRange.Y, List.ScrollRect.Content.Y, 0.5f);
        // Pins the sixteenth row in place of the player's own, because it can be scrolled out of
        // sight at both ends.
        var middle = List.PinnedItem = List.Items![15];
        (bool, bool) PinsAt(float y)
        {
            List.ScrollRect.ContentPosition = new(0, y);
            return (List.TopPin!.ViewRect.Active, List.BottomPin!.ViewRect.Active);
        }

        // The positions are visited from left to right: at 2000 the row lies above the window, at
        // 1200 inside it, at 0 below it. Ending at 0 also leaves the list at its top, which the
        // next checks of places 1 to 9 rely on.
        Assert.Equal([(true, false), (false, false), (false, true)], [PinsAt(2000), PinsAt(1200), PinsAt(0)]);
        var places = List.ScrollRect.Content.Tree(alsoInactive: false).OfType<Label>().Where(label => label.Name == "Place");
        Assert.Equal(Enumerable.Range(1, 9), places.Select(label => int.Parse(label.Text)).Order());
        Assert.InRange(List.ScrollRect.Content.Children.Count(), 9, 10);
        Assert.Contains(middle!.Name, Views.Texts);

        var arrivals = 0;
        using var subscription = List.ScrollToUpdate.Subscribe(_ => arrivals++);
        // Two arrivals are expected from five moves: the repeated MaxValue stays at the end and
        // does not count again, while going back to 0 lets the last move count.
        foreach (var y in new[] { 500, float.MaxValue, float.MaxValue, 0, float.MaxValue }) PinsAt(y);
        Assert.Equal(2, arrivals);
    }

    [Fact]
    public void The_late_reply_of_an_abandoned_tab_is_dropped()
    {
        Open(new RatingPage());
        var filter = Find<RatingBoardFilterBehaviour>();
        var slow = filter.UpdateFilter(RatingBoardFilterBehaviour.FilterType.World); // three requests
        // Edited after the slow request has started and before the weekly one, so a first row with
        // 9999 points can be told apart as the weekly board.
        Sandbox.EditPlayer(saved => saved.Weeks[Week.At(Clock.UnixMilliseconds).Number] = new() { Rating = 9999 });
        // Without latency the weekly reply overtakes the world requests, which are still under
        // way, so theirs come in last.
        Sandbox.Latency = 0;
        Sandbox.Complete(Task.WhenAll(slow, filter.UpdateFilter(RatingBoardFilterBehaviour.FilterType.Weekly)));
        Assert.Equal((30, 9999), (List.CountItems, List.Items![0]!.Points));
    }

    [Fact]
    public void The_olympiad_shows_its_rules_once_and_a_newcomer_below_its_top()
    {
        Open(new RatingPage());
        Menu.OlympiadItem!.Open();
        Settle();
        // The first opening puts the rules on top of the board; Escape then uncovers it.
        Assert.Same(Find<OlympiadInformationBehaviour>().NavigationItem, Menu.CurrentItem);
        Press(KeyCode.Escape);
        Assert.StartsWith("FINISHES: ", Views.TextOf("Countdown"));
        List.ScrollRect.ContentPosition = new(0, float.MaxValue);
        // 102 entries are the top 100, a null gap at index 100 and the player's row at index 101.
        Assert.Equal((102, null), (List.CountItems, List.Items![100]));
        Assert.Contains("100+", Views.Texts);

        Tap("Previous");
        // The previous edition has just its 100 rows, without the gap and the extra row.
        Assert.Equal(100, List.CountItems);
        Tap("Prizes");
        Assert.Contains(Views.Texts, text => text.Contains("60 000"));
        Assert.True(PrefsStorage.Instance.Promotions.OlympiadShowed);
    }

    [Fact]
    public void A_failing_olympiad_falls_back_once_and_loads_at_the_next_opening()
    {
        Open(new OlympiadPage());
        // The failure lasts for this one tap, so the later opening gets a real answer.
        using (Sandbox.Fail("/olympiads")) Tap("Previous");
        Assert.Equal((0, null), (List.CountItems, Views.TryFind("Previous")));

        Press(KeyCode.Escape);
        Tap("Olympiad");
        Assert.Contains(List.Items!, row => row is { IsOwn: true, Points: 40 });
    }

    [Fact]
    public void A_new_visit_shows_the_new_week_while_the_return_from_a_card_keeps_the_board()
    {
        Open(new OlympiadPage());
        // Keeps the reference, because Assert.Same fails on a reloaded list even if its rows are
        // equal.
        var rows = List.Items!;
        Sandbox.Complete(Menu.PlayerInfo!.ShowOlympiadPlayerStats((OlympiadPlayer)rows[0]!));
        Settle();
        Press(KeyCode.Escape);
        Assert.Same(rows, List.Items);

        Press(KeyCode.Escape);
        // Week.End is in Unix milliseconds, so 1000 more is one second into the next week. Just
        // under seven days then remain, hence the countdown that starts with 6.
        Clock.SetUtc(DateTime.UnixEpoch.AddMilliseconds(Week.At(Clock.UnixMilliseconds).End + 1000));
        Settle();
        Tap("Olympiad");
        Assert.Equal(0, List.Items![0]!.Points);
        Assert.StartsWith("FINISHES: 6", Views.TextOf("Countdown"));
    }

    [Fact]
    public void The_check_for_the_next_edition_reopens_the_menu_five_seconds_after_its_start()
    {
        Open(new RatingPage());
        var menu = MainMenuBehaviour.Instance;
        OlympiadRootBehaviour.Instance!.CheckStart();
        // Two seconds before the end plus six seconds of running is four seconds into the new
        // edition, when the menu must still be the same one.
        Clock.SetUtc(DateTime.UnixEpoch.AddMilliseconds(Week.At(Clock.UnixMilliseconds).End - 2000));
        Sandbox.Run(6);
        Assert.Same(menu, MainMenuBehaviour.Instance);
        Sandbox.RunUntil(() => MainMenuBehaviour.Instance != menu);
    }

    /// <summary>
    /// Zero weeks late sets the clock to the exact end of the week; five checks that prizes wait
    /// for a player who comes back much later.
    /// </summary>
    [Theory, InlineData(0), InlineData(5)]
    public void An_olympiad_that_ends_pays_its_prizes_once_however_late(int weeksLate)
    {
        Open(new OlympiadPage());
        var week = Week.At(Clock.UnixMilliseconds);
        Sandbox.EditPlayer(saved => saved.ScoreIn(week).OlympiadPoints = 500);
        // Leaves a single window in the popup order, so no other popup can come first.
        GameMeta.SettingsDef.PopupOrder.Windows = [new() { Id = PopupOrderBehaviour.OlympiadFinish }];
        Sandbox.OpenMenu();
        // Taken after OpenMenu, so that the wait below sees the reopening caused by the claim and
        // not this one.
        var menu = MainMenuBehaviour.Instance;

        Clock.SetUtc(DateTime.UnixEpoch.AddMilliseconds(week.End).AddDays(7 * weeksLate));
        Settle(5);
        Assert.Equal("PLACE 1", Views.TextOf("Place"));
        Assert.Contains("60 000", Views.Texts);
        Press(KeyCode.Enter);
        Sandbox.RunUntil(() => MainMenuBehaviour.Instance != menu);
        Settle(3);
        Assert.Equal((96, true), (Player.Hard, Player.HasSpeedBooster));
        Assert.False(Find<OlympiadFinishLayout>().IsOpen);
        // Computed from the moved clock and not from the week that was played: five weeks late,
        // the next reward date is the end of the current week.
        var nextEnd = DateTime.UnixEpoch.AddMilliseconds(Week.At(Clock.UnixMilliseconds).End);
        Assert.Equal(nextEnd, PrefsStorage.Instance.Rewards.OlympiadRewardDate);
    }
}
