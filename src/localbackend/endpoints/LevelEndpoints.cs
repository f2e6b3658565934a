/*
 * Shows the level track and pays out its rewards. The track is built from the definitions alone
 * and is the same for everyone, while taking a reward depends on the levels that Accounting
 * reports as pending for the player.
 */
using System.Globalization;
using Game.Backend;
using Game.Progression;
using LocalBackend.Definitions;

namespace LocalBackend.Endpoints;

/// <summary>The routes of the level track. A reward's index is its level.</summary>
static class LevelEndpoints
{
    public static void Map(Calls calls, GameDefinitions definitions, Accounting accounting)
    {
        // One row for each level from 1 up, including those without a reward, whose prize fields
        // stay null.
        calls.MapQuery("/progress/levels",
            (_, _) => new LevelRewardsWrapper { Levels = [.. Enumerable.Range(1, definitions.Player.Levels).Select(Row)] });

        calls.MapCommand("GET", "/progress/rewards/{index:int}", (request, me) =>
        {
            var level = int.Parse(request.Route("index"), CultureInfo.InvariantCulture);
            var prize = definitions.Levels.Rewards.GetValueOrDefault(level) ?? throw Refusal.NotFound("no such reward");
            if (!accounting.PendingLevels(me).Contains(level)) throw Refusal.WrongState("it is not reached, or taken already");
            // The level is noted as taken before the prize is granted and the reply built, so both
            // work on the updated record.
            me.LevelRewardsTaken.Add(level);
            var loot = accounting.Grant(me, prize);
            var reply = accounting.Reply<ProgressRewardWrapper>(me);
            // Here a currency that was not given is 0, while the track leaves it null. Chest is
            // filled only if the grant returned loot.
            reply.Reward = new()
            {
                Index = level,
                Hard = prize.Type == RewardType.Hard ? prize.Count : 0,
                Soft = prize.Type == RewardType.Soft ? prize.Count : 0,
                Chest = loot == null ? null : new(loot) { Type = prize.Chest },
            };
            return reply;
        });

        LevelRewardDef Row(int level)
        {
            var prize = definitions.Levels.Rewards.GetValueOrDefault(level);
            // Gives the count only for the prize's own type, so a reward of 50 soft currency sets
            // Soft to "50" and leaves the other counts null.
            string? CountOf(RewardType type) => prize?.Type == type ? prize.Count.ToString(CultureInfo.InvariantCulture) : null;
            // MaxExperience is where the next level begins, so the last row asks for one level
            // beyond the track.
            return new()
            {
                Level = level, Index = level, MaxExperience = definitions.ExperienceOf(level + 1), Health = definitions.HealthAt(level),
                BoxType = prize?.Chest, Hard = CountOf(RewardType.Hard), Soft = CountOf(RewardType.Soft),
                KitCount = CountOf(RewardType.Medkit), GrenadeCount = CountOf(RewardType.Grenade), MineCount = CountOf(RewardType.Trap),
                AbilityId = Array.Find(definitions.Settings.SuperAbilities, ability => ability.ProgressLevel == level)?.Id,
            };
        }
    }
}
