using System.Numerics;
using System.Runtime.CompilerServices;
using Game.Backend;
using Game.Battle.Core;
using Game.Battle.Hud;
using Game.Battle.Net;
using Game.Battle.Render;
using Game.Battle.Server;
using Game.Content;
using Game.Menu;
using Game.Storage;
using GameEngine;
using Workbench.Match;
using Workbench.Scripted;

namespace Tests.Tour;

/// <summary>
/// An evening's beginning in the real window, by mouse and keys: from the play button through a whole match to the booked rewards,
/// and into the next match. Within a battle, time is stepped by hand and only the pictures are drawn.
/// </summary>
public class PlayTour : TourTest
{
    const double FrameSeconds = 1 / 30.0;

    PlayerGameResult? result;
    string? matchId;

    static HiveUiBehaviour Hud => Scenes.FindComponent<HiveUiBehaviour>()!;

    static RenderPlayer Me => Hud.LocalRenderPlayer!;

    static MetaPlayer Account => MetaManager.Instance.MetaPlayer;

    [Fact]
    public void One_click_leads_through_a_match_to_its_rewards_and_into_the_next()
    {
        Begin();
        UseFreePort();
        PrefsStorage.Instance.DeveloperSelectedMap = MapPlans.NorthPoint;
        Click("ACCEPT");
        WaitFor(() => IsMenu && SearchMatchBehaviour.Instance.Exists());
        var (soft, experience) = (Account.Soft, Account.Experience);
        Click("Play");
        Screenshot("play-01-search", after: 0.3);

        var player = Land("play-02-drop-zone");
        PlayFirstMinutes(player);
        PlayUntil(() => Me.IsKilled || HiveMemory.World.Players!.Count(other => !other.IsDead()) == 1, 600);
        ContinueLive();
        WaitFor(() => result != null);
        Button("Exit");
        Screenshot("play-09-result", after: 2);

        Click("Exit");
        Screenshot("play-10-bonus");
        Click("Take bonus");
        WaitFor(() => Views.Texts.Contains("Your reward is ready"));
        Click("Close");
        WaitFor(() => IsMenu && Account.Experience > experience + result!.Exp);
        Screenshot("play-11-rewards");
        Assert.Equal(1, Account.GameCount);
        Assert.Equal(1.5 * result!.Soft, Account.Soft - soft, 0.5);
        Assert.Equal(1.5 * result.Exp, Account.Experience - experience, 0.5);

        Click("Play");
        Land(picture: null);
        var landing = Me.Position;
        PlayUntil(() => (Me.Position - landing).Length() > 5, 20);
        Capture("play-12-second-match");
    }

    /// <summary>Waits for the drop zone, has the scripted player choose a place on it, and returns when the match has started.</summary>
    ScriptedPlayer Land(string? picture)
    {
        // The connection follows the kind of clock that it finds when it opens.
        WaitFor(() => HiveMemory.Hive?.Id != matchId);
        matchId = HiveMemory.Hive.Id;
        Clock.ContinueByHand();
        WaitFor(() => Scenes.FindComponent<MatchOnboardingLayout>() != null);
        GameWindow.IsDrawing = false;
        Hud.WireBehaviour.PacketReceived += NoteResult;
        var player = ScriptedPlayer.Join();
        var place = MapManager.Plan!.Places.MaxBy(place => place.Richness)!.Center;
        player.DropZone = place;
        PlayUntil(() => player.DropZone == null, 5);
        Play(6);
        if (picture != null) Capture(picture);
        PlayUntil(() => !Hud.MatchOnboardingLayout.Object.Active, 30);
        Assert.InRange((Me.Position - new Vector3(place.X, 0, place.Y)).Length(), 0, 12);
        return player;
    }

    /// <summary>
    /// Takes a picture of each part of a match when it comes. Every match is different, so the player is kept alive until all have come.
    /// </summary>
    static void PlayFirstMinutes(ScriptedPlayer player)
    {
        var record = Me.Player!;
        using var guardian = Timers.Every(TimeSpan.Zero, () => record.SetHealth(short.MaxValue));
        Play(1);
        Capture("play-03-landing");
        List<(string Name, Func<bool> HasCome)> moments =
        [
            ("play-04-loot", () => Hud.DropBoxLayout.IsOpened),
            ("play-05-crafting", () => Hud.AssembleViewBehaviour is { Assembling: true, ProgressSlider.Value: > 0.4f }),
            ("play-06-fight", () => Me.IsAimFire && Me.IsBlockPlayerUi && player.Enemy is { IsPlayer: true }),
            ("play-07-zone", () => Hud.ZoneBehaviour.IsShrinking),
        ];
        while (moments.Count > 0)
        {
            PlayUntil(() => moments.Exists(moment => moment.HasCome()), 300, string.Join(", ", moments.Select(moment => moment.Name)));
            var moment = moments.Find(moment => moment.HasCome());
            moments.Remove(moment);
            Capture(moment.Name);
        }
        Views.Keys.Tap(KeyCode.M);
        Play(0.5);
        Capture("play-08-map");
        Views.Keys.Tap(KeyCode.M);
    }

    void NoteResult(byte code, byte[]? body)
    {
        if (code == Codes.DeathTrigger) result = Compact.FromCompact<DeathTriggerArg>(body!).Result;
        if (code == Codes.EndTrigger) result = Compact.FromCompact<EndTriggerArg>(body!).Result;
    }

    /// <summary>Another running game may have the usual port.</summary>
    static void UseFreePort()
    {
        var settings = ServerSettings.Initialize([])!;
        HiveWireBehaviour.Port = settings.NetPort = HostedMatch.FreePort();
        Assets.Add(ServerSettings.EmbeddedPath, Json.AsJson(settings));
    }

    static void Click(string button)
    {
        Views.Pointer.Hover(Button(button));
        Views.Pointer.Press(MouseButton.Left);
        GameLoop.Step();
        Views.Pointer.Release(MouseButton.Left);
        GameLoop.Step();
    }

    static void Play(double seconds) => GameLoop.Run(seconds, FrameSeconds);

    static void PlayUntil(Func<bool> condition, double limitSeconds, [CallerArgumentExpression(nameof(condition))] string what = "")
    {
        for (var end = Clock.Seconds + limitSeconds; !condition(); GameLoop.Step(FrameSeconds))
            Assert.True(Clock.Seconds < end, "It does not come: " + what);
    }

    /// <summary>Figures are posed only once a camera has seen them, so some frames are drawn before the picture.</summary>
    static void Capture(string name)
    {
        GameWindow.IsDrawing = true;
        GameLoop.Run(0.05, 0.01);
        GameWindow.SaveScreenshot(TourPicture(name));
        GameLoop.Step(0.01);
        GameWindow.IsDrawing = false;
    }

    static void ContinueLive()
    {
        Clock.ContinueLive();
        GameWindow.IsDrawing = true;
    }
}
