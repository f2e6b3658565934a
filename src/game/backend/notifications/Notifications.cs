/*
 * Keeps one component as the access point to the device's notification centre and schedules the
 * chest reminder through it. The static methods do nothing until Created has set the instance. The
 * pending reminder's id is kept in PrefsStorage, which is how a later call finds the one to
 * cancel.
 */
using Game.Storage;

namespace Game.Backend;

/// <summary>Schedules the game's only local notification: that a chest has unlocked. At most one is pending.</summary>
public sealed class Notifications : Component
{
    public const string ChannelId = "game_channel";
    public const string ChestChannelId = "chest_channel";

    static Notifications? instance;

    readonly INotificationCenter manager = DeviceServices.Notifications;

    protected override void Created()
    {
        // The first component wins; a later one destroys itself and leaves the instance alone.
        if (instance.Exists())
        {
            Destroy();
            return;
        }
        instance = this;
    }

    protected override void Started() => manager.Initialize(
        new(ChannelId, "Default Game Channel", "Default Game notifications"),
        new(ChestChannelId, "Chest Channel", "Chest notifications"));

    protected override void Destroyed()
    {
        // A duplicate also gets here when it is destroyed, and must not clear the instance of the
        // surviving one.
        if (instance == this) instance = null;
    }

    /// <summary>In so much time the chest can be opened.</summary>
    public static void SendChestNotification(TimeSpan delay)
    {
        if (!instance.Exists()) return;
        // Cancelling comes first because only one id is stored: once overwritten, the older
        // reminder could no longer be cancelled.
        CancelChestNotification();
        var sent = instance.SendNotification(GetString("Chest is unlocked!"), GetString("Open Drovik to get reward!"),
            Clock.Now + delay, channelId: ChestChannelId, largeIcon: "icon_0");
        // If the device allows no notifications, sent is null and the stored id stays at the -1
        // that cancelling left.
        if (sent?.Id is { } id) PrefsStorage.Instance.ChestNotificationId = id;
    }

    public static void CancelChestNotification()
    {
        if (!instance.Exists()) return;
        instance.manager.Cancel(PrefsStorage.Instance.ChestNotificationId);
        // -1 stands for no pending reminder; LocalNotifications assigns ids from 1 up, so
        // cancelling -1 there removes nothing.
        PrefsStorage.Instance.ChestNotificationId = -1;
    }

    public GameNotification? SendNotification(string title, string body, DateTime deliveryTime, int? badgeNumber = null,
        bool reschedule = false, string? channelId = null, string? smallIcon = null, string? largeIcon = null)
    {
        if (manager.CreateNotification() is not { } notification) return null;
        notification.Title = title;
        notification.Body = body;
        notification.Group = string.IsNullOrEmpty(channelId) ? ChannelId : channelId;
        notification.DeliveryTime = deliveryTime;
        notification.SmallIcon = smallIcon;
        notification.LargeIcon = largeIcon;
        if (badgeNumber != null) notification.BadgeNumber = badgeNumber;
        notification.Reschedule = reschedule;
        manager.Schedule(notification);
        return notification;
    }
}
