/*
 * Sets the one background loading priority of all scenes; the last call holds until the next.
 */
namespace Game.Util;

public static class BackgroundLoadingPriority
{
    public static void SetHighPriority() => Scenes.LoadingPriority = LoadingPriority.High;
    /// <summary>
    /// Normal here is the engine's BelowNormal.
    /// </summary>
    public static void SetNormalPriority() => Scenes.LoadingPriority = LoadingPriority.BelowNormal;
    public static void SetLowPriority() => Scenes.LoadingPriority = LoadingPriority.Low;
}
