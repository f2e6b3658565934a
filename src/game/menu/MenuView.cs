/*
 * Assembles the menu's tree in one call and returns its root. Build creates the navigation and the
 * play button first, because the mode selection, the home item and the search view take them as
 * arguments. It then attaches the behaviours that drive those views, and finally has the tree's
 * sprites prepared on a worker.
 */
using Game.Shop;
using Game.Ui;

namespace Game.Menu;

/// <summary>The menu's interface: the home screen with the play button, the mode selection, the purse and the search overlays.</summary>
public static class MenuView
{
    public static SceneObject Build()
    {
        var navigation = new RootMenuNavigationBehaviour();
        var play = PlayButtonView.Build();
        var modes = SelectModeView.Build(navigation);
        var home = new Element("Home")
        {
            Anchor = Anchor.Fill, Active = false, Children = { PlayerPlate(out var name, out var level), play.Object },
        };
        Style.Appear(home);
        // Both navigation targets are the same item, so going to the town or to the main menu
        // leads to this home screen.
        navigation.HubTownItem = navigation.MainMenuItem = home.Add(new FirstMenuViewNavigationBehaviour { Parent = navigation });

        // The same three counters are laid out in the purse and handed to MenuHeaderBehaviour,
        // which sets their amounts.
        CurrencyCounter corn = new(Currency.Corn), soft = new(Currency.Soft), hard = new(Currency.Hard);
        var purse = new Row("Purse")
        {
            Anchor = Anchor.TopRight, AnchoredPosition = new(-40, -36), Gap = 42, FitWidth = true, FitHeight = true,
            Children = { corn, soft, hard },
        };
        var screens = new SceneObject("Screens")
        {
            Children = { new Canvas("Menu") { Children = { home, modes.Object, purse } }, FindGameView.Build(play).Object },
        };
        screens.Add(new MenuHeaderBehaviour { Name = name, Level = level, Corn = corn, Soft = soft, Hard = hard });
        screens.Add(new MatchSettingsManagerBehaviour());
        screens.Add(new SearchMatchBehaviour { PlayGameButtons = [play.PlayButton], ModeBehaviour = modes });
        // Added after the views and their behaviours, so that these are in place before the
        // navigation joins the tree.
        screens.Add(navigation);
        // Must follow the assembly, since it collects images from the finished tree.
        PreparePictures(screens);
        return screens;
    }

    /// <summary>Draws the portraits of the hidden screens on a worker, so that opening one does not stall.</summary>
    static void PreparePictures(SceneObject screens)
    {
        if (!GameWindow.IsOpen) return;
        // ToArray walks the tree here, on the calling thread; the worker sees just the fixed list,
        // in which images without a sprite are null.
        var sprites = screens.Tree().OfType<Image>().Select(image => image.Sprite).ToArray();
        Task.Run(() => Array.ForEach(sprites, sprite => sprite?.Prepare())).Forget();
    }

    /// <summary>
    /// Hands out the two labels it creates, for the header to fill. The badge is 92 wide and
    /// centred on the plate's left edge, so it reaches 46 inwards; the name starts at 64, which
    /// leaves a gap of 18.
    /// </summary>
    static Plate PlayerPlate(out Heading name, out Heading level) => new("Player")
    {
        Anchor = Anchor.TopLeft, AnchoredPosition = new(72, -28), Size = new(430, 76), Look = Style.Inset,
        Children =
        {
            (name = new("Name")
            {
                Anchor = Anchor.Fill, OffsetMin = new(64, 0), OffsetMax = new(-18, 0),
                FontSize = 32, MinFontSize = Style.SmallSize, Wraps = false, IsRich = false,
            }),
            new Plate("Badge")
            {
                Anchor = Anchor.Left with { Pivot = new(0.5f, 0.5f) }, Size = new(92, 92), Look = Style.Advised with { Radius = 26 },
                Children = { (level = new("Level") { Anchor = Anchor.Fill, Align = Align.Middle, FontSize = 44, MinFontSize = 26 }) },
            },
        },
    };
}
