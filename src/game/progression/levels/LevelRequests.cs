/*
 * Declares the two authorized requests for level progress: one emits the whole level table, the
 * other puts the row's index into its path and emits that row's reward.
 */
using Game.Backend;

namespace Game.Progression;

[Path("progress/levels"), Emits(typeof(LevelRewardsWrapper))]
public class GetLevelProgressRequest : GetHttpRequest
{
    public override bool Authorized => true;
}

/// <summary>Takes the reward of a level that was reached.</summary>
[Path("progress/rewards/{index}"), Emits(typeof(ProgressRewardWrapper))]
public class GetLevelRewardRequest(int index) : GetCommandRequest
{
    public override bool Authorized => true;
    public override Dictionary<string, string?> PathVariables => new() { ["index"] = $"{index}" };
}
