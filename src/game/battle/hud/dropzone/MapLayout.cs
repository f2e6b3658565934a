using System.Numerics;
using System.Reactive.Subjects;
using Game.Battle.Core;
using Game.Battle.Render;
using Game.Battle.Server;
using Game.Content;
using Game.Storage;
using Game.Ui;

namespace Game.Battle.Hud;

/// <summary>The map of the drop-zone screen, with the players' pointers. A click or a drag on it moves the local player's.</summary>
public sealed class MapLayout : ViewBehaviour
{
    /// <summary>How far the pointer sits above the finger that moves it, in drawing units. With the mouse it goes to the click.</summary>
    public const float FingerOffset = 50;

    /// <summary>How far the pointer may go from the centre on each axis, in drawing units.</summary>
    const float PointerLimit = 480;

    readonly Dictionary<byte, PlayerPointer> pointers = [];
    readonly Subject<Vector2> positionSubject = new();
    bool canUpdatePosition, canShowEnemyPointer;

    public required Template<Element> SelfPointerTemplate { get; init; }
    public required Template<Element> AllyPointerTemplate { get; init; }
    public required Template<Element> EnemyPointerTemplate { get; init; }
    public required MapLocalizationBehaviour TextLayout { get; init; }

    /// <summary>The map's picture, and the parent of the pointers.</summary>
    public required Image MapContainer { get; init; }

    /// <summary>Stands in for the picture while it is being painted.</summary>
    public required Element Spinner { get; init; }

    /// <summary>The hint for a player who has never touched the map.</summary>
    public required Element TutorialObject { get; init; }

    public required Element Zone { get; init; }
    public required Element RedTeamPointer { get; init; }
    public required Element BlueTeamPointer { get; init; }

    /// <summary>The picked positions as (x, z) in map units.</summary>
    public IObservable<Vector2> PositionListener => positionSubject;

    public Sprite? GetMapSprite() => MapContainer.Sprite;

    /// <summary>The layer of place names, or null on a map that has none.</summary>
    public Element? GeTextLayout() => TextLayout.View.Active ? TextLayout.View : null;

    /// <summary>Shows the local player's pointer at a point in map units.</summary>
    public void Initialize(float x, float y)
    {
        canUpdatePosition = !HiveMemory.Hive.IsDuelMode();
        canShowEnemyPointer = !HiveMemory.Hive.IsArenaMode();
        ShowMap();
        RenderNewPlayer(HiveMemory.LocalIdentity, new(x, y), isAlly: false, isEnemy: false);
        TutorialObject.Active = canUpdatePosition && !PrefsStorage.Instance.Tutorial.PositionTutorialShowed;
    }

    public void InitializeDeathMatch()
    {
        ShowMap();
        if (HiveMemory.Hive.GetTeamsPositions() is [var red, var blue])
        {
            Place(RedTeamPointer, red);
            Place(BlueTeamPointer, blue);
        }
        if (HiveMemory.Hive.GetFirstStage() is not { } stage) return;
        Zone.Size = new((int)(MapSpace.MapDelta * 2 * stage.Radius));
        Place(Zone, stage.Point.ToVector2());
    }

    /// <param name="point">In map units.</param>
    public void RenderNewPlayer(byte identity, Vector2 point, bool isAlly, bool isEnemy)
    {
        if (isEnemy && !canShowEnemyPointer || pointers.ContainsKey(identity)) return;
        var template = isAlly ? AllyPointerTemplate : isEnemy ? EnemyPointerTemplate : SelfPointerTemplate;
        var pointer = pointers[identity] = template.Clone(MapContainer).Get<PlayerPointer>()!;
        pointer.Initialize(isFading: isEnemy);
        pointer.SetPosition(MapSpace.ToDrawing(point));
        pointers.GetValueOrDefault(HiveMemory.LocalIdentity)?.View.ToLast();
    }

    public void UpdatePlayerPosition(SimplePlayer player) =>
        pointers.GetValueOrDefault(player.Identity)?.SetPosition(MapSpace.ToDrawing(player.Position.ToVector2()));

    /// <summary>Closes the choice, and sends the position once more.</summary>
    public void SendLastPosition()
    {
        if (HiveMemory.IsDeathMatch) return;
        canUpdatePosition = false;
        SendPosition();
        DisableTutorialObject();
    }

    protected override void Created()
    {
        MapContainer.Dragged.Listen(this, OnDrag);
        MapContainer.Released.Listen(this, touch =>
        {
            if (touch.IsDrag && canUpdatePosition) SendPosition();
        });
        MapContainer.Clicked.Listen(this, OnTap);
    }

    protected override void LateUpdate()
    {
        RecalculateSize(); // the window may change its shape at any time
        Spinner.Active = MapContainer.Sprite is { IsReady: false };
    }

    static void Place(Element marker, Vector2 point)
    {
        marker.AnchoredPosition = MapSpace.ToDrawing(point);
        marker.Active = true;
    }

    void ShowMap()
    {
        var mapId = HiveMemory.Hive.MapId;
        MapContainer.Sprite = Assets.Load($"MapPreview/{MapDef.GetSceneType(mapId)}") as Sprite;
        if (MapPlans.HasPlaceNames(mapId)) TextLayout.Show(MapManager.Plan?.Places ?? []);
        RecalculateSize();
    }

    void RecalculateSize() => View.Scale = Math.Min(View.ParentElement!.Width, View.ParentElement.Height) / MapSpace.MiniMapSize;

    void OnDrag(Touch touch)
    {
        if (!touch.IsDrag) return;
        DisableTutorialObject();
        if (canUpdatePosition) MoveSelfPointer(touch);
    }

    void OnTap(Touch touch)
    {
        if (touch.IsDrag || !canUpdatePosition) return;
        DisableTutorialObject();
        MoveSelfPointer(touch);
        SendPosition();
    }

    void MoveSelfPointer(Touch touch)
    {
        if (!MapContainer.TryToLocal(touch.Position, out var local)) return;
        var isFinger = touch.Id != Finger.MouseId;
        if (isFinger) local.Y += FingerOffset;
        var pointer = pointers[HiveMemory.LocalIdentity];
        pointer.SetPosition(Vector2.Clamp(local, new(-PointerLimit), new(PointerLimit)));
        pointer.Grip?.Active = isFinger;
    }

    void SendPosition()
    {
        if (pointers.TryGetValue(HiveMemory.LocalIdentity, out var own)) positionSubject.OnNext(MapSpace.ToMap(own.View.AnchoredPosition));
    }

    void DisableTutorialObject()
    {
        if (!TutorialObject.Active) return;
        TutorialObject.Active = false;
        PrefsStorage.Instance.Tutorial.PositionTutorialShowed = true;
    }
}
