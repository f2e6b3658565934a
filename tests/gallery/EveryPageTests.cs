using Game.I18n;
using GameEngine;
using Workbench.Gallery;

namespace Tests.Gallery;

/// <summary>A screen is checked by having a gallery page: it logs no error, and its texts fit in every language and window shape.</summary>
public class EveryPageTests : EngineTest
{
    const double Frame = 0.2, PopInSeconds = 0.6;

    public static TheoryData<string> Pages => new(GalleryPage.All().Select(page => page.Name));

    [Theory, MemberData(nameof(Pages))]
    public void The_page_opens_and_its_texts_fit(string name)
    {
        foreach (var language in Views.Languages)
        {
            var page = Open(name, language);
            if (!page.IsScreen) return;
            GameLoop.Step(0);
            if (Views.Shown<Label>().Any(Views.IsTooSmall)) GameLoop.Run(PopInSeconds, Frame); // it may just be popping in
            foreach (var (width, height) in Views.WindowShapes)
            {
                Screen.Resize(width, height);
                GameLoop.Step(0);
                Views.AssertTextsFit(language);
            }
        }
    }

    static GalleryPage Open(string name, string language)
    {
        GameLoop.Reset(Start);
        Device.Language = language;
        Messages.Initialize(Locale.CurrentCultureInfo);
        var page = GalleryPage.All().Single(page => page.Name == name);
        page.Prepare();
        page.Open(Scenes.Create(name));
        GameLoop.Run(page.SecondsBeforeScreenshot, Frame);
        (page as IDisposable)?.Dispose();
        return page;
    }
}
