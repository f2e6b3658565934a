using Game.Backend;
using Game.Battle.Hud;
using GameEngine;
using Workbench.Match;

namespace Tests.Battle;

/// <summary>A test of the real battle. It also fails on a warning about an exception, which is how the server logs a failed rule.</summary>
public abstract class HostedMatchTest : EngineTest
{
    HostedMatch? match;

    protected HostedMatchTest() => EngineConsole.Written += NoteException;

    /// <summary>Made on first use, which is inside the test and so on the frame loop's context.</summary>
    protected HostedMatch Match => match ??= new();

    protected static HiveUiBehaviour Hud => Scenes.FindComponent<HiveUiBehaviour>(alsoInactive: true)!;

    protected static OverlayLayoutBehaviour Overlay => Hud.OverlayLayout;

    public override void Dispose()
    {
        EngineConsole.Written -= NoteException;
        match?.Dispose();
        base.Dispose();
    }

    /// <summary>The player as the backend has them now.</summary>
    protected MetaPlayer ReloadPlayer()
    {
        Match.Complete(MetaManager.Instance.InitializeAsync(AuthorizationManager.Instance.CurrentAccount, false));
        return MetaManager.Instance.MetaPlayer;
    }

    /// <summary>The overlay shows this error, and the way out.</summary>
    protected static void AssertOverlayError(string message, string notice) => Assert.Equal(
        (message, notice, true), (Overlay.MessageText.Text, Overlay.NoticeText.Text, Overlay.MenuButton.ActiveInTree));

    void NoteException(ConsoleKind kind, string text, Exception? error)
    {
        if (kind == ConsoleKind.Warning && text.StartsWith("Exception:", StringComparison.Ordinal)) Errors.Add(text);
    }
}
