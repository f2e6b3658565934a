namespace Game.Content.Maps.Coliseum;

/// <summary>Makes a group of spectators bounce, and leap when one of the waves that run around the stands passes it.</summary>
/// <param name="share">Where the group sits, as a share of the way around.</param>
sealed class CrowdWave(float share) : Component
{
    const float Waves = 3, SecondsPerLap = 21, Leap = 0.5f, Bounce = 0.07f;

    protected override void Update()
    {
        var wave = MathF.Sin((share - Clock.Time / SecondsPerLap) * Waves * MathF.Tau);
        var height = Leap * MathF.Max(0, wave * 4 - 3) + Bounce * MathF.Abs(MathF.Sin(Clock.Time * 5 + share * 90));
        Object.LocalPosition = new(0, height, 0);
    }
}
