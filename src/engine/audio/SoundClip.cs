namespace GameEngine;

/// <summary>A playable sound. Its samples are synthesised on a worker thread at first use.</summary>
public sealed class SoundClip(SoundRecipe recipe)
{
    Task? making;
    volatile float[]? samples;

    public SoundRecipe Recipe => recipe;

    public float Seconds => recipe.Seconds;

    /// <summary>Null until they are made.</summary>
    internal float[]? Samples => samples;

    /// <summary>Starts synthesising the samples at the first call. The task completes when they are ready.</summary>
    public Task Prepare() => making ??= Task.Run(() => samples = Synthesiser.Render(recipe));
}
