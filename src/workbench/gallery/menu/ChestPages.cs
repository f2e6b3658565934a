/*
 * Gallery pages for chests, in two families. ChestsPage saves three chests in different states,
 * and its descendants click one slot to bring up its popup. ChestOpeningPage hands a ready-made
 * loot straight to the opening screen, without a saved chest, and its descendants tap on through
 * the cards to a later moment.
 */
using Game.Backend;
using Game.Shop;
using GameEngine;
using LocalBackend.Store;

namespace Workbench.Gallery;

public class ChestsPage : MenuPage
{
    public override string About => "the chest slots: ready, unlocking, locked and empty";

    protected static ChestBehaviour Slot(int position) => Find<ChestsBehaviour>().Chests[position];

    private protected override void Arrange(SavedPlayer saved)
    {
        // Index pairs each type with its position: silver 0, gold 1, bronze 2. The type is also
        // the chest's Id, the key used in ChestsReadyAt below.
        foreach (var (i, type) in new[] { "silver", "gold", "bronze" }.Index())
            saved.Player.Boxes!.Add(new() { Id = type, BoxType = type, Position = i });
        saved.Player.BoxLoopNo = 9;
        saved.Player.VictoryPoints = 3;
        // Silver's time is now, so it is ready; gold has 170 minutes to go; bronze has no entry
        // and so stays locked.
        saved.ChestsReadyAt["silver"] = Clock.UnixMilliseconds;
        saved.ChestsReadyAt["gold"] = Clock.UnixMilliseconds + (long)TimeSpan.FromMinutes(170).TotalMilliseconds;
    }
}

public sealed class ChestUnlockPage : ChestsPage
{
    public override string About => "the popup of a locked chest, and enough points for the next one";

    private protected override void Arrange(SavedPlayer saved)
    {
        base.Arrange(saved);
        // Leaves gold locked like bronze, so that no chest is being unlocked when the popup of
        // slot 2 comes up.
        saved.ChestsReadyAt.Remove("gold");
        saved.Player.VictoryPoints = 7;
    }

    protected override void Show() => Slot(2).OpenButton.Click();
}

public sealed class ChestSpeedUpPage : ChestsPage
{
    public override string About => "the popup of a chest that is unlocking";

    protected override void Show() => Slot(1).OpenButton.Click();
}

public class ChestOpeningPage : MenuPage
{
    public override string About => "a chest that waits to be opened; click on through its cards";

    protected static BoxOpenedBehaviour Screen => Find<BoxOpenedBehaviour>();

    protected override int Level => 20;

    /// <summary>
    /// Two of the three cards in the loot are given to the player beforehand; 101200 is not added
    /// here.
    /// </summary>
    private protected override void Arrange(SavedPlayer saved) => saved.Player.Cards!.AddRange([Card("100602", 3), Card("100800", 9)]);

    protected override void Show() =>
        Screen.OpenLoot(new() { Soft = 148, Cards = [Card("100602", 2), Card("100800", 9), Card("101200", 6)] }, BoxType.Premium2);

    static Blueprint Card(string id, int count) => new() { ItemId = id, Count = count };

    /// <summary>Taps, and lets so many seconds pass.</summary>
    protected void Tap(Button button, double seconds)
    {
        button.Click();
        Sandbox.Run(seconds);
    }
}

public sealed class ChestCardPage : ChestOpeningPage
{
    public override string About => "a rare card out of a chest";

    protected override void Show()
    {
        base.Show();
        Tap(Screen.ShowNextCardButton, 2.5);
        // Only half a second passes after this tap, against 2.5 after the first, so the page stops
        // soon after the card is called up.
        Tap(Screen.ShowNextCardButton, 0.5);
    }
}

public sealed class ChestSummaryPage : ChestOpeningPage
{
    public override string About => "all that a chest held, and the offer of one more card";

    protected override void Show()
    {
        base.Show();
        Tap(Screen.ShowNextCardButton, 2.5);
        Tap(Screen.SkipAllButton, 1.6);
    }
}
