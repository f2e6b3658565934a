namespace Game.Battle.Core;

/// <summary>What one burst of a player's gunfire leaves for the next: he shoots no faster by letting go of the trigger.</summary>
public sealed class ServerGunFire
{
    float lastShotAt;
    float interval;

    /// <summary>Ends the waits of the fire that goes on.</summary>
    public CancellationTokenSource? ServerGunFireCancel { get; private set; }

    public void PrepareShootOnServer()
    {
        CancelShootOnServer();
        ServerGunFireCancel = new();
    }

    public void CancelShootOnServer() => ServerGunFireCancel?.Cancel();

    /// <summary>In seconds of game time.</summary>
    public void SyncServerGunTime(float time, float interval)
    {
        lastShotAt = time;
        this.interval = interval;
    }

    /// <summary>What is left of the last shot's pause, in seconds.</summary>
    public float GetServerGunExtraTimeByLastShot() => Math.Clamp(interval - (Clock.Time - lastShotAt), 0, Math.Max(interval, 0));
}
