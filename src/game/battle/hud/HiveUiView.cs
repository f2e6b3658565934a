/*
 * Assembles the battle canvas in three steps: build the views, sort them into layers, and hand
 * them to one HiveUiBehaviour that drives them. The order of the children decides what covers
 * what, so moving a view in a list changes the picture. The layers and several elements start
 * inactive and are shown later by HiveUiBehaviour. The task panel is filled here as well, with
 * callbacks that combine saved progress with this match's counts.
 */
using Game.Battle.Core;
using Game.Battle.Server;
using Game.Progression;
using Game.Ui;

namespace Game.Battle.Hud;

/// <summary>Builds the battle's canvas: every view of the HUD, in the order in which they lie on each other.</summary>
public static class HiveUiView
{
    /// <summary>
    /// Heights of the player's bars and of the notice column, which sits higher so that both fit
    /// above the bottom edge.
    /// </summary>
    const float BarsY = 178, NoticesY = 268;

    /// <summary>
    /// The returned HUD is not complete: its WireBehaviour and ZoneBehaviour must be set before
    /// match events or taps reach it.
    /// </summary>
    public static HiveUiBehaviour Build()
    {
        // Some builders take views made earlier: crafting needs the inventory, air drops need the
        // zone, map and tip, and the counters need the death match result. Keep those first when
        // reordering.
        var (sticks, actions, superAbility) = (JoystickView.Build(), AbilityView.Build(), AbilityView.BuildSuperAbility());
        var (inventory, loot) = (InventoryView.Build(), DropBoxView.Build());
        var crafting = CraftingView.Build(inventory.Object);
        var (craftNotice, progress) = (CraftNoticeView.Build(), CraftNoticeView.BuildProgress());
        var (bars, map, zone, debug) = (PlayerBarsView.Build(), PlayerMapView.Build(), ZoneIndicatorView.Build(), DebugView.Build());
        var (feed, tip, praise) = (BattleLogView.Build(), GameTipView.Build(), PraiseView.Build());
        var (airDrops, chests) = (AirDropView.Build(zone, map, tip), ChestDropView.Build(map, tip));
        var (shooters, state, deathMatch) = (ActorIndicatorView.Build(), PlayerStateView.Build(), DeathMatchResultView.Build());
        var counters = PlayersStatisticsView.Build(deathMatch);
        var (dropZone, endGame, overlay, tasks) = (MatchOnboardingView.Build(), EndGameView.Build(), OverlayView.Build(), Tasks());
        bars.View.Y = BarsY;

        var (notice, noticeText) = InventoryNotice();
        // Starts hidden, as there is no hint yet; ShowHint sets the text and the visibility
        // together.
        var hint = new Heading("Hint") { Size = new(1300, 44), Align = Align.Middle, FontSize = 28, Active = false };
        // One column holds the notice, the hint and the crafting progress, so those shown together
        // are stacked with a gap of 14 instead of overlapping.
        var notices = new Column("Notices")
        {
            Anchor = Anchor.Bottom, Y = NoticesY, Gap = 14, FitWidth = true, FitHeight = true,
            Children = { notice, hint, progress.Object },
        };
        var stateRoot = Layer("Player state", state.Object);
        // The map, tips and panels come late in the list, with loot and crafting at the end, so
        // that an open panel lies over the fighting controls.
        var playRoot = Layer("Controls",
            sticks.Object, shooters.Object, bars.Object, inventory.Object, actions.Object, superAbility.Object, notices,
            zone.Object, counters.Object, feed.Object, airDrops.Object, chests.Object, debug.Object, tasks.Object,
            map.Object, tip.Object, praise.Object, craftNotice.Object, loot.Object, crafting.Object);
        playRoot.TakesEveryPress = true; // a fight does not wait
        // The centred pivot makes the crosshair's position its midpoint, so it can be placed right
        // on a point measured from the bottom left corner.
        var crosshair = new CrosshairPicture { Anchor = Anchor.BottomLeft with { Pivot = new(0.5f) }, HasOwnLayer = true, Active = false };
        playRoot.Children.Add(crosshair);
        // The result, onboarding and overlay views are siblings of the controls, not children.
        // They therefore stay visible when SetControlsActive hides both layers, as at the end of a
        // match.
        var canvas = new Canvas("HUD")
        {
            Children = { stateRoot, playRoot, deathMatch.Object, dropZone.Object, endGame.Object, overlay.Object },
        };
        // Created after the views because its required properties take them. The same two layers
        // appear as RootUiObjects, to be activated at creation, and as the roots that
        // SetControlsActive switches.
        var hud = canvas.Add(new HiveUiBehaviour
        {
            RootUiObjects = [stateRoot, playRoot], PlayLayoutRoot = playRoot, PlayerStateLayoutRoot = stateRoot,
            JoystickLayout = sticks, AbilityLayout = actions, SuperAbilityLayout = superAbility, InventoryLayout = inventory,
            DropBoxLayout = loot, CraftingLayout = crafting, CraftNotifyButton = craftNotice, AssembleViewBehaviour = progress,
            BarsLayout = bars, PlayerMapLayout = map, ZoneIndicatorLayout = zone, DebugLayout = debug, GameTipLayout = tip,
            KillNotices = new(feed, praise, deathMatch, bars), PraiseBehaviour = praise, AirDropLayout = airDrops, ChestDropLayout = chests,
            ActorIndicatorLayout = shooters, PlayerStateLayout = state, PlayersStatisticsLayout = counters, TasksLayout = tasks,
            DeathMatchResultLayout = deathMatch, MatchOnboardingLayout = dropZone, EndGameLayout = endGame, OverlayLayout = overlay,
            HelperText = hint, InventoryNotificationObject = notice, InventoryNotificationText = noticeText,
        });
        // Added last, since it needs the finished HUD and the crosshair.
        playRoot.Add(new DesktopControls(hud, crosshair));
        return hud;
    }

    /// <summary>The day's tasks, with the progress made in this match. The training battle does not count towards them.</summary>
    static TasksLayoutBehaviour Tasks()
    {
        var panel = TasksView.Build();
        // The comparison with true lets a missing hive pass as an ordinary match; the training
        // battle gets an empty panel.
        if (HiveMemory.Hive?.IsTutorial() == true) return panel;
        foreach (var task in BattleTasks.Open)
        {
            // The callback computes the progress anew whenever it is called and caps it at the
            // goal: 3 saved plus 4 in this match, with a goal of 5, gives 5 of 5.
            panel.AddTask(TasksNames.GetTaskName(task.Type), () =>
                (Math.Min(task.CurrentValue + CountOf(task.Type), task.Value), task.Value));
        }
        return panel;

        // Gives 0 when there is no tracker or when it has no value for this type, so the saved
        // progress is shown unchanged.
        static int CountOf(string type) =>
            HiveMemory.Tracker?.ValuesOf(HiveMemory.LocalIdentity, normalize: true).GetValueOrDefault(type) ?? 0;
    }

    /// <summary>
    /// Makes a full-size layer that starts inactive. Later views are added after earlier ones,
    /// which keeps the stacking order of the arguments.
    /// </summary>
    static Element Layer(string name, params SceneObject[] views)
    {
        var layer = new Element(name) { Anchor = Anchor.Fill, Active = false };
        foreach (var view in views) layer.Children.Add(view);
        return layer;
    }

    static (Element Notice, Label Text) InventoryNotice()
    {
        // The text fits its content and the row fits the text, so the notice widens with the
        // message.
        var text = new Heading("Text") { FontSize = 28, Color = Style.Gold, FitWidth = true, FitHeight = true };
        // Hidden until ShowInventoryNotify activates it, and it lets touches through to the
        // controls beneath. The plate ignores the layout so that it fills the row as a background
        // instead of taking a place beside the text.
        var notice = new Row("Inventory notice")
        {
            Padding = 26, Height = 54, FitWidth = true, BlocksTouches = false, Active = false,
            Children = { new Plate { Anchor = Anchor.Fill, IgnoresLayout = true, Look = Style.Panel with { Radius = 27, Lip = 4 } }, text },
        };
        return (notice, text);
    }
}
