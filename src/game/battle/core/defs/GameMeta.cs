/*
 * Holds one shared SettingsDef and answers lookups on it: items by index or id, formulas, gun
 * skills, abilities and rarity data. Initialize must run before any lookup, because the methods
 * read SettingsDef without a null check, and GameLoop.ResetParts clears it again. Item lookups by
 * id run in two steps: a linear search turns the id into an index, and GetItemDefByIndex turns the
 * index into a definition or null. Rarity lookups are passed on to RarityTokens and
 * RarityPatterns.
 */
using Game.Backend;

namespace Game.Battle.Core;

/// <summary>The game definitions, as the backend sends them at the start. Records are shared, so they must never be changed.</summary>
public static class GameMeta
{
    /// <summary>
    /// GetRandomGunDef draws from these types, so the definitions need a level 0 item for each of
    /// them.
    /// </summary>
    static readonly string[] commonGunTypes = [ItemDef.TypePistol, ItemDef.TypeAssault, ItemDef.TypeSmg, ItemDef.TypeMachineGun];

    /// <summary>
    /// A static constructor runs once, so the handler is attached only once. After a reset, lookups
    /// throw until Initialize is called again.
    /// </summary>
    static GameMeta() => GameLoop.ResetParts += () => SettingsDef = null!;

    /// <summary>Null until <see cref="Initialize"/> was called.</summary>
    public static SettingsDef SettingsDef { get; private set; } = null!;

    public static void Initialize(SettingsDef settings) => SettingsDef = settings;

    public static ActorDef GetActorDef() => SettingsDef.DefaultActorDef;

    public static ItemDef? GetItemDefByIndex(int index)
    {
        var items = SettingsDef.Items;
        // The cast turns a negative index into a huge number, so one comparison rejects both ends:
        // -1 becomes 4294967295 and gives null.
        return (uint)index < (uint)items.Length ? items[index] : null;
    }

    public static ItemDef? GetItemDef(Item? item) => item == null ? null : GetItemDefByIndex(item.ItemDefIndex);

    public static ItemDef? GetItemDef(string? id) => GetItemDef(id, out _);

    /// <summary>
    /// For an unknown or null id the index is normally -1 and the result null, so callers that keep
    /// the index must check one of them.
    /// </summary>
    public static ItemDef? GetItemDef(string? id, out int index)
    {
        index = GetItemDefIndex(id);
        return GetItemDefByIndex(index);
    }

    /// <summary>Returns the first definition with this id.</summary>
    public static int GetItemDefIndex(string? id)
    {
        var items = SettingsDef.Items;
        for (var i = 0; i < items.Length; i++)
            if (items[i].Id == id) return i;
        return -1;
    }

    public static FormulaDef? GetFormulaDef(string? rootItemId) => Array.Find(SettingsDef.Formulas, f => f.RootItemDefId == rootItemId);

    public static ItemDef? GetMeleeItemDef() => GetItemDef(ItemDef.MeleeDefId);
    public static ItemDef? GetMeleeItemDef(out int index) => GetItemDef(ItemDef.MeleeDefId, out index);
    public static ItemDef? GetTrapItemDef() => GetItemDef(ItemDef.TrapDefId);
    public static ItemDef? GetMedKitDef() => GetItemDef(ItemDef.MedKitDefId);
    public static ItemDef? GetThrowableDef() => GetItemDef(ItemDef.ThrowableDefId);
    public static ItemDef? GetSprayDrawDef() => GetItemDef(ItemDef.SprayDrawDefId);
    /// <summary>
    /// Searched by type instead of id, so the first acceleration item in the list wins.
    /// </summary>
    public static ItemDef? GetAccelerationDef() => Array.Find(SettingsDef.Items, item => item.Type == ItemDef.TypeAcceleration);

    /// <summary>The skills of a gun up to its own level.</summary>
    public static GunSkillDef[] GetGunSkills(ItemDef gun)
    {
        // Collects the skill ids of this model's items up to the gun's level: a level 2 gun gets
        // those of levels 0, 1 and 2. The set also removes ids that several levels repeat.
        var ids = SettingsDef.Items
            .Where(item => item.RootId == gun.RootId && item.Level <= gun.Level)
            .Select(item => item.SkillId)
            .ToHashSet();
        // The result follows the order of GunSkills, not the order in which the levels unlock
        // them.
        return Array.FindAll(SettingsDef.GunSkills, skill => ids.Contains(skill.SkillId));
    }

    /// <summary>All skills of the model, each with the level that unlocks it.</summary>
    public static (int Level, GunSkillDef Skill)[] GetRootGunSkills(ItemDef gun) =>
    [
        .. from level in SettingsDef.Items.Where(item => item.RootId == gun.RootId).Select(item => (item.Level, item.SkillId)).Distinct()
           from skill in SettingsDef.GunSkills
           where skill.SkillId == level.SkillId
           select (level.Level, skill),
    ];

    public static TokenModelDef? GetTokenModelDef(string id) => SettingsDef.RarityTokens.GetToken(id);
    public static PatternSteps GetRarityPattern(RarityToken rarity) => SettingsDef.RarityPatterns.GetRarityPattern(rarity);
    /// <summary>
    /// An id that belongs to no model counts as Frame here, while GetRarityLevel returns 0 for it.
    /// </summary>
    public static RarityToken GetRarity(string id) => GetTokenModelDef(id)?.Rarity ?? RarityToken.Frame;
    public static int GetRarityLevel(string id) => GetTokenModelDef(id)?.Rarity.GetLevel() ?? 0;
    public static SuperAbilityDef? GetSuperAbilityDef(string? id) => Array.Find(SettingsDef.SuperAbilities, ability => ability.Id == id);

    /// <summary>A plain gun of a common type. Throws when the definitions contain none.</summary>
    public static ItemDef GetRandomGunDef()
    {
        var type = commonGunTypes[Chance.Int(0, commonGunTypes.Length)];
        return SettingsDef.Items.First(item => item.Type == type && item.Level == 0);
    }
}
