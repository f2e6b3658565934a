/*
 * Classifies item definitions by their type and id strings, and derives damage, rate and delay
 * values from their raw fields. GetGunTypeLevel decides what counts as a gun, and IsGun and
 * HasBurstDamage build on it. The methods change nothing and need only the definition itself,
 * except GetItemStackSize, which resolves each item through GameMeta and so needs the definitions
 * to be loaded.
 */
namespace Game.Battle.Core;

/// <summary>The type checks of an item definition, and the values that players compare.</summary>
public static class ItemDefExtensions
{
    /// <summary>The share of the attack interval that bots add to a gun's delay before its first shot.</summary>
    const float ShortInterval = 0.2f;

    /// <summary>
    /// A grenade gun is not listed in ItemDef.GunTypes, so it does not count as a gun here.
    /// </summary>
    public static bool IsGun(this ItemDef def) => def.GetGunTypeLevel() >= 0;
    /// <summary>
    /// Both kinds of medkit share one type and differ only by id, so a medkit matches either this
    /// check or IsFastMedkit, never both.
    /// </summary>
    public static bool IsConsumable(this ItemDef def) => def.Type == ItemDef.TypeMedkit && def.Id != ItemDef.FastMedkitDefId;
    public static bool IsFastMedkit(this ItemDef def) => def.Type == ItemDef.TypeMedkit && def.Id == ItemDef.FastMedkitDefId;
    public static bool IsThrowable(this ItemDef def) => def.Type == ItemDef.TypeGrenade;
    public static bool IsTrap(this ItemDef def) => def.Type == ItemDef.TypeTrap;
    public static bool IsShotgun(this ItemDef def) => def.Type == ItemDef.TypeShotgun;
    public static bool IsFlameGun(this ItemDef def) => def.Type == ItemDef.TypeFlameGun;
    public static bool IsGrenadeGun(this ItemDef def) => def.Type == ItemDef.TypeGrenadeGun;
    public static bool IsArmor(this ItemDef def) => def.Type == ItemDef.TypeArmor;
    public static bool IsAmmo(this ItemDef def) => def.Type == ItemDef.TypeAmmo;
    public static bool IsResource(this ItemDef def) => def.Type == ItemDef.TypeResources;
    public static bool IsAcceleration(this ItemDef def) => def.Type == ItemDef.TypeAcceleration;
    public static bool IsInvisibility(this ItemDef def) => def.Type == ItemDef.TypeInvisibility;
    public static bool IsHeal(this ItemDef def) => def.Type == ItemDef.TypeHeal;

    /// <summary>Whether walking over the item picks it up.</summary>
    public static bool IsAutoTake(this ItemDef def) => def.IsArmor() || def.IsResource() || def.IsAmmo() || def.IsFastMedkit();

    /// <summary>Whether the item has an effect over time after a hit.</summary>
    public static bool HasDoT(this ItemDef def) => !string.IsNullOrEmpty(def.DotType);
    /// <summary>
    /// Tests the effect after a hit, whereas IsHeal tests the type of the item itself. Both compare
    /// with the same string.
    /// </summary>
    public static bool IsHealDoT(this ItemDef def) => def.DotType == ItemDef.TypeDotHeal;
    public static bool IsFlameDoT(this ItemDef def) => def.DotType == ItemDef.TypeDotFlame;
    public static bool HasBurstDamage(this ItemDef def) => def.IsGun() && def.BurstCount > 1;

    /// <summary>The index of the type among the guns, or -1 for other items.</summary>
    public static int GetGunTypeLevel(this ItemDef def)
    {
        // The position in the list is the level: a pistol gives 0 and a flame gun 6. Reordering
        // GunTypes therefore changes the result.
        var types = ItemDef.GunTypes;
        for (var i = 0; i < types.Count; i++)
            if (types[i] == def.Type) return i;
        return -1;
    }

    public static int TotalDamage(this ItemDef def) => def.Health * def.BurstCount;
    /// <summary>
    /// Expected damage of one burst divided by the attack interval: accuracy 0.5, 3 bullets of 10
    /// and an interval of 0.5 give 0.5 * 30 / 0.5 = 30. MathF.Round takes a half to the nearest
    /// even number.
    /// </summary>
    public static float Dps(this ItemDef def) => MathF.Round(def.AccuracyRate * (def.BurstCount * def.Health) / def.AttackInterval);
    /// <summary>
    /// Starts from the already rounded Dps, so it rounds twice: 33 * 0.5 = 16.5 becomes 16.
    /// </summary>
    public static float DpsAuto(this ItemDef def) => MathF.Round(def.Dps() * def.AutoFireMultiplier);
    public static float HealthAuto(this ItemDef def) => MathF.Round(def.AutoFireMultiplier * def.Health);
    /// <summary>
    /// Attacks per second. This is a float division, so an interval of 0 gives infinity instead of
    /// an exception.
    /// </summary>
    public static float RateOfFire(this ItemDef def) => 1 / def.AttackInterval;
    public static float GetAccuracy(this ItemDef def, bool isHighAccuracy) => isHighAccuracy ? 1 : def.AccuracyRate;

    public static int GetDamage(this ItemDef def, bool isAutoFire, bool isCritical)
    {
        float damage = def.Health;
        // A multiplier of 0 or less counts as not set and leaves the damage as it is. When both
        // apply they multiply: 20 * 0.5 * 3 = 30.
        if (isAutoFire && def.AutoFireMultiplier > 0) damage *= def.AutoFireMultiplier;
        if (isCritical && def.CriticalMultiplier > 0) damage *= def.CriticalMultiplier;
        return RichNumber.ToInt(damage);
    }

    /// <summary>
    /// With 3 bullets 0.1 apart, a first delay of 0.3 and an attack interval of 1, this gives 0.2 +
    /// 0.3 + 0.2 = 0.7, and GetTotalFirstShotTime gives 1.5.
    /// </summary>
    public static float GetShortFirstShotTime(this ItemDef def) =>
        def.BurstTime() + def.FirstAttackDelay + ShortInterval * def.AttackInterval;
    public static float GetTotalFirstShotTime(this ItemDef def) => def.BurstTime() + def.FirstAttackDelay + def.AttackInterval;

    /// <summary>
    /// A burst of n bullets has n - 1 pauses, so a single shot takes no time.
    /// </summary>
    static float BurstTime(this ItemDef def) => def.BurstCount >= 2 ? def.BurstInterval * (def.BurstCount - 1) : 0;

    /// <summary>The number of items of this type in the list.</summary>
    public static int GetItemStackSize(this ItemDef def, List<Item>? items) =>
        items?.Count(item => GameMeta.GetItemDef(item)?.Id == def.Id) ?? 0;
}
