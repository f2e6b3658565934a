/*
 * Gallery pages for the armory, which open the menu's collection screen and drive it into one
 * state. ArsenalPage prepares a saved loadout and opens the screen; its descendants add their own
 * step, such as choosing a card for a slot or filling the comparison. The card detail pages open
 * the armory already in Prepare, and their Show starts by picking the card that CardId names.
 */
using Game.Backend;
using Game.Loadout;
using Game.Menu;
using GameEngine;
using LocalBackend.Store;

namespace Workbench.Gallery;

public class ArsenalPage : MenuPage
{
    public override string About => "the armory: the loadout, and cards that are in use, new, not created and missing";

    protected static MainMenuBehaviour Controller => MainMenuBehaviour.Instance!;

    private protected override void Arrange(SavedPlayer saved)
    {
        saved.Player.Settings!.NewItems = ["100301", "100403", "100500"];
        // Null leaves the fourth slot empty. 100403 is both in a slot and among the new items, so
        // the two states meet on one card.
        saved.Player.Settings.SlotsIds = ["101204", "100802", "100403", null];
    }

    protected override void Show() => Menu.CollectionItem!.Open();

    /// <summary>The player's card with this id, or one of which he has no copy.</summary>
    protected static Blueprint Card(string id) =>
        MetaManager.Instance.MetaPlayer.Cards!.Find(card => card.ItemId == id) ?? Blueprint.GetUnAvalibleCard(id);
}

public sealed class ArsenalNewPage : MenuPage
{
    public override string About => "the same for a new player, with a card's info panel open";

    protected override int Level => 1;

    protected override void Show()
    {
        Menu.CollectionItem!.Open();
        // The button is looked up now and only its click waits 0.1 seconds, so the armory has to
        // be opened before this line.
        Timers.After(TimeSpan.FromSeconds(0.1), Find<SlotsColectionReflectorBehaviour>().Slots[0].OptionsButton.Click);
    }
}

public sealed class ArsenalSlotPage : ArsenalPage
{
    public override string About => "the same while a card waits for its slot";

    protected override void Show()
    {
        base.Show();
        Controller.SelectCardForSlot(Card("100301"));
    }
}

public class CardDetailsPage : ArsenalPage
{
    public override string About => "a card that can be upgraded, with what the next level gains";

    protected virtual string CardId => "101204";

    /// <summary>A player comes here from the armory, so that is open already.</summary>
    public override void Prepare()
    {
        // The base.Show below is ArsenalPage's version, not this class's override, so it opens the
        // armory only; the run of 0.3 seconds then gives the screen time before Show sets a card.
        base.Prepare();
        base.Show();
        Sandbox.Run(0.3);
    }

    protected override void Show() => Controller.SlotInformation = Card(CardId);

    /// <summary>The screen listens to its buttons from its first frame on.</summary>
    protected static void ClickSoon(Button button) => Timers.After(TimeSpan.FromSeconds(0.1), button.Click);
}

public sealed class CardMissingPage : CardDetailsPage
{
    public override string About => "a card that the player has yet to find";

    protected override string CardId => "101700";
}

public sealed class CardLockedPage : CardDetailsPage
{
    public override string About => "a card that opens at a later level";

    protected override string CardId => "101900";
}

public sealed class CardUpgradedPage : CardDetailsPage
{
    public override string About => "the moment after a weapon was created";

    protected override string CardId => "100500";

    protected override void Show()
    {
        // The card is set first; the button is then looked up at once, but pressed 0.1 seconds
        // later.
        base.Show();
        ClickSoon(Find<CardInfoUpgradeBehaviour>().CreateButton);
    }
}

public sealed class CardOfferPage : CardDetailsPage
{
    public override string About => "the offer of the next level, which follows an upgrade";

    protected override string CardId => "100403";

    protected override void Show()
    {
        base.Show();
        ClickSoon(Find<CardInfoUpgradeBehaviour>().UpgradeButton);
    }
}

public sealed class ComparisonPage : ArsenalPage
{
    public override string About => "four cards side by side";

    protected override void Show()
    {
        base.Show();
        // The four cards go into SlotsCompare before CompareButton is clicked, so the comparison
        // starts with the full list.
        foreach (var id in (string[])["101204", "100403", "101302", "100500"]) Controller.SlotsCompare.Add(Card(id));
        Controller.CompareButton.Click();
    }
}
