/*
 * Eases the visible bar towards the slider that start-up code writes, and moves to the next tip
 * whenever it is enabled.
 */
using Game.Ui;

namespace Game.Shell;

/// <summary>Smooths the loading bar's progress, and shows a different tip each time.</summary>
sealed class LoadingView(Bar bar, Slider progress, params Element[] tips) : Component
{
    const float Speed = 9;

    int shown;

    protected override void Enabled()
    {
        for (var i = 0; i < tips.Length; i++) tips[i].Active = i == shown;
        shown = (shown + 1) % tips.Length;
        bar.Value = 0;
    }

    protected override void Update()
    {
        // A delta of 0.05 closes 45% of the gap; the cap at 1 prevents overshooting after a long
        // frame.
        var left = progress.Value - bar.Value;
        bar.Value = MathF.Abs(left) < 0.002f ? progress.Value : bar.Value + left * Math.Min(1, Clock.Delta * Speed);
    }
}
