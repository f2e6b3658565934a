namespace Game.Battle.Core;

/// <summary>The current state of the safe zone, which bots read to stay inside.</summary>
public sealed class ZoneSystem
{
    int stagesCount;
    int stageCounter;

    public Position2 Center { get; set; }

    /// <summary>In map units.</summary>
    public float Radius { get; set; }

    /// <summary>False until the first stage has begun.</summary>
    public bool Exist { get; set; }

    public void Update(float radius, Position2 center)
    {
        Radius = radius;
        Center = center;
        Exist = true;
    }

    public void SetStagesCount(int count) => stagesCount = count;

    public void IncrementStage() => stageCounter++;

    public bool IsLastTwoStages() => stagesCount - stageCounter < 3;
}
