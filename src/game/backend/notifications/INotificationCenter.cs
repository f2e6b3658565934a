namespace Game.Backend;

/// <summary>The channel by which the device groups and presents notifications.</summary>
public sealed record NotificationChannel(string Id, string Name, string Description)
{
    public bool ShowsBadge { get; init; } = true;
    public bool EnableLights { get; init; }
    public bool EnableVibration { get; init; } = true;
    public bool HighPriority { get; init; }
}

/// <summary>A local notification, which the device shows at its time even while the game is closed.</summary>
public sealed class GameNotification
{
    public int? Id { get; set; }
    public string? Title { get; set; }
    public string? Body { get; set; }
    /// <summary>The id of its channel.</summary>
    public string? Group { get; set; }
    public DateTime DeliveryTime { get; set; }
    public int? BadgeNumber { get; set; }
    public string? SmallIcon { get; set; }
    public string? LargeIcon { get; set; }
    /// <summary>Comes again when it was not seen.</summary>
    public bool Reschedule { get; set; }
}

public interface INotificationCenter
{
    void Initialize(params NotificationChannel[] channels);

    /// <summary>Returns null when the device allows no notifications.</summary>
    GameNotification? CreateNotification();

    /// <summary>Schedules a notification and assigns its id.</summary>
    void Schedule(GameNotification notification);

    void Cancel(int id);
}
