namespace GameEngine;

/// <param name="IsTracked">The owner allows advert tracking.</param>
public readonly record struct AdvertisingIdResult(string? Id, bool IsTracked, string? Error);

/// <summary>The device's advertising identifier. A desktop has none, and the request completes at once.</summary>
public static class AdvertisingId
{
    static AdvertisingId() => GameLoop.ResetParts += () => Request = NoneHere;

    public static Func<Task<AdvertisingIdResult>> Request { get; set; } = NoneHere;

    static Task<AdvertisingIdResult> NoneHere() => Task.FromResult(default(AdvertisingIdResult));
}
