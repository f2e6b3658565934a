/*
 * Opens the start screens for each pair of language and window shape and checks the consent
 * question, the loading screen and the error popups in turn.
 */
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
            foreach (var language in Views.Languages)
                foreach (var (width, height) in Views.WindowShapes) data.Add(language, width, height);
            return data;
        }
    }

    [Theory]
    [MemberData(nameof(Screens))]
    public void Every_text_has_room(string language, int width, int height)
    {
        Scenes.Unload(Scene);
        // Size and language are set before the root scene opens, so its layout is built with them.
        Screen.Resize(width, height);
        Device.Language = language;
        RootScene.Open();
        GameLoop.Run(0.5);
        Views.AssertTextsFit(); // the question for consent
        // Hides the question so that the loading screen behind it can be measured.
        Scenes.FindComponent<GdprPanelBehaviour>()!.Object.Active = false;
        var loading = SceneFactory.GetRootScene()!.Find("Loading")!;
        // Switching the loading screen off and on, in that order, brings up another tip for the
        // second round.
        for (var tip = 0; tip < 2; tip++)
        {
            Views.AssertTextsFit();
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
            Views.AssertTextsFit();
            // Closed before the next failure, so that the search finds the new popup.
            Scenes.FindComponent<PopupBehaviour>()!.Close();
        }
    }
}
