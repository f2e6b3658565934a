using Game.Backend;
using Game.Content.Town;
using Game.Menu;
using Game.Ui;

namespace Game.Tutorial;

/// <summary>The screens that lead a new player to the first match, and the component that opens them in turn.</summary>
public static class OnboardView
{
    /// <summary>As high as the window, with offsets that count from its middle.</summary>
    internal static readonly Anchor Upright = new(new(0.5f, 0), new(0.5f, 1), new(0.5f, 0.5f));

    public static void AddTo(MenuFrame menu)
    {
        var tutorialMenu = menu.Find<TutorialMenuBehaviour>();
        menu.Services.Add(new OnboardRootBehaviour
        {
            PagesBehaviour = OnboardPagesView.Build(menu), CharacterCreation = CharacterCreationView.Build(menu),
            FirstPlayLayout = FirstPlayView.Build(menu), TutorialMenuV1 = tutorialMenu, TutorialMenuV2 = tutorialMenu,
        });
        if (MetaManager.Instance.MetaPlayer.GameCount == 0) menu.PreparePictures(TownPictures.SoftFocus, TownPictures.Camp);
    }

    /// <summary>Adds a screen that only its own buttons leave. The header is hidden with it, since the purse leads to the shop.</summary>
    internal static UiNavogationItemBehaviour AddScreen(MenuFrame menu, Element screen)
    {
        var item = menu.AddScreen(screen, new UiNavogationItemBehaviour { Parent = menu.Navigation, HideBackButton = true });
        menu.Header.Add(new EnabledDependsOfNavigationItemBehaviour(activeWhenOpen: false, item));
        return item;
    }
}
