using Game.Backend;
using Game.Battle.Core;
using Game.Battle.Hud;
using Game.Battle.Render;
using Game.Battle.Server;
using Game.Shell;
using Game.Storage;

namespace Game.Tutorial;

/// <summary>
/// Drives the scripted first battle: it prepares the scene, runs the seven phases and returns to the menu. This file holds their
/// order and the exits; the preparation and the phases have their own files.
/// </summary>
public sealed partial class TutorialManager(
    TutorialUiBehaviour tutorialUiBehaviour, HiveUiBehaviour uiBehaviour, HiveCamera camera, ServerBehaviour server) : Component
{
    const int LoadingScreenTime = 2500, DisconnectCheckDelay = 500;

    readonly TutorialSettings settings = new();
    bool isFinishing;

    /// <summary>The running phase, from 0 to 6; -1 before the first.</summary>
    public int Phase { get; private set; } = -1;

    /// <summary>Adds the manager and its overlay to the battle scene.</summary>
    public static void AddTo(SceneObject root, HiveUiBehaviour hud, HiveCamera camera, ServerBehaviour server)
    {
        var overlay = TutorialUiView.Build();
        root.Children.Add(overlay.Object);
        root.AddChild("Tutorial", new TutorialManager(overlay, hud, camera, server));
    }

    protected override void Created()
    {
        StartTutorial().Forget();
        InitButtons();
    }

    protected override void Focused() => CheckDisconnect().Forget();

    // The HUD's connection screen lies below the overlay, and a hint would cover its quit button.
    protected override void LateUpdate() => tutorialUiBehaviour.Lessons.Opacity = uiBehaviour.OverlayLayout.IsRunning ? 0 : 1;

    void InitButtons() => tutorialUiBehaviour.SkipButton.OnTenthClick = Complete;

    async Task StartTutorial()
    {
        await PrepareTutorial();
        WatchMatchEnd().Forget();
        await Wait.Ms(LoadingScreenTime);
        AnalyticsWrapper.Event(Analytics.Tutorial.TutorialStarted);
        tutorialUiBehaviour.HideLoadingScreen();
        await Wait.Ms(settings.StartDelay);

        (Func<Task> Run, string EventAfter)[] phases =
        [
            (Phase0CameraMove, Analytics.Tutorial.Step1Started),
            (Phase1HoldDevice, Analytics.Tutorial.Step2Started),
            (Phase2PositionJoystick, Analytics.Tutorial.Step3Started),
            (Phase3DropBox, Analytics.Tutorial.Step4Started),
            (Phase4RotationJoystick, Analytics.Tutorial.Step5Started),
            (Phase5Craft, Analytics.Tutorial.Step6Started),
            (Phase6Boss, Analytics.Tutorial.TutorialFinished),
        ];
        foreach (var (run, eventAfter) in phases)
        {
            Phase++;
            await run();
            AnalyticsWrapper.Event(eventAfter);
        }
        Complete();
    }

    /// <summary>Ends the tutorial for good, after the victory or a skip. Unloading the scene stops whatever phase is running.</summary>
    void Complete()
    {
        PrefsStorage.Instance.Tutorial.GameTutorialShowed = true;
        FinishTutorial(withAwait: false).Forget();
    }

    /// <summary>Leaves without the stored flag, so that the battle is offered again.</summary>
    void Abandon()
    {
        tutorialUiBehaviour.HideCanvas();
        FinishTutorial(withAwait: true).Forget();
    }

    async Task CheckDisconnect()
    {
        await Wait.Ms(DisconnectCheckDelay);
        // Without an avatar the client is still connecting.
        if (localPlayer != null && !uiBehaviour.WireBehaviour.IsConnected) Abandon();
    }

    /// <summary>The match's time also runs out while the machine sleeps, and no phase could end after that.</summary>
    async Task WatchMatchEnd()
    {
        var end = server.Engine!.GetTrigger<EndTrigger>();
        await Wait.Until(() => end.Off);
        Abandon();
    }

    async Task FinishTutorial(bool withAwait)
    {
        if (isFinishing) return;
        isFinishing = true;
        uiBehaviour.WireBehaviour.Disconnect();
        var recycling = server.Recycle(applyDelay: false, applyRequest: false);
        if (withAwait) await recycling;
        else recycling.Forget();
        Servers.Instance.Setup(Servers.Realtime.Automatic);
        SceneFactory.Open(SceneType.Menu);
    }

    /// <summary>Creates a cancellation source that is also cancelled when the scene is unloaded.</summary>
    CancellationTokenSource NewCancellation() => CancellationTokenSource.CreateLinkedTokenSource(DestroyToken);
}
