using Game.Ui;

namespace Game.Battle.Hud;

/// <summary>A reward's number: it fades in as "0" and, after a pause, counts up.</summary>
public sealed class RecountingTextBehaviour : ViewBehaviour
{
    /// <summary>The opacity gained in a second.</summary>
    public const float AppearanceSpeed = 5;

    /// <summary>The seconds between the end of the fade-in and the start of the counting.</summary>
    public const float CountingSpeed = 3;

    public required Label Text { get; init; }

    /// <summary>Pops when the counting ends.</summary>
    public required Image Icon { get; init; }

    /// <summary>The task ends when the counting does.</summary>
    public async Task Initialize(long value)
    {
        while (Text.Opacity < 1)
        {
            await Wait.NextFrame();
            Text.Opacity += Clock.Delta * AppearanceSpeed;
        }
        var sign = value > 0 ? "+" : "";
        await DynamicRecounting.Recounting(
            Text, int.CreateSaturating(value), format: number => sign + Strings.GetFormatedNumber(number), delaySeconds: CountingSpeed);
        if (value > 0) Style.Pop(Icon, 0.3f);
    }

    protected override void Created()
    {
        Text.Text = "0";
        Text.Opacity = 0;
    }
}
