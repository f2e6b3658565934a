/*
 * Opens the outfit screen and, where a subclass names a skin in Picked, tries it on by clicking as
 * a player would. Pick is public and static because the character creation page uses it too. The
 * variants differ in the name of the skin, and one also gives the player a status.
 */
using Game.Loadout;
using GameEngine;
using LocalBackend.Store;

namespace Workbench.Gallery;

public class OutfitPage : MenuPage
{
    public override string About => "the outfit screen: heads that are owned, for sale and for adverts";

    /// <summary>Taps the tab of a skin's part, and then its cell.</summary>
    public static void Pick(string name)
    {
        // "Spray-Spray8" gives "Spray", which names the tab.
        var type = SkinTypeExtensions.GetTypeByName(name.Split('-')[0]);
        // The tab is clicked before the cell is looked for. Single throws unless exactly one tab,
        // and then one cell, matches.
        Scenes.AllComponents<CustomizationFilterBehaviour>().Single(tab => tab.Type == type).SetButton.Click();
        Scenes.AllComponents<SkinItemBehaviour>().Single(cell => cell.Skin!.RawName == name).SkinButton.Click();
    }

    protected virtual string? Picked => null;

    protected override void Show()
    {
        Menu.CustomizeItem!.Open();
        if (Picked == null) return;
        // The opened screen gets a moment of game time to set up its tabs and cells before Pick
        // searches them.
        Sandbox.Run(0.1);
        Pick(Picked);
    }
}

public sealed class OutfitSalePage : OutfitPage
{
    public override string About => "the same with a spray tried on that money or adverts buy";

    protected override string Picked => "Spray-Spray8";
}

public sealed class OutfitLockedPage : OutfitPage
{
    public override string About => "the same with the suit of a later season tried on";

    protected override string Picked => "Suit-Suit2:False";
}

public sealed class OutfitBoosterPage : OutfitPage
{
    public override string About => "the same with a backpack tried on that the booster lends, and the orb of the gold status";

    protected override string Picked => "Backpack-BackpackTurtle:Backpack1";

    /// <summary>
    /// An end date far ahead keeps the status from running out, whenever the page is shown.
    /// </summary>
    private protected override void Arrange(SavedPlayer saved) =>
        saved.Player.Statuses = [new() { Name = "Gold", FinishAt = "2999-01-01T00:00:00Z" }];
}
