/*
 * Construct stores the colour's id and offer trigger, and UpdateAvailable stores whether the
 * colour can be used. Each click emits these three as they stand at that moment, so a listener
 * needs to subscribe only once.
 */
using System.Reactive.Linq;
using Game.Shop;

namespace Game.Loadout;

/// <summary>The button of one bullet colour.</summary>
public sealed class ColoredBulletButton : Component
{
    string id = "";
    OfferTriggerType triggerType;
    bool available;

    public required Button Button { get; init; }
    public required Image ButtonImage { get; init; }
    public required SceneObject LockImageObject { get; init; }
    public required SceneObject BulletImageObject { get; init; }
    public required SceneObject OutlineImageObject { get; init; }

    public IObservable<(string Id, OfferTriggerType Trigger, bool Available)> ClickListener =>
        Button.Clicked.Select(_ => (id, triggerType, available));

    public void Construct(string id, OfferTriggerType trigger, bool isAvailable, Color previewColor)
    {
        this.id = id;
        triggerType = trigger;
        Object.Name = id;
        ButtonImage.Color = previewColor;
        UpdateAvailable(isAvailable);
    }

    /// <summary>
    /// The stored flag and the two pictures must change together, because the flag tells the
    /// listener what a click means.
    /// </summary>
    public void UpdateAvailable(bool isAvailable)
    {
        available = isAvailable;
        LockImageObject.Active = !isAvailable;
        BulletImageObject.Active = isAvailable;
    }

    public void SetSelection(bool isSelected) => OutlineImageObject.Active = isSelected;
}
