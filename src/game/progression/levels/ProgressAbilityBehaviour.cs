using System.Reactive.Linq;
using Game.Battle.Core;
using Game.Loadout;
using Game.Ui;

namespace Game.Progression;

/// <summary>A super ability, and the level that unlocks it.</summary>
public readonly record struct ProgressAbilityArgs(SuperAbilityType Type, int Level);

/// <summary>The badge on a level that unlocks a super ability. On other levels it is hidden.</summary>
public sealed class ProgressAbilityBehaviour : Component
{
    ProgressAbilityArgs args;

    public required Button Button { get; init; }
    public required Image Icon { get; init; }

    public IObservable<ProgressAbilityArgs> ClickListener => Button.Clicked.Select(_ => args);

    public void Initialize(LevelReward reward)
    {
        var def = Array.Find(GameMeta.SettingsDef.SuperAbilities, ability => ability.ProgressLevel == reward.RewardDef.Level);
        Object.Active = def != null;
        if (def == null) return;
        args = new(def.GetAbilityType(), def.ProgressLevel);
        Button.Name = $"{args.Type}";
        Icon.Sprite = AssetsStorage.GetSuperAbilityIcon(args.Type, isForHive: false);
    }
}
