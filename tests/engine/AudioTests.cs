using GameEngine;

namespace Tests.Engine;

public class AudioTests : EngineTest
{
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
        GameLoop.Run(0.2);
        Assert.True(source.IsPlaying);
        GameLoop.Run(0.2);
        Assert.False(source.IsPlaying);

        source.Play();
        GameLoop.Run(0.5);
        source.Pause();
        source.Clip = new(second.Recipe); // another one begins at its beginning
        source.Play();
        GameLoop.Run(0.9);
        Assert.True(source.IsPlaying);

        source.Loop = true;
        source.Play();
        GameLoop.Run(5);
        Assert.True(source.IsPlaying);
        source.Object.Active = false;
        source.Object.Active = true;
        Assert.False(source.IsPlaying);
    }

    [Fact]
    public void A_recipe_always_gives_the_same_samples_whoever_renders_it()
    {
        var recipe = new SoundRecipe(0.3f, new Tone(Waveform.Noise) { Fall = 0.2f }, new Tone(Waveform.Crackle, 500),
            new Tone(Waveform.Saw, 100))
        { Drive = 2, Echo = 0.3f, EchoAfter = 0.1f };
        var here = Synthesiser.Render(recipe);
        var there = new float[3][];
        Parallel.For(0, 3, i => there[i] = Synthesiser.Render(recipe));
        Assert.All(there, s => Assert.True(here.AsSpan().SequenceEqual(s)));
    }

    [Fact]
    public void Sounds_of_one_loudness_are_equally_loud_whatever_they_are_made_of()
    {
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
        for (var i = 0; i < 20; i++) AudioOutput.Start(null, loud, 0, loops: false, 1, i == 0 ? 1 : 0);
        var picture = new float[800];
        AudioOutput.Mix(picture);
        Assert.All(picture, s => Assert.InRange(s, 0, 1));
        Assert.True(picture[^2] > picture[^1]); // most play on the left
        AudioOutput.Mix(picture);
        AudioOutput.Mix(picture);
        AudioOutput.Mix(picture);
        Assert.Equal(0, picture.Max());
    }
}
