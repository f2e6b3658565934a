using System.Numerics;
using Game.Battle.Core;
using Game.Battle.Server;

namespace Workbench.Match;

/// <summary>Watches one bot for what looks stupid: standing about, running in circles, ignoring the zone.</summary>
sealed class BotWatch(NpcRenderPlayer bot)
{
    const float IdleSeconds = 10, IdleRadius = 1;
    const float CirclingSeconds = 15, CirclingRadius = 8;

    /// <summary>In a zone smaller than this there is nowhere else to go.</summary>
    const float CrampedZoneRadius = 20;

    readonly Stay idle = new(IdleRadius, IdleSeconds), circling = new(CirclingRadius, CirclingSeconds);

    public NpcRenderPlayer Bot => bot;

    /// <summary>What the bot had decided each time it was caught.</summary>
    public List<string> Idled { get; } = [];

    /// <inheritdoc cref="Idled"/>
    public List<string> Circled { get; } = [];

    public float SecondsAlive { get; private set; }
    public float SecondsOutsideZone { get; private set; }
    public float SecondsWithoutBullets { get; private set; }
    public bool HasCrafted { get; set; }
    public bool IsAlive => bot.Player.Player is { Health: > 0 };

    public static string Describe(NpcRenderPlayer bot) => string.Join(", ", bot.Brain.Decisions.Select(branch => branch.Name));

    /// <summary>Picking something up is progress, also on the spot.</summary>
    public void NotePickup() => circling.Restart();

    public void Observe(float seconds)
    {
        if (!IsAlive) return;
        SecondsAlive += seconds;
        if (!bot.Zone.IsPlayerInZone) SecondsOutsideZone += seconds;
        if (bot.Player.Player!.HasActiveWeaponWithoutBullets()) SecondsWithoutBullets += seconds;

        var isOpeningBox = bot.NearestOf(bot.NoPlayerDropBoxes, DropBox.OpeningRange) != null;
        // A mate may stand for as long as its leader stays near.
        var isWaiting = bot.Brain.Decisions.Exists(branch => branch.Name == "keep company");
        var isOccupied = bot.HasAimEnemy || bot.Player.IsMeleeState || bot.IsAnyProgressState || isOpeningBox || isWaiting;
        if (isOccupied) idle.Restart();
        if (isOccupied || bot.Zone.Radius < CrampedZoneRadius) circling.Restart();
        if (idle.HasOverstayed(bot.Position, seconds)) Idled.Add(Situation());
        if (circling.HasOverstayed(bot.Position, seconds)) Circled.Add(Situation());
    }

    string Situation() => $"{HiveMemory.Hive.MapId} ({bot.Position.X:F0}, {bot.Position.Z:F0}) at {SecondsAlive:F0} s: {Describe(bot)}";

    /// <summary>Times how long somebody stays within a radius.</summary>
    sealed class Stay(float radius, float limit)
    {
        Vector3 center;
        float duration;

        public void Restart() => duration = 0;

        /// <summary>True once each time the limit is reached.</summary>
        public bool HasOverstayed(Vector3 position, float seconds)
        {
            if (Vector3.Distance(position, center) > radius)
            {
                center = position;
                Restart();
            }
            if ((duration += seconds) < limit) return false;
            Restart();
            return true;
        }
    }
}
