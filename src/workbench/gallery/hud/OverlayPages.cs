/*
 * Shows the connection overlay in one fixed state per page, with no connection behind it. Play
 * turns the overlay on and renders the tutorial, then calls Show, which derived pages override to
 * choose the text or the connection-lost screen.
 */
using Game.Battle.Hud;
using GameEngine;
using static Game.I18n.Lookup._;

namespace Workbench.Gallery;

/// <summary>The battle's connection overlay; the derived pages show its other states.</summary>
public class ConnectingPage : HudViewPage
{
    public override string About => "the battle's overlay while it connects";

    public OverlayLayoutBehaviour Overlay { get; private set; } = null!;

    protected override Component[] Build(Scene scene) => [Overlay = OverlayView.Build()];

    protected override Task Play(Component page)
    {
        Overlay.View.Active = true;
        Overlay.RenderTutorial();
        Show();
        return Task.CompletedTask;
    }

    /// <summary>
    /// Runs last in Play, when the overlay is already active, so an override only has to pick the
    /// state.
    /// </summary>
    protected virtual void Show() => Overlay.RenderText(GetString("Connecting") + "...", "(Embedded)", isError: false);
}

public sealed class DisconnectedPage : ConnectingPage
{
    public override string About => "the battle's overlay after the connection failed";

    protected override void Show() =>
        Overlay.RenderText(GetString("Connection Error"), GetString("Can't connect to server"), isError: true);
}

public sealed class ReconnectingPage : ConnectingPage
{
    public override string About => "the battle's overlay while it restores a connection; after 20 seconds it offers to quit";

    /// <summary>
    /// Passes no action, so the page itself supplies nothing for the screen to run.
    /// </summary>
    protected override void Show() => Overlay.OpenConnectionLostScreen(GetString("Reconnecting"), "Timeout", action: null);
}
