using Game.Battle.Core;
using Game.Tutorial;

namespace LocalBackend.Definitions;

// What the scripted first battle relies on, so that a change of balance cannot break it unnoticed.
sealed partial class GameDefinitions
{
    /// <summary>Of each kind of scrap, two pickups lie in the lane and the six zombies of the waves drop one each.</summary>
    const int FirstBattlePickups = 8;

    void CheckFirstBattle()
    {
        const string entry = "the first battle";
        var rifleId = $"{TutorialSettings.Instance.CraftingWeaponId}";
        CheckItems([ItemDef.Resource1DefId, ItemDef.Resource2DefId, ItemDef.AmmoDefId], "items.json", entry);
        CheckItems([TutorialSettings.GunDefId, rifleId], "guns.json", entry);
        Demand(Settings.Items.ElementAtOrDefault(TutorialSettings.EnemyGunDefIndex)?.IsGun() == true, "items.json", entry,
            $"item number {TutorialSettings.EnemyGunDefIndex} must be a gun, because the instructor holds it");
        var formula = Settings.Formulas.FirstOrDefault(formula => formula.RootItemDefId == rifleId);
        Demand(formula is { Resource1: <= FirstBattlePickups, Resource2: <= FirstBattlePickups }, "guns.json", entry,
            $"\"{rifleId}\" may cost at most {FirstBattlePickups} of each scrap, because the camp has no more");
    }
}
