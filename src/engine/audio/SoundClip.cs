namespace GameEngine;

/// <summary>A sound that can be played. Its samples are made on a worker when it is first wanted.</summary>
public sealed class SoundClip(SoundRecipe recipe)
{
    int isWanted;
    volatile float[]? samples;

    public SoundRecipe Recipe => recipe;

    public float Seconds => recipe.Seconds;

    /// <summary>Null until they are made.</summary>
    internal float[]? Samples => samples;

    /// <summary>Begins to make the samples, if nobody did.</summary>
    public void Prepare()
    {
        if (Interlocked.Exchange(ref isWanted, 1) == 0) Task.Run(() => samples = Synthesiser.Render(recipe)).Forget();
    }
}
