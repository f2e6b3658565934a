/*
 * Lists, for each special event type, the service that takes it and the name used there.
 * AnalyticsWrapper.Event walks the whole list and sends one event per matching row, so a type may
 * have several rows.
 */
namespace Game.Backend;

/// <summary>Events for which the social network and the attribution service have predefined names.</summary>
public static class Special
{
    public enum EventType
    {
        AchieveLevel, CompleteRegistration, CompleteTutorial, AdClick, AdImpression, InitiateCheckout, UnlockedAchievement, LaunchApp,
    }

    /// <summary>
    /// Value is the name sent, and Sinks says which service receives it.
    /// </summary>
    public readonly record struct EventImpl(Sinks Sinks, EventType Type, string Value);

    /// <summary>
    /// LaunchApp has only a SocialEvents row, so Attribution gets nothing for it. A new EventType
    /// stays silent until a row is added here. None of the names holds "_s_", so they are sent at
    /// each call.
    /// </summary>
    public static readonly IReadOnlyList<EventImpl> Mappings =
    [
        new(Sinks.SocialEvents, EventType.AchieveLevel, "AchieveLevel"),
        new(Sinks.SocialEvents, EventType.CompleteRegistration, "CompleteRegistration"),
        new(Sinks.SocialEvents, EventType.CompleteTutorial, "CompleteTutorial"),
        new(Sinks.SocialEvents, EventType.AdClick, "AdClick"),
        new(Sinks.SocialEvents, EventType.AdImpression, "AdImpression"),
        new(Sinks.SocialEvents, EventType.InitiateCheckout, "InitiateCheckout"),
        new(Sinks.SocialEvents, EventType.UnlockedAchievement, "UnlockAchievement"),
        new(Sinks.SocialEvents, EventType.LaunchApp, "ActivateApp"),
        new(Sinks.Attribution, EventType.AchieveLevel, "level_achieved"),
        new(Sinks.Attribution, EventType.CompleteRegistration, "complete_registration"),
        new(Sinks.Attribution, EventType.CompleteTutorial, "tutorial_completion"),
        new(Sinks.Attribution, EventType.AdClick, "ad_click"),
        new(Sinks.Attribution, EventType.AdImpression, "ad_view"),
        new(Sinks.Attribution, EventType.InitiateCheckout, "initiated_checkout"),
        new(Sinks.Attribution, EventType.UnlockedAchievement, "achievement_unlocked"),
    ];
}
