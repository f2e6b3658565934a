using Game.Backend;
using Game.Battle.Server;
using Game.Content;
using Game.Menu;
using Game.Ui;

namespace Game.Shell;

/// <summary>Builds the root scene: the loading screen, the consent prompt and the start-up sequence. It stays loaded until exit.</summary>
public static class RootScene
{
    /// <summary>Services that live as long as the game, whichever scene is shown.</summary>
    const string Services = "Services";

    const string Name = "DROVIK";

    /// <summary>Builds it at once: the first frame shows it.</summary>
    public static Scene Open()
    {
        var scene = Scenes.Create(nameof(SceneType.Root));
        scene.Add(new SceneObject("Log")).Add<LoggerBehaviour>();
        scene.Add(new SceneObject("Assets")).Add(new AssetsStorage());
        scene.Add(new SceneObject("Icons")).Add(new MenuItemStorageBehaviour());
        scene.Add(new SceneObject("Admin") { Active = false }).Add(new HttpServerBehaviour());
        var progress = new Slider("Progress") { IsDisplay = true };
        var consent = ConsentPanel.Build();
        var behaviour = new SceneObject(SceneFactory.RootObject);
        var gate = behaviour.Add(new GdprBehaviour(consent.Get<GdprPanelBehaviour>()!));
        behaviour.Add(new RootBehaviour(gate, progress, BuildServices()));
        scene.Add(behaviour); // before the views: it chooses their language

        var sounds = scene.Add(new SceneObject("Sounds"));
        sounds.Add(new SoundsManagerBehaviour(SceneType.Root, sounds));
        scene.Add(LoadingScreen(progress));
        scene.Add(new Canvas("Consent") { Order = 10, Children = { consent } });
        scene.Add(SharedUiPresenterBehaviour.Build(SceneType.Root));
        return scene;
    }

    /// <summary>Reads the typefaces and sets the first words. On a worker, but only before there is any view.</summary>
    public static void PrepareType()
    {
        _ = new Heading { Text = Name }.PreferredWidth;
        _ = new BodyText { Text = Name }.PreferredWidth;
    }

    /// <summary>
    /// Draws the things that the loading screen and the menu's header show. On a worker, but only before there is any view.
    /// </summary>
    public static void PreparePictures()
    {
        Icons.Prepare();
        AssetsStorage.WarmUp();
        TipPanels.Gun.Prepare();
        foreach (var currency in Pictures.Currencies.Values) currency.Prepare();
    }

    static SceneObject[] BuildServices()
    {
        static SceneObject With(params Component[] components)
        {
            var service = new SceneObject(components[^1].GetType().Name) { Active = false };
            foreach (var component in components) service.Add(component);
            return service;
        }
        SceneObject[] services =
        [
            With(new SocialLoginBehaviour()), With(new AttributionBehaviour()), With(new AdsBehaviour()),
            With(new GraphicsSettingsBehaviour(), new GameSettingsBehaviour()), With(new Notifications()),
        ];
        var scene = Scenes.Find(Services) ?? Scenes.Create(Services);
        foreach (var service in services) scene.Add(service);
        return services;
    }

    public static Canvas LoadingScreen(Slider progress)
    {
        BodyText caption;
        Bar bar;
        Element crafting = TipPanels.Crafting(), controls = TipPanels.Controls();
        var canvas = new Canvas("Loading")
        {
            Children =
            {
                new Backdrop(),
                new Heading("Name")
                {
                    Anchor = Anchor.Top, Y = -24, Size = new(900, 150), Align = Align.Middle, Text = Name,
                    FontSize = 118, OutlineWidth = 0.14f,
                },
                crafting, controls,
                (caption = new("Caption") { Anchor = Anchor.Bottom, Y = 92, Size = new(900, 44), Align = Align.Middle, FontSize = 30 }),
                (bar = new("Bar") { Anchor = Anchor.Bottom, Y = 46, Size = new(960, 34), Color = Style.Gold }),
                progress,
            },
        };
        canvas.Add(new SplashLayoutBehaviour(caption));
        canvas.Add(new LoadingView(bar, progress, crafting, controls));
        return canvas;
    }
}
