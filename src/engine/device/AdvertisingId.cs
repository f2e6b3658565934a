namespace GameEngine;

/// <param name="IsTracked">The owner allows adverts to follow him.</param>
public readonly record struct AdvertisingAnswer(string? Id, bool IsTracked, string? Error);

/// <summary>The number by which adverts know a device. A desktop has none, and says so at once.</summary>
public static class AdvertisingId
{
    static AdvertisingId() => GameLoop.ResetParts += () => Ask = NoneHere;

    public static Func<Task<AdvertisingAnswer>> Ask { get; set; } = NoneHere;

    static Task<AdvertisingAnswer> NoneHere() => Task.FromResult(default(AdvertisingAnswer));
}
