namespace Game.Battle.Render;

/// <summary>Keeps an emitter of snow or leaves at a height above the ground that the camera looks at.</summary>
sealed class WeatherFollower(float height) : Component
{
    protected override void LateUpdate()
    {
        if (Camera.Main?.Object is { } eye && new Ray(eye.Position, eye.Forward).AtHeight(0) is { } ground)
            Object.Position = ground with { Y = height };
    }
}
