/*
 * Displays one skin in a reusable cell. SkinList calls SetSkin whenever it gives the cell a skin,
 * and the screen calls it again when ownership or the booster changes; UpdateStyle sets the
 * highlight separately.
 */
using System.Reactive.Disposables;
using Game.Backend;
using Game.Content;
using Game.Ui;

namespace Game.Loadout;

/// <summary>One skin's cell, with badges that say how it can be had.</summary>
public sealed class SkinItemBehaviour : MetaReflectorBehaviour
{
    /// <summary>The room that the picture leaves below it for a price.</summary>
    const float PriceHeight = 56;

    public static readonly Color SelectedColor = Color.White.Fade(0.24f), UnselectedColor = Color.White.Fade(0.12f);

    public required Button SkinButton { get; init; }
    public required Image BackgroundImage { get; init; }
    public required Image SkinImage { get; init; }
    public required SceneObject SelectedObject { get; init; }
    public required SceneObject GoldIconObject { get; init; }
    public required AmountView Price { get; init; }
    public required SceneObject AdsIconObject { get; init; }
    public required SceneObject LockObject { get; init; }
    public required SceneObject SubscriptrionObject { get; init; }

    public Skin? Skin { get; private set; }

    /// <summary>The present click subscription. Cells are reused, and a new one ends the one before.</summary>
    public SerialDisposable ButtonDisposable { get; } = new();

    /// <summary>
    /// Null only clears the Skin property and leaves the visuals as they were. Without withStatus
    /// all badges and the price are hidden.
    /// </summary>
    public void SetSkin(Skin? skin, bool withStatus)
    {
        Skin = skin;
        if (skin == null) return;
        SkinImage.Sprite = SkinsManager.FetchSprite(skin.RawType, skin.RawName);
        SkinImage.Color = skin.SkinType == SkinType.Spray ? Style.Gold : Color.White;

        // A priced skin that is not owned and not in the subscription is missing. If it is on sale
        // it gets the price, plus the advert mark when MaxAdsCount is above 0; otherwise it gets
        // the lock.
        var isMissing = withStatus && !skin.CanApply && !skin.IsAvailableForSubscription;
        var isOpen = skin.Available || skin.AvailableBySeason;
        GoldIconObject.Active = isMissing && isOpen;
        AdsIconObject.Active = isMissing && isOpen && skin.MaxAdsCount > 0;
        LockObject.Active = isMissing && !isOpen;
        SubscriptrionObject.Active = withStatus && skin.IsAvailableForSubscription && !Player.HasSpeedBooster;
        // Raises the picture's lower edge to 56, the top of the price plate (10 + 46). Without a
        // price it mirrors the top margin: an OffsetMax.Y of -16 gives 16.
        SkinImage.OffsetMin = SkinImage.OffsetMin with { Y = GoldIconObject.Active ? PriceHeight : -SkinImage.OffsetMax.Y };
        if (!GoldIconObject.Active) return;
        Price.Icon.Sprite = Pictures.Currencies[skin.PriceCurrency];
        Price.Number.Text = skin.PriceText;
    }

    public void UpdateStyle(bool isSelected)
    {
        BackgroundImage.Color = isSelected ? SelectedColor : UnselectedColor;
        SelectedObject.Active = isSelected;
    }
}
