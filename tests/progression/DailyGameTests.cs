/*
 * Plays the daily bonus games, roulette and thimbles, from the rewards screen or from their own
 * pages. A test taps or presses a key, lets simulated time pass until the strip or the cups have
 * come to rest, then compares what is seen with the player's balance and the stored player.
 * Adverts are ended by the helper of the base class, and failures are limited to the requests made
 * inside a using scope.
 */
using Game.Progression;
using Game.Shop;
using Game.Storage;
using GameEngine;
using Workbench.Gallery;

namespace Tests.Progression;

public class DailyGameTests : GiftTest
{
    const string Tomorrow = "NEXT BONUS WILL BE AVAILABLE TOMORROW", Free = "GET FREE BONUS", OneMore = "GET ONE MORE";
    /// <summary>
    /// Simulated time to let pass after a start. The results are read straight afterwards, so both
    /// must outlast their animations.
    /// </summary>
    const double RollSeconds = 6, ShuffleSeconds = 1.4;

    static RouletteStrip Strip => Find<RouletteStrip>();

    /// <summary>The cell that the marker is seen to point at.</summary>
    static BonusScrollCell Marked => Scenes.AllComponents<BonusScrollCell>(alsoInactive: true)
        .Single(cell => cell.View.TryToLocal(Strip.Tongue.ToScreen(default), out var at) && at.X >= 0 && at.X <= cell.View.Width);

    [Theory]
    [InlineData(8, 1 / 30.0)]
    [InlineData(7, 1 / 144.0)]
    [InlineData(3, 0.3)]
    public void The_strip_stops_on_the_winner_whatever_the_number_of_items_and_the_frame_rate(int count, double frameSeconds)
    {
        Open(new RoulettePage());
        // The ids equal the indexes and the counts differ, so the text on a cell tells which item
        // it is: index 0 reads x1 000, index 7 reads x8 000.
        var library = Enumerable.Range(0, count).ToDictionary(i => i, BonusItemWrapper (i) => new BonusSoftWrapper { Count = i + 1 });
        Strip.Initialize(new([.. library.Keys.Select(id => new ThimbleItem { GiftId = id })], library));
        Sandbox.FrameSeconds = frameSeconds;
        // The strip is not initialized again between winners, so a roll starts from where the last
        // one stopped.
        for (var winner = 0; winner < count; winner++)
        {
            Sandbox.Complete(Strip.Scroll(winner));
            // Compares the cell the strip reports with the one found by geometry under the tongue,
            // which catches a strip that stops in the wrong place.
            Assert.Same(Strip.SelectedCell, Marked);
            Assert.Equal($"x{winner + 1} 000", Marked.CountText.Text);
        }
    }

    [Fact]
    public void A_roll_pays_what_it_stops_on_only_then_and_adverts_give_two_more()
    {
        Open(new RoulettePage());
        for (var roll = 1; roll <= BonusRouletteBehaviour.MaxRollCount; roll++)
        {
            var before = Player.Soft;
            Press(KeyCode.Enter);
            // Escape during the roll must neither leave the game nor pay early, so the balance is
            // compared before the strip has stopped.
            Press(KeyCode.Escape);
            Assert.Equal(before, Player.Soft);
            Settle(RollSeconds);
            Assert.Equal(Sandbox.StoredPlayer.Player.Soft, Player.Soft);
            // The balance counts in thousands: a gain of 5 has to match a cell that reads x5 000.
            Assert.Equal($"x{Player.Soft - before} 000", Marked.CountText.Text);
            // After the last roll there is no further advert to take, so the loop ends before the
            // tap.
            if (roll == BonusRouletteBehaviour.MaxRollCount) break;
            Tap(OneMore);
            EndAdvert(isWatched: true);
        }
        Assert.Contains(Tomorrow, Views.Texts);
    }

    [Fact]
    public void A_failed_roll_closes_the_game_and_a_played_one_takes_its_card_away()
    {
        Open(new RewardsPage());
        Tap("ROULETTE");
        using (Sandbox.Fail("/gifts/roulette/thimble")) Tap(Free);
        Assert.Contains("CONNECTION IS LOST", Views.Texts);
        // Confirming the error leads back to the rewards screen, where the card can still be
        // tapped.
        Tap("OK");

        Tap("ROULETTE");
        Tap(Free);
        Settle(RollSeconds);
        Assert.Contains(Tomorrow, Views.Texts);
        Press(KeyCode.Escape);
        // These are the cards of the whole day without ROULETTE.
        Assert.Equal(["THIMBLES", "BOXES", "BUCKS", "GOLD"], Cards);
        Assert.Same(Menu.RewardsItem, Menu.DeepCurrentItem);
    }

    [Fact]
    public void Four_picks_open_four_different_gifts_and_the_game_outlasts_its_chest()
    {
        Open(new ThimblePage());
        var cups = Find<BonusThimbleBehaviour>().CellBehaviours;
        // Prizes and places are noted while the cups are still open. The set of sprites shrinks
        // with the picks and shows how many are left.
        var (prizes, places) = (cups.Select(cup => cup.Icon.Sprite).ToHashSet(), cups.Select(cup => cup.View.X).ToArray());
        var (kits, chests) = (Player.AidKitCount, 0);
        Tap(Free);
        Settle(ShuffleSeconds);
        // The shuffle must end with the cups in the places where they started.
        Assert.Equal(places, cups.Select(cup => cup.View.X));

        foreach (var cup in cups)
        {
            Tap(cup.CellButton.Name);
            Settle();
            // Remove returns false for a sprite that was already taken, so a repeated gift fails
            // here.
            Assert.True(cup.IsUnlock && prizes.Remove(cup.Icon.Sprite));
            // A chest opens on top of the game and has to be closed before play can go on.
            if (Menu.CurrentItem is BoxOpenedBehaviour chest)
            {
                chests++;
                chest.Close();
                Settle();
            }
            Assert.DoesNotContain(cups, other => other.CellButton.Interactable);
            if (prizes.Count == 0) break;
            // An advert that is closed early frees the cups as well, and renames the button.
            Tap(prizes.Count == 1 ? "NO ADS" : OneMore);
            // Three prizes are left after the first pick, so the first advert is watched to its
            // end and the next two are closed early.
            EndAdvert(isWatched: prizes.Count == 3);
        }
        Assert.Equal((1, kits + 2), (chests, Player.AidKitCount));
        Assert.Contains(Tomorrow, Views.Texts);
    }

    [Fact]
    public void A_failed_pick_ends_the_play_and_the_next_one_sends_one_request_for_a_tap()
    {
        Open(new RewardsPage());
        PickFirstCup(failing: true);
        Assert.Contains(Tomorrow, Views.Texts);
        Press(KeyCode.Escape);

        PickFirstCup(failing: false);
        Assert.Single(Sandbox.StoredPlayer.Gifts.Thimble.Ids);
        Assert.Equal(Start.Date.AddDays(1), PrefsStorage.Instance.Rewards.WheelOpenDate);

        // One play up to its first pick; with failing set, just the request of that pick fails. A
        // using on null disposes nothing, so one statement serves both cases.
        void PickFirstCup(bool failing)
        {
            Tap("THIMBLES");
            Tap(Free);
            Settle(ShuffleSeconds);
            using (failing ? Sandbox.Fail("/gifts/wheel/thimble") : null) Tap("Cup 1");
        }
    }

    [Fact]
    public void A_game_whose_record_is_missing_loads_it_on_opening_or_stays_closed()
    {
        Open(new RewardsPage());
        // Drops the saved record and reopens the menu while its request fails, so the game has to
        // load it when it is tapped.
        PrefsStorage.Instance.Rewards = new();
        using (Sandbox.Fail("/gifts/wheel"))
        {
            Sandbox.OpenMenu();
            Menu.RewardsItem!.Open();
            Settle();
            Tap("THIMBLES");
            Assert.DoesNotContain(Free, Views.Texts);
        }
        Tap("THIMBLES");
        Assert.Contains(Free, Views.Texts);
    }
}
