/*
 * Checks the synthesised sounds and the tables that name them, without starting the engine. Each
 * recipe is rendered to samples and measured, the tables are compared with the Sound ids and gun
 * types, and Score is tested by the pitches and start times it produces.
 */
using Game.Content;
using Game.Ui;
using GameEngine;

namespace Tests.Content;

public class SoundTests
{
    public static TheoryData<string> Names => new(Sounds.All.Keys);

    /// <summary>Short sounds answer at once, end in silence and never hit the ceiling; loops have no seam.</summary>
    [Theory, MemberData(nameof(Names))]
    public void Every_sound_is_clean(string name)
    {
        var recipe = Sounds.All[name].Recipe;
        var samples = Synthesiser.Render(recipe);
        Assert.All(samples, s => Assert.True(float.IsFinite(s) && MathF.Abs(s) <= 0.96f));
        Assert.InRange(Synthesiser.LoudnessOf(samples), recipe.Loudness * 0.7f, recipe.Loudness * 1.05f);
        if (recipe.IsLoop)
        {
            // The step from the last sample back to the first must be smaller than the largest
            // step within the loop, or the seam would click.
            var steps = Enumerable.Range(1, samples.Length - 1).Max(i => MathF.Abs(samples[i] - samples[i - 1]));
            Assert.True(MathF.Abs(samples[0] - samples[^1]) < steps, "Its end does not fit its beginning.");
            return;
        }
        var peak = samples.Max(MathF.Abs);
        // A tenth of the peak has to be reached within 30 milliseconds.
        Assert.True(Array.FindIndex(samples, s => MathF.Abs(s) > peak * 0.1f) < 0.03f * Synthesiser.Rate, "It begins with silence.");
        Assert.True(samples[^40..].Max(MathF.Abs) < 0.02f, "It is cut off.");
    }

    [Fact]
    public void Every_id_and_every_gun_has_a_sound_of_its_own()
    {
        // The first value of Sound is skipped; each of the others must have exactly one entry.
        Assert.Equal(Enum.GetValues<Sound>().Skip(1), Sounds.Table.Select(e => e.Sound).Order());
        Assert.Equal(Sounds.Table.Length, Sounds.Table.Select(e => e.Clip).Distinct().Count());
        Assert.Equal(Enumerable.Range(1, 40), Sounds.Guns.Select(g => (int)g.Type).Order());
        Assert.Equal(6, Sounds.Praises.Count);
    }

    [Fact]
    public void Ids_keep_their_numbers_and_their_spelling()
    {
        // The escaped letter is a Cyrillic one that looks like a Latin C. Parse throws if the id
        // is respelled with the Latin letter.
        Assert.Equal((41, 57, 60, 72, 80, 88),
            ((int)Enum.Parse<Sound>("Buy\u0421lothes"), (int)Sound.ZombieDeath, (int)Sound.Map1Background,
                (int)Sound.Landing, (int)Sound.AirDropNotification, (int)Sound.NoAmmo));
        // There are 80 ids but numbers up to 88, so they have gaps and cannot be counted off.
        Assert.Equal(80, Enum.GetValues<Sound>().Length);
    }

    [Fact]
    public void Notes_have_their_pitch_and_their_time()
    {
        Assert.Equal([440, 261.63f, 466.16f, 92.5f], new[] { "A4", "C4", "Bb4", "F#2" }.Select(Score.Pitch),
            (a, b) => MathF.Abs(a - b) < 0.01f);
        // Each note or dot lasts 0.5 and the bar line takes no time: A3 starts at 1, the rest at
        // 1.5, and both notes joined by + at 2.
        var tones = Score.Play("A3 . | C4+E4", 0.5f, (pitch, start) => [new(Waveform.Sine, pitch) { Start = start }], from: 1).ToList();
        Assert.Equal([1, 2, 2], tones.Select(t => t.Start));
        Assert.Equal([0, 1.5f], Score.Beat("x..X", 0.5f, start => [new(Waveform.Noise) { Start = start }]).Select(t => t.Start));
    }
}
