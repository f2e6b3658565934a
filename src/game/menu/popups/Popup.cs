using Game.Ui;

namespace Game.Menu;

/// <summary>A greeting popup's registration with the <see cref="PopupOrderBehaviour"/>.</summary>
public sealed class Popup
{
    /// <summary>One of the queue's names.</summary>
    public required string Name { get; init; }

    public required UiNavogationItemBehaviour Item { get; init; }

    /// <summary>Whether it is to be shown. The queue clears it after showing it.</summary>
    public bool IsAvailable { get; set; }

    /// <summary>Runs just before the item opens.</summary>
    public Action? ExtraAction { get; init; }

    /// <summary>Runs when the item has closed.</summary>
    public Action? EndAction { get; init; }
}
