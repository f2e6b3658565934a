/*
 * Pages through the how-to-play panel by buttons and arrow keys, and checks how closing it is
 * reported. Shown reads the title and the GOT IT button, and on the way asserts that the page
 * objects agree with the title.
 */
using Game.Tutorial;
using GameEngine;
using Workbench.Gallery;

namespace Tests.Tutorial;

public class HowToPlayTests : MenuTest
{
    static TutorialNavigationBehaviour Item => Find<TutorialNavigationBehaviour>();

    static (string Title, bool OffersGotIt) Shown
    {
        get
        {
            var pages = Find<GamePagesTutorialBehaviour>();
            // Fails unless exactly one page is active, which catches a page left behind by a quick
            // change.
            Assert.Equal(pages.SubTitleText.Text, Assert.Single(pages.PageObjects, page => page.Active).Name);
            return (pages.SubTitleText.Text, pages.GotItButton.Active);
        }
    }

    [Fact]
    public void The_pages_wrap_and_got_it_stays_from_the_last_page_until_they_open_again()
    {
        Open(new HowToPlayPage());
        Assert.Equal(("Controls", false), Shown);
        Tap("Next page");
        Assert.Equal(("Loot", false), Shown);
        Views.Tap("Next page");
        Tap("Previous page"); // back to a page that still fades out
        Assert.Equal(("Loot", false), Shown);
        // From Loot, the first Left leads to Controls and the second wraps round to Shooting, the
        // last page.
        Press(KeyCode.Left);
        Press(KeyCode.Left);
        Assert.Equal(("Shooting", true), Shown);
        Press(KeyCode.Right);
        Assert.Equal(("Controls", true), Shown);

        Tap("Next page");
        Tap("GOT IT");
        Assert.False(Item.IsOpen);
        // Opening again must return to the first page and withdraw the button earned before.
        Item.ShowTutorial();
        Settle();
        Assert.Equal(("Controls", false), Shown);
    }

    [Theory]
    [InlineData(true, "closed, completed")]
    [InlineData(false, "completed")]
    public void The_stream_emits_only_when_a_button_closes_the_pages(bool byButton, string expected)
    {
        Open(new HowToPlayPage());
        List<string> heard = [];
        Item.ShowTutorial().Subscribe(_ => heard.Add("closed"), () => heard.Add("completed"));
        Settle();
        // A button emits a value and then completes; navigating back completes without a value.
        if (byButton) Tap("Close");
        else Menu.NavigateBack();
        Assert.Equal(expected, string.Join(", ", heard));
    }
}
