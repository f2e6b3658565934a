/*
 * Gallery pages that show the menu's first view and open nothing further; they differ only in the
 * level, the saved player, a remote value and the wait before the screenshot.
 */
using LocalBackend.Store;

namespace Workbench.Gallery;

public sealed class HomePage : MenuPage
{
    public override string About => "the menu as it starts; every screen can be reached from here";
}

public sealed class NewcomerTownPage : MenuPage
{
    public override string About => "the hub town before the first match: no promotions yet, and the monument shows the experience";

    protected override int Level => 1;

    private protected override void Arrange(SavedPlayer saved)
    {
        // No games played is what makes this a player before his first match.
        saved.Player.GameCount = 0;
        saved.Player.Experience = 5;
    }
}

public sealed class ClassicPage : MenuPage
{
    public override string About => "the classic first view, in place of the hub town";

    public override double SecondsBeforeScreenshot => 3.5;

    protected override void BeforeMenu() => Sandbox.SetRemote("ab_newMenuEnabled", "false");
}
