/*
 * Builds the town in two steps: the constructor sets up camera, buildings, labels and behaviours,
 * and Show fills in the pictures once the art is ready. Navigate and Resource both take their site
 * through Building, which makes the scene objects, enters the highlight in a dictionary that Show
 * walks later, and pins bubble and name on the label canvas. AddTo hangs the town into the menu
 * and waits for the art, while Preview is given the art and keeps HubTownBehaviour disabled.
 */
using System.Numerics;
using Game.Content;
using Game.Content.Town;
using Game.Shop;
using Game.Ui;

namespace Game.Menu;

/// <summary>The hub town's objects: the picture, its camera, the buildings, and the canvas of their bubbles and names.</summary>
public sealed class HubTownView
{
    /// <summary>The town lies far from the menu's other models, so that no camera sees both.</summary>
    const float Depth = -1000, CameraDistance = 40;

    readonly Element bubbles = new("Bubbles") { Anchor = Anchor.Fill }, names = new("Names") { Anchor = Anchor.Fill };
    /// <summary>
    /// Filled by Building and read when the art arrives. A second building on the same site would
    /// push out the first, which would then get no cut-out.
    /// </summary>
    readonly Dictionary<TownSite, HubBuildHighlight> highlights = [];
    /// <summary>
    /// The camera stands 40 before the picture and sees 80 deep, so the picture lies halfway.
    /// HubTownNavigation casts its rays over the same 80.
    /// </summary>
    readonly Camera camera = new()
    {
        Orthographic = true, Far = 2 * CameraDistance, ShadowReach = 0, FavorsSpeed = true, Light = TownArt.CreateLight(),
        Background = Style.Ink,
    };

    readonly WorldPicture picture = new() { Size = TownSpace.Size };

    public HubTownView(RootMenuNavigationBehaviour root)
    {
        Object.Children.Add(Scenery);
        Scenery.Add(picture);
        Scenery.Children.Add(new Canvas("Town labels") { Order = -1, Children = { bubbles, names } });
        var eye = Scenery.AddChild("Camera");
        eye.LocalPosition = new(0, 0, -CameraDistance);
        eye.Add(camera);
        Navigation = eye.Add(new HubTownNavigation { Camera = camera, BoundsObject = picture });

        // The screens are passed as functions because they are built after the town. Each is
        // looked up at the click, and a null makes that click do nothing.
        Armory = Navigate(TownSite.Armory, GetString("Armory"), () => root.CollectionItem);
        Skills = Navigate(TownSite.Laboratory, GetString("Skills"), () => root.SuperAbilities?.NavigationItem);
        Home = Navigate(TownSite.Home, GetString("Customization"), () => root.CustomizeItem);
        Rewards = Navigate(TownSite.PrizeTent, GetString("Rewards"), () => root.RewardsItem);
        Level = Navigate(TownSite.Monument, GetString("Level rewards"), () => root.LevelProgress?.NavigationItem);
        Pin(Level.Object, new(0, -0.45f), Experience, bubbles);
        // Sits on the root and not in Scenery, so that it keeps running while Scenery is switched
        // off.
        Town = Object.Add(new HubTownBehaviour
        {
            NavigateBuildBehaviours = [Armory, Skills, Home, Rewards, Level],
            ResourceBuildBehaviours =
            [
                Resource(TownSite.Farm, GetString("Farm"), Currency.Corn),
                Resource(TownSite.Bank, GetString("Bank"), Currency.Soft),
                Resource(TownSite.Mine, GetString("Gold mine"), Currency.Hard),
            ],
        });
    }

    /// <summary>The root. It stays active behind other screens, so that the stock goes on being known.</summary>
    public SceneObject Object { get; } = new("Hub town");

    /// <summary>All that is seen and clicked.</summary>
    SceneObject Scenery { get; } = new("Scenery") { LocalPosition = new(0, 0, Depth) };

    public HubTownBehaviour Town { get; }
    public HubTownNavigation Navigation { get; }

    public HubBuildNavigateBehaviour Armory { get; }
    public HubBuildNavigateBehaviour Skills { get; }
    public HubBuildNavigateBehaviour Home { get; }
    public HubBuildNavigateBehaviour Rewards { get; }
    public HubBuildNavigateBehaviour Level { get; }

    /// <summary>The bar at the foot of the level's building.</summary>
    public Bar Experience { get; } = new("Experience")
    {
        Anchor = Anchor.Center, X = 10, Size = new(110, 18), Color = Style.Experience, BlocksTouches = false,
        Active = false, Children = { new IconView("Icon", Pictures.Experience, 40, Color.White) { Anchor = Anchor.Left, X = -28 } },
    };

    public static void AddTo(MenuFrame menu)
    {
        if (menu.Town is not { } town) return;
        menu.World.Children.Add(town.Object);
        menu.Navigation.HubTown = town.Object;
        town.Scenery.Add(new EnabledDependsOfNavigationItemBehaviour(activeWhenOpen: true, menu.HomeItem));
        menu.WaitFor(TownArt.Prepare(), town.Show);
    }

    /// <summary>The town alone: its buildings lead nowhere, and it asks the backend nothing.</summary>
    public static SceneObject Preview(TownArt art)
    {
        var view = new HubTownView(new());
        // HubTownBehaviour wires the clicks and asks for the stock in Started, so it has to be
        // disabled before that runs.
        view.Town.IsEnabled = false;
        view.Show(art);
        return view.Object;
    }

    void Show(TownArt art)
    {
        picture.Picture = art.Picture;
        foreach (var (site, highlight) in highlights) Show(highlight, art[site], site.Foot);
        art.BringToLife(Scenery);
    }

    static void Show(HubBuildHighlight highlight, CutOut cutOut, Vector3 foot)
    {
        // The building's origin is its foot, so the centre is made relative to it: centre (3, 5)
        // and foot (3, 4) give (0, 1). Moving the cut-out and not the body keeps the body's origin
        // at the foot, from where a bounce then scales. The three sprites share this object, so
        // one move places them all.
        highlight.Sprite.Object.LocalPosition = cutOut.Center - foot;
        foreach (var view in (WorldSprite[])[highlight.Rim, highlight.Sprite, highlight.Shine])
        {
            view.Sprite = view == highlight.Rim ? cutOut.Rim : cutOut.Sprite;
            view.Height = cutOut.Height;
            view.Resolution = (int)MathF.Max(view.Sprite.Width, view.Sprite.Height);
        }
    }

    HubBuildNavigateBehaviour Navigate(TownSite site, string name, Func<UiNavogationItemBehaviour?> item)
    {
        var bubble = HubBubbleView.Navigate();
        var highlight = Building(site, name, bubble);
        // Goes on the object that has the collider, since a click's ray looks for
        // IHubBuildClickable from what it hits.
        return highlight.Object.Add(
            new HubBuildNavigateBehaviour { NavigationItem = item, NavigateBubble = bubble, Animation = highlight.Animation });
    }

    HubBuildResourceBehaviour Resource(TownSite site, string name, Currency currency)
    {
        var bubble = HubBubbleView.Resource(currency);
        var highlight = Building(site, name, bubble);
        return highlight.Object.Add(
            new HubBuildResourceBehaviour { ResourceType = currency, ResourceBubble = bubble, Animation = highlight.Animation });
    }

    HubBuildHighlight Building(TownSite site, string name, HubBuildBubble bubble)
    {
        var building = new SceneObject(site.Name) { LocalPosition = site.Foot, PhysicsLayer = HubTownNavigation.BuildingLayer };
        Scenery.Children.Add(building);
        // Min and Max count from the foot: (-1, 0) and (3, 2) give a box of 4 by 2 around (1, 1).
        building.Add(new BoxCollider(new(site.Max - site.Min, 0.1f)) { Center = new((site.Min + site.Max) / 2, 0) });
        // The bounce scales the body and with it the cut-out. Blink has nothing to draw:
        // HubBuildHighlight reads the glint's strength from its X.
        SceneObject body = building.AddChild("Body"), cutOut = body.AddChild("Cut-out"), blink = body.AddChild("Blink");
        blink.Active = false;

        var namePlate = HubBubbleView.NamePlate(name);
        // Both labels follow the building and not its body, so they hold still during a bounce.
        Pin(building, site.BubbleAt, bubble.View, bubbles);
        Pin(building, site.NameAt, namePlate, names);
        return highlights[site] = building.Add(new HubBuildHighlight
        {
            Rim = cutOut.Add(new WorldSprite { SortingOrder = -3 }),
            Sprite = cutOut.Add(new WorldSprite { SortingOrder = -2 }),
            Shine = cutOut.Add(new WorldSprite { SortingOrder = -1, IsAdditive = true }),
            NamePlate = namePlate,
            Animation = building.Add(new BounceWithBlinkAnimation { BounceObject = body, Blink = blink }),
        });
    }

    void Pin(SceneObject building, Vector2 offset, Element content, Element layer)
    {
        // A point without size at the lower left corner, from which PinToWorld measures; the
        // content is laid out around it.
        var pin = new Element($"{building.Name} {content.Name}") { Anchor = Anchor.BottomLeft, Size = default, Children = { content } };
        pin.Add(new PinToWorld(camera, building, offset));
        layer.Children.Add(pin);
    }
}
