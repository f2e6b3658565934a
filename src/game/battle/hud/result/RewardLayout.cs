/*
 * Fills the reward panel and times its counters. Render shows the panel, chooses between rating
 * and Olympiad texts, then starts the first wave and waits for the season points before it starts
 * the second. Each RecountingTextBehaviour runs its own fade, delay and count.
 */
using Game.Backend;
using Game.Battle.Core;
using Game.Battle.Server;
using Game.Content;
using Game.Shop;
using Game.Ui;

namespace Game.Battle.Hud;

/// <summary>The rewards of a match, counted up in two waves: the currencies and season points, then experience, boxes and rating.</summary>
public sealed class RewardLayout : ViewBehaviour
{
    const int PauseBetweenMs = 700, PauseAfterMs = 500;

    public required RecountingTextBehaviour HardText { get; init; }
    public required RecountingTextBehaviour SoftText { get; init; }
    public required RecountingTextBehaviour BattlePointText { get; init; }
    public required RecountingTextBehaviour ExpText { get; init; }
    public required RecountingTextBehaviour BoxesText { get; init; }
    public required RecountingTextBehaviour RatingCountText { get; init; }
    public required Label RatingTitleText { get; init; }
    public required Label RatingText { get; init; }

    /// <summary>The task ends shortly after the second wave has started.</summary>
    public async Task Render(PlayerGameResult result)
    {
        View.Active = true;
        var hasRating = HiveMemory.Hive.HasRating();
        RatingCountText.Icon.Sprite = hasRating ? Pictures.Rating : Pictures.OlympiadPoints;
        RatingTitleText.Text = GetString(hasRating ? "Rating" : "Olympiad").ToUpper();
        RatingText.Text = hasRating
            ? $"{GetString("Rating").ToUpper()}: {result.RatingResult}"
            : $"{GetString("Points").ToUpper()}: {result.OlympiadResult}";

        // A null amount hides the whole tile, whereas zero is still shown and counted.
        if (result.Hard is { } hard) HardText.Initialize(Currency.Hard.Shown(hard)).Forget();
        else HardText.View.Active = false;
        SoftText.Initialize(Currency.Soft.Shown(result.Soft)).Forget();
        // Of this wave just the season points are awaited, so they set the pace: the second wave
        // starts 700 ms after their count ends.
        await BattlePointText.Initialize(result.SeasonPoints);
        await Wait.Ms(PauseBetweenMs);

        // None of these is awaited. The fade and the three-second delay outlast the final 500 ms,
        // so the numbers still read "0" when the returned task ends.
        ExpText.Initialize(result.Exp).Forget();
        BoxesText.Initialize(result.Honor).Forget();
        RatingCountText.Initialize(hasRating ? result.Rating : result.OlympiadPoints).Forget();
        await Wait.Ms(PauseAfterMs);
    }
}
