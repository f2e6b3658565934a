using System.Numerics;
using Game.Menu;
using Game.Ui;

namespace Game.Progression;

/// <summary>The thimble game's shuffle: the cups gather in the middle of their row, whirl about each other, and go back.</summary>
public sealed class DailyBonusAnimationBehaviour : Component
{
    /// <summary>Seconds of one move.</summary>
    public const float AnimateTime = 0.4f;

    const float WhirlSeconds = 0.5f, WhirlTurns = 1.5f, WhirlWidth = 240, WhirlDepth = 36;

    /// <summary>Shuffles the cups, and completes when each is back where it stands now.</summary>
    public async Task SetBasePosition(IReadOnlyList<Element> cells)
    {
        var cellPositions = cells.Select(cell => cell.AnchoredPosition).ToArray();
        MenuSound.Play(Sound.FadeIn);
        await Move(AnimateTime, (i, t) => cellPositions[i] * (1 - t));
        await Move(WhirlSeconds, (i, t) =>
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * (t * WhirlTurns + (float)i / cells.Count));
            return new Vector2(sin * WhirlWidth, cos * WhirlDepth) * MathF.Sin(t * MathF.PI);
        });
        MenuSound.Play(Sound.FadeOut);
        await Move(AnimateTime, (i, t) => cellPositions[i] * t);

        Task Move(float seconds, Func<int, float, Vector2> positionAt)
        {
            var start = Clock.Seconds;
            return Wait.Until(() =>
            {
                var share = (float)Math.Min(1, (Clock.Seconds - start) / seconds);
                for (var i = 0; i < cells.Count; i++) cells[i].AnchoredPosition = positionAt(i, share);
                return share == 1;
            });
        }
    }
}
