using Game.Backend;
using Game.Content;
using Game.Content.Town;
using Game.Menu;
using Game.Storage;
using Game.Ui;

namespace Game.Tutorial;

/// <summary>The screens that lead a new player to the first match, and the component that opens them in turn.</summary>
public static class OnboardView
{
    /// <summary>Creation and the first-play panel both have a figure on the left and a panel of this size on the right.</summary>
    internal const float PanelWidth = 940, PanelHeight = 1008;

    internal const float PanelX = (MenuScreen.BodyWidth - PanelWidth) / 2, FigureX = -PanelWidth / 2 - 18;

    public static void AddTo(MenuFrame menu)
    {
        var curtain = new Backdrop("Curtain");
        menu.Overlay.Children.Add(curtain);
        menu.Services.Add(new OnboardRootBehaviour
        {
            PagesBehaviour = OnboardPagesView.Build(menu), CharacterCreation = CharacterCreationView.Build(menu),
            FirstPlayLayout = FirstPlayView.Build(menu), TutorialMenu = menu.Find<TutorialMenuBehaviour>(), Curtain = curtain,
        });
        if (MetaManager.Instance.MetaPlayer.GameCount > 0) return;
        // Ahead of the menu's other pictures, which are needed only later.
        Sprite.PrepareInBackground(
            PrefsStorage.Instance.Tutorial.CharacterCreated ? [TownPictures.Camp] : [TownPictures.SoftFocus, FigurePictures.Mentor]);
    }

    /// <summary>Adds a screen that only its own buttons leave. The header is hidden with it.</summary>
    internal static UiNavogationItemBehaviour AddScreen(MenuFrame menu, Element screen)
    {
        var item = menu.AddScreen(
            screen, new UiNavogationItemBehaviour { Parent = menu.Navigation, HideBackButton = true, OpensSilently = true });
        menu.Header.Add(new EnabledDependsOfNavigationItemBehaviour(activeWhenOpen: false, item));
        return item;
    }
}
