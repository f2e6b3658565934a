namespace LocalBackend.People;

/// <summary>A week from Monday to Monday in UTC. It is the period of the weekly board and of one edition of the olympiad.</summary>
readonly record struct Week(int Number)
{
    const long Length = 7 * TimeSpan.MillisecondsPerDay, FirstMonday = 4 * TimeSpan.MillisecondsPerDay;

    /// <summary>In Unix ms, like <see cref="End"/>.</summary>
    public long Start => FirstMonday + Number * Length;

    public long End => Start + Length;

    public Week Previous => new(Number - 1);

    public Week Next => new(Number + 1);

    public static Week At(long unixMs) => new((int)((unixMs - FirstMonday) / Length));
}
