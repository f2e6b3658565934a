using System.Numerics;
using Game.Battle.Core;
using Game.Battle.Render;
using Game.Battle.Server;
using Game.Ui;

namespace Game.Battle.Hud;

/// <summary>
/// The battle map. As the minimap its picture scrolls under the player's arrow; as the big map the picture stands still and the arrow
/// moves. It also carries the zone, the drops and the allies.
/// </summary>
public sealed class PlayerMapLayout : ViewBehaviour
{
    public const float OpenBigMapTime = 0.25f, CloseBigMapTime = 0.2f;

    // The big map is shown smaller than it is drawn; these keep the names readable and the player easy to find.
    const float BigMapNameScale = 1.3f, BigMapArrowScale = 1.7f;

    /// <summary>Map units across the minimap. A small map is zoomed out, or the minimap would show less than the window does.</summary>
    const float LeastMiniMapSpan = 56;

    readonly Dictionary<byte, AllyIndicator> allisIndicators = [];
    SceneObject? playerRoot;
    Element? textLayout;
    bool isAnimating;

    readonly record struct AllyIndicator(SceneObject AllyRoot, Element IndicatorRoot);

    public required Button MiniMapButton { get; init; }
    public required Mask MiniMapButtonMask { get; init; }
    public required Button BigMapButton { get; init; }

    /// <summary>Holds the map while it is big, scaled to fit the frame.</summary>
    public required Element BigMapHolder { get; init; }

    /// <summary>The map with all that is on it; it moves between the two frames.</summary>
    public required Element MapRoot { get; init; }

    public required Mask MapImageMask { get; init; }

    /// <summary>The map's picture, and the parent of all that is drawn on it.</summary>
    public required Image MapImageRoot { get; init; }

    public required ZoneCircles Zones { get; init; }

    /// <summary>The parent of the chests' and air drops' markers, which lie below the names of the places.</summary>
    public required Element Drops { get; init; }

    public required DirectionArrow ZoneArrow { get; init; }
    public required DirectionArrow AirDropArrow { get; init; }
    public required DirectionArrow PlayerIndicator { get; init; }
    public required Template<Image> AllyIndicatorTemplate { get; init; }
    public required MapMarkers AirDropPlaces { get; init; }
    public required MapMarkers ChestPlaces { get; init; }

    public bool IsBigMapOpened { get; private set; }

    public bool HasAirDrops => AirDropPlaces.Count > 0;

    Vector2 PlayerPoint => playerRoot.Exists() ? MapSpace.ToDrawing(playerRoot.Position) : default;

    /// <param name="textLayout">The place names, which only the big map shows.</param>
    public void Construct(Sprite? sprite, Element? textLayout)
    {
        MapImageRoot.Sprite = sprite;
        if (!IsBigMapOpened) Dress(isBig: false);
        if (textLayout == null) return;
        textLayout.SetParent(MapImageRoot);
        textLayout.SiblingIndex = Drops.SiblingIndex + 1;
        foreach (var child in textLayout.Children) (child as Element)?.Scale = BigMapNameScale;
        textLayout.Active = false;
        this.textLayout = textLayout;
    }

    public void InitializePlayerRoot(SceneObject? playerRoot) => this.playerRoot = playerRoot;

    public void InitializeAllyIndicator(RenderPlayer ally) => InitializeAllyIndicator(ally.Identity, ally.Root);

    public void InitializeAllyIndicator(byte identity, SceneObject allyRoot)
    {
        if (allisIndicators.ContainsKey(identity)) return;
        var isRed = HiveMemory.Hive.GetPlayer(identity) is { } actor && HiveMemory.Hive.IsRedTeamPlayer(actor);
        var marker = AllyIndicatorTemplate.Clone(MapImageRoot);
        marker.Color = !HiveMemory.IsDeathMatch ? HudStyle.Ally : isRed ? AssetsStorage.RedTeamColor : AssetsStorage.BlueTeamColor;
        marker.Scale = 1 / MapImageMask.Scale;
        allisIndicators[identity] = new(allyRoot, marker);
    }

    public void SetActiveAllyIndicator(byte identity, bool active)
    {
        if (allisIndicators.TryGetValue(identity, out var ally)) ally.IndicatorRoot.Active = active;
    }

    /// <summary>Shows the next zone; the radius is in map units.</summary>
    public void UpdateInnerZoneTransform(Vector3 center, float radius) => Zones.Inner = ToCircle(center, radius);

    /// <summary>Shows the current zone; the radius is in map units.</summary>
    public void UpdateOuterZoneTransform(Vector3 center, float radius) => Zones.Outer = ToCircle(center, radius);

    public void UpdateIndicatorDirection(bool isRender, float angle)
    {
        if (!HiveMemory.IsDeathMatch) ZoneArrow.Point(isRender, angle);
    }

    public void SetActiveZoneArrow(bool active)
    {
        if (!HiveMemory.IsDeathMatch) ZoneArrow.Head.Visible = active;
    }

    public void UpdateAirDropArrowDirection(bool isRender, float angle) => AirDropArrow.Point(isRender, angle);

    public void AddAirDropPlace(int id, Vector3 position) => AirDropPlaces.Add(id, position);

    public void AddChestPlace(int id, Vector3 position) => ChestPlaces.Add(id, position);

    public void RemoveAirDropPlace(int id) => AirDropPlaces.Remove(id);

    public void RemoveChestPlace(int id) => ChestPlaces.Remove(id);

    protected override void Created()
    {
        MiniMapButton.Clicked.Listen(this, _ => Toggle());
        BigMapButton.Clicked.Listen(this, _ => Toggle());
    }

    protected override void Update()
    {
        if (!KeyBindings.IsPressed(GameAction.BigMap)) return;
        // A KeyClick would have no effect in a fight, when the minimap lets touches through.
        var button = IsBigMapOpened ? BigMapButton : MiniMapButton;
        if (button.IsReachable || !button.BlocksTouches) Toggle();
    }

    protected override void LateUpdate()
    {
        if (playerRoot.Exists())
        {
            if (IsBigMapOpened) PlayerIndicator.AnchoredPosition = Vector2.Lerp(PlayerIndicator.AnchoredPosition, PlayerPoint, Clock.Delta);
            else if (!isAnimating) ScrollTo(Vector2.Lerp(MapImageRoot.AnchoredPosition, -PlayerPoint, Clock.Delta));
            PlayerIndicator.Point(true, -playerRoot.Yaw);
        }
        foreach (var (allyRoot, marker) in allisIndicators.Values)
            if (allyRoot.Exists()) marker.AnchoredPosition = MapSpace.ToDrawing(allyRoot.Position);
    }

    static MapCircle ToCircle(Vector3 center, float radius) => new(MapSpace.ToDrawing(center), radius * MapSpace.MapDelta);

    void ScrollTo(Vector2 position)
    {
        MapImageRoot.AnchoredPosition = position;
        Zones.Focus = -position;
    }

    void Toggle()
    {
        if (isAnimating) return;
        isAnimating = true;
        IsBigMapOpened = !IsBigMapOpened;
        if (IsBigMapOpened) OpenBigMap();
        else CloseBigMap();
        HiveAudio.Play(Sound.ButtonClick);
    }

    void OpenBigMap()
    {
        BigMapButton.Active = true;
        MapRoot.SetParent(BigMapHolder, keepWorldPose: true);
        MapRoot.Opacity = 0;
        MapRoot.Scale = 0;
        Dress(isBig: true);
        TweenMap(1, OpenBigMapTime).Then(() => isAnimating = false);
    }

    void CloseBigMap()
    {
        MiniMapButtonMask.IsOn = false;
        MapRoot.SetParent(MiniMapButtonMask, keepWorldPose: true);
        BigMapButton.Active = false;
        TweenMap(0, CloseBigMapTime).Then(() =>
        {
            MiniMapButtonMask.IsOn = true;
            MapRoot.Opacity = 1;
            MapRoot.Scale = 1;
            Dress(isBig: false);
            isAnimating = false;
        });
    }

    /// <summary>Sets all that differs between the big map and the minimap.</summary>
    void Dress(bool isBig)
    {
        MapImageMask.IsOn = isBig;
        textLayout?.Active = isBig;
        SetActiveZoneArrow(!isBig);
        AirDropArrow.Head.Visible = !isBig;
        Zoom(isBig ? 1 : Math.Min(1, MiniMapButton.Width / (LeastMiniMapSpan * MapSpace.MapDelta)));
        Zones.Size = isBig ? MapImageRoot.Size : MiniMapButton.Size / MapImageMask.Scale;
        ScrollTo(isBig ? default : -PlayerPoint);
        PlayerIndicator.AnchoredPosition = isBig ? PlayerPoint : default;
        PlayerIndicator.Scale = isBig ? BigMapArrowScale : 1;
    }

    /// <summary>Scales the picture, while markers and lines keep their size on the screen.</summary>
    void Zoom(float zoom)
    {
        MapImageMask.Scale = zoom;
        Zones.LineScale = AirDropPlaces.Scale = ChestPlaces.Scale = 1 / zoom;
        foreach (var ally in allisIndicators.Values) ally.IndicatorRoot.Scale = 1 / zoom;
    }

    /// <summary>Moves the map to the middle of its frame while its scale and opacity go to a value.</summary>
    Tween TweenMap(float end, float seconds)
    {
        var (position, scale, opacity) = (MapRoot.AnchoredPosition, MapRoot.Scale, MapRoot.Opacity);
        return Tween.Run(MapRoot, seconds, t =>
        {
            MapRoot.AnchoredPosition = position * (1 - t);
            MapRoot.Scale = float.Lerp(scale, end, t);
            MapRoot.Opacity = float.Lerp(opacity, end, t);
        });
    }
}
