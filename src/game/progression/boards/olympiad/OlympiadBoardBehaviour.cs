/*
 * Passes the filter's rows to the list, keeps the countdown running, and opens the prizes. At
 * start it fetches the next edition, so that the prizes can be there ahead of a click. Each
 * enabling asks the root for the current finish; CountDownTo turns the answer into finishTime,
 * which ShowCountdown reads on every tick.
 */
using Game.Menu;
using Game.Storage;

namespace Game.Progression;

/// <summary>The olympiad's screen: the board, the countdown, and the way to the rules and prizes.</summary>
public sealed class OlympiadBoardBehaviour : Component
{
    (OlympiadType Type, DateTime Date) finishTime;

    public required OlympiadRootBehaviour Root { get; init; }
    public required ScrollContentBehaviour List { get; init; }
    public required OlympiadBoardFilterBehaviour Filter { get; init; }
    public required OlympiadInformationBehaviour Information { get; init; }
    public required Button PrizesButton { get; init; }
    public required Label CountdownText { get; init; }

    protected override void Created()
    {
        Filter.ItemsListener.Listen(this, rows => List.Items = rows);
        PrizesButton.Clicked.Listen(this, _ =>
        {
            // Until the prizes have arrived, a click requests them again and opens them once they
            // are there.
            if (Information.Initialized) OpenPrizes();
            else LoadPrizes(thenOpen: true).Forget();
        });
    }

    protected override void Started()
    {
        LoadPrizes(thenOpen: false).Forget();
        // Missing Promotions end the method here too, so the rules open by themselves only while
        // the flag exists and is false.
        if (PrefsStorage.Instance.Promotions is not { OlympiadShowed: false } promotions) return;
        promotions.OlympiadShowed = true;
        Information.OpenOlympiadRules();
    }

    protected override void Enabled()
    {
        Root.GetCurrentFinishTime().Listen(this, finish => CountDownTo(finish).Forget());
        Tick().Forget();
    }

    async Task LoadPrizes(bool thenOpen)
    {
        Information.Initialize((await NextEdition())?.Prizes);
        if (thenOpen && Information.Initialized) OpenPrizes();
    }

    void OpenPrizes()
    {
        MenuSound.Click();
        Information.OpenOlympiadRewards();
    }

    Task<OlympiadWrapper?> NextEdition() => Root.GetOlympiad(OlympiadType.Next).WhileBusy().EndWith(this);

    async Task CountDownTo(DateTime finish)
    {
        // A finish in the past, such as the default date after a failed request, leads to the next
        // edition. If that request fails too, finishTime keeps its old value.
        if (finish >= Clock.UtcNow) finishTime = (OlympiadType.Current, finish);
        else if (await NextEdition() is { } next) finishTime = (OlympiadType.Next, RichTime.ParseUtc(next.StartDate));
        ShowCountdown();
    }

    async Task Tick()
    {
        while (true)
        {
            ShowCountdown();
            await WaitWhileRunning.Seconds(1);
        }
    }

    void ShowCountdown()
    {
        // While finishTime is still the default, this is far below zero and the label reads
        // "Starts soon".
        var left = finishTime.Date - Clock.UtcNow;
        var word = finishTime.Type == OlympiadType.Next ? GetString("Starts") : GetString("Finishes");
        CountdownText.Text = left < TimeSpan.Zero ? GetString("Starts soon") : $"{word}: {Strings.GetFormatTimeSpan(left)}".ToUpper();
    }
}
