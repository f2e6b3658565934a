/*
 * Tests sound on three levels: when a source counts as playing, which samples the synthesiser
 * renders, and what the output mixes for the listener. No sound device is needed, as the tests
 * call AudioOutput.Mix themselves and examine the numbers. HearFrame ties the levels together: it
 * steps the game, mixes as much sound as that step lasted and returns the left side. Clips are
 * prepared before they are listened to, since making their samples takes real time that the game's
 * clock does not wait for.
 */
using GameEngine;

namespace Tests.Engine;

public class AudioTests : EngineTest
{
    /// <summary>
    /// One second long, on which the durations in the tests rest. It is shared, so tests that need
    /// another sound give their source a new clip.
    /// </summary>
    static readonly SoundClip second = new(new(1, new Tone(Waveform.Sine, 200)));

    AudioSource Source(float x = 0)
    {
        var o = Scene.Add(new SceneObject("source") { Position = new(x, 0, 0) });
        return o.Add(new AudioSource { Clip = second });
    }

    [Fact]
    public void A_source_plays_by_the_games_clock()
    {
        var source = Source();
        source.Play();
        GameLoop.Run(0.9);
        Assert.True(source.IsPlaying);
        GameLoop.Run(0.2);
        Assert.False(source.IsPlaying);

        // With a delay of 0.5 the sound ends at 1.5, so it must still count as playing at 1.4,
        // whereas without the delay it would be over.
        source.Play(0.5f);
        GameLoop.Run(1.4);
        Assert.True(source.IsPlaying);
        source.Stop();
        Assert.False(source.IsPlaying);
    }

    [Fact]
    public void A_paused_source_goes_on_where_it_was_and_a_hidden_one_stops()
    {
        var source = Source();
        source.Play();
        GameLoop.Run(0.7);
        source.Pause();
        Assert.False(source.IsPlaying);
        GameLoop.Run(2);
        source.Play();
        // The two seconds of pause do not count: 0.7 and 0.2 make 0.9 of the clip, and the next
        // 0.2 go past its end.
        GameLoop.Run(0.2);
        Assert.True(source.IsPlaying);
        GameLoop.Run(0.2);
        Assert.False(source.IsPlaying);

        source.Play();
        GameLoop.Run(0.5);
        source.Pause();
        source.Clip = new(second.Recipe); // another one begins at its beginning
        source.Play();
        // Had the new clip gone on from 0.5, it would have ended by now.
        GameLoop.Run(0.9);
        Assert.True(source.IsPlaying);

        source.Loop = true;
        source.Play();
        GameLoop.Run(5);
        Assert.True(source.IsPlaying);
        // Switching the object off stops even a looping source, and switching it on does not start
        // it again.
        source.Object.Active = false;
        source.Object.Active = true;
        Assert.False(source.IsPlaying);
    }

    [Fact]
    public void A_recipe_always_gives_the_same_samples_whoever_renders_it()
    {
        // Takes in the noisy waveforms and the echo, where random numbers or state shared between
        // threads would make the results differ.
        var recipe = new SoundRecipe(0.3f, new Tone(Waveform.Noise) { Fall = 0.2f }, new Tone(Waveform.Crackle, 500),
            new Tone(Waveform.Saw, 100))
        { Drive = 2, Echo = 0.3f, EchoAfter = 0.1f };
        var here = Synthesiser.Render(recipe);
        var there = new float[3][];
        Parallel.For(0, 3, i => there[i] = Synthesiser.Render(recipe));
        // Compares sample by sample without tolerance.
        Assert.All(there, s => Assert.True(here.AsSpan().SequenceEqual(s)));
    }

    [Fact]
    public void Sounds_of_one_loudness_are_equally_loud_whatever_they_are_made_of()
    {
        // The volumes range from 0.01 to 30, yet the recipe's Loudness alone must decide the
        // result, with peaks below 0.95.
        foreach (var tone in new Tone[]
        {
            new(Waveform.Sine, 400), new(Waveform.Noise) { Fall = 0.4f }, new(Waveform.Square, 900) { Volume = 0.01f },
            new(Waveform.Saw, 150) { Volume = 30 },
        })
        {
            var samples = Synthesiser.Render(new(0.5f, tone) { Loudness = 0.15f });
            Assert.Equal(0.15f, Synthesiser.LoudnessOf(samples), 0.01f);
            Assert.True(samples.Max(MathF.Abs) < 0.95f);
        }
    }

    [Fact]
    public void Many_loud_voices_at_once_stay_below_the_ceiling_and_end()
    {
        var loud = Enumerable.Repeat(0.9f, 1000).ToArray();
        // All twenty voices play on the left and only the first on the right as well. A plain sum
        // on the left would reach 20 * 0.9 = 18.
        for (var i = 0; i < 20; i++) AudioOutput.Start(new(null, loud, 0, false, 1, new(1, i == 0 ? 1 : 0, Synthesiser.Rate)));
        var picture = new float[800];
        AudioOutput.Mix(picture);
        Assert.All(picture, s => Assert.InRange(s, 0, 1));
        // Left and right alternate, so the last two numbers are the two sides of the same moment.
        Assert.True(picture[^2] > picture[^1]); // most play on the left
        AudioOutput.Mix(picture);
        AudioOutput.Mix(picture);
        AudioOutput.Mix(picture);
        // Each call takes 400 samples from a voice. The 1000 run out during the third call, and
        // the fourth must be silent.
        Assert.Equal(0, picture.Max());
    }

    /// <summary>Steps a frame and returns what it sounds like, on the left.</summary>
    static float[] HearFrame(double seconds = 1 / 60.0)
    {
        GameLoop.Step(seconds);
        var stereo = new float[2 * (int)(seconds * Synthesiser.Rate)];
        AudioOutput.Mix(stereo);
        // Even places hold the left side.
        return [.. stereo.Where((_, i) => i % 2 == 0)];
    }

    [Fact]
    public void What_starts_late_starts_at_its_beginning_and_what_was_out_of_earshot_in_the_middle()
    {
        AudioOutput.OpenWithoutDevice();
        Scene.Add(new SceneObject("ears")).Add<AudioListener>();
        // Noise that dies away over its second, so its strength tells which part of the clip is
        // being heard.
        SoundClip fading = new(new(1, new Tone(Waveform.Noise) { Fall = 1 }));
        AudioSource late = Source(), far = Source(x: 30);
        (late.Clip, far.Clip) = (fading, fading);
        late.Play();
        // The clock moves on by 0.3 before the samples are ready. The loud sound asserted next
        // shows that the clip was not started 0.3 in.
        GameLoop.Step(0.3); // while the samples were being made
        fading.Prepare().Wait();
        Assert.True(HearFrame(0.3).Max(MathF.Abs) > 0.1f);
        late.Stop();
        HearFrame();

        far.Play();
        // Half a second of silence at a distance of 30, during which the clip must keep advancing.
        for (var i = 0; i < 30; i++) Assert.Equal(0, HearFrame().Max());
        far.Object.Position = default;
        HearFrame();
        // Audible now, but already faint, because it joins in the middle of the clip. From its
        // beginning it would be louder than 0.05.
        Assert.InRange(HearFrame().Max(MathF.Abs), 0.0001f, 0.05f);
    }

    [Fact]
    public void Distance_makes_a_sound_quieter_and_takes_high_tones_before_low_ones()
    {
        AudioOutput.OpenWithoutDevice();
        Scene.Add(new SceneObject("ears")).Add<AudioListener>();
        // Returns the peak at a distance of 15 as a share of the peak right at the listener. After
        // each change one frame is heard and dropped, so the measured one holds no remains of the
        // old state. A frame at 200 covers more than three waves, enough to contain a full peak.
        float Share(float pitch)
        {
            var source = Source();
            source.Clip = new(new(1, new Tone(Waveform.Sine, pitch)));
            source.Clip.Prepare().Wait();
            source.Play();
            HearFrame();
            var near = HearFrame().Max();
            source.Object.Position = new(0, 0, 15);
            HearFrame();
            var far = HearFrame().Max();
            source.Stop();
            HearFrame();
            return far / near;
        }
        Assert.InRange(Share(200), 0.01f, 0.5f);
        // Being a share of its own near peak, each value is free of how loud the tone was to begin
        // with, so the two pitches can be compared.
        Assert.True(Share(200) > 2 * Share(8000));
    }

    [Fact]
    public void A_varied_source_sounds_different_each_time()
    {
        AudioOutput.OpenWithoutDevice();
        var source = Source();
        source.IsVaried = true;
        second.Prepare().Wait();
        // Nothing plays until the count below runs through the sequence. It must be run through
        // only once, as each pass plays three new takes.
        var takes = Enumerable.Range(0, 3).Select(_ =>
        {
            source.Play();
            var heard = HearFrame();
            source.Stop();
            HearFrame();
            return heard.Max();
        });
        Assert.Equal(3, takes.Distinct().Count());
    }
}
