/*
 * Compares the player's level with a stored unlock level each time it is enabled, and switches the
 * bubble and its animation together.
 */
using Game.Backend;
using Game.Battle.Core;
using Game.Loadout;
using Game.Storage;
using Game.Ui;

namespace Game.Menu;

/// <summary>Shows a newly unlocked ability above its building, until the skills screen has been opened.</summary>
public sealed class SkillBuildReflector : Component
{
    SuperAbilityDef[] abilityDefs = [];

    public required HubBuildNavigateBubble Bubble { get; init; }
    public required BounceWithBlinkAnimation Animation { get; init; }

    /// <summary>
    /// The ascending order lets Enabled take the first match as the nearest unlock level.
    /// </summary>
    protected override void Created() => abilityDefs = [.. GameMeta.SettingsDef.SuperAbilities.OrderBy(def => def.ProgressLevel)];

    protected override void Enabled()
    {
        if (abilityDefs.Length == 0) return;
        var level = MetaManager.Instance.MetaPlayer.Level;
        // Filled only while nothing is stored. With unlocks at 3, 7 and 12, level 5 stores 7, so
        // the bubble waits for level 7; level 15 falls back to 12.
        var next = PrefsStorage.Instance.Rewards.NextAvailableSkill ??=
            (Array.Find(abilityDefs, def => def.ProgressLevel >= level) ?? abilityDefs[^1]).ProgressLevel;
        if (level < next) SetState(false);
        else if (Array.Find(abilityDefs, def => def.ProgressLevel == next) is { } unlocked)
        {
            Bubble.SetSprite(AssetsStorage.GetSuperAbilityIcon(unlocked.GetAbilityType()));
            SetState(true);
        }
    }

    void SetState(bool isOn)
    {
        Bubble.SetState(isOn);
        Animation.SetState(isOn);
    }
}
