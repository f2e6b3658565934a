/*
 * Lays out the first view that both layouts share. The constructor creates the fixed places that
 * features fill, and AddTo adds the profile, level and rail buttons, then hands captions to the
 * menu's texts and buttons to its navigation. ClassicView and BadgesView later build on the same
 * element, using Scenery and ShopButton. Only the navigation slots differ between the hub town and
 * the classic menu.
 */
using System.Numerics;
using Game.Content;
using Game.Ui;

namespace Game.Menu;

/// <summary>
/// The interface of the first view, over the hub town or the classic menu: the buttons that lead to the screens, and the places that
/// features fill with their widgets.
/// </summary>
public sealed class HomeView : Element
{
    public HomeView() : base("Home")
    {
        Anchor = Anchor.Fill;
        // Starts hidden, so the view has to be activated from outside before anything in it shows.
        Active = false;
        // Property initializers run before the constructor's body, so the parts already exist
        // here. A new place must also be added to this list, or it never becomes a child of the
        // view. Scenery comes first to stay behind the rest.
        foreach (var part in (Element[])[Scenery, Pass, Promotions, Booster, Bullets, Chests, ShopButton]) Children.Add(part);
    }

    /// <summary>Behind all other parts: what belongs to only one of the two first views.</summary>
    public Element Scenery { get; } = new("Scenery") { Anchor = Anchor.Fill };

    /// <summary>
    /// Offsets count from the anchor's corner: positive x leads inwards from the left edge and
    /// negative x from the right.
    /// </summary>
    public Element Pass { get; } = Place("Pass", Anchor.TopLeft, new(490, -20), new(560, 104));
    public Element Promotions { get; } = Place("Promotions", Anchor.TopRight, new(-Style.ScreenMargin, -210), new(232, 360));
    public Element Booster { get; } = Place("Booster", Anchor.TopRight, new(-Style.ScreenMargin, -128), new(232, 68));
    public Element Bullets { get; } = Place("Bullets", Anchor.BottomRight, new(-Style.ScreenMargin, 196), new(480, 64));
    public Element Chests { get; } = Place("Chests", Anchor.BottomLeft, new(Style.ScreenMargin, 36), new(800, 190));

    public TileButton ShopButton { get; } = new("Store", Pictures.Stall)
    {
        Anchor = Anchor.BottomRight, AnchoredPosition = new(-540, 36), Size = new(188, 140),
    };

    /// <summary>
    /// The rail buttons are created with the view but get their parent in AddTo. Without that call
    /// they exist and stay unattached.
    /// </summary>
    public RailButton FriendsButton { get; } = new("Friends", Pictures.Sign("three-friends", Style.Green));
    public RailButton LeaderboardButton { get; } = new("Leaderboard", Pictures.Sign("podium-winner", Style.Icon));
    public RailButton OlympiadButton { get; } = new("Olympiad", Pictures.Sign("laurels-trophy", Style.Gold));
    public RailButton SettingsButton { get; } = new("Settings", Pictures.Sign("cog", Style.Dim));

    /// <summary>The rank's badge beside the player's name, which leads to the level track.</summary>
    public PlateButton LevelButton { get; } = new("Level", Style.Advised with { Radius = 26 })
    {
        Anchor = Anchor.TopLeft, AnchoredPosition = new(Style.ScreenMargin, -20), Size = new(104, 104),
    };

    /// <summary>Marks the settings button while the account is not connected.</summary>
    public NewsMark AccountHint { get; } = new() { IsHint = true };

    public static void AddTo(MenuFrame menu)
    {
        var (home, navigation, texts) = (menu.Home, menu.Navigation, menu.Texts);
        var profile = ProfileButton();
        home.Children.Add(profile);
        home.Children.Add(home.LevelButton);
        home.Children.Add(new Column("Rail")
        {
            Anchor = Anchor.TopLeft, AnchoredPosition = new(Style.ScreenMargin, -168), Gap = 48, FitWidth = true, FitHeight = true,
            Children = { home.FriendsButton, home.LeaderboardButton, home.OlympiadButton, home.SettingsButton },
        });
        home.SettingsButton.Children.Add(home.AccountHint);

        // Each of these three assignments writes the caption at once; the texts object keeps no
        // reference to it.
        texts.StoreTextV2 = home.ShopButton.Caption;
        texts.FriendsText = home.FriendsButton.Caption;
        texts.OlympiadButtonText = home.OlympiadButton.Caption;
        // For these two keys UiTextBehaviour has only the setters of the screen titles, so the
        // captions are written directly, again translated first and upper-cased after.
        home.LeaderboardButton.Caption.Text = GetString("Leaderboard").ToUpper();
        home.SettingsButton.Caption.Text = GetString("Settings").ToUpper();

        // With a town, the shop tile and the profile button fill the V2 slots. Without one, the
        // profile goes to V1 and the shop tile gets no slot here, because ClassicView hides it and
        // puts its own store tab in ShopButtonV1.
        if (menu.HasHubTown)
        {
            navigation.ShopButtonV2 = home.ShopButton;
            navigation.ProfileButtonV2 = profile;
        }
        else navigation.ProfileButtonV1 = profile;
        navigation.FriendButton = home.FriendsButton;
        navigation.LeaderboardButton = home.LeaderboardButton;
        navigation.OlympiadButton = home.OlympiadButton;
        navigation.SettingsButton = home.SettingsButton;
        navigation.LevelProgressButton = home.LevelButton;
    }

    static PlateButton ProfileButton()
    {
        // Starting at 46 and at most 284 wide, the name ends by 330 on a button 360 wide.
        var name = new PlayerNameText("Name", widest: 284) { Anchor = Anchor.TopLeft, AnchoredPosition = new(46, -8), FontSize = 30 };
        var level = new BodyText("LevelText")
        {
            Anchor = Anchor.BottomEdge, OffsetMin = new(46, 8), OffsetMax = new(-166, 38),
            FontSize = 24, MinFontSize = Style.SmallSize, Color = Style.Gold, Wraps = false,
        };
        // The reflectors cast the object they are added to, so this one needs a PlayerNameText and
        // the next one a Label. On another element the cast would throw when the reflector uses
        // it.
        name.Add(new UserNameReflectorBehaviour());
        level.Add(new LevelReflectorBehaviour());
        return new("Profile", Style.Inset)
        {
            Anchor = Anchor.TopLeft, AnchoredPosition = new(112, -28), Size = new(360, 88), Face = { Children = { name, level } },
        };
    }

    static Element Place(string name, Anchor anchor, Vector2 position, Vector2 size) =>
        new(name) { Anchor = anchor, AnchoredPosition = position, Size = size };
}
