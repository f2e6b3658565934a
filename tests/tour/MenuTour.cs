/*
 * Walks a player whose onboarding is skipped through the menu's screens and photographs them.
 * Visit runs an opening action, waits until the hub town is no longer the current item, takes the
 * picture and goes back, so the next visit starts from the hub again.
 */
using Game.Ui;
using GameEngine;

namespace Tests.Tour;

public class MenuTour : TourTest
{
    static RootMenuNavigationBehaviour Menu => RootMenuNavigationBehaviour.Instance!;

    [Fact]
    public void A_new_player_looks_into_every_screen()
    {
        Begin();
        Views.Tap(Button("ACCEPT"));
        WaitFor(() => IsMenu);
        Screenshot("menu-town", after: 1.5);

        foreach (var name in (string[])["Store", "Profile", "Friends", "Leaderboard", "Olympiad", "Level", "Settings"])
            Visit(name, () => Views.Tap(Button(name)));
        foreach (var building in Scenes.FindComponent<Game.Menu.HubTownBehaviour>()!.NavigateBuildBehaviours)
            Visit(building.Object.Name, building.OnClick);
        Visit("Pass", Menu.BattlePassItem!.OpenSeason);
        Visit("Tasks", Menu.BattlePassItem.OpenTasks);
    }

    static void Visit(string name, Action open)
    {
        open();
        WaitFor(() => Menu.CurrentItem != Menu.HubTownItem);
        Screenshot($"menu-{name.ToLowerInvariant().Replace(' ', '-')}");
        // The condition itself presses Escape, about every 0.2 seconds, so a press that comes too
        // early is followed by another.
        WaitFor(() =>
        {
            Views.Keys.Tap(KeyCode.Escape);
            Pass(0.2);
            return Menu.CurrentItem == Menu.HubTownItem;
        });
    }
}
