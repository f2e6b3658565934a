using Game.Backend;
using Game.Battle.Core;

namespace Game.Loadout;

/// <summary>A gun's stats as bars against the best gun of the game, with the next level's gain when the copies for it are there.</summary>
public sealed class WeaponInfoStatsBehaviour : Component
{
    /// <summary>The stats in the order of their bars.</summary>
    public static readonly WeaponStat[] Stats =
    [
        WeaponStat.Dps, WeaponStat.DpsAuto, WeaponStat.Damage, WeaponStat.DamageAuto, WeaponStat.RateOfFire, WeaponStat.Distance,
        WeaponStat.RunSpeed, WeaponStat.Accuracy, WeaponStat.Critical,
    ];

    public required IReadOnlyList<SupposedProgressBarBehaviour> PropertySliders { get; init; }
    public required Label TextClassName { get; init; }

    public void SetCard(Blueprint card)
    {
        TextClassName.Text = card.Model.GetWeaponType().GetWeaponName();
        if (PropertySliders.Count != Stats.Length || card.Item is not { } current) return;
        var next = card is { CountCardForNextLevel: > 0, CanUpdate: true, IsBasic: false } ? card.GetNextItem() ?? current : current;
        var guns = Meta.MetaSettings.Settings!.Items.Where(item => item.IsGun());
        foreach (var (stat, bar) in Stats.Zip(PropertySliders))
        {
            var (value, nextValue) = (stat.Of(current), stat.Of(next));
            var maximum = stat == WeaponStat.Accuracy || stat == WeaponStat.Critical ? WeaponStat.PercentValue : guns.Max(stat.Of);
            bar.SetValue(Strings.GetWeaponDisplayValue(value, nextValue, stat.Unit?.Invoke()), value, nextValue, maximum);
            if (stat == WeaponStat.Critical) bar.Object.Active = !RichNumber.IsZeroFloat(current.CriticalRate);
        }
    }
}
