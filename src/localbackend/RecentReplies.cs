namespace LocalBackend;

/// <summary>
/// The replies to the latest commands, by request key. An HTTP client may send a request again when a connection breaks, and two equal
/// purchases look alike: the key tells a repetition from a second purchase. Repetitions come within moments, so nothing is stored.
/// </summary>
sealed class RecentReplies
{
    const int Capacity = 64;

    readonly OrderedDictionary<string, (int Status, byte[]? Body)> replies = [];

    /// <summary>Gives the earlier reply for this key, or makes it. A command that throws changed nothing and may run again.</summary>
    public (int Status, byte[]? Body) GetOrRun(string key, Func<(int Status, byte[]? Body)> run)
    {
        lock (replies)
        {
            if (replies.TryGetValue(key, out var known)) return known;
            var reply = replies[key] = run();
            if (replies.Count > Capacity) replies.RemoveAt(0);
            return reply;
        }
    }
}
