/*
 * Taps twice, presses Escape and resizes the window on the consent, the connection popup and the
 * menu, to check that the start gets through it. The version check hangs up until the interceptor
 * is removed, so the first "Retry" must bring the popup back and the second leads to the menu.
 */
using GameEngine;

namespace Tests.Tour;

/// <summary>A player who is in a hurry, and whose window and connection do not keep still.</summary>
public class RoughTour : TourTest
{
    static void Press(KeyCode key)
    {
        var keys = new ScriptedKeyboard();
        Keyboard.Device = keys;
        keys.Tap(key);
    }

    static void PhotographInAnySize(string name, double after)
    {
        // 1280 by 720 comes last, so the steps that follow run in the usual size.
        foreach (var (width, height) in new[] { (200, 100), (3440, 1440), (1280, 720) })
        {
            GameWindow.Open("", width, height);
            WaitFor(() => (Screen.Width, Screen.Height) == (width, height));
            Screenshot($"rough-{width}-{name}", after);
        }
    }

    void DoubleTap(string text)
    {
        var button = Button(text);
        Pass(0.3);
        // Worked out once, before the first tap, as that tap may already take the button away.
        var place = button.ToScreen(button.Center);
        Views.Pointer.Tap(place);
        Views.Pointer.Tap(place);
    }

    [Fact]
    public void Hurry_and_windows_of_any_size_break_nothing()
    {
        Begin();
        Answer("/settings/check_version", HangUp);
        Button("ACCEPT");
        Press(KeyCode.Escape);
        PhotographInAnySize("consent", after: 0.1);
        DoubleTap("ACCEPT");
        WaitFor(() => Popup != null);
        Press(KeyCode.Escape);
        Assert.NotNull(Popup);
        PhotographInAnySize("popup", after: 0.1);
        DoubleTap("Retry");
        WaitFor(() => Popup != null);
        Backend.Interceptor = null;
        DoubleTap("Retry");
        WaitFor(() => IsMenu);
        Errors.Clear();
        PhotographInAnySize("menu", after: 0.2);
    }
}
