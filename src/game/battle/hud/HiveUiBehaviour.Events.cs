/*
 * Routes single match events to the views that show them: damage, crafting, the super ability,
 * zone stages, kills, pickups and drops. Several methods first compare the event's emitter or
 * targets with the local player, so that other players' events leave those views alone. The
 * inventory notice is shared with the tap handlers: ShowInventoryNotify sets its text and arms a
 * timer held in notifyDisposable, and a newer notice or the HUD's destruction cancels that timer.
 */
using Game.Battle.Core;
using Game.Battle.Render;
using Game.Battle.Server;
using Game.Ui;

namespace Game.Battle.Hud;

// Single events of the match. A host calls these in the middle of a rule, so none of them waits.
public sealed partial class HiveUiBehaviour
{
    /// <summary>
    /// In milliseconds, so a notice stays for 5 seconds unless it is replaced or hidden earlier.
    /// </summary>
    const int InventoryNotifyDelay = 5000;

    readonly string ammoFullString = GetString("Ammo is full"), grenadeFullString = GetString("Grenades is full");
    IDisposable? notifyDisposable;
    /// <summary>
    /// The frame of the last applied pickup, which limits the loot sound to one per frame.
    /// </summary>
    long lastTakeFrame;

    /// <summary>
    /// The two checks are independent: a local shooter gets the inventory text redrawn, a local
    /// target gets the damage effect, and a player who hits himself gets both.
    /// </summary>
    public void RenderDamage(RenderPlayer? emitter, RenderActor? target)
    {
        if (emitter is { IsLocalPlayer: true, Player: { } player }) InventoryLayout.UpdateText(player);
        if (target is { IsLocalPlayer: true }) PlayerStateLayout.RenderDamage();
    }

    /// <summary>Highlights the knife button while an enemy is within its reach.</summary>
    public void SetMeleeButtonOutline(bool active) => AbilityLayout.MeleeButton.SetActiveOutline(active);

    public void SetActiveDropBoxLayout(bool active, List<OverlapItem>? items) => DropBoxLayout.SetActive(active, items);

    public void RenderAssemble(AssembleTriggerArg arg)
    {
        if (LocalRenderPlayer is not { } avatar || arg.Emitter != LocalIdentity) return;
        // Any state but Start closes the panel, so finishing and cancelling share this branch; the
        // sound is kept for Done.
        if (arg.State != ProgressState.Start)
        {
            if (arg.State == ProgressState.Done && avatar.Player != null) HiveAudio.Play(Sound.FinishAssemble);
            AssembleViewBehaviour.CloseAssemblePanel();
        }
        else if (avatar.Player != null)
        {
            // First throws if no formula has this id, so CraftingLayout must already hold the
            // formula that the event names.
            var formula = CraftingLayout.Formulas.First(formula => formula.Id == arg.FormulaId);
            AssembleViewBehaviour.Render(formula.AssemblesAfter, AssetsStorage.GetIconByDefId(formula.RootItemDefId));
        }
    }

    public void RenderSuperAbilityState(SuperAbilityStateTriggerArg arg)
    {
        if (LocalRenderPlayer is not { } avatar || avatar.Identity != arg.Emitter) return;
        SuperAbilityLayout.UpdateState(arg.State);
        // Follows UpdateState because IsBlockedBySuperAbility asks the super ability button, which
        // should reflect the new state by then.
        SetInteractablePlayerWeapons(!IsBlockedBySuperAbility, avatar.Player);
    }

    public void RenderSuperAbilityPoints(SuperAbilityPointsTriggerArg arg)
    {
        if (LocalRenderPlayer?.Identity == arg.Emitter) SuperAbilityLayout.UpdatePoints(arg.Points);
    }

    public void RenderZoneStage(ZoneStageType stageType, string? stageId)
    {
        // A null id is looked up as an empty string, here and for the next stage below.
        var current = HiveMemory.Hive.GetStage(stageId ?? "");
        // A death match draws its zone by its own method and returns early, so it gets neither a
        // next stage nor the tips.
        if (HiveMemory.IsDeathMatch)
        {
            ZoneBehaviour.RenderDeathMatchStage(current);
            return;
        }
        ZoneBehaviour.RenderStage(stageType, current, HiveMemory.Hive.GetNexStage(stageId ?? ""));
        if (stageType == ZoneStageType.Start) GameTipLayout.Show(GameTipType.MoveToArea, 0);
        else if (stageType == ZoneStageType.Shrink) GameTipLayout.Show(GameTipType.ShrinkZone, 0);
    }

    public void RenderKillNotify(KillTriggerArg arg)
    {
        // Remembered before the end screen appears, so that EndGameLayout knows who killed the
        // local player.
        if (arg.Target == LocalIdentity) EndGameLayout.KillerIdentity = arg.Emitter;
        KillNotices.Render(arg);
    }

    /// <summary>Shows the zone's damage, if the local player is among its targets.</summary>
    public void RenderSqueeze(ZoneDamageArg arg)
    {
        // Comparing with true makes a missing target list count as not hit, just like a list
        // without the local player.
        if (LocalRenderPlayer is not { } avatar || arg.Damage == 0 || arg.Targets?.Contains(LocalIdentity) != true) return;
        avatar.RenderActiveDamage(null, DamageType.Base, arg.Damage);
        PlayerStateLayout.RenderDamage();
        HiveAudio.Play(Chance.Float() > 0.5f ? Sound.GeigerClip1 : Sound.GeigerClip2);
    }

    public void RenderTakeNotice(TakeTriggerArg arg)
    {
        if (LocalRenderPlayer is not { } avatar || GameMeta.GetItemDefByIndex(arg.ItemDefIndex) is not { } def) return;
        switch (arg.State)
        {
            case TakeState.Apply:
                // Runs for each item, while the sound below is limited per frame: three items
                // applied in one frame give three notices and one clip.
                avatar.RenderTakeNotice(def);
                // A death match deals its items all at once.
                if (lastTakeFrame != Clock.Frame) HiveAudio.Play(Sound.LootClip);
                lastTakeFrame = Clock.Frame;
                break;
            case TakeState.MaxAmmo: ShowInventoryNotify(ammoFullString); break;
            case TakeState.MaxGrenade: ShowInventoryNotify(grenadeFullString); break;
        }
    }

    public void RenderAirDropStage(HiveAirDrop airDrop, MapEntityState state, byte emitter) =>
        AirDropLayout.SetAirDropState(airDrop, state, emitter);

    public void RenderChestDropStage(HiveChestDrop chestDrop, MapEntityState state, byte emitter) =>
        ChestDropLayout.SetChestDropState(chestDrop.Id, state, emitter);

    /// <summary>Points an arrow at another player who has just fired.</summary>
    public void ShowPlayerIndicator(byte emitter)
    {
        // The pattern also drops a shooter without an avatar, for whom the lookup gives null.
        if (MapManager.ShowPlayersIndicators && RenderWorld.GetRenderPlayer(emitter) is { IsLocalPlayer: false } shooter)
            ActorIndicatorLayout.Render(shooter);
    }

    public void RenderPraise(PraiseType type) => PraiseBehaviour.RenderPraise(type);

    /// <summary>
    /// Stops a pending timer from touching the notice after the HUD is gone.
    /// </summary>
    protected override void Destroyed() => notifyDisposable?.Dispose();

    void ShowInventoryNotify(string title)
    {
        InventoryNotificationText.Text = title;
        InventoryNotificationObject.Active = true;
        // Without this, the older timer would cut the new notice short: with notices at 0 s and 3
        // s, the second would vanish at 5 s instead of 8 s.
        notifyDisposable?.Dispose();
        notifyDisposable = Timers.After(TimeSpan.FromMilliseconds(InventoryNotifyDelay), () => InventoryNotificationObject.Active = false);
    }

    /// <summary>Hides the notice early if it still shows this text.</summary>
    void HideInventoryNotify(string title)
    {
        // The notice element is shared, so the text is compared to avoid hiding a different
        // message, such as full ammo, that has replaced this one.
        if (InventoryNotificationText.Text == title) InventoryNotificationObject.Active = false;
    }
}
