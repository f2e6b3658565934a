/*
 * Repeats a press at a steady pace while menus and chests open, and checks what the presses cost.
 * Both tests count real clicks through the shared stream Element.AnyClicked, so a tap that no
 * element accepts shows up as a missing count. The first test hands its press to
 * PressUntilChestIsClosed, which also watches the player's gold and the adverts until the chest
 * has opened and closed.
 */
using Game.Backend;
using Game.Shop;
using GameEngine;
using LocalBackend.Store;
using Workbench.Gallery;

namespace Tests.Menu;

/// <summary>Players who click on and on at the same place, whatever appears there, or press Enter on and on.</summary>
public class ImpatienceTests : MenuTest
{
    [Theory, InlineData(0.25), InlineData(0.7), InlineData(1.2)]
    public void No_press_is_lost_for_longer_than_a_second_and_none_pays_twice(double pause)
    {
        (MenuPage Page, string[] Buttons)[] cases =
        [
            (new ShopResourcesPage { Edit = saved => saved.Player.Hard = 500 }, ["CHAMPION'S BOX", "Buy"]),
            (new ChestSpeedUpPage(), ["Open now"]),
            (new ChestsPage(), ["Chest 1"]),
            (new LevelsPage { Edit = WithChest }, ["Get"]),
            (new LevelsPage { Edit = WithChest }, []),
        ];
        foreach (var (page, buttons) in cases)
        {
            GameLoop.Reset(Start);
            Open(page);
            Settle(2);
            // The buttons before the last only lead to the right screen. The last one is pressed
            // over and over, and with no buttons at all Enter is pressed instead.
            foreach (var button in buttons.SkipLast(1))
            {
                Views.Pointer.Tap(Views.Find(button));
                Settle();
            }
            Action press = () => Views.Keys.Tap(KeyCode.Enter);
            if (buttons.Length > 0)
            {
                var last = Views.Find(buttons[^1]);
                // The place is fixed before the first press, so later presses hit whatever lies
                // there by then, even if the button is gone.
                var place = last.ToScreen(last.Center);
                press = () => Views.Pointer.Tap(place);
            }
            PressUntilChestIsClosed(press, pause, $"{page.Name} {string.Join(", ", buttons)}, every {pause} s");
        }
    }

    [Fact]
    public void The_second_half_of_a_slow_double_click_does_not_pay_and_a_later_click_does()
    {
        // Each button opens something that has a price at the same place. If the layout moves that away, choose another button.
        (MenuPage Page, string Button)[] cases =
        [
            (new ChestsPage { Edit = saved => saved.ChestsReadyAt.Clear() }, "Unlock"),
            (new ArsenalPage(), "Trap"),
            (new HomePage(), "Arena promotion"),
        ];
        foreach (var (page, button) in cases)
        {
            GameLoop.Reset(Start);
            Open(page);
            Settle(2);
            // Unlock appears only after a chest is chosen, while the other two pages show their
            // button at once.
            if (page is ChestsPage) Tap("Chest 3");
            var clicked = new List<Element>();
            using var watching = Element.AnyClicked.Subscribe(clicked.Add);
            var place = Views.Find(button).ToScreen(default);
            // The first tap counts. The second comes 0.9 s later and must be swallowed, so the
            // count stays 1. The third comes at 1.05 s and must count as the second click.
            foreach (var (clicks, pause) in new[] { (1, 0.9), (1, 0.15), (2, 0) })
            {
                Views.Pointer.Tap(place);
                Assert.Equal(clicks, clicked.Count);
                GameLoop.Run(pause, 0.05);
            }
            Assert.True(clicked[1].TakesPayment);
        }
    }

    static void WithChest(SavedPlayer saved) => saved.LevelRewardsTaken.Remove(12);

    static void PressUntilChestIsClosed(Action press, double pause, string where)
    {
        var (clicks, adverts, payments, lost) = (0, 0, 0, 0.0);
        using var counting = Element.AnyClicked.Subscribe(_ => clicks++);
        ((LocalAdverts)DeviceServices.Adverts).Began += _ => adverts++;
        var chest = Find<BoxOpenedBehaviour>();
        // The chest is closed at first, so the loop goes on until it has been seen open and then
        // closed again.
        for (bool wasOpen = false, isOpen = false; isOpen || !wasOpen; isOpen = chest.IsOpen)
        {
            wasOpen |= isOpen;
            var (clicksBefore, gold) = (clicks, Player.Hard);
            press();
            GameLoop.Run(pause, 0.05);
            // One accepted press resets the time. At a pause of 0.7 a single lost press gives 0.7
            // and passes, while two in a row give 1.4 and fail.
            lost = clicks > clicksBefore ? 0 : lost + pause;
            if (Player.Hard < gold) payments++;
            Assert.True(lost <= 1 && payments <= 1 && adverts == 0, $"{where}: lost for {lost} s, {payments} payments, {adverts} adverts");
        }
    }
}
