using Game.Backend;
using Game.Shell;
using Game.Ui;
using GameEngine;

namespace Tests.Shell;

/// <summary>No text of the start is cut off, in whatever language and on whatever screen.</summary>
public class TextRoomTests : EngineTest
{
    public static TheoryData<string, int, int> Screens
    {
        get
        {
            var data = new TheoryData<string, int, int>();
            foreach (var language in new[] { "en", "ru", "id", "fr", "pt", "es", "th" })
                foreach (var (width, height) in new[] { (1024, 768), (1280, 720), (2520, 1080) }) data.Add(language, width, height);
            return data;
        }
    }

    [Theory]
    [MemberData(nameof(Screens))]
    public void Every_text_has_room(string language, int width, int height)
    {
        Scenes.Unload(Scene);
        Screen.Resize(width, height);
        Device.Language = language;
        RootScene.Open();
        GameLoop.Run(0.5);
        AssertTextsFit(); // the question for consent
        Scenes.FindComponent<GdprPanelBehaviour>()!.Object.Active = false;
        var loading = SceneFactory.GetRootScene()!.Find("Loading")!;
        for (var tip = 0; tip < 2; tip++)
        {
            AssertTextsFit();
            (loading.Active, loading.Active) = (false, true);
        }
        Exception[] failures =
        [
            new InvalidVersionException(), new HttpException("") { IsNetworkError = true }, new InvalidDataException(),
            new HttpException("") { HeaderText = """{"name":"ConsistencyError","failureId":"0HNE5MQ2K1TRJ:00000002"}""" },
        ];
        foreach (var failure in failures)
        {
            RootErrorPopupPresenter.CustomizePopupForException(failure, static () => { });
            GameLoop.Run(0.5);
            AssertTextsFit();
            Scenes.FindComponent<PopupBehaviour>()!.Close();
        }
    }

    static void AssertTextsFit()
    {
        GameLoop.Step();
        foreach (var label in Interface.Canvases.SelectMany(c => c.Tree(alsoInactive: false)).OfType<Label>())
        {
            Assert.True(label.ShownWidth <= label.Width + 1, $"\"{label.Text}\" is {label.ShownWidth} wide in {label.Width}.");
            Assert.True(!label.Wraps || label.PreferredHeight <= label.Height + 1,
                $"\"{label.Text}\" is {label.PreferredHeight} high in {label.Height}.");
            var (low, high) = (label.ToScreen(label.Corner), label.ToScreen(label.Corner + label.Size));
            Assert.True(low.X >= -1 && high.X <= Screen.Width + 1 && low.Y >= -1 && high.Y <= Screen.Height + 1,
                $"\"{label.Text}\" leaves the screen.");
        }
    }
}
