using Game.Battle.Core;

namespace Game.Loadout;

/// <summary>A figure by which guns are shown and compared. It is read from the item definition that the battle's rules use.</summary>
/// <param name="Unit">The translated unit; null for a plain number.</param>
public sealed record WeaponStat(Func<string> Caption, Func<ItemDef, float> Of, Func<string>? Unit = null)
{
    public const float PercentValue = 100;

    public static readonly WeaponStat
        Dps = new(() => $"{GetString("Dps")} · {GetString("Aim")}", item => item.Dps()),
        DpsAuto = new(() => $"{GetString("Dps")} · {GetString("On tap")}", item => item.DpsAuto()),
        Damage = new(() => $"{GetString("Damage")} · {GetString("Aim")}", item => item.TotalDamage()),
        DamageAuto = new(() => $"{GetString("Damage")} · {GetString("On tap")}", item => item.HealthAuto() * item.BurstCount),
        RateOfFire = new(() => GetString("Rate of fire"), item => item.RateOfFire(), () => GetString("RPS")),
        Distance = new(() => GetString("Distance"), item => item.Distance, () => GetString("meters")),
        RunSpeed = Percentage(() => GetString("Speed"), item => item.RunSpeedMultiplier),
        Accuracy = Percentage(() => GetString("Accuracy"), item => item.AccuracyRate),
        Critical = Percentage(() => GetString("Critical chance"), item => item.CriticalRate);

    static WeaponStat Percentage(Func<string> caption, Func<ItemDef, float> share) =>
        new(caption, item => share(item) * PercentValue, () => GetString("%"));
}
