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
        tutorialUiBehaviour.ShowHint(BattleHint.CollectScrap);
        await Wait.Until(() => Player.CanAfford(formula) || HasCrafted(formula));
        uiBehaviour.InventoryLayout.Object.Active = true;
        await tutorialUiBehaviour.HideHint();
        await WeaponCraftTutorial(formula);
        await tutorialUiBehaviour.HideHint();
    }

    /// <summary>Whether the player has the rifle. The HUD's notice offers it early, and there is scrap for only one.</summary>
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
        var craftingButton = uiBehaviour.InventoryLayout.CraftingLayoutButton.View;
        await Wait.Until(() =>
        {
            if (Player.ActiveWeaponId != weaponId || HasCrafted(formula)) return true;
            var isOpened = uiBehaviour.CraftingLayout.IsOpened;
            if (isOpened != wasOpened) ShowCraftingStep(isOpened);
            wasOpened = isOpened;
            // The HUD's own offers would peep out from under the note and the panel.
            uiBehaviour.InventoryNotificationObject.Active = false;
            if (isOpened) uiBehaviour.CraftNotifyButton.Close();
            // While the rifle is being made, another press would only start it over.
            tutorialUiBehaviour.ShowInventoryButtonHint(!isOpened && !localPlayer.IsItemCraft, craftingButton);
            return false;
        });
        tutorialUiBehaviour.ShowInventoryButtonHint(false, null);
        tutorialUiBehaviour.ShowWeaponCraftHint(false, null);
    }

    void ShowCraftingStep(bool isPanelOpened)
    {
        if (isPanelOpened) tutorialUiBehaviour.HideHint().Forget();
        else tutorialUiBehaviour.ShowHint(BattleHint.Craft);
        var formulaRow = isPanelOpened ? Scenes.FindComponent<WeaponAssembleButton>()!.ActionButton : null;
        tutorialUiBehaviour.ShowWeaponCraftHint(isPanelOpened, formulaRow);
    }
}
