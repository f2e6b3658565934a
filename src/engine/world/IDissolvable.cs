namespace GameEngine;

/// <summary>Something that can crumble away: a mesh, or a whole figure.</summary>
public interface IDissolvable
{
    /// <summary>How much of it is gone, from 0 to 1.</summary>
    float Dissolve { get; set; }

    bool IsGone { get; }
}
