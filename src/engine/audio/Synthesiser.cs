/*
 * Turns a recipe into one channel of samples, in stages whose order matters. Render sums the tones
 * into a buffer, bends the sum when Drive is not 1, repeats the bent sound as echoes, and has
 * Level centre, fade and scale the result last. Each tone's phase, noise and filter memory live in
 * locals of Add, which is why tones can be rendered on several threads. In a loop, tones and
 * echoes that run past the end of the buffer are carried round to its start.
 */
namespace GameEngine;

/// <summary>Renders sound recipes to samples. Stateless and thread-safe.</summary>
public static class Synthesiser
{
    public const int Rate = 44100;

    /// <summary>From this many seconds on, several processors work on a sound, each on a part of its tones.</summary>
    const float Long = 5;
    const int Parts = 4;

    public static float[] Render(SoundRecipe recipe)
    {
        // At least one sample, because the steps for loops and echoes take remainders by this
        // length.
        var length = Math.Max(1, (int)(recipe.Seconds * Rate));
        var samples = new float[length];
        if (recipe.Seconds < Long) AddPart(recipe, 0, 1, samples);
        else
        {
            // Always the same parts in the same order: the sum must not depend on the machine.
            var parts = new float[Parts][];
            // Each part fills an array of its own, so no lock is needed; they are summed
            // afterwards on the calling thread.
            Parallel.For(0, Parts, i => AddPart(recipe, i, Parts, parts[i] = new float[length]));
            foreach (var part in parts)
                for (var i = 0; i < length; i++) samples[i] += part[i];
        }
        if (recipe.Drive != 1)
            for (var i = 0; i < length; i++) samples[i] = MathF.Tanh(samples[i] * recipe.Drive);
        if (recipe.Echo > 0) AddEcho(recipe, samples);
        Level(recipe, samples);
        return samples;
    }

    /// <summary>
    /// With a step of 4, part 1 adds tones 1, 5 and 9. The index passed on is the tone's place in
    /// the recipe and seeds its noise, so dividing the work does not change the noise.
    /// </summary>
    static void AddPart(SoundRecipe recipe, int first, int step, float[] samples)
    {
        for (var i = first; i < recipe.Tones.Length; i += step) Add(recipe, recipe.Tones[i], i, samples);
    }

    static void Add(SoundRecipe recipe, Tone tone, int index, float[] samples)
    {
        var noise = new Noise((uint)(index * 7919 + 17));
        var first = (int)(tone.Start * Rate);
        // In a loop, a falling tone without a length stays at 0 here and gets its full attack,
        // hold and fall below, even past the end.
        var seconds = tone.Length > 0 || recipe.IsLoop && tone.Fall > 0 ? tone.Length : recipe.Seconds - tone.Start;
        var silentAfter = tone.Attack + tone.Hold + tone.Fall;
        // A falling tone ends at a thousandth, even if its length is greater: attack 0.1, hold 0.2
        // and fall 0.5 stop it after 0.8 seconds.
        if (tone.Fall > 0 && (seconds == 0 || seconds > silentAfter)) seconds = silentAfter;
        var count = (int)(seconds * Rate);
        // Negative when the tone starts after the end; the loop below then adds nothing.
        if (!recipe.IsLoop) count = Math.Min(count, samples.Length - first);

        // e^-6.9 is about 0.001, so multiplying by this for Fall seconds leaves a thousandth.
        var fallStep = tone.Fall > 0 ? MathF.Exp(-6.9f / (tone.Fall * Rate)) : 1;
        // After Slide seconds e^-2.5 is left, about 8 percent of the way. The lower bound keeps a
        // slide of 0 from dividing by zero.
        var slideStep = MathF.Exp(-1 / (Math.Max(tone.Slide, 1e-4f) * 0.4f * Rate));
        // The slide is even in octaves, not in hertz: from 880 to 220, a slide of 1 gives 880, 0.5
        // gives 440 and 0 gives 220.
        var pitchWay = tone.To > 0 ? MathF.Log(tone.Pitch / tone.To) : 0;
        var cutoffWay = tone.CutoffTo > 0 ? MathF.Log(tone.Cutoff / tone.CutoffTo) : 0;
        var (fall, slide) = (1f, 1f);
        var (phase, bendPhase) = (0f, 0f);
        var (pitch, step) = (tone.Pitch, 0f);
        var filter = new Filter();
        // A tone that is cut off while it is loud would click.
        var release = Math.Min(0.006f * Rate, count * 0.3f);

        for (var i = 0; i < count; i++)
        {
            var t = i / (float)Rate;
            if (i % 16 == 0) // fast enough for every slide, and sixteen times as cheap
            {
                pitch = tone.To > 0 ? tone.To * MathF.Exp(pitchWay * slide) : tone.Pitch;
                if (tone.Vibrato > 0) pitch *= 1 + tone.Vibrato * MathF.Sin(t * tone.VibratoRate * MathF.Tau);
                step = pitch / Rate;
                // Runs at i = 0 too, so the filter is tuned before its first sample.
                if (tone.Filter != Pass.All)
                    filter.Tune(tone.CutoffTo > 0 ? tone.CutoffTo * MathF.Exp(cutoffWay * slide) : tone.Cutoff, tone.Ring);
            }
            slide *= slideStep;

            var bent = phase;
            if (tone.Bend > 0)
            {
                bendPhase += step * tone.BendRatio;
                bendPhase -= MathF.Floor(bendPhase);
                // Bend counts in whole waves: 0.25 shifts the phase by up to a quarter. It shrinks
                // with the fall, so a fading tone also becomes purer.
                bent += tone.Bend * fall * MathF.Sin(bendPhase * MathF.Tau);
                bent -= MathF.Floor(bent);
            }
            var value = tone.Form switch
            {
                Waveform.Sine => MathF.Sin(bent * MathF.Tau),
                Waveform.Triangle => 1 - 4 * MathF.Abs(bent - 0.5f),
                Waveform.Saw => 2 * bent - 1 - Corner(bent, step),
                Waveform.Square => (bent < 0.5f ? 1 : -1) + Corner(bent, step) - Corner((bent + 0.5f) % 1, step),
                Waveform.Noise => noise.Next(),
                _ => noise.Next() * 0.5f + 0.5f < step ? noise.Next() * 3 : 0,
            };
            phase += step;
            phase -= MathF.Floor(phase);

            value = tone.Filter switch
            {
                Pass.Low => filter.Low(value),
                Pass.High => filter.High(value),
                Pass.Band => filter.Band(value),
                _ => value,
            };

            var loudness = tone.Volume;
            // Each sample after the hold shrinks the stored fall and applies it at once; until
            // then it stays 1.
            if (t < tone.Attack) loudness *= t / tone.Attack;
            else if (t > tone.Attack + tone.Hold) loudness *= fall *= fallStep;
            if (tone.Tremolo > 0) loudness *= 1 - tone.Tremolo * (0.5f + 0.5f * MathF.Sin(t * tone.TremoloRate * MathF.Tau));
            if (count - i < release) loudness *= (count - i) / release;

            var at = first + i;
            samples[recipe.IsLoop ? at % samples.Length : at] += value * loudness;
        }
    }

    /// <summary>Rounds the jump of a saw or square wave, which would whistle otherwise.</summary>
    static float Corner(float phase, float step)
    {
        // Just after the jump the correction goes from -1 to 0, just before it from 0 to 1. A saw
        // thus passes through 0 there, instead of leaping from 1 to -1.
        if (phase < step)
        {
            var t = phase / step;
            return t + t - t * t - 1;
        }
        if (phase > 1 - step)
        {
            var t = (phase - 1) / step;
            return t * t + t + t + 1;
        }
        return 0;
    }

    static void AddEcho(SoundRecipe recipe, float[] samples)
    {
        // Echoes are taken from this copy; reading the buffer being written would echo the echoes
        // as well.
        var dry = samples.ToArray();
        var delay = Math.Max(1, (int)(recipe.EchoAfter * Rate));
        var (back, share) = (delay, recipe.Echo);
        // Stops at a hundredth: an Echo of 0.5 gives six repeats, the last at about 0.016.
        for (; share > 0.01f && (recipe.IsLoop || back < samples.Length); back += delay, share *= recipe.Echo)
        {
            // Makes i + before equal to i - back, raised by one length in a loop so that the
            // remainder is never taken of a negative number.
            var before = recipe.IsLoop ? samples.Length - back % samples.Length : -back;
            for (var i = recipe.IsLoop ? 0 : back; i < samples.Length; i++) samples[i] += dry[(i + before) % samples.Length] * share;
        }
    }

    static void Level(SoundRecipe recipe, float[] samples)
    {
        // Slanted waves and chance leave the middle off zero, which wastes room and clicks at the end.
        var last = 0f;
        var middle = 0f;
        var peak = 1e-9f;
        // A loop begins as if it had played before.
        for (var i = recipe.IsLoop ? Math.Max(0, samples.Length - Rate / 4) : samples.Length; i < samples.Length; i++) Steady(samples[i]);
        for (var i = 0; i < samples.Length; i++) samples[i] = Steady(samples[i]);
        // Fades the last 5 milliseconds or less to exactly zero. A loop is left alone, since a
        // fade would be heard at each return.
        var ending = recipe.IsLoop ? 0 : Math.Min(220, samples.Length / 8);
        for (var i = 1; i <= ending; i++) samples[^i] *= (i - 1) / (float)ending;
        foreach (var value in samples) peak = Math.Max(peak, MathF.Abs(value));
        // The peak limit wins over the wanted loudness, so a sound of short spikes may stay
        // quieter than its recipe asks. The tiny lower bounds keep silence from dividing by zero.
        var gain = Math.Min(recipe.Loudness / Math.Max(LoudnessOf(samples), 1e-9f), MostPressed / peak);
        for (var i = 0; i < samples.Length; i++) samples[i] = Press(samples[i] * gain);

        float Steady(float value)
        {
            // Passes changes on and lets a constant offset die away.
            middle = value - last + 0.9985f * middle;
            last = value;
            return middle;
        }
    }

    /// <summary>How far above the ceiling a peak may reach before it is pressed under it.</summary>
    const float MostPressed = 1.5f;

    /// <summary>Bends what is too loud, below the ceiling and without an edge.</summary>
    static float Press(float value)
    {
        // Up to 0.6 nothing changes; above, the result nears 0.94. A peak of 1.5 becomes about
        // 0.937.
        const float knee = 0.6f, room = 0.34f;
        var size = MathF.Abs(value);
        return size <= knee ? value : MathF.CopySign(knee + room * MathF.Tanh((size - knee) / room), value);
    }

    /// <summary>The loudest tenth of a second. The ear makes little of the lowest tones and much of high ones.</summary>
    public static float LoudnessOf(ReadOnlySpan<float> samples)
    {
        const int window = Rate / 10, step = window / 4;
        // Quarter windows, summed four at a time below. The spare ones let even an empty sound
        // fill a window.
        Span<double> energies = new double[samples.Length / step + 5];
        var (low, middle) = (0f, 0f);
        for (var i = 0; i < samples.Length; i++)
        {
            low += (samples[i] - low) * 0.028f; // below 200 hertz
            middle += (samples[i] - middle) * 0.19f; // below 1,500
            var heard = samples[i] - low + 0.6f * (samples[i] - middle);
            energies[i / step] += heard * heard;
        }
        var loudest = 0.0;
        for (var i = 0; i + 4 <= energies.Length; i++)
            loudest = Math.Max(loudest, energies[i] + energies[i + 1] + energies[i + 2] + energies[i + 3]);
        // Divides by the whole window, so a shorter sound counts as if silence followed it.
        return (float)Math.Sqrt(loudest / window);
    }

    struct Noise(uint seed)
    {
        /// <summary>
        /// The last bit is set because a state of 0 would stay 0 for ever.
        /// </summary>
        uint state = seed * 2654435761 | 1;

        /// <summary>From -1 to 1.</summary>
        public float Next()
        {
            state ^= state << 13;
            state ^= state >> 17;
            state ^= state << 5;
            return (int)state / (float)int.MaxValue;
        }
    }

    /// <summary>A low-pass, high-pass or band-pass filter.</summary>
    struct Filter
    {
        float g, k, a;
        float first, second;

        public void Tune(float cutoff, float ring)
        {
            // The tangent grows without bound towards half the rate, so the cutoff stops at 0.45
            // of it.
            g = MathF.Tan(MathF.PI * Math.Clamp(cutoff, 15, Rate * 0.45f) / Rate);
            k = 1 / ring;
            a = 1 / (1 + g * (g + k));
        }

        float band, low;

        void Run(float value)
        {
            band = a * (first + g * (value - second));
            low = second + g * band;
            // These two carry the filter from sample to sample. Tune leaves them alone, so a
            // sliding cutoff does not restart it.
            first = 2 * band - first;
            second = 2 * low - second;
        }

        public float Low(float value)
        {
            Run(value);
            return low;
        }

        public float High(float value)
        {
            Run(value);
            return value - k * band - low;
        }

        public float Band(float value)
        {
            Run(value);
            // Times k, so that a sharper ring narrows the band without making its centre louder.
            return k * band;
        }
    }
}
