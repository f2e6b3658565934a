namespace Game.Backend;

/// <summary>The desktop stand-in for local notifications. It keeps them in memory and logs each when it is due.</summary>
public sealed class LocalNotifications : INotificationCenter
{
    readonly Dictionary<int, IDisposable> timers = [];

    public List<NotificationChannel> Channels { get; } = [];

    /// <summary>What waits for its time.</summary>
    public List<GameNotification> Scheduled { get; } = [];

    public void Initialize(params NotificationChannel[] channels) => Channels.AddRange(channels);

    public GameNotification? CreateNotification() => new();

    public void Schedule(GameNotification notification)
    {
        // Ids outlive a run, so none may come again in the next.
        var id = notification.Id ??= Chance.Int(1, int.MaxValue);
        Scheduled.Add(notification);
        timers[id] = Timers.After(notification.DeliveryTime - Clock.Now, () =>
        {
            Serilog.Log.Information("[notification]: {Title} {Body}", notification.Title, notification.Body);
            Cancel(id);
        });
    }

    public void Cancel(int id)
    {
        Scheduled.RemoveAll(n => n.Id == id);
        if (timers.Remove(id, out var timer)) timer.Dispose();
    }
}
