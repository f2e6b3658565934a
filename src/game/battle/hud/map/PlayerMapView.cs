/*
 * Builds one map subtree and hands its elements to a PlayerMapLayout, which does the work from
 * then on. The subtree starts in the minimap's window; the layout moves it into the big map's
 * holder and back, so both show the same picture, zones and markers. What lies on the picture
 * scrolls and zooms with it, while the three arrows sit beside its mask and keep their size.
 */
using Game.Content;
using Game.Ui;

namespace Game.Battle.Hud;

/// <summary>The element tree of the map: the minimap's frame in the upper left corner, and over it the big map's.</summary>
public static class PlayerMapView
{
    /// <summary>The distance of the minimap's lower edge from the top of the window.</summary>
    public const float MiniMapBottom = HudStyle.EdgeMargin + MiniSide;

    public static readonly Color AirDropColor = Color.Rgb(0xFF9A3D);

    /// <summary>The big map ends before the zone's countdown and the player's figure: the battle goes on while it is open.</summary>
    const float BigSide = 730;

    /// <summary>
    /// The window is 280 - 2 * 8 = 264 wide, so it ends 132 from the centre. The zone arrow's head,
    /// 38 wide and centred 108 out, reaches 108 + 19 = 127; much more would be clipped.
    /// </summary>
    const float MiniSide = 280, Rim = 8, ArrowRadius = 108;

    public static Sprite AirDropIcon => Pictures.Sign("parachute", AirDropColor);

    public static PlayerMapLayout Build()
    {
        var zones = new ZoneCircles { Size = new(MiniSide), HasOwnLayer = true };
        var drops = new Element("Drops") { BlocksTouches = false };
        var picture = new Image("Map picture") { Size = new(MapSpace.MiniMapSize), HasOwnLayer = true, Children = { zones, drops } };
        // Off at first because the window clips the minimap; Dress turns it on for the big map,
        // and Zoom scales it.
        var pictureMask = new Mask("Map edge") { Size = picture.Size, Radius = 28, IsOn = false, Children = { picture } };
        var zoneArrow = new DirectionArrow("Zone arrow", Style.Text, 38, ArrowRadius) { Active = false };
        var airDropArrow = new DirectionArrow("Air drop arrow", AirDropColor, 30, ArrowRadius) { Active = false };
        var player = new DirectionArrow("Player arrow", Style.Gold, 42);
        var map = new Element("Map") { BlocksTouches = false, Children = { pictureMask, airDropArrow, zoneArrow, player } };

        var window = new Mask("Window") { Anchor = Anchor.Fill, Margin = Rim, Radius = 20, Children = { map } };
        var mini = new Button("Minimap")
        {
            Anchor = Anchor.TopLeft, AnchoredPosition = new(HudStyle.EdgeMargin, -HudStyle.EdgeMargin), Size = new(MiniSide),
            Children =
            {
                new Plate("Frame") { Anchor = Anchor.Fill, Look = Style.Panel with { Radius = 27, Lip = 5 } },
                window,
                Key(),
            },
        };

        // Gives (730 - 16) / 1024, about 0.7, so the map fits inside the rim when its own scale
        // reaches 1.
        var holder = new Element("Holder") { Scale = (BigSide - 2 * Rim) / MapSpace.MiniMapSize };
        var big = new Button("Big map")
        {
            Anchor = Anchor.TopLeft, AnchoredPosition = mini.AnchoredPosition, Size = new(BigSide), Active = false,
            Children = { new Panel("Frame") { Anchor = Anchor.Fill }, holder, Key() },
        };
        // Back clicks this button, and the click toggles the map shut.
        big.Add(new KeyClick(GameAction.Back));

        var view = new Element("Player map") { Anchor = Anchor.Fill, Children = { mini, big } };
        return view.Add(new PlayerMapLayout
        {
            MiniMapButton = mini, MiniMapButtonMask = window, BigMapButton = big, BigMapHolder = holder, MapRoot = map,
            MapImageMask = pictureMask, MapImageRoot = picture, Zones = zones, Drops = drops, ZoneArrow = zoneArrow,
            AirDropArrow = airDropArrow, PlayerIndicator = player, AllyIndicatorTemplate = new(Ally),
            AirDropPlaces = new(AirDropIcon, drops), ChestPlaces = new(Pictures.Sign("locked-chest", Style.Gold), drops),
        });
    }

    static KeyCap Key() => new(GameAction.BigMap) { Anchor = Anchor.BottomRight, AnchoredPosition = new(6, -8) };

    /// <summary>
    /// White, since the layout colours each clone.
    /// </summary>
    static Image Ally() => new("Ally") { Size = new(26), Sprite = Pictures.Sign("plain-circle", Color.White), HasOwnLayer = true };
}
