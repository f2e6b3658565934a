/*
 * Walks through what a new player meets, in order: character creation, the promotion pages and the
 * first-play panel. The menu picks the screen by itself from the stored tutorial marks and a
 * remote flag, so BeforeMenu must set them before the menu opens. Show is left for steps within a
 * screen, such as choosing an outfit or turning to a later page.
 */
using Game.Loadout;
using Game.Storage;
using Game.Tutorial;

namespace Workbench.Gallery;

public class CreationPage : MenuPage
{
    public override string About => "character creation, the first screen of a new player";

    /// <summary>
    /// This alone leads to the screen: the player is not seasoned, and no tutorial mark is set.
    /// </summary>
    protected override bool IsNewcomer => true;
}

public sealed class CreationNamePage : CreationPage
{
    public override string About => "the same with an outfit chosen and the name being edited";

    protected override void Show()
    {
        // Pick finds the tab by the text before the first dash, so a name must keep that form.
        foreach (var skin in (string[])["Head-Head7a:Head7$null:null", "Backpack-BackpackGuitar:Backpack1", SkinsManager.DefaultLegs])
            OutfitPage.Pick(skin);
        Find<CharacterCreationBehaviour>().EditNameButton.Click();
    }
}

public class FirstPlayPage : MenuPage
{
    public override string About => "the panel between the scripted battle and the first real match";

    protected override bool IsNewcomer => true;

    protected override void BeforeMenu()
    {
        var tutorial = PrefsStorage.Instance.Tutorial;
        // With both marks set, the menu takes creation and the scripted battle as done and goes on
        // to what follows them.
        tutorial.CharacterCreated = tutorial.GameTutorialShowed = true;
    }
}

public class OnboardMapsPage : FirstPlayPage
{
    public override string About => "the first promotion page, which a remote flag puts before the first-play panel";

    /// <summary>
    /// The map page gets 10 seconds before its picture, the others 2.
    /// </summary>
    public override double SecondsBeforeScreenshot => Type == OnboardScreenType.ScreenMap ? 10 : 2;

    protected virtual OnboardScreenType Type => OnboardScreenType.ScreenMap;

    protected override void BeforeMenu()
    {
        // The base's marks are still needed: the flag puts pages before the first-play panel but
        // does not skip creation.
        base.BeforeMenu();
        Sandbox.SetRemote("ab_onboardAfterTutorial", "true");
    }

    protected override void Show()
    {
        // Turns forward until the wanted type is on show, with no turn if it already is. Type must
        // therefore be that of the current page or a later one.
        var pager = Find<OnboardPagesBehaviour>();
        while (pager.Pages[pager.CurrentPageId].Type != Type) pager.ShowNextPage();
    }
}

public sealed class OnboardWeaponsPage : OnboardMapsPage
{
    public override string About => "the second promotion page";

    protected override OnboardScreenType Type => OnboardScreenType.ScreenWeapons;
}

public sealed class OnboardSkinsPage : OnboardMapsPage
{
    public override string About => "the third promotion page";

    protected override OnboardScreenType Type => OnboardScreenType.ScreenCustomize;
}

public sealed class OnboardBoosterPage : OnboardMapsPage
{
    public override string About => "the last promotion page, which offers the booster";

    protected override OnboardScreenType Type => OnboardScreenType.ScreenSubscription;
}
