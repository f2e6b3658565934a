/*
 * Opens the super abilities, either as they are for the seasoned player or at level 1 with one
 * ability chosen.
 */
using Game.Loadout;
using GameEngine;

namespace Workbench.Gallery;

public sealed class SkillsPage : MenuPage
{
    public override string About => "the super abilities: equipped, available and locked";

    protected override void Show() => Menu.SuperAbilities!.NavigationItem.Open();
}

public sealed class SkillsLockedPage : MenuPage
{
    public override string About => "the same for a new player, with a locked one selected";

    protected override int Level => 1;

    /// <summary>
    /// At level 1 this ability is still locked; passing its type selects it.
    /// </summary>
    protected override void Show() => Menu.SuperAbilities!.Open(SuperAbilityType.Acceleration).Forget();
}
