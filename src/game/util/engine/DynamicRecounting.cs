using Game.Shell;
using Game.Ui;

namespace Game.Util;

/// <summary>Lets the number of a label run up or down to a new value.</summary>
public static class DynamicRecounting
{
    /// <summary>Seconds between two steps.</summary>
    public const double SpeedRecount = 0.05;

    /// <summary>The label keeps its text until the first step; a number that does not change writes nothing.</summary>
    public static async Task Recounting(Label? text, int end, int start = 0, TimeSpan duration = default, Func<int, string>? format = null,
        float delaySeconds = 0, bool withSound = false)
    {
        if (text == null) await Wait.NextFrame();
        format ??= static number => Strings.GetFormatedNumber(number);
        var seconds = duration == TimeSpan.Zero ? 1 : duration.TotalSeconds;
        var step = (end - start) / (seconds / SpeedRecount);
        var value = (double)start;
        if (delaySeconds > 0) await Wait.Seconds(delaySeconds);
        while (RichNumber.ToInt(value) != end && text.Exists())
        {
            value += step;
            if (withSound) SoundsManagerBehaviour.PlaySound(SceneType.Hive, Sound.Count);
            if (step > 0 ? value > end : value < end) value = end;
            text.Text = format(RichNumber.ToInt(value));
            await Wait.Seconds(SpeedRecount);
        }
    }
}
