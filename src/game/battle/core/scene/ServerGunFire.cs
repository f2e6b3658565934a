namespace Game.Battle.Core;

/// <summary>Kept between presses of the trigger, so that pressing it repeatedly does not increase the rate of fire.</summary>
public sealed class ServerGunFire
{
    float lastShotAt;
    float interval;

    /// <summary>Cancels the waits of the current gunfire.</summary>
    public CancellationTokenSource? ServerGunFireCancel { get; private set; }

    public void PrepareShootOnServer()
    {
        CancelShootOnServer();
        ServerGunFireCancel = new();
    }

    public void CancelShootOnServer() => ServerGunFireCancel?.Cancel();

    /// <summary>Both in seconds of game time.</summary>
    public void SyncServerGunTime(float time, float interval)
    {
        lastShotAt = time;
        this.interval = interval;
    }

    /// <summary>The remaining time until the next shot is allowed, in seconds.</summary>
    public float GetServerGunExtraTimeByLastShot() => Math.Clamp(interval - (Clock.Time - lastShotAt), 0, Math.Max(interval, 0));
}
