/*
 * Builds a small menu in code to try the navigation behaviours: a town screen that leads to
 * others, a screen within the collection, and a popup over it. The local function Screen wraps
 * each navigation item in a panel, and the Parent links between items form the tree that the way
 * back follows. Everything is put together under an inactive menu object, which is switched on
 * last.
 */
using Game.Ui;
using GameEngine;

namespace Workbench.Gallery;

/// <summary>Menu screens that open each other: one in another, a popup above them, and the way back.</summary>
public sealed class ScreensPage : GalleryPage
{
    public override string About => "the navigation: screens in screens, a popup, the way back";

    public override void Open(Scene scene)
    {
        var sounds = scene.Add(new SceneObject("Sounds"));
        sounds.Add(new SoundsManagerBehaviour(Game.Shell.SceneType.Menu, sounds));
        IconButton back;
        PlateButton collection, settings, friends, ask;
        // Inactive until all is wired, so that the root does not start with items or buttons
        // missing.
        var menu = scene.Add(new SceneObject("Menu") { Active = false });
        var screens = new Element("Screens") { Anchor = Anchor.Fill };
        menu.Children.Add(new Canvas("Menu")
        {
            Children =
            {
                new Backdrop(), screens,
                (back = new("return-arrow") { Anchor = Anchor.TopLeft, AnchoredPosition = new(27, -24) }),
            },
        });
        // The buttons are made here because the root needs them, and the same objects are laid out
        // later in the town's row.
        var root = new RootMenuNavigationBehaviour
        {
            BackButton = back, BackButtonObject = back,
            CollectionButton = collection = new("Collection", Style.Advised) { Text = "COLLECTION" },
            SettingsButton = settings = new("Settings") { Text = "SETTINGS" },
            FriendButton = friends = new("Friends") { Text = "FRIENDS" },
        };

        // Panels start inactive, and opening them is left to the navigation. The item is returned
        // so that it can serve as parent or be opened by a button. IsPopup must be set before the
        // call, since it decides the size and layout: 900 by 400 instead of 1200 by 640.
        T Screen<T>(T item, string title, string icon, params Element[] content) where T : UiNavogationItemBehaviour
        {
            var row = new Row("Buttons") { Y = item.IsPopup ? -110 : -180, Gap = 30, FitWidth = true, FitHeight = true };
            foreach (var element in content) row.Children.Add(element);
            var screen = new Panel(title)
            {
                Anchor = Anchor.Center, Size = item.IsPopup ? new(900, 400) : new(1200, 640), Active = false,
                Children =
                {
                    new Heading
                    {
                        Anchor = Anchor.TopEdge, Margin = 40, Height = 70, Align = Align.Middle, Text = title, FontSize = Style.TitleSize,
                    },
                    new IconView(icon, item.IsPopup ? 90 : 200, Style.Gold) { Y = item.IsPopup ? 40 : 60 },
                    row,
                },
            };
            screen.Add(item);
            // Screens are stacked in the order of these calls, which puts the popup, added last,
            // on top.
            screens.Children.Add(screen);
            return item;
        }

        root.HubTownItem = Screen(new FirstMenuViewNavigationBehaviour { Parent = root }, "TOWN", "village", collection, settings, friends);
        // An items behaviour, unlike its neighbours, because the weapon screen and the popup name
        // it as their parent.
        var arsenal = Screen(new UiNavogationItemsBehaviour { Parent = root }, "COLLECTION", "ammo-box",
            ask = new("Weapon") { Text = "A WEAPON" });
        root.CollectionItem = arsenal;
        root.SettingsItem = Screen(new UiNavogationItemBehaviour { Parent = root }, "SETTINGS", "cog");
        // The back button is hidden here, so HOME is the way out.
        root.FriendsItem = Screen(new UiNavogationItemBehaviour { Parent = root, HideBackButton = true },
            "FRIENDS", "three-friends", new PlateButton("Home", Style.Main) { Text = "HOME", OnClick = root.NavigateToMenu });

        PlateButton buy;
        var weapon = Screen(new UiNavogationItemBehaviour { Parent = arsenal }, "A WEAPON", "crosshair",
            buy = new("Buy", Style.Main) { Text = "BUY" });
        var sure = Screen(new UiNavogationItemBehaviour { Parent = arsenal, IsPopup = true }, "SURE?",
            "exit-door", new PlateButton("Home", Style.Main) { Text = "TO TOWN", OnClick = root.NavigateToMenu });
        // Set afterwards, because each button is made before the screen it opens: the weapon
        // screen needs the arsenal as parent, and the arsenal already holds the button.
        ask.OnClick = weapon.Open;
        buy.OnClick = sure.Open;
        menu.Add(root);
        menu.Active = true;
    }
}
