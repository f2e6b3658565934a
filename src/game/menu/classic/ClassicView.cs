/*
 * Builds the first view used when there is no hub town: scenery in the world, and a bar of tabs in
 * the home view's scenery layer. AddTo creates the buttons, hands their captions to the menu's
 * texts and the buttons to its navigation, then adds the reflectors that highlight them. It relies
 * on the menu's services and figure stage, which it fetches with Find.
 */
using Game.Loadout;
using Game.Progression;
using Game.Ui;

namespace Game.Menu;

/// <summary>The classic first view: the player's figure in a clearing, and a bar of buttons in place of the town's buildings.</summary>
public static class ClassicView
{
    public static void AddTo(MenuFrame menu)
    {
        if (menu.HasHubTown) return;
        AddScenery(menu);
        MenuButton arsenal = Tab("Arsenal", "ammo-box"), skills = Tab("Skills", "lightning-helix"), bonuses = Tab("Bonuses", "present");
        var store = Tab("Store", "shop");
        // The store tab takes over from the tile that HomeView creates in both layouts.
        menu.Home.ShopButton.Active = false;
        var customize = new PlateButton("Customize", Style.Quiet) { Anchor = Anchor.Bottom, Y = 240, Size = new(440, 54), FontSize = 26 };
        menu.Home.Scenery.Children.Add(customize);
        menu.Home.Scenery.Children.Add(new Row("Bar")
        {
            Anchor = Anchor.Top, Y = -150, Gap = 18, FitWidth = true, FitHeight = true,
            Children = { arsenal.Object, skills.Object, bonuses.Object, store.Object },
        });

        var (navigation, texts) = (menu.Navigation, menu.Texts);
        texts.ArsenalText = arsenal.ButtonText;
        texts.SkillsText = skills.ButtonText;
        texts.BonusesText = bonuses.ButtonText;
        texts.StoreTextV1 = store.ButtonText;
        texts.TapToCustomizeText = customize.ShowCaption();
        // Navigation takes a Button, so the cast requires that MenuButtonView builds each tab on
        // one; anything else throws here.
        navigation.CollectionButton = (Button)arsenal.Object;
        navigation.SuperAbilitiesButton = (Button)skills.Object;
        navigation.RewardsButton = (Button)bonuses.Object;
        navigation.ShopButtonV1 = (Button)store.Object;
        navigation.CustomizeButton = customize;

        menu.Home.Add(new CountCardReflectorBehaviour { MenuButton = arsenal, Slots = menu.Find<SlotsColectionReflectorBehaviour>() });
        // Uses the reflector that BadgesView adds to the services in both layouts, so
        // BadgesView.AddTo has to run first.
        menu.Home.Add(new ShopButtonReflectorBehaviour { Button = store, Reflector = menu.Find<ShopReflectorBehaviour>() });
        menu.Services.Add(new DailyBonusMenuButtonReflector { MenuButton = bonuses });
    }

    static MenuButton Tab(string name, string icon) => MenuButtonView.Build(name, Icons.Get(icon));

    static void AddScenery(MenuFrame menu)
    {
        var scenery = menu.World.AddChild("Clearing");
        // Ties the clearing and its camera to the home item, so they are active only while the
        // first view is open.
        scenery.Add(new EnabledDependsOfNavigationItemBehaviour(activeWhenOpen: true, menu.HomeItem));
        var camera = scenery.AddChild("Camera", new Camera { FieldOfView = 32, ShadowReach = 20, FavorsSpeed = true });
        camera.LocalPosition = new(0.12f, 1.95f, -6.9f);
        camera.LocalRotation = Directions.Euler(6.4f, 0);
        // The meshes are built on a pool thread, and the finished land is then shown under the
        // scenery object.
        menu.WaitFor(Task.Run(Clearing.Build), land => land.Show(scenery));
        // The figure stands at the origin, where Clearing puts the platform, raised by the
        // platform's height.
        menu.Find<ManikinStage>().StandAt(new(0, Clearing.PlatformHeight, 0));
    }
}
