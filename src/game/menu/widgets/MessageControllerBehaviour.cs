namespace Game.Menu;

/// <summary>Shows the menu's toasts: short messages that go away by themselves. Several can be visible at once.</summary>
public sealed class MessageControllerBehaviour : Component
{
    static MessageControllerBehaviour? instance;

    readonly List<MessageTextBehaviour> messageTextBehaviours = [];

    static MessageControllerBehaviour() => GameLoop.ResetParts += () => instance = null;

    public static MessageControllerBehaviour? Instance => instance.Exists() ? instance : null;

    public required Template<Element> MessageTemplate { get; init; }

    /// <summary>Shows a toast, or prolongs the one that says the same. Without a menu it does nothing.</summary>
    public static void ShowMessage(string text) => Instance?.LabelFor(text).Show(text);

    public static void ShowDevelopMessage(string text) => RuntimeDebug.Apply(() => ShowMessage(text));

    protected override void Created() => instance = Instance ?? this;

    MessageTextBehaviour LabelFor(string text)
    {
        if (messageTextBehaviours.Find(label => label.Active && label.MessageText.Text == text) is { } same) return same;
        if (messageTextBehaviours.Find(label => !label.Active) is { } idle) return idle;
        messageTextBehaviours.Add(MessageTemplate.Clone(Object).Get<MessageTextBehaviour>()!);
        return messageTextBehaviours[^1];
    }
}
