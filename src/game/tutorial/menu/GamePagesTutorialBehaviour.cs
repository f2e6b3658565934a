/*
 * Shows one page at a time and turns them in a ring. Created wires the arrows and makes one dot
 * per page, and Enabled starts again at page 0 without the got-it button. Both Enabled and Turn go
 * through ShowPage, which keeps title, dots, analytics event and page fades in step with
 * currentPageId.
 */
using Game.Backend;
using Game.Menu;
using Game.Ui;

namespace Game.Tutorial;

/// <summary>Turns the four how-to-play pages. The got-it button comes once the last page has been seen.</summary>
public sealed class GamePagesTutorialBehaviour : Component
{
    const float HideSeconds = 0.25f;

    /// <summary>
    /// Indexed by page id, like pageTitleStrings, so both must follow the order of PageObjects; a
    /// fifth page would run past their ends.
    /// </summary>
    static readonly string[] pageAnalytic =
    [
        Analytics.Views.CoreTutorialStep1, Analytics.Views.CoreTutorialStep2, Analytics.Views.CoreTutorialStep3,
        Analytics.Views.CoreTutorialStep4,
    ];

    readonly string[] pageTitleStrings = [GetString("Controls"), GetString("Loot"), GetString("Craft"), GetString("Shooting")];
    readonly List<PageIndicatorBehaviour> dotsObjects = [];
    readonly Dictionary<Element, Tween> fades = [];
    int currentPageId;

    public required Label SubTitleText { get; init; }
    public required IReadOnlyList<Element> PageObjects { get; init; }
    public required Element DotsParent { get; init; }
    public required Button GotItButton { get; init; }
    public required Button PrevButton { get; init; }
    public required Button NextButton { get; init; }

    protected override void Created()
    {
        PrevButton.Clicked.Listen(this, _ => Turn(-1));
        NextButton.Clicked.Listen(this, _ => Turn(1));
        dotsObjects.AddRange(PageObjects.Select(_ => PageIndicatorBehaviour.Build()));
        foreach (var dot in dotsObjects) DotsParent.Children.Add(dot.Object);
    }

    protected override void Enabled()
    {
        GotItButton.Active = false;
        ShowPage(0);
    }

    void Turn(int by)
    {
        MenuSound.Click();
        // Adding the count keeps the remainder from going negative: back from page 0 of 4 gives (0
        // - 1 + 4) % 4 = 3.
        ShowPage((currentPageId + by + PageObjects.Count) % PageObjects.Count);
        // Going back from page 0 also lands on the last page, so one click can be enough to bring
        // the button.
        if (currentPageId == PageObjects.Count - 1) GotItButton.Active = true;
    }

    void ShowPage(int id)
    {
        currentPageId = id;
        AnalyticsWrapper.Event(pageAnalytic[id]);
        SubTitleText.Text = pageTitleStrings[id];
        foreach (var (index, page) in PageObjects.Index())
        {
            dotsObjects[index].SetActive(index == id);
            // A page that comes back while it fades out must not be deactivated.
            fades.GetValueOrDefault(page)?.Kill();
            if (index == id) fades[page] = page.FadeIn(HideSeconds);
            else if (page.Active) fades[page] = page.FadeTo(0, HideSeconds).Then(() => page.Active = false);
        }
    }
}
