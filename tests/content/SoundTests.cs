using Game.Content;
using GameEngine;

namespace Tests.Content;

public class SoundTests
{
    public static TheoryData<string> Names => new(Sounds.All.Keys);

    /// <summary>Short sounds answer at once, end in silence and never hit the ceiling.</summary>
    [Theory, MemberData(nameof(Names))]
    public void Every_sound_is_clean(string name)
    {
        var recipe = Sounds.All[name].Recipe;
        var samples = Synthesiser.Render(recipe);
        Assert.All(samples, s => Assert.True(float.IsFinite(s) && MathF.Abs(s) <= 0.96f));
        if (recipe.IsLoop) return;
        var peak = samples.Max(MathF.Abs);
        Assert.True(Array.FindIndex(samples, s => MathF.Abs(s) > peak * 0.1f) < 0.03f * Synthesiser.Rate, "It begins with silence.");
        Assert.True(samples[^40..].Max(MathF.Abs) < 0.02f, "It is cut off.");
    }
}
