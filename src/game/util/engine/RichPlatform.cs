namespace Game.Util;

/// <summary>What the game asks of the platform, and short ways to fill controls.</summary>
public static class RichPlatform
{
    /// <summary>Nobody waits longer for the advertising number.</summary>
    public static readonly TimeSpan IdfaDelay = TimeSpan.FromSeconds(4);

    public static bool IsAnyEditor => Device.Platform == DevicePlatform.Editor;
    public static bool IsAndroid => Device.Platform == DevicePlatform.Android;
    public static bool IsApple => Device.Platform == DevicePlatform.Apple;

    /// <summary>Phones save their battery where smooth pictures are not needed.</summary>
    public static void UnlockFps(bool unlock)
    {
        if (IsAndroid || IsApple) Display.FrameRate = unlock ? 60 : 30;
    }

    /// <summary>See-through black for a text that is no colour.</summary>
    public static Color TryParseColor(string? text) => Color.Parse(text);

    public static string GetSelected(this DropDown list) => list.Options[list.Selected];

    public static void SetValue(this DropDown list, int index)
    {
        if (index < list.Options.Count) list.Selected = index;
    }

    public static void SetValue(this DropDown list, string text)
    {
        var index = list.Options.FindIndex(option => option == text);
        if (index >= 0) list.Selected = index;
    }

    public static void SetString(this Label label, string text) => label.Text = text;

    /// <summary>Writes on a button or toggle.</summary>
    public static void SetText(this Button button, string text)
    {
        if (button.Label is { } label) label.Text = text;
    }

    /// <summary>A locked toggle is off and shows its lock; unlocking does not switch it on.</summary>
    public static void IsLock(this Toggle toggle, bool isLocked)
    {
        if (isLocked) toggle.IsOn = false;
        if (toggle.Find("LockIcon") is { } icon) icon.Active = isLocked;
    }

    /// <summary>Nothing when the owner wants no tracking; empty when the platform does not answer in time.</summary>
    public static async Task<string?> FetchAdIdAsync()
    {
        if (IsAnyEditor) return RichRandom.Str(12);
        var asked = AdvertisingId.Request();
        if (!await Wait.Until(() => asked.IsCompleted, IdfaDelay.TotalSeconds))
        {
            asked.Forget();
            return "";
        }
        var answer = await asked;
        return answer.IsTracked ? answer.Id : null;
    }
}
