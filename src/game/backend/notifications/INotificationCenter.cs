namespace Game.Backend;

/// <summary>What kind of notice it is, as the device groups and announces them.</summary>
public sealed record NotificationChannel(string Id, string Name, string Description)
{
    public bool ShowsBadge { get; init; } = true;
    public bool EnableLights { get; init; }
    public bool EnableVibration { get; init; } = true;
    public bool HighPriority { get; init; }
}

/// <summary>A notice that the device shows at its time, also while the game is closed.</summary>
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

    /// <summary>Nothing where the device allows none.</summary>
    GameNotification? CreateNotification();

    /// <summary>Gives it an id.</summary>
    void Schedule(GameNotification notification);

    void Cancel(int id);
}
