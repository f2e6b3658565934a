using Game.Backend;
using Game.Shell;
using Game.Ui;

namespace Game.Menu;

/// <summary>
/// The menu's scene while it is built: the layers that features add themselves to. Components are created in the order of the layers:
/// services, world, first view, screens, header, popups, and the root navigation last.
/// </summary>
public sealed class MenuFrame
{
    readonly SceneObject root;
    readonly Element screens = Layer("Screens"), popups = Layer("Popups");
    readonly List<(Task Task, Action Use)> work = [];
    readonly List<Sprite?> pictures = [];

    public MenuFrame(SceneObject root)
    {
        this.root = root;
        var sounds = root.AddChild("Sounds");
        sounds.Add(new SoundsManagerBehaviour(SceneType.Menu, sounds));
        sounds.Add(new ButtonSoundBehaviour());
        root.Children.Add(SharedUiPresenterBehaviour.Build(SceneType.Menu));
        Services = root.AddChild("Services");
        World = root.AddChild("World");
        Home = new();
        HomeItem = Home.Add(new FirstMenuViewNavigationBehaviour { Parent = Navigation });
        Town = HasHubTown ? new(Navigation) : null;
        Navigation.HubTownItem = Navigation.MainMenuItem = HomeItem;
        root.Children.Add(new Canvas("Menu") { Children = { Home, screens, Header, popups, Overlay } });
        Services.Add(new MenuStylingBehaviour());
        Services.Children.Add(MenuLightBehaviour.Build());
        Services.Children.Add(MessageView.Build());
        Texts = Services.Add(new UiTextBehaviour());
        Services.Add(new PopupOrderBehaviour { MainScreenV1 = HomeItem, MainScreenV2 = HomeItem });
    }

    /// <summary>The parent of all screens and popups. Features hand it their items and buttons.</summary>
    public RootMenuNavigationBehaviour Navigation { get; } = new();

    /// <summary>Always active: for components that must run while their screens are hidden.</summary>
    public SceneObject Services { get; }

    /// <summary>For models, lights and cameras.</summary>
    public SceneObject World { get; }

    /// <summary>Whether the first view is the hub town rather than the classic menu. Only that one is built.</summary>
    public bool HasHubTown { get; } = Remotes.Instance.NewMenuEnabled;

    public HomeView Home { get; }

    /// <summary>The town with its buildings, or null in the classic menu.</summary>
    public HubTownView? Town { get; }

    public FirstMenuViewNavigationBehaviour HomeItem { get; }

    /// <summary>Above the screens, below the popups.</summary>
    public Element Header { get; } = Layer("Header");

    /// <summary>Above the popups: for popups that are no navigation items.</summary>
    public Element Overlay { get; } = Layer("Overlay");

    public UiTextBehaviour Texts { get; }

    internal Task Workers => Task.WhenAll(work.Select(static entry => entry.Task));

    /// <summary>Adds a screen with a plain navigation item.</summary>
    public UiNavogationItemBehaviour AddScreen(Element screen, NavigationItems id = NavigationItems.None) =>
        AddScreen(screen, new UiNavogationItemBehaviour { Parent = Navigation, NavigationItem = id });

    /// <summary>Adds a popup with a plain navigation item.</summary>
    public UiNavogationItemBehaviour AddPopup(Element popup) =>
        AddScreen(popup, new UiNavogationItemBehaviour { Parent = Navigation, IsPopup = true });

    /// <summary>Adds a screen or a popup with its own kind of navigation item. It begins hidden.</summary>
    public T AddScreen<T>(Element screen, T item) where T : UiNavogationItemBehaviour
    {
        screen.Active = false;
        (item.IsPopup ? popups : screens).Children.Add(screen);
        return screen.Add(item);
    }

    /// <summary>Adds a canvas of its own above the menu's.</summary>
    public void AddCanvas(Canvas canvas) => root.Children.Add(canvas);

    /// <summary>Finds a component of a feature that was added earlier.</summary>
    public T Find<T>() where T : class =>
        root.GetInChildren<T>() ?? throw new InvalidOperationException($"No feature has added a {typeof(T).Name} yet.");

    /// <summary>Keeps the loading screen up until a worker has finished, and then uses its result. It must not need frames.</summary>
    public void WaitFor<T>(Task<T> worker, Action<T> use) => work.Add((worker, () => use(worker.GetAwaiter().GetResult())));

    /// <summary>Has pictures drawn on a worker that a screen will show later. Those already in the tree need no mention.</summary>
    public void PreparePictures(params IEnumerable<Sprite?> sprites)
    {
        if (GameWindow.IsOpen) pictures.AddRange(sprites);
    }

    internal void Complete()
    {
        foreach (var (_, use) in work) use();
        root.AddChild("Navigation", Navigation);
        Sprite.PrepareInBackground(root.Tree().OfType<Image>().Select(image => image.Sprite).Concat(pictures));
    }

    static Element Layer(string name) => new(name) { Anchor = Anchor.Fill };
}
