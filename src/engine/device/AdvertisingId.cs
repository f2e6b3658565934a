namespace GameEngine;

/// <param name="IsTracked">The owner allows adverts to follow him.</param>
public readonly record struct AdvertisingIdResult(string? Id, bool IsTracked, string? Error);

/// <summary>The number by which adverts know a device. A desktop has none, and says so at once.</summary>
public static class AdvertisingId
{
    static AdvertisingId() => GameLoop.ResetParts += () => Request = NoneHere;

    public static Func<Task<AdvertisingIdResult>> Request { get; set; } = NoneHere;

    static Task<AdvertisingIdResult> NoneHere() => Task.FromResult(default(AdvertisingIdResult));
}
