using Game.Backend;
using Game.Menu;

namespace Game.Progression;

/// <summary>Pictures of rewards for the places that show one alone.</summary>
public static class RewardPictures
{
    /// <summary>A reward's icon, from the large set where there is one.</summary>
    public static Sprite? Large(RewardType type, string? value) => type == RewardType.Box
        ? MenuItemStorageBehaviour.GetBoxIcon(BoxTypeExtensions.GetBoxTypeFromString(value), isBig: true)
        : MenuItemStorageBehaviour.GetRewardIcon(type, value);
}
