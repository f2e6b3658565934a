/*
 * Gallery pages for the rating board, the olympiad board and the olympiad's prize popup; the
 * olympiad page also saves a week's results and marks its promotion as shown.
 */
using Game.Progression;
using Game.Storage;
using GameEngine;
using LocalBackend.People;
using LocalBackend.Store;

namespace Workbench.Gallery;

public sealed class RatingPage : MenuPage
{
    public override string About => "the rating board, with the player far below its top";

    protected override void Show() => Menu.LeaderboardItem!.Open();
}

public sealed class OlympiadPage : MenuPage
{
    public override string About => "the current olympiad, in which the player has won a few matches";

    /// <summary>
    /// The record is filed under the number of the week that holds the current time; under another
    /// number it would not belong to the current olympiad.
    /// </summary>
    private protected override void Arrange(SavedPlayer saved) =>
        saved.Weeks[Week.At(Clock.UnixMilliseconds).Number] = new() { IsInOlympiad = true, Plays = 12, Wins = 5, OlympiadPoints = 40 };

    protected override void BeforeMenu() => PrefsStorage.Instance.Promotions.OlympiadShowed = true;

    protected override void Show() => Menu.OlympiadItem!.Open();
}

public sealed class OlympiadFinishPage : MenuPage
{
    public override string About => "the prizes for the first place in an olympiad";

    protected override void Show()
    {
        var popup = Find<OlympiadFinishLayout>();
        // Prizes[0] is the first place; Initialize fills the popup before Open shows it.
        popup.Initialize(SampleMatches.Definitions.Olympiad.Prizes[0].Rewards!, new());
        popup.Open();
    }
}
