namespace GameEngine;

/// <summary>The position from which spatial audio sources are heard. The most recently enabled listener is the active one.</summary>
public sealed class AudioListener : Component
{
    static readonly List<AudioListener> all = [];

    public static AudioListener? Present => all.Count > 0 ? all[^1] : null;

    protected override void Enabled() => all.Add(this);

    protected override void Disabled() => all.Remove(this);
}
