using System.Reactive;
using System.Reactive.Subjects;
using Game.Menu;
using Game.Ui;

namespace Game.Tutorial;

/// <summary>The promotion pages: up to three features, and a last page whose buttons all close the screen.</summary>
public sealed class OnboardPagesBehaviour : PageControlBehaviour<OnboardPageBehaviour>
{
    Subject<Unit>? closeSubject;

    public required UiNavogationItemBehaviour NavigationItem { get; init; }

    /// <summary>Opens the first page. The stream reports when the pages are closed.</summary>
    public IObservable<Unit> OpenOnboard()
    {
        closeSubject = new();
        NavigationItem.Open();
        Pages[0].Object.Active = true;
        return closeSubject;
    }

    public void CloseOnboard()
    {
        NavigationItem.Close();
        closeSubject?.OnNext(Unit.Default);
    }

    protected override void Started()
    {
        InitText();
        InitButtons();
    }

    void InitText()
    {
        string[] texts = [GetString("New maps every month"), GetString("Huge weapons collection"), GetString("150+ skins ")];
        foreach (var (page, text) in Pages.SkipLast(1).Zip(texts)) page.InitText(text.ToUpper(), GetString("Continue").ToUpper());
    }

    void InitButtons()
    {
        foreach (var button in Pages.SkipLast(1).SelectMany(page => page.Buttons)) button.Clicked.Listen(this, _ => ShowNextPage());
        foreach (var button in Pages[^1].Buttons) button.Clicked.Listen(this, _ => CloseOnboard());
    }
}
