/*
 * Flies the camera to the player in parts that speed up, cruise and brake, then shows how to hold
 * the device. PrepareTutorial must first have found the player and created the object that the
 * camera follows. The flight destroys that object at its end, so it can run once per preparation.
 */
namespace Game.Tutorial;

// The phases that are only watched: the flight from the camp to the player, and where the hands belong.
public sealed partial class TutorialManager
{
    const int MainMissionDelay = 200;

    async Task Phase0CameraMove()
    {
        // Not awaited, so that the mission text appears during the flight instead of delaying it.
        ShowMainMission().Forget();
        await MoveCamera();
        tutorialUiBehaviour.ShowMainMission(false);
        await Wait.Ms(settings.EndStep0Delay);
    }

    async Task Phase1HoldDevice()
    {
        tutorialUiBehaviour.ShowHoldDeviceTutorial(true);
        await Wait.Ms(settings.HoldDeviceTutorialTime);
        tutorialUiBehaviour.ShowHoldDeviceTutorial(false);
        await Wait.Ms(settings.EndStep1Delay);
    }

    async Task ShowMainMission()
    {
        await Wait.Ms(MainMissionDelay);
        tutorialUiBehaviour.ShowMainMission(true);
    }

    async Task MoveCamera()
    {
        var totalDistance = localPlayer.Position - settings.CameraStartPoint;
        foreach (var part in settings.CameraSpeed)
        {
            // Distance and Acceleration are zero until this call.
            part.Initialize(totalDistance);
            await ScrollDistance(stickObject, part);
        }
        stickObject.Destroy();
        camera.SetTarget(localPlayer.Root);
    }

    /// <summary>Ends at the part's target, or when braking has used up the speed.</summary>
    async Task ScrollDistance(SceneObject moved, TutorialSettings.MoveCameraInfo part)
    {
        var position = moved.Position;
        var target = position + part.Distance;
        var (time, speed) = (0, 0f);
        await Wait.Until(() =>
        {
            for (var tick = 0; tick < Clock.Ticks && !HasEnded(); tick++)
            {
                // The opening part starts at speed 0, so its first tick moves nothing; HasEnded
                // therefore tests for a speed below zero, not for zero.
                speed = part.StartSpeed + time++ * part.Acceleration;
                moved.Position = position = Directions.Towards(position, target, Math.Max(0, speed));
            }
            return HasEnded();
        });

        bool HasEnded() => position == target || speed < 0;
    }
}
