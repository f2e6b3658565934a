/*
 * Plays the sounds of the fight through a fixed pool of sources, made once in Created. Play drops
 * what is out of earshot, then hands the clip to the first idle source. Created must have run
 * before Play, since the pool is empty until then. The summer loop has a source outside the pool
 * and takes no place from the effects.
 */
using System.Numerics;
using Game.Content;
using GameEngine;

namespace Workbench.Gallery.Skirmish;

/// <summary>Everything that is heard, each where it happens. When too much happens at once, the newest stays silent.</summary>
sealed class Noises : Component
{
    const int Sources = 28;
    const float UsualReach = 30;

    readonly AudioSource[] sources = new AudioSource[Sources];

    protected override void Created()
    {
        for (var i = 0; i < Sources; i++)
        {
            var place = new SceneObject("Noise");
            sources[i] = place.Add<AudioSource>();
            Object.Children.Add(place);
        }
        var summer = Object.Add(new AudioSource { Clip = Sounds.Summer, Loop = true, IsSpatial = false, Volume = 0.6f });
        summer.Play();
        // Whoever fires first shall be heard at once.
        foreach (var gun in Gun.All) gun.Sound?.Prepare().Forget();
        foreach (var clip in new[]
        {
            Sounds.ZombieGrowl, Sounds.ZombieScream, Sounds.ZombieDeath, Sounds.ZombieBite, Sounds.Hit, Sounds.Explosion, Sounds.Throw,
        })
            clip.Prepare().Forget();
    }

    public void Play(SoundClip? clip, Vector3 at, float volume = 1, float reach = UsualReach)
    {
        // Without a listener the distance is not checked. The same reach becomes the source's
        // MaxDistance below, so the cut and the fading agree.
        if (clip == null || AudioListener.Present is { } ears && Vector3.DistanceSquared(ears.Object.Position, at) > reach * reach) return;
        foreach (var source in sources)
        {
            if (source.IsPlaying) continue;
            source.Object.Position = at;
            (source.Clip, source.Volume, source.MaxDistance) = (clip, volume, reach);
            source.Play();
            return;
        }
    }
}
