/*
 * Redraws the experience bar when the experience or the level changes; both lead to Show, which
 * gets the fill and the text from LevelProgressRoot.
 */
using Game.Backend;
using Game.Menu;
using Game.Progression;
using Game.Ui;

namespace Game.Social;

/// <summary>The profile's bar of the experience within the current level.</summary>
public sealed class ExperienceSliderBehaviour(Bar levelProgress) : MetaReflectorBehaviour
{
    protected override void Started()
    {
        Init(p => p.Experience, p => p, _ => Show().Succeeds().Forget());
        Init(p => p.Level, p => p, _ => Show().Succeeds().Forget());
    }

    async Task Show()
    {
        // At level 0 the bar is left as it is.
        if (Player.Level == 0) return;
        var progress = await LevelProgressRoot.Instance.GetExperience().EndWith(this);
        levelProgress.Value = progress.Fill;
        // Past the end of the table the text stands alone, without the unit.
        levelProgress.Text = progress.IsPastTable ? progress.Text : $"{progress.Text} XP";
    }
}
