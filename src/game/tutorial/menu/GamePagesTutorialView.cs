/*
 * Builds the popup's shell at once and its pager on the first showing. AddTo registers the title
 * and the got-it caption with the menu's texts, adds the screen to the menu and returns its
 * navigation. Pager lays out subtitle, pages, dots and arrows, then attaches the
 * GamePagesTutorialBehaviour that turns the pages.
 */
using Game.Menu;
using Game.Ui;

namespace Game.Tutorial;

/// <summary>The popup of the how-to-play pages. Its contents are built when it first opens.</summary>
public static class GamePagesTutorialView
{
    const float FooterHeight = 116;

    public static TutorialNavigationBehaviour AddTo(MenuFrame menu)
    {
        var popup = new MenuPopup("How to play", new(1720, 960));
        // Made here and not in Pager, because the navigation takes it as a close button before the
        // pager exists; Pager only passes it on to the behaviour that shows and hides it.
        var gotIt = new PlateButton("Got it", Style.Main) { Anchor = Anchor.BottomRight, Size = new(360, 88), FontSize = 40 };
        gotIt.Add(new KeyClick(GameAction.Confirm));
        menu.Texts.TutorialTitleText = popup.Title;
        menu.Texts.GotItText = gotIt.ShowCaption();
        popup.Body.Children.Add(gotIt);
        popup.WhenFirstShown(() => popup.Body.Children.Add(Pager(HowToPlayPages.Build(menu.Texts), gotIt)));
        return menu.AddScreen(popup,
            new TutorialNavigationBehaviour { Parent = menu.Navigation, IsPopup = true, CloseButtons = { popup.CloseButton, gotIt } });
    }

    static Element Pager(Element[] pages, Button gotIt)
    {
        var subTitle = new Heading("Subtitle")
        {
            Anchor = Anchor.TopEdge, Height = 52, Align = Align.Middle, FontSize = 42, Color = Style.Gold, IsUpper = true,
        };
        // Leaves 116 free below for the dots and arrows, and 72 above, of which the subtitle takes
        // 52.
        var sheet = new Element("Pages") { Anchor = Anchor.Fill, OffsetMin = new(0, FooterHeight), OffsetMax = new(0, -72) };
        foreach (var page in pages) sheet.Children.Add(page);
        var dots = new Row("Dots") { Anchor = Anchor.Bottom, Size = new(220, 88), Gap = 22, Align = Align.Middle };
        PlateButton previous = Arrow("Previous page", -1, GameAction.MoveLeft), next = Arrow("Next page", 1, GameAction.MoveRight);
        var pager = new Element("Pager") { Anchor = Anchor.Fill, Children = { subTitle, sheet, dots, previous, next } };
        pager.Add(new GamePagesTutorialBehaviour
        {
            SubTitleText = subTitle, PageObjects = pages, DotsParent = dots, GotItButton = gotIt, PrevButton = previous, NextButton = next,
        });
        return pager;
    }

    /// <summary>
    /// The side sets both place and direction: -1 puts the button at X = -190 with its icon at -90
    /// degrees, 1 mirrors both.
    /// </summary>
    static PlateButton Arrow(string name, int side, GameAction key)
    {
        var button = new PlateButton(name)
        {
            Anchor = Anchor.Bottom, X = side * 190, Size = new(132, 88),
            Face = { Children = { new IconView("plain-arrow", 52) { Angle = side * 90 } } },
        };
        button.Add(new KeyClick(key));
        return button;
    }
}
