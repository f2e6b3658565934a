/*
 * Builds the block of five buttons and attaches the CardInfoUpgradeBehaviour that switches between
 * them. Priced makes the two buttons that show a cost, and Hint makes the three that explain an
 * obstacle. All fill the same block, so they would cover one another if more than one were active.
 */
using Game.Content;
using Game.Shop;
using Game.Ui;

namespace Game.Loadout;

/// <summary>The five buttons that share the place under a card's progress bar.</summary>
public static class CardInfoUpgradeView
{
    public static CardInfoUpgradeBehaviour Build(UpgradeCelebration celebration)
    {
        var chest = Pictures.Of(Backend.BoxType.Gold);
        var (upgrade, upgradeCost) = Priced("Upgrade", GetString("Upgrade"));
        var (create, createCost) = Priced("Create", GetString("Create"));
        // The last of the three starts with an empty text, because its caption depends on the
        // card: SetCard writes the required player level into it.
        PlateButton notEnough = Hint("NotEnough", chest, GetString("Not enough blueprints")),
            buyChest = Hint("BuyChest", chest, GetString("You can receive this blueprint by finding it in a supply crate")),
            unavailable = Hint("Unavailable", Icons.Get("padlock"), "");
        unavailable.Look = Style.Inset;
        // The behaviour attaches no click to this button, so it has no need to take touches.
        unavailable.BlocksTouches = false;
        // The block keeps 30 units from either side and reaches from 32 to 144 above the bottom
        // edge, which makes the buttons 112 high.
        var block = new Element("UpgradeBlock")
        {
            Anchor = Anchor.BottomEdge, OffsetMin = new(30, 32), OffsetMax = new(-30, 144),
            Children = { upgrade, create, notEnough, buyChest, unavailable },
        };
        return block.Add(new CardInfoUpgradeBehaviour
        {
            UpgradeButton = upgrade, UpgradeSoftText = upgradeCost, CreateButton = create, CreateSoftText = createCost,
            NotEnoughButton = notEnough, BuyChestButton = buyChest, UnavailableButton = unavailable,
            UnavailableText = unavailable.ShowCaption(), Celebration = celebration,
        });
    }

    /// <summary>
    /// Returns the number's label beside the button, since the cost is not known here and ShowCost
    /// fills it in later.
    /// </summary>
    static (PlateButton Button, Label Cost) Priced(string name, string text)
    {
        var button = new PlateButton(name, Style.Main) { Anchor = Anchor.Fill };
        var cost = new AmountView("Cost", Pictures.Currencies[Currency.Soft], 42);
        var caption = new Heading("Caption") { Text = text.ToUpper(), FontSize = 42, FitWidth = true, FitHeight = true };
        button.Face.Children.Add(new Row { Anchor = Anchor.Fill, Gap = 28, Align = Align.Middle, Children = { caption, cost } });
        // Upgrade and Create share the Confirm key. SetCard never has both active.
        button.Add(new KeyClick(GameAction.Confirm));
        return (button, cost.Number);
    }

    static PlateButton Hint(string name, Sprite picture, string text) => new(name)
    {
        Anchor = Anchor.Fill, IconSide = 84, Picture = picture, FontSize = 28, Text = text.ToUpper(),
    };
}
