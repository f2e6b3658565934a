/*
 * Shows the battle's HUD over a field and drives it from a script. Build creates the layouts and
 * links those that need one another; Play places the avatar, an ally and an enemy, calls Begin
 * once and then Tick every second with a counter from zero. Derived pages override Begin for what
 * appears at the start and Tick for what changes later. Both work on the layouts kept in the
 * properties and on the match in HiveMemory, which Open fills before it calls Build.
 */
using System.Numerics;
using Game.Battle.Core;
using Game.Battle.Hud;
using Game.Battle.Render;
using Game.Battle.Server;
using Game.Progression;
using GameEngine;

namespace Workbench.Gallery;

/// <summary>The HUD's displays over a field: map, zone, counters, bars, tasks and every kind of notice.</summary>
public class NoticesPage : HudViewPage
{
    const float OuterRadius = 70, InnerRadius = 34;

    static readonly Vector3 start = new(20, 0, -14), zoneCenter = new(-14, 0, 10);

    public NoticesPage() => Mode = MatchMode.Duo;

    public override string About => "the HUD's minimap, counters, bars and notices; M opens the map";

    public override double SecondsBeforeScreenshot => 2.4;

    /// <summary>Stands for the local player's avatar.</summary>
    public SceneObject Player { get; private set; } = null!;

    public PlayerMapLayout Map { get; private set; } = null!;
    public ZoneIndicatorLayout Zone { get; private set; } = null!;
    public GameTipLayout Tip { get; private set; } = null!;
    public AirDropLayout AirDrops { get; private set; } = null!;
    public ChestDropLayout Chests { get; private set; } = null!;
    public ActorIndicatorLayout Shooters { get; private set; } = null!;
    public PlayerStateLayout State { get; private set; } = null!;
    public PlayerBarsLayout Bars { get; private set; } = null!;
    public DebugLayout Readout { get; private set; } = null!;
    public TasksLayoutBehaviour Tasks { get; private set; } = null!;
    public PlayersStatisticsLayout Counters { get; private set; } = null!;
    public DeathMatchResultLayout DeathScreen { get; private set; } = null!;
    public KillNotices Kills { get; private set; } = null!;

    protected override bool ShowsField => true;

    protected override Component[] Build(Scene scene)
    {
        // A view has to be built before those that take it as an argument: Zone, Map and Tip
        // before AirDrops, DeathScreen before Counters and Kills.
        Player = scene.Add(new SceneObject("Player"));
        Map = PlayerMapView.Build();
        Zone = ZoneIndicatorView.Build();
        Tip = GameTipView.Build();
        Bars = PlayerBarsView.Build();
        AirDrops = AirDropView.Build(Zone, Map, Tip);
        Chests = ChestDropView.Build(Map, Tip);
        Shooters = ActorIndicatorView.Build();
        State = PlayerStateView.Build();
        Readout = DebugView.Build();
        Tasks = TasksView.Build();
        DeathScreen = DeathMatchResultView.Build();
        Counters = PlayersStatisticsView.Build(DeathScreen);
        var (feed, praise) = (BattleLogView.Build(), PraiseView.Build());
        Kills = new(feed, praise, DeathScreen, Bars);
        Bars.View.Y = 60;
        Bars.InitializeActorHealthUi(HiveMemory.World.GetPlayer(1)!);
        Map.InitializePlayerRoot(Player);
        AirDrops.InitializePlayerRoot(Player);
        Shooters.InitializePlayerRoot(Player);
        // This order is the stacking and differs from the order of building: State lies lowest and
        // DeathScreen covers the rest.
        return [State, Shooters, Bars, Zone, Counters, feed, AirDrops, Chests, Readout, Tasks, Map, Tip, praise, DeathScreen];
    }

    protected override async Task Play(Component page)
    {
        var scene = Player.Scene!;
        AddPlayer(scene, 12, Vector3.Zero, 40);
        Player.Position = start;
        Player.Yaw = 40;
        Map.Construct(Painted(Assets.Load($"MapPreview/{MapDef.GetSceneType(Hive.MapId)}") as Sprite), PlaceNames());
        Chests.InitializePlayerRoot(Player);
        var ally = scene.Add(new SceneObject("Ally") { Position = start + new Vector3(-16, 0, -9) });
        var enemy = scene.Add(new SceneObject("Enemy") { Position = start + new Vector3(30, 0, 6) });
        // Index 0 needs player 1 to have an ally, so a derived page has to keep a mode that
        // provides one.
        var allyIdentity = Hive.GetAllies(1)![0].Identity;
        Map.InitializeAllyIndicator(allyIdentity, ally);
        Shooters.InitializeAlly(allyIdentity);
        Readout.UpdateConnectionState(24, isWarning: false);
        Begin();
        // The loop has no end of its own; it relies on the page's token to cancel the wait.
        for (var second = 0; ; second++)
        {
            Shooters.Render(allyIdentity, ally);
            Shooters.Render(Hive.Players![^1].Identity, enemy);
            Tick(second);
            await Wait.Seconds(1, page.DestroyToken);
        }
    }

    /// <summary>
    /// Runs once, after the map is constructed and before the first Tick. An override without the
    /// base call shows neither this tip, nor the air drop, nor these kills.
    /// </summary>
    protected virtual void Begin()
    {
        Tip.Show(GameTipType.GetAirDrop, Hive.Players![3].DisplayName);
        AirDrops.SetAirDropState(new() { Id = 1, Position = new() { X = 38, Y = 8 } }, MapEntityState.Notice, 0);
        // The victim is 5 plus a remainder from 0 to 6, so its identity lies between 5 and 11: a
        // killer 9 would give 5 + 2 = 7. The last argument is -1 where RespawnPage passes a gun's
        // index.
        foreach (var killer in (byte[])[KillerId.Zone, KillNotices.KillerDisconnect, KillerId.Zombie, Hive.Players![^1].Identity])
            Kills.Render(new(killer, (byte)(5 + killer % 7), default, -1));
    }

    protected virtual void Tick(int second)
    {
        // Counts from 45 down to 1 and starts over without reaching 0: second 44 gives 1, second
        // 45 gives 45 again.
        var left = 45 - second % 45;
        var angle = MapSpace.ArrowAngle(Player.Position, zoneCenter);
        // The outer radius follows the timer: 70 with 45 seconds left, 46 with 15, about 34.8 with
        // 1, then it jumps back to 70.
        Map.UpdateOuterZoneTransform(zoneCenter, float.Lerp(InnerRadius, OuterRadius, left / 45f));
        Map.UpdateInnerZoneTransform(zoneCenter, InnerRadius);
        Map.UpdateIndicatorDirection(true, angle);
        Zone.UpdateIndicatorDirection(true, angle);
        // The timer takes milliseconds; the flag turns true in second 16 of each round, with 29
        // seconds left.
        Zone.SetTimerTime(left * 1000, isReadyShrink: left < 30);
        Counters.UpdateSimpleView(18, second / 4 + 1);
        // Falls by 90 each second from 1000 to 190 and is full again every tenth second.
        Bars.ChangeHealthBar(1000 - second % 10 * 90);
        Bars.ChangeArmorBar(300);
        if (second % 4 == 1) Kills.Render(new(1, Hive.Players![^2].Identity, default, -1));
        if (second % 10 == 6) State.RenderDamage();
    }

    static Element? PlaceNames()
    {
        // A whole map view is built only for its text layout, which Play passes to Map.Construct;
        // the view itself is not among those that Build returns.
        var map = MapView.Build();
        new Element().Children.Add(map.View);
        map.InitializeDeathMatch();
        return map.GeTextLayout();
    }
}

public sealed class BigMapPage : NoticesPage
{
    public override string About => "the big map";

    protected override void Begin()
    {
        base.Begin();
        Map.MiniMapButton.Click();
    }
}

public sealed class TasksPage : NoticesPage
{
    public override string About => "the battle tasks, and the glow of invisibility";

    protected override void Begin()
    {
        // Leaving out base.Begin keeps the opening notices away, but the inherited Tick still
        // runs. The fixed pairs show a task under way, a complete one and an untouched one.
        Tasks.AddTask(TasksNames.GetTaskName("dealDamage"), () => (4500, 6000));
        Tasks.AddTask(TasksNames.GetTaskName("assembleWeapon"), () => (3, 3));
        Tasks.AddTask(TasksNames.GetTaskName("finishSecond"), () => (0, 1));
        Tasks.Header.Click();
        State.RenderInvisible(true);
    }
}

public class TeamNoticesPage : NoticesPage
{
    public TeamNoticesPage() => Mode = MatchMode.DeathMatch;

    public override string About => "the counters of a death match, and the glow of damage";

    /// <summary>
    /// Computed anew on each read, but from the identities alone, so the numbers hold still between
    /// ticks: identity 2 gets 14 % 12 = 2 kills and 10 % 9 = 1 death.
    /// </summary>
    protected static List<PlayerStatistics> Statistics => Hive.Players!.ConvertAll(actor =>
        new PlayerStatistics { Identity = actor.Identity, KillsCount = actor.Identity * 7 % 12, DeathsCount = actor.Identity * 5 % 9 });

    protected override void Begin() => Tip.Show(GameTipType.SearchWeapon);

    /// <summary>
    /// Replaces the base version entirely, so the zone and the map's indicators are not updated.
    /// Damage is rendered every second instead of every tenth, which keeps renewing the glow.
    /// </summary>
    protected override void Tick(int second)
    {
        Counters.UpdateDeathMatchView(Statistics, (150 - second) * 1000);
        Bars.ChangeHealthBar(240);
        State.RenderDamage();
    }
}

public sealed class RespawnPage : TeamNoticesPage
{
    public override string About => "the death screen of a death match";

    protected override void Begin()
    {
        var player = HiveMemory.World.GetPlayer(1)!;
        player.Health = 0;
        Kills.Render(new(Hive.Players![^2].Identity, player.Identity, default, GunIndex(14)));
        DeathScreen.Render(player, new(new(), null, null, null, Statistics, 0, 0), _ =>
        {
            // The HUD's root hides everything else as well.
            foreach (var view in DeathScreen.View.Parent!.Children) view.Active = view == DeathScreen.View;
        });
    }
}
