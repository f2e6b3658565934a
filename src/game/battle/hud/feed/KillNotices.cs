using Game.Battle.Core;
using Game.Battle.Render;
using Game.Battle.Server;
using Game.Ui;

namespace Game.Battle.Hud;

/// <summary>Decides what a kill shows: the line in the feed, the killer's card in a death match, and the local player's praise.</summary>
public sealed class KillNotices(BattleLogLayout feed, PraiseBehaviour praise, DeathMatchResultLayout deathScreen, PlayerBarsLayout bars)
{
    /// <summary>The killer identity which means that the victim left the match.</summary>
    public const byte KillerDisconnect = 55;

    const int LowHealth = 100, SeriesLength = 3;

    int killsCount;

    public void Render(KillTriggerArg kill)
    {
        var (hive, local) = (HiveMemory.Hive, HiveMemory.LocalIdentity);
        var (killer, victim) = (hive.GetPlayer(kill.Emitter), hive.GetPlayer(kill.Target));
        if (HiveMemory.IsDeathMatch && victim?.Identity == local) deathScreen.RenderKiller(killer, kill.ItemDefIndex);

        AddLine(kill.Emitter, killer, victim);

        if (killer?.Identity == local && kill.Target != local && !hive.IsAllies(local, kill.Target))
            praise.RenderPraise(ChoosePraise(++killsCount, killer, victim));
    }

    void AddLine(byte killerIdentity, HiveActor? killer, HiveActor? victim)
    {
        var type = killerIdentity switch
        {
            KillerId.Zone => BattleLogType.Zone,
            KillerDisconnect => BattleLogType.Leave,
            0 => BattleLogType.Death,
            _ => BattleLogType.Kill,
        };
        var (isKill, victimName) = (type == BattleLogType.Kill, victim?.DisplayName ?? "");
        if (isKill && victimName.Length == 0) return;
        feed.SetBattleLog(isKill ? killer?.DisplayName ?? "" : "", victimName, type).Tint(ColorOf(killer), ColorOf(victim));
    }

    /// <summary>Picks out the local player, the sides of a death match, and allies.</summary>
    static Color? ColorOf(HiveActor? actor)
    {
        var (hive, local) = (HiveMemory.Hive, HiveMemory.LocalIdentity);
        if (actor == null) return null;
        if (actor.Identity == local) return HudStyle.Self;
        if (!HiveMemory.IsDeathMatch) return hive.IsAllies(local, actor.Identity) ? HudStyle.Ally : null;
        var side = hive.IsRedTeamPlayer(actor) ? AssetsStorage.RedTeamColor : AssetsStorage.BlueTeamColor;
        return Color.Lerp(side, Color.White, 0.4f); // the pure colours are too dark for small text
    }

    // An actor's health is what he starts the match with; the bar shows what is left of it.
    PraiseType ChoosePraise(int count, HiveActor killer, HiveActor? victim)
    {
        var isSeries = count >= SeriesLength;
        var isFull = IntToStringBuffer.Get(killer.Health) == bars.HealthText.Text;
        var isLow = killer.Health < LowHealth;
        var isVictimStronger = killer.Level < victim?.Level;
        if (isSeries) return isVictimStronger || isFull || isLow ? PraiseType.Incredible : PraiseType.Amazing;
        if (isFull) return PraiseType.Flawless;
        if (isLow) return PraiseType.Perfect;
        return isVictimStronger ? PraiseType.Epic : PraiseType.Awesome;
    }
}
