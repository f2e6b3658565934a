using Game.Battle.Core;

namespace Game.Battle.Render;

/// <summary>How the total damage that the server reports for a shotgun's shot is split over its pellets.</summary>
public readonly record struct PelletSpread(int BaseHits, int CriticalHits, int Misses, int BaseDamage, int CriticalDamage)
{
    public static PelletSpread Of(ItemDef gun, ShotTriggerArg shot)
    {
        var count = Math.Max(gun.BurstCount, 0);
        if (shot.Damage <= 0) return new(0, 0, count, 0, 0);

        // The counts come from a packet and must not decide how many pellets there are.
        var hits = shot.HitsCount == 0 ? count : Math.Clamp(shot.HitsCount, 0, count);
        var criticalHits = Math.Clamp(shot.CriticalHitsCount, 0, hits);
        var baseHits = hits - criticalHits;
        var criticalDamage = gun.GetDamage(shot.ShotParams.IsAutoFire(), isCritical: true);
        var baseDamage = baseHits > 0 ? (shot.Damage - criticalHits * criticalDamage) / baseHits : 0;
        return new(baseHits, criticalHits, count - hits, baseDamage, criticalDamage);
    }

    public int DamageOf(DamageType hit) => hit == DamageType.Critical ? CriticalDamage : BaseDamage;

    /// <summary>Replaces the list's content with the outcome of each pellet, in random order.</summary>
    public void Deal(List<DamageType> pellets)
    {
        pellets.Clear();
        for (var i = 0; i < BaseHits; i++) pellets.Add(DamageType.Base);
        for (var i = 0; i < CriticalHits; i++) pellets.Add(DamageType.Critical);
        for (var i = 0; i < Misses; i++) pellets.Add(DamageType.Miss);
        pellets.Shuffle();
    }
}
