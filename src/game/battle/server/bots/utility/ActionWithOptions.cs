namespace Game.Battle.Server;

/// <summary>Rates one of the options that an action chooses from.</summary>
public interface IOptionScorer<in TOption>
{
    float Score(NpcRenderPlayerContext context, TOption option);
}

/// <summary>An action that chooses among options by the sum of its scorers.</summary>
public abstract class ActionWithOptions<TOption>(IOptionScorer<TOption>[] scorers) : AiAction where TOption : struct
{
    public float Score(NpcRenderPlayerContext context, TOption option)
    {
        var total = 0f;
        foreach (var scorer in scorers) total += scorer.Score(context, option);
        return total;
    }

    /// <summary>The first of the options with the highest score; the default value when there are none.</summary>
    public TOption GetBest(NpcRenderPlayerContext context, List<TOption> options)
    {
        var (best, bestScore) = (default(TOption), float.NegativeInfinity);
        foreach (var option in options)
        {
            var score = Score(context, option);
            if (score > bestScore) (best, bestScore) = (option, score);
        }
        return best;
    }
}
