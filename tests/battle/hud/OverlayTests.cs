/*
 * Drives the overlay of the connecting page through a lost, failed and restored connection, with
 * the game loop as its clock. LoseConnection opens the page and starts the countdown, and its
 * callback counts in quits. The tests then read the visible texts and the active scene.
 */
using Game.Battle.Hud;
using Game.Shell;
using Game.Ui;
using GameEngine;
using Workbench.Gallery;

namespace Tests.Battle.Hud;

public class OverlayTests : EngineTest
{
    const string Restoring = "CONNECTION LOST. RESTORING SESSION....";

    int quits;

    OverlayLayoutBehaviour LoseConnection()
    {
        var page = new ConnectingPage();
        page.Open(Scene);
        page.Overlay.OpenConnectionLostScreen("Reconnecting", "Timeout", () => quits++);
        return page.Overlay;
    }

    [Fact]
    public void A_lost_connection_offers_to_quit_after_twenty_seconds()
    {
        // Quitting switches to this scene, so it has to be registered beforehand.
        Scenes.Register("Menu", _ => [1]);
        var overlay = LoseConnection();
        Assert.NotEqual(overlay.CraftTutorialObject.Active, overlay.ControlsTutorialObject.Active);
        // 19.8 s and the 0.3 s below put the two checks on either side of the twenty seconds.
        GameLoop.Run(19.8, 0.1);
        Assert.Contains(Restoring, Views.Texts);
        Assert.Null(Views.TryFind("QUIT"));

        GameLoop.Run(0.3);
        Assert.DoesNotContain(Restoring, Views.Texts);
        Views.Tap("QUIT");
        GameLoop.Run(0.5);
        Assert.Equal((1, SceneType.Menu), (quits, SceneFactory.ActiveType));
    }

    [Fact]
    public void An_error_is_red_and_replaces_the_reconnecting_with_its_quit_action()
    {
        Scenes.Register("Menu", _ => [1]);
        var overlay = LoseConnection();
        overlay.RenderText("Connection Error", "Refused", isError: true);
        Assert.Equal(Style.Red, overlay.MessageText.Color);
        Assert.DoesNotContain(Restoring, Views.Texts);
        GameLoop.Run(0.4);
        Views.Keys.Tap(KeyCode.Enter);
        GameLoop.Run(0.5);
        // The error brings its own way to the menu, so the callback given for the lost connection
        // is not called.
        Assert.Equal((0, SceneType.Menu), (quits, SceneFactory.ActiveType));
    }

    [Fact]
    public void A_restored_connection_leaves_no_countdown_behind()
    {
        var overlay = LoseConnection();
        GameLoop.Run(15, 0.25);
        overlay.CloseConnectionLostScreen();
        Assert.Empty(Views.Texts);

        // The overlay is shown again and runs on to 25 s in total, so a countdown that had
        // survived the closing would pass its twenty seconds and be seen.
        overlay.View.Active = true;
        overlay.RenderText("Connecting...", "", isError: false);
        GameLoop.Run(10, 0.25);
        Assert.Null(Views.TryFind("QUIT"));
        Assert.DoesNotContain(Restoring, Views.Texts);
    }
}
