/*
 * Plays the drop-zone screen with made-up choices: Play copies the match's players, then feeds the
 * layout a snapshot every 100 ms while time runs down, more players join and some move. Derived
 * pages change only the mode, the caption or the starting time. Constructors set the mode, because
 * HudViewPage.Open creates the match from it before it calls Build and Play.
 */
using Game.Battle.Core;
using Game.Battle.Hud;
using Game.Content;
using Game.Util;
using GameEngine;

namespace Workbench.Gallery;

/// <summary>The drop-zone screen while the players join and change their minds.</summary>
public class DropZonePage : HudViewPage
{
    const int LandingMs = 5000, SnapshotMs = 100;

    public DropZonePage() => Mode = MatchMode.Duo;

    public override string About => "the choice of the drop zone in a duo match; click or drag on the map";

    public override double SecondsBeforeScreenshot => 2.6;

    public MatchOnboardingLayout DropZone { get; private set; } = null!;

    protected virtual int StartsAfterMs => 30_000;

    protected override Component[] Build(Scene scene) => [DropZone = MatchOnboardingView.Build()];

    protected override async Task Play(Component page)
    {
        // Copies, so that moving a marker below leaves the match's own actors alone.
        var players = Hive.Players!.ConvertAll(actor =>
            new SimplePlayer { Identity = actor.Identity, Position = actor.Point.ToPosition2() });
        var own = Hive.GetPlayer(1)!.Point;
        DropZone.Initialize(own.UnitX, own.UnitY);
        Painted(DropZone.MapLayout.GetMapSprite());
        // The first move comes with the fifth snapshot, when joined is 8; Take yields the whole
        // list once joined exceeds its length.
        for (var (left, joined) = (StartsAfterMs, 4); left >= 0; left -= SnapshotMs, joined++)
        {
            DropZone.Render([.. players.Take(joined)], left, LandingMs);
            if (joined % 8 == 0) players.RandomElement()!.Position = MapPlans.Find(Hive.MapId)!.Landings.RandomElement().ToPosition2();
            await Wait.Ms(SnapshotMs, page.DestroyToken);
        }
    }
}

public sealed class LandingPage : DropZonePage
{
    public LandingPage() => Mode = MatchMode.Classic;

    public override string About => "the drop-zone screen in the last seconds before the landing";

    /// <summary>
    /// The screenshot after 2.6 seconds finds about 3900 ms left, which is below LandingMs.
    /// </summary>
    protected override int StartsAfterMs => 6500;
}

public sealed class TeamBattlePage : DropZonePage
{
    public TeamBattlePage() => Mode = MatchMode.DeathMatch;

    public override string About => "the two teams before a death match";
}
