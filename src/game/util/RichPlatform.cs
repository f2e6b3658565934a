/*
 * Tells which platform the game runs on, for choices such as the default graphics quality.
 */
namespace Game.Util;

public static partial class RichPlatform
{
    public static bool IsAnyEditor => false;
    public static bool IsAndroid => Device.Platform == DevicePlatform.Android;
    public static bool IsApple => Device.Platform == DevicePlatform.Apple;
}
