using Game.Battle.Core;
using Game.Battle.Hud;
using Game.Battle.Server;

namespace Game.Tutorial;

// The phase in which the player collects scrap and crafts the rifle.
public sealed partial class TutorialManager
{
    async Task Phase5Craft()
    {
        var formula = HiveMemory.Hive.GetActorFormulas(localPlayer.Identity)[0];
        ui.ShowHint(BattleHint.CollectScrap);
        await Wait.Until(() => Player.CanAfford(formula) || HasCrafted(formula));
        hud.InventoryLayout.Object.Active = true;
        await ui.HideHint();
        await WeaponCraftTutorial(formula);
        await ui.HideHint();
    }

    /// <summary>The HUD's notice offers the rifle during the second wave already, and there is scrap for only one.</summary>
    bool HasCrafted(Formula formula)
    {
        foreach (var entry in Player.GetAllDollItems())
            if (GameMeta.GetItemDef(entry.Item)?.Id == formula.OutputItemDefId) return true;
        return false;
    }

    async Task WeaponCraftTutorial(Formula formula)
    {
        var weaponId = Player.ActiveWeaponId;
        bool? wasOpened = null;
        await Wait.Until(() =>
        {
            if (Player.ActiveWeaponId != weaponId || HasCrafted(formula)) return true;
            var isOpened = hud.CraftingLayout.IsOpened;
            if (isOpened != wasOpened) ShowCraftingStep(isOpened);
            wasOpened = isOpened;
            // While the rifle is being made, another press would only start it over.
            ui.ShowInventoryButtonHint(!isOpened && !localPlayer.IsItemCraft, hud.InventoryLayout.CraftingLayoutButton.View);
            return false;
        });
        ui.ShowInventoryButtonHint(false, null);
        ui.ShowWeaponCraftHint(false, null);
    }

    void ShowCraftingStep(bool isPanelOpened)
    {
        if (isPanelOpened) ui.HideHint().Forget();
        else ui.ShowHint(BattleHint.Craft);
        ui.ShowWeaponCraftHint(isPanelOpened, isPanelOpened ? Scenes.FindComponent<WeaponAssembleButton>()!.ActionButton : null);
    }
}
