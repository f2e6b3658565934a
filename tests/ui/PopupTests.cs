/*
 * Checks the shared popup and the busy overlay of a scene, along with the observables built on
 * them. The constructor puts a presenter into the scene, and the static calls reach it by scene
 * type, here Menu; Hive has none and serves for the cases where nothing can be shown. Note writes
 * a stream's values, error message and completion into the shared list seen, so one assertion
 * covers both content and order. Popup finds the popup that is open at the moment and is null when
 * there is none.
 */
using System.Reactive;
using System.Reactive.Linq;
using System.Reactive.Subjects;
using Game.Backend;
using Game.Shell;
using Game.Ui;
using GameEngine;

namespace Tests.Ui;

public class PopupTests : EngineTest
{
    const SceneType Here = SceneType.Menu;

    readonly SharedUiPresenterBehaviour ui;
    readonly List<string> seen = [];

    public PopupTests()
    {
        ui = Scene.Add(SharedUiPresenterBehaviour.Build(Here)).Get<SharedUiPresenterBehaviour>()!;
    }

    PopupBehaviour? Popup => ui.Object.GetInChildren<PopupBehaviour>(alsoInactive: false);

    void Note<T>(IObservable<T> stream) =>
        stream.Subscribe(value => seen.Add($"{value}"), error => seen.Add(error.Message), () => seen.Add("end"));

    static void Ask(PopupBehaviour popup)
    {
        // Lets Dismiss close the popup; the tests that close without a button rely on it.
        popup.OutSideTapClose = true;
        popup.InitButtons("YES", "NO");
    }

    // ---- the popup itself

    [Fact]
    public void A_press_tells_the_text_once_and_frees_the_popup()
    {
        var popup = SharedUiPresenterBehaviour.CreatePopup(Here)!;
        Assert.Same(popup, SharedUiPresenterBehaviour.CreatePopup(Here)); // nobody has opened it
        Assert.Equal(("Error", "An unexpected error occurred."), (popup.TitleText, popup.BodyText));
        popup.InitButtons("A", "B");
        var sounds = Scene.Add(new SceneObject("Sounds"));
        sounds.Add(new SoundsManagerBehaviour(Here, sounds));
        Note(popup.Open());
        // An open popup is taken, so the next caller gets another one. Once pressed, it is handed
        // out again, as the last assertion shows.
        Assert.NotSame(popup, SharedUiPresenterBehaviour.CreatePopup(Here));
        popup.Press("B");
        Assert.Equal(["B", "end"], seen);
        Assert.Same(Game.Content.Sounds.Table.First(e => e.Sound == Sound.ButtonClick).Clip, sounds.Get<AudioSource>()!.Clip);
        Assert.Same(popup, SharedUiPresenterBehaviour.CreatePopup(Here));
    }

    [Theory]
    [InlineData(0, 1016), InlineData(1, 500), InlineData(2, 1016), InlineData(3, 1016)]
    public void One_button_alone_has_less_room(int count, float width)
    {
        var popup = SharedUiPresenterBehaviour.CreatePopup(Here)!;
        popup.InitButtons("X", "Y", "Z");
        // The second call replaces the three buttons instead of adding to them. With a count of 0
        // the popup must also flag itself as having no buttons.
        popup.InitButtons([.. Enumerable.Range(0, count).Select(i => $"{i}")]);
        popup.Open();
        Assert.Equal((width, count), (((Element)popup.Object.Find("Buttons")!).Width, popup.Buttons().Length));
        Assert.Equal(count == 0, popup.CurrentPopupType.HasFlag(PopupTypes.WithOutButtons));
    }

    [Fact]
    public void Closing_without_a_button_ends_the_stream_without_a_value()
    {
        Note(new MakeSurePopupObservable(Here, Ask, "YES"));
        Popup!.Dismiss();
        Assert.Equal(["end"], seen);
        Assert.Null(Popup);
    }

    [Fact]
    public void What_the_last_user_left_at_work_reacts_for_the_next()
    {
        var popup = SharedUiPresenterBehaviour.CreatePopup(Here)!;
        Ask(popup);
        popup.Open();
        // Leaves the popup in its busy state. The press below must do nothing, and the next user
        // must still get working buttons.
        popup.CurrentPopupType = PopupTypes.WithSpiner | PopupTypes.DisableButtons;
        popup.Press("YES");
        Assert.NotNull(Popup); // inert
        popup.Close();
        Note(new MakeSurePopupObservable(Here, Ask, "YES"));
        Popup!.Press("NO");
        // One "False" and one "end": the text pressed is compared with "YES", and nothing from the
        // earlier use answers as well.
        Assert.Equal(["False", "end"], seen);
    }

    // ---- streams over popups

    [Fact]
    public void A_follow_up_takes_another_popup()
    {
        // The second popup is requested from within the first one's value callback, when the first
        // is still taken, so it must be a different object. Its confirming text is "NO", hence
        // "True" for that button.
        new MakeSurePopupObservable(Here, Ask, "YES").Subscribe(_ => Note(new MakeSurePopupObservable(Here, Ask, "NO")));
        var first = Popup;
        first!.Press("YES");
        Assert.NotSame(first, Popup);
        Popup!.Press("NO");
        Assert.Equal(["True", "end"], seen);

        // Also after closing, when the first one is free again.
        new MakeSurePopupObservable(Here, Ask, "YES").Subscribe(_ => { }, () => Note(new MakeSurePopupObservable(Here, Ask, "NO")));
        Popup!.Dismiss();
        Assert.NotNull(Popup);
        Popup!.Press("YES");
        Assert.Equal(["True", "end", "False", "end"], seen);
    }

    [Fact]
    public void A_confirm_popup_runs_the_action_of_its_button()
    {
        void Open(Action? no) => PopupObservable.MakeSure(Here, popup => popup.InitButtons("YES", "NO"), "YES", () => seen.Add("yes"), no);
        Open(() => seen.Add("no"));
        Popup!.Press("NO");
        Open(() => seen.Add("no"));
        Popup!.Dismiss();
        Open(null);
        Popup!.Dismiss(); // there is no such way out
        Popup!.Press("YES");
        // The single "no" comes from the button: dismissing the second popup adds nothing. With a
        // null action, a popup is still there to press after Dismiss.
        Assert.Equal(["no", "yes"], seen);
    }

    [Fact]
    public void Where_no_popup_can_be_shown_nobody_waits_for_ever()
    {
        Note(PopupObservable.ShowError(SceneType.Hive, "a", "b", false));
        // With no popup to ask in, the retry stream drops the error and completes, so "end" is
        // logged and not "off".
        Note(new RetryPopupObservable<int, HttpException>(Observable.Throw<int>(new HttpException("off")),
            SceneType.Hive, null, null, "R"));
        // The customising callback must not run either, or "customised" would be in the list.
        PopupObservable.MakeSure(SceneType.Hive, _ => seen.Add("customised"), "a", null, null);
        Assert.Equal(["end", "end"], seen);

        Note(new MakeSurePopupObservable(Here, Ask, "YES"));
        // Unloading the scene under an open popup has to complete its stream, which adds the third
        // "end".
        Scenes.Unload(Scene);
        Assert.Equal(["end", "end", "end"], seen);
    }

    [Fact]
    public void An_error_is_shown_and_passed_on()
    {
        var source = new Subject<Unit>();
        Note(source.OnErrorRetryWithPopup<Unit, HttpException>(Here, (popup, error) => popup.InitButtons(error.Message),
            text => seen.Add("pressed " + text)));
        source.OnError(new HttpException("off"));
        Popup!.Press("off");
        Note(Observable.Throw<Unit>(new InvalidDataException("other")).OnErrorRetryWithPopup<Unit, HttpException>(Here, null, null));
        // The error reaches the subscriber before the button is pressed. An exception of another
        // type than HttpException passes straight through and opens no popup.
        Assert.Equal((null, "off,pressed off,other"), (Popup, string.Join(",", seen)));
    }

    [Fact]
    public void A_retry_keeps_the_popup_until_it_ends()
    {
        var attempts = new List<Subject<int>>();
        // Defer runs its factory for each subscription, so the length of attempts counts the tries
        // and each try can be failed or fed separately.
        var source = Observable.Defer(() =>
        {
            attempts.Add(new());
            return attempts[^1];
        });
        Note(new RetryPopupObservable<int, HttpException>(source, Here, Ask, (popup, error) => popup.BodyText = error.Message, "YES"));
        Assert.Null(Popup);
        attempts[0].OnError(new HttpException("first"));
        Assert.Equal("first", Popup!.BodyText);
        Popup.Press("YES");
        // The press subscribes again at once, while the same popup stays open with a spinner and
        // disabled buttons.
        Assert.Equal((2, PopupTypes.WithSpiner | PopupTypes.DisableButtons), (attempts.Count, Popup!.CurrentPopupType));
        attempts[1].OnError(new HttpException("second"));
        Assert.Equal(("second", PopupTypes.None), (Popup!.BodyText, Popup.CurrentPopupType));
        Popup.Press("YES");
        attempts[2].OnNext(7);
        // The first value closes the popup; completion is not awaited.
        Assert.Null(Popup);
        attempts[2].OnCompleted();
        Assert.Equal(["7", "end"], seen);
    }

    [Fact]
    public void A_retry_that_fails_at_once_asks_again()
    {
        Note(new RetryPopupObservable<int, HttpException>(Observable.Throw<int>(new HttpException("off")), Here, Ask, null, "YES"));
        // The source fails inside the press itself, so each "YES" must leave a popup that can be
        // pressed again. "NO" then ends the stream without value or error.
        for (var i = 0; i < 3; i++) Popup!.Press("YES");
        Assert.Empty(seen);
        Popup!.Press("NO");
        Assert.Equal((null, "end"), (Popup, Assert.Single(seen)));
    }

    // ---- the busy overlay

    Element Panel => (Element)ui.Object.Find("Panel")!;

    [Fact]
    public void Short_requests_never_show()
    {
        SharedUiPresenterBehaviour.ShowProcess(Here, false);
        GameLoop.Run(0.18);
        SharedUiPresenterBehaviour.HideProcess(Here);
        GameLoop.Run(1);
        Assert.False(Panel.Active);
        // A surplus call must not push the count below zero, or the next request would be
        // cancelled out and stay hidden.
        SharedUiPresenterBehaviour.HideProcess(Here); // one too many
        SharedUiPresenterBehaviour.ShowProcess(Here, false);
        GameLoop.Run(0.15);
        SharedUiPresenterBehaviour.ShowProcess(Here, false); // counted from the first
        // 0.25 s after the first request but 0.1 s after the second. Since 0.18 s was too short
        // above, the overlay shows only if the second did not restart the delay.
        GameLoop.Run(0.1);
        Assert.True(Panel.ActiveInTree);
        SharedUiPresenterBehaviour.HideProcess(Here);
        GameLoop.Run(1);
        Assert.True(Panel.ActiveInTree);
        SharedUiPresenterBehaviour.HideProcess(Here);
        GameLoop.Run(1);
        Assert.False(Panel.ActiveInTree);
    }

    [Fact]
    public void A_request_right_after_another_is_covered_too()
    {
        SharedUiPresenterBehaviour.ShowProcess(Here, false);
        GameLoop.Run(1);
        SharedUiPresenterBehaviour.HideProcess(Here);
        GameLoop.Run(0.1); // it fades
        SharedUiPresenterBehaviour.ShowProcess(Here, false);
        GameLoop.Run(1);
        // A request that arrives during the fade has to bring the overlay back to full opacity,
        // not let the fade finish.
        Assert.Equal((true, 1f), (Panel.ActiveInTree, Panel.Opacity));
    }

    [Fact]
    public void The_slow_connection_timer_ends_with_the_request_that_asked_for_it()
    {
        SharedUiPresenterBehaviour.ShowProcess(Here, withTimer: true);
        SharedUiPresenterBehaviour.ShowProcess(Here, withTimer: false);
        GameLoop.Run(7);
        SharedUiPresenterBehaviour.HideProcess(Here, withTimer: true);
        GameLoop.Run(30);
        // By 7 s the slow-connection text is due. Ending the timed request must restore the usual
        // text and prevent the popup, while the untimed request keeps the overlay up.
        Assert.Equal((null, true, "Loading... Please, wait."), (Popup, Panel.ActiveInTree, ((Label)ui.Object.Find("Message")!).Text));
    }

    [Theory]
    [InlineData(false, "YES"), InlineData(true, "NO")]
    public void Enter_presses_the_yellow_button_or_else_the_first(bool isSecondYellow, string pressed)
    {
        var keyboard = new ScriptedKeyboard();
        Keyboard.Device = keyboard;
        var popup = SharedUiPresenterBehaviour.CreatePopup(Here)!;
        // With no yellow button the first one, "YES", is expected; a yellow second button takes
        // precedence over it.
        popup.InitButtons(new PopupButtonsBehaviour.ButtonConfig("YES"), new("NO", isSecondYellow ? ButtonTypeStyle.Yellow : default));
        var answers = new List<string>();
        popup.Open().Listen(answers.Add);
        GameLoop.Run(0.5);
        keyboard.Tap(KeyCode.Enter);
        Assert.Equal([pressed], answers);
    }

    [Theory]
    [InlineData(DevicePlatform.Desktop, 12.2), InlineData(DevicePlatform.Apple, 21.2)]
    public void A_hanging_request_is_explained_and_given_up(DevicePlatform platform, double seconds)
    {
        Device.Platform = platform;
        // Pressing "OK" at the end opens the menu scene, which must be registered by then.
        Scenes.Register("Menu", _ => [1]);
        var message = () => ((Label)ui.Object.Find("Message")!).Text;
        SharedUiPresenterBehaviour.ShowProcess(Here, true);
        GameLoop.Run(3);
        SharedUiPresenterBehaviour.ShowProcess(Here, false); // a short one in between changes nothing
        GameLoop.Run(1);
        SharedUiPresenterBehaviour.HideProcess(Here);
        GameLoop.Run(2);
        Assert.Equal("Loading... Please, wait.", message());
        GameLoop.Run(0.5);
        Assert.StartsWith("Loading time is unusually long", message());
        // 6.5 s have passed, so this stops 0.3 s before the limit: at 11.9 s on the desktop and
        // 20.9 s on Apple. The next run goes 0.1 s beyond it.
        GameLoop.Run(seconds - 6.5 - 0.3);
        Assert.Null(Popup);
        GameLoop.Run(0.4);
        Assert.Equal(("CONNECTION IS LOST", "OK"), (Popup!.TitleText, Assert.Single(Popup.Buttons())));
        SharedUiPresenterBehaviour.ShowProcess(Here, false);
        Assert.Same(Popup.Object, ui.Object.Children.Last()); // another request does not cover it
        Popup.Press("OK");
        GameLoop.Run(0.1);
        Assert.Equal(SceneType.Menu, SceneFactory.ActiveType);
    }

    [Fact]
    public void A_busy_stream_passes_its_first_value_and_lets_go_once()
    {
        // Holds one request of its own, so that Pending shows a stream that releases twice or not
        // at all as a number other than 1.
        SharedUiPresenterBehaviour.ShowProcess(Here, false);
        Note(new[] { 1, 2, 3 }.ToObservable().AsProcessView(Here));
        Note(Observable.Throw<int>(new InvalidOperationException("no")).AsProcessView(Here));
        Note(Observable.Empty<int>().AsProcessView(Here));
        // The first stream ends after 1 and drops 2 and 3; the failing and the empty one pass on
        // their ending unchanged.
        Assert.Equal("1,end,no,end", string.Join(",", seen));
        Assert.Equal(1, ui.Pending);

        // A stream that does not end by itself must release its request on disposal.
        Observable.Never<int>().AsProcessView(Here, view => seen.Add(view.Name)).Subscribe().Dispose();
        Assert.Equal((1, "Busy"), (ui.Pending, seen[^1]));
        // Without a presenter in the scene, subscribing must simply not throw.
        Observable.Return(1).AsProcessView(SceneType.Hive).Subscribe();
    }
}
