/*
 * Binds the health and the level to the profile's labels. The rank has no value of its own here:
 * its name and picture are looked up from the level, so all three change together.
 */
using Game.Backend;
using Game.Progression;

namespace Game.Social;

/// <summary>Shows the player's level, rank and health in the profile.</summary>
public sealed class ProfileBehaviour : MetaReflectorBehaviour
{
    public required Label LevelText { get; init; }
    public required Label HealthText { get; init; }
    public required Label RankText { get; init; }
    public required Image RankImage { get; init; }

    protected override void Created()
    {
        Init(p => p.Health, p => p.Health, health => HealthText.Text = $"{health}");
        Init(p => p.Level, p => p.Level, level =>
        {
            // Upper case comes after the formatting, so level 7 reads "LEVEL 7" in English.
            LevelText.Text = string.Format(GetString("Level {0}"), level).ToUpper();
            RankText.Text = LevelProgressRoot.Instance.GetNameByLevel(level).ToUpper();
            RankImage.Sprite = LevelProgressRoot.Instance.GetRankSpriteByLevel(level);
        });
    }
}
