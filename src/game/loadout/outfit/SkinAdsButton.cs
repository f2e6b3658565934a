/*
 * Shows the progress of adverts towards a skin, read afresh from the stored preferences at each
 * Initialize. With one advert counted of three it reads "1/3"; a skin whose MaxAdsCount is zero or
 * less hides the button.
 */
using Game.Storage;
using Game.Ui;

namespace Game.Loadout;

/// <summary>The button that counts the adverts watched towards a skin.</summary>
public sealed class SkinAdsButton : Component
{
    public required PlateButton Button { get; init; }

    public IObservable<Touch> ClickListener => Button.Clicked;

    public static int CountOf(Skin skin) => PrefsStorage.Instance.GetSkinAdsCount(skin.RawName!, skin.MaxAdsCount);

    public void SetActive(bool isActive) => Object.Active = isActive;

    public void Initialize(Skin skin)
    {
        var count = CountOf(skin);
        if (skin.MaxAdsCount <= 0) SetActive(false);
        else if (count <= skin.MaxAdsCount)
        {
            Button.Text = $"{count}/{skin.MaxAdsCount}";
            SetActive(true);
        }
    }
}
