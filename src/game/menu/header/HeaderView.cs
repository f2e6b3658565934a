/*
 * Builds the back button and the purse into the menu's header and gives their buttons to the
 * navigation. The purse is a direct child of the header, while the back button sits in a layer
 * that depends on the home item.
 */
using Game.Shop;
using Game.Ui;

namespace Game.Menu;

/// <summary>What stays on top of every screen: the back button and the purse.</summary>
public static class HeaderView
{
    public static void AddTo(MenuFrame menu)
    {
        CurrencyCounter corn = new(Currency.Corn) { Width = 190 }, soft = new(Currency.Soft) { Width = 276 }, hard = new(Currency.Hard);
        var back = new IconButton("return-arrow")
        {
            Name = "Back", Anchor = Anchor.TopLeft, AnchoredPosition = new(Style.ScreenMargin, -24),
        };
        // A popup over the first view has its own way to close.
        var overScreens = new Element("OverScreens") { Anchor = Anchor.Fill, Children = { back } };
        // The inverse of the switch on the classic clearing: this layer is hidden while the home
        // item is open. The purse must stay outside it to remain visible there.
        overScreens.Add(new EnabledDependsOfNavigationItemBehaviour(activeWhenOpen: false, menu.HomeItem));
        var purse = new Row("Purse")
        {
            Anchor = Anchor.TopRight, AnchoredPosition = new(-40, -36), Gap = 38, FitWidth = true, FitHeight = true,
            Children = { corn, soft, hard },
        };
        menu.Header.Children.Add(overScreens);
        menu.Header.Children.Add(purse);
        // Each panel starts with no amount shown, so the first value is written without counting.
        purse.Add(new CurrencyReflectorBehaviour { CornPanel = new(corn), SoftPanel = new(soft), HardPanel = new(hard) });

        var navigation = menu.Navigation;
        navigation.BackButtonObject = navigation.BackButton = back;
        navigation.AddCornButton = corn.More;
        navigation.AddSoftButton = soft.More;
        navigation.AddHardButton = hard.More;
    }
}
