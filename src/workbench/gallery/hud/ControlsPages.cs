/*
 * Builds the battle HUD's controls for the local player and lets each derived page drive one of
 * them. Build makes the views, keeps them in properties and equips the player unless the page is
 * idle. Play, which the derived pages override, uses those properties and so must run after Build.
 * Pages that go on for ever wait with the page's DestroyToken, so that their loops end with it.
 */
using Game.Actors;
using Game.Battle.Core;
using Game.Battle.Hud;
using Game.Battle.Server;
using Game.Storage;
using Game.Ui;
using GameEngine;

namespace Workbench.Gallery;

/// <summary>The HUD's controls over a field, for a well-equipped player. Each derived page puts one of them through its states.</summary>
public abstract class HudControlsPage : HudViewPage
{
    /// <summary>
    /// This and the properties below are null until Build has run, despite their types.
    /// </summary>
    public JoystickLayout Sticks { get; private set; } = null!;
    public AbilityLayout Actions { get; private set; } = null!;
    public SuperAbilityButton SuperAbility { get; private set; } = null!;
    public InventoryLayout Inventory { get; private set; } = null!;
    public CraftingLayout Crafting { get; private set; } = null!;
    public CraftNotifyButton Notice { get; private set; } = null!;
    public AssembleViewBehaviour Progress { get; private set; } = null!;
    public DropBoxLayout Loot { get; private set; } = null!;

    public Player Me { get; private set; } = null!;

    protected override bool ShowsField => true;

    /// <summary>A new item of the match; for a gun, the value is its bullets.</summary>
    public Item Make(string defId, int value = 0)
    {
        // The item belongs to nobody yet; the caller adds it to a player or shows it as loot.
        var item = HiveMemory.World.CreateItem(defId)!;
        item.DynamicValue = value;
        return item;
    }

    protected override Component[] Build(Scene scene)
    {
        // The world must already hold the local player.
        Me = HiveMemory.World.GetPlayer(HiveMemory.LocalIdentity)!;
        var superAbility = AbilityView.BuildSuperAbility();
        Sticks = JoystickView.Build();
        Actions = AbilityView.Build();
        SuperAbility = superAbility.SuperAbilityButton;
        Inventory = InventoryView.Build();
        Loot = DropBoxView.Build();
        Notice = CraftNoticeView.Build();
        Progress = CraftNoticeView.BuildProgress();
        // Crafting is built on the inventory's object, so the inventory has to come first.
        Crafting = CraftingView.Build(Inventory.Object);
        Progress.View.Anchor = Anchor.Bottom;
        Progress.View.Y = 268;
        // The formulas and the two stored counts are in place before the Construct calls below.
        Hive.GetPlayer(Me.Identity)!.LocalSettings!.RootFormulaIds = ["100103", "101805", "100503", "102102"];
        PrefsStorage.Instance.CurrentMedkitCount = 2;
        PrefsStorage.Instance.CurrentThrowableCount = 1;
        Inventory.Construct();
        Crafting.Construct(Me);
        // An idle page shows the controls without items or resources.
        if (!IsIdle) Equip();
        return [Sticks, Inventory, Actions, superAbility, Progress, Notice, Loot, Crafting];
    }

    void Equip()
    {
        Me.AddItem(DollSlotType.Gun1, Make("101105", 36));
        Me.AddItem(DollSlotType.Gun2, Make("100601", 9));
        Me.AddItem(DollSlotType.Grenade, Make(ItemDef.ThrowableDefId));
        for (var i = 0; i < 3; i++) Me.AddItem(DollSlotType.MedKit, Make(ItemDef.MedKitDefId));
        // The id exists only once the gun has been made and added, so this follows AddItem.
        Me.ActiveWeaponId = Me.GetItem(DollSlotType.Gun1)!.Id;
        Me.Resource1 = 9;
        Me.Resource2 = 7;
        // The layouts are refreshed after the player's items and resources are complete, so that
        // they show the final state.
        Inventory.UpdateLayout(Me);
        Crafting.UpdateResources(Me);
        SuperAbility.Construct(GameMeta.SettingsDef.SuperAbilities[0]);
        // Charges the ability to two thirds, say 60 of 90 points, so that it is seen partly
        // filled.
        SuperAbility.UpdatePoints(GameMeta.SettingsDef.SuperAbilities[0].TotalActivationPoints * 2 / 3);
    }
}

public class SticksPage : HudControlsPage
{
    public override string About => "the sticks as a touch screen shows them, in turn with keys and mouse";

    protected override async Task Play(Component page)
    {
        while (true)
        {
            // The switch comes before the wait, so the page starts with the opposite of the built
            // state.
            Sticks.IsTouchLook = !Sticks.IsTouchLook;
            await Wait.Seconds(3, page.DestroyToken);
        }
    }
}

public class ActionsPage : HudControlsPage
{
    public override string About => "the action buttons: highlighted, disabled and cooling down; the super ability's states";

    protected override async Task Play(Component page)
    {
        // These three states are set once and stay; only the super ability and the flip button
        // change in the loop.
        Actions.MeleeButton.SetActiveOutline(true);
        Actions.GrenadeButton.SetInteractable(false);
        Actions.CancelThrowButton.Object.Active = true;
        while (true)
            foreach (var state in new[] { SuperAbilityState.Ready, SuperAbilityState.Use, SuperAbilityState.Accumulate })
            {
                SuperAbility.UpdateSuperAbilityState(state);
                // The cooldown takes 2.5 s of each 4 s step, which leaves the button ready for 1.5
                // s before it starts again.
                Actions.FlipButton.RenderCooldown(2.5f).Forget();
                await Wait.Seconds(4, page.DestroyToken);
            }
    }
}

public class InventoryPage : HudControlsPage
{
    public override string About => "the inventory bar: a gun in hand, an empty gun, a stack and an empty slot; click to choose";

    protected override Task Play(Component page)
    {
        // Equip gave this gun 9 bullets; taking them away shows the empty gun. The layout is told
        // of the change by hand, here and after each click.
        Me.GetItem(DollSlotType.Gun2)!.DynamicValue = 0;
        Inventory.UpdateLayout(Me);
        Inventory.ClickListener.Listen(page, slot =>
        {
            // A click on the medkits removes the item in that slot, so the stack can be seen to
            // shrink; a click elsewhere takes that slot's item in hand.
            if (slot is DollSlotType.MedKit) Me.RemoveItem(Me.GetItem(slot)!.Id);
            else Me.ActiveWeaponId = Me.GetItem(slot)!.Id;
            Inventory.UpdateLayout(Me);
        });
        return Task.CompletedTask;
    }
}

public class CraftingPage : HudControlsPage
{
    public override string About => "the crafting panel, with formulas that the player can and cannot afford";

    protected override Task Play(Component page)
    {
        Crafting.Open(Me);
        // The button belongs to the inventory, so its opened look is set here beside the panel.
        Inventory.CraftingLayoutButton.SetStateView(isOpened: true);
        return Task.CompletedTask;
    }
}

public class CraftNoticePage : HudControlsPage
{
    public override string About => "the notice of an affordable gun, and the progress of crafting";

    protected override async Task Play(Component page)
    {
        Inventory.CraftingLayoutButton.UpdateReadyCraftingView(true);
        // Goes through the formulas that do not make consumables, 5 s each. At least one must
        // exist, because the only wait is in the inner loop and the outer one would otherwise spin
        // without a pause.
        while (true)
            foreach (var formula in Crafting.Formulas.Where(formula => !CraftingLayout.IsConsumable(formula.RootItemDefId)))
            {
                Notice.Open(formula);
                Progress.Render(formula.AssemblesAfter, AssetsStorage.GetIconByDefId(formula.RootItemDefId));
                await Wait.Seconds(5, page.DestroyToken);
            }
    }
}

public class NearbyPage : HudControlsPage
{
    public override string About => "the nearby loot: a loaded gun, an empty one, a frame and consumables";

    protected override async Task Play(Component page)
    {
        Item[] items = [Make("101807", 140), Make("1105"), Make(ItemDef.MedKitDefId), Make(ItemDef.ThrowableDefId), Make("100501", 9)];
        // Shows 5 items, then 4, down to 1, and starts again, 2 s for each. Items are taken from
        // the front, so the last vanish first and the loaded gun stays throughout.
        while (true)
            for (var count = items.Length; count > 0; count--)
            {
                Loot.SetActive(true, [.. items.Take(count).Select(item => item.ToOverlapItem(null))]);
                await Wait.Seconds(2, page.DestroyToken);
            }
    }
}
