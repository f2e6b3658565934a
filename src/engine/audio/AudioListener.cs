namespace GameEngine;

/// <summary>The ears: sources with a place are heard from here. The one that was switched on last hears.</summary>
public sealed class AudioListener : Component
{
    static readonly List<AudioListener> all = [];

    public static AudioListener? Present => all.Count > 0 ? all[^1] : null;

    protected override void Enabled() => all.Add(this);

    protected override void Disabled() => all.Remove(this);
}
