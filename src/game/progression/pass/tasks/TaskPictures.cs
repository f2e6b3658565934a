using Game.Backend;
using Game.Battle.Core;
using Game.Content;
using Game.Ui;

namespace Game.Progression;

/// <summary>The picture of a daily task: the thing that its key ends in, or a sign for what is to be done.</summary>
static class TaskPictures
{
    static readonly (string Ending, WeaponTypes Kind)[] guns =
    [
        ("Pistol", WeaponTypes.Pistol), ("Autorifle", WeaponTypes.Assault), ("Shotgun", WeaponTypes.Shotgun), ("Smg", WeaponTypes.Smg),
        ("Machinegun", WeaponTypes.Machinegun), ("Sniper", WeaponTypes.Sniper), ("Weapon", WeaponTypes.Assault),
    ];

    static readonly (string Ending, string DefId)[] items =
    [
        ("Melee", ItemDef.MeleeDefId), ("Kinfe", ItemDef.MeleeDefId), ("Consumable", ItemDef.MedKitDefId),
        ("Throwable", ItemDef.ThrowableDefId), ("Trap", ItemDef.TrapDefId), ("Armor", ItemDef.ArmorDefId),
        ("Resource1", ItemDef.Resource1DefId), ("Resource2", ItemDef.Resource2DefId), ("ResourceCount", ItemDef.Resource1DefId),
    ];

    static readonly Dictionary<string, Sprite> made = [];

    /// <summary>The cards are rebuilt at every load, and would be blank for a moment if their pictures were too.</summary>
    public static Sprite Of(string key) => made.TryGetValue(key, out var picture) ? picture : made[key] = Make(key);

    static Sprite Make(string key)
    {
        foreach (var (ending, kind) in guns)
            if (key.EndsWith(ending, StringComparison.Ordinal)) return Pictures.Large(kind);
        foreach (var (ending, defId) in items)
            if (key.EndsWith(ending, StringComparison.Ordinal)) return Pictures.Large(Props.Find(defId)!);
        return key switch
        {
            "assembleItems" => Pictures.Sign("anvil", Style.Icon),
            "takeItems" => Pictures.Sign("knapsack", Style.Gold),
            "dealDamage" => Pictures.Sign("targeted", Style.Red),
            "killPlayers" => Pictures.Kill,
            "walkDistance" => Pictures.Sign("run", Style.Green),
            "finishFirst" => Pictures.Sign("podium-winner", Style.Gold),
            "finishSecond" => Pictures.Sign("podium-second", Style.Gold),
            "finishThird" => Pictures.Sign("podium-third", Style.Gold),
            _ => Pictures.Tasks,
        };
    }
}
