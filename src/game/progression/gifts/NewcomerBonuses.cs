/*
 * Loads the newcomer chests, turns each remaining wait into a UTC finish time, and lowers the
 * root's next gift time to the shortest wait.
 */
using Game.Backend;

namespace Game.Progression;

/// <summary>The chests of a player's first days, each with its own wait.</summary>
public sealed class NewcomerBonuses(RewardsRootBehaviour root) : GiftList<NewcomerBonusItemWrapper>
{
    public override async Task Update()
    {
        var gifts = (await Executor.ExecuteAsync<NewcomerBonusWrapper>(new GetNewcomerBonusesRequest()))?.Bonuses ?? [];
        // A gift with LeftTime 0 keeps the default FinishTime, which lies far in the past, so it
        // counts as ready.
        foreach (var gift in gifts.Where(gift => gift.LeftTime != 0))
        {
            gift.FinishTime = Clock.UtcNow.AddMilliseconds(gift.LeftTime);
            root.NextGiftTime = Math.Min(root.NextGiftTime, gift.LeftTime);
        }
        Publish(gifts);
    }

    public override async Task<bool> GetStatus() => (await GetRewards())?.Any(gift => gift.LeftTime == 0) == true;
}
