namespace GameEngine;

/// <summary>A sound that can be played. Its samples are made on a worker when it is first wanted.</summary>
public sealed class SoundClip(SoundRecipe recipe)
{
    Task? making;
    volatile float[]? samples;

    public SoundRecipe Recipe => recipe;

    public float Seconds => recipe.Seconds;

    /// <summary>Null until they are made.</summary>
    internal float[]? Samples => samples;

    /// <summary>Makes the samples, if nobody did: begun at the first call, done when the task is.</summary>
    public Task Prepare() => making ??= Task.Run(() => samples = Synthesiser.Render(recipe));
}
