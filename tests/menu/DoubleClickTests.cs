using System.Numerics;
using Game.Backend;
using Game.Social;
using Game.Ui;
using GameEngine;
using Workbench.Gallery;
using Workbench.Match;

namespace Tests.Menu;

/// <summary>
/// Double-clicks every button of every menu page, also where its click puts another button under the pointer. The backend must not be
/// asked for any change beyond those of a single click.
/// </summary>
public class DoubleClickTests : MenuTest
{
    /// <summary>From the release of a quick double click to its second press.</summary>
    const double Pause = 0.12;

    static readonly Vector2 middle = new(0.5f);

    readonly HashSet<string> tried = [];
    readonly List<string> faults = [];
    string[] buttons = [];
    MenuPage page = null!;
    RecordingTransport connection = null!;

    [Fact]
    public void The_second_half_of_a_double_click_changes_nothing_that_the_first_did_not()
    {
        foreach (var type in GalleryPage.All().OfType<MenuPage>().Select(page => page.GetType()))
        {
            Show(type);
            foreach (var path in buttons.Where(tried.Add)) Try(path);
        }
        Errors.Clear(); // some pages are about failures
        Assert.True(faults.Count == 0, string.Join("\n", faults));
    }

    void Try(string path)
    {
        List<Vector2> places = [middle];
        for (var i = 0; i < places.Count; i++)
        {
            var more = Press(path, places[i], isDouble: true, places);
            if (more.Count == 0) continue;
            foreach (var change in Press(path, places[i], isDouble: false, places)) more.Remove(change);
            if (more.Count > 0) faults.Add($"{page.Name} {path} at {places[i]}: {string.Join(", ", more)}");
        }
    }

    /// <summary>Clicks a button once or twice, and returns the requests that have changed something.</summary>
    /// <param name="place">As a share of the button's size.</param>
    /// <param name="places">A click in the middle adds the places where the second half of a double click meets something else.</param>
    List<string> Press(string path, Vector2 place, bool isDouble, List<Vector2> places)
    {
        Return();
        if (Buttons().FirstOrDefault(button => PathOf(button) == path) is not { } button) return [];
        var corner = button.ToScreen(button.Corner);
        var size = button.ToScreen(button.Corner + button.Size) - corner;
        Views.Look(button);
        Views.Pointer.Tap(corner + size * place);
        GameLoop.Run(Pause, 0.04);
        if (places.Count == 1)
        {
            HashSet<Element?> met = [ButtonAt(corner + size / 2)];
            for (var x = 0.1f; x < 1; x += 0.2f)
                for (var y = 0.1f; y < 1; y += 0.2f)
                    if (met.Add(ButtonAt(corner + size * new Vector2(x, y)))) places.Add(new(x, y));
        }
        if (isDouble) Views.Pointer.Tap(corner + size * place);
        GameLoop.Run(0.8, 0.1);
        return [.. connection.Changes];
    }

    /// <summary>Undoes the last click: by the Escape key if that is enough, or else by opening the page anew.</summary>
    void Return()
    {
        bool IsBack() => connection.Changes.Count == 0 && Buttons().Select(PathOf).SequenceEqual(buttons);
        if (IsBack()) return;
        Press(KeyCode.Escape);
        if (!IsBack()) Show(page.GetType());
    }

    void Show(Type type)
    {
        GameLoop.Reset(Start);
        page = (MenuPage)Activator.CreateInstance(type)!;
        page.Prepare();
        page.Open(Scenes.Create(page.Name));
        Executor.Transport = connection = new(Executor.Transport, page.Sandbox);
        FriendsMonitorBehaviour.Instance?.StopLoop(); // what friends do comes without a click
        GameLoop.Run(0.8, 0.1);
        connection.Changes.Clear();
        buttons = [.. Buttons().Select(PathOf)];
    }

    static IEnumerable<Element> Buttons()
    {
        GameLoop.Step(0);
        return Views.Shown<Element>().Where(element => IsButton(element) && element is { IsInteractable: true, IsReachable: true });
    }

    static Element? ButtonAt(Vector2 pixel)
    {
        var element = Interface.ElementAt(pixel);
        while (element != null && !IsButton(element)) element = element.ParentElement;
        return element;
    }

    static bool IsButton(Element element) => element is Button || element.OnClick != null;

    static string PathOf(SceneObject element) => element.Parent is { } parent ? $"{PathOf(parent)}/{element.Name}" : element.Name;

    /// <summary>Notes the requests that change the stored player.</summary>
    sealed class RecordingTransport(IWebTransport transport, Sandbox sandbox) : IWebTransport
    {
        public List<string> Changes { get; } = [];

        string Stored => Json.AsJsonString(sandbox.StoredPlayer);

        public async Task Send(WebRequest request)
        {
            var before = Stored;
            await transport.Send(request);
            if (Stored != before) Changes.Add($"{request.Method} {new Uri(request.Url).AbsolutePath}");
        }
    }
}
