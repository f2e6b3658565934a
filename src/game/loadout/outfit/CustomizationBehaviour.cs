/*
 * Runs the outfit screen from the choice of a tab to the purchase of a skin. Started builds the
 * cell list, subscribes to the tabs, the buy panel and the booster flag, and opens the head tab.
 * ChangeFilter fills the list with the skins of one type; a click on a cell dresses the player
 * through SkinWardrobe and then updates the buy panel, which reports a sale back to OnBought. The
 * worn outfit lives in the player model and the last valid one in SkinWardrobe.
 */
using System.Reactive.Linq;
using Game.Backend;
using Game.Menu;
using Game.Shop;
using Game.Storage;
using Game.Ui;

namespace Game.Loadout;

/// <summary>The outfit screen: each pick is put on at once. One that is not owned is only tried on, and offered for sale.</summary>
public sealed class CustomizationBehaviour : UiNavogationItemBehaviour
{
    public const int BufferSize = 80;

    SkinList skinList = null!;
    /// <summary>
    /// Null until Started has opened the first tab, which is how OnEnabled knows whether there is a
    /// list to refill.
    /// </summary>
    CustomizationFilterBehaviour? currentFilter;

    public required Template<Element> CellTemplate { get; init; }
    public required ScrollView SpawnPoint { get; init; }
    public required CustomizationFilterBehaviour[] FilterButtons { get; init; }
    public required CustomizationButtonBehaviour BuySkinButtonBehaviour { get; init; }

    static MetaPlayer Player => MetaManager.Instance.MetaPlayer;

    /// <summary>An offer may come first. The screen then opens only when that is declined.</summary>
    public override void Open()
    {
        PrefsStorage.Instance.Offer.CustomizeScreenOpenCount++;
        if (OfferRootBehaviour.TryShowOffer(OfferTriggerType.CustomizeScreen, out var offer))
            offer.ShowListener.Take(1).Where(isBought => !isBought).Listen(this, _ => base.Open());
        else base.Open();
    }

    protected override void Started()
    {
        skinList = new(CellTemplate, SpawnPoint, BufferSize);
        foreach (var filter in FilterButtons) filter.SetButton.Clicked.Listen(this, _ => ChangeFilter(filter));
        BuySkinButtonBehaviour.BuyListener.Listen(this, OnBought);
        Player.OnPropertyChanges(p => p.HasSpeedBooster, p => p).Listen(this, _ => OnBoosterChanged());
        // Comes last because it fills skinList, and throws if no tab has the head type.
        ChangeFilter(FilterButtons.First(filter => filter.Type == SkinType.Head));
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        // Makes the outfit worn on entry the valid one before anything is tried on; KeepWearable
        // and the removal of a tried suit fall back on it.
        SkinWardrobe.Save();
        if (currentFilter != null) ChangeFilter(currentFilter);
    }

    void ChangeFilter(CustomizationFilterBehaviour filter)
    {
        var type = filter.Type;
        currentFilter = filter;
        foreach (var tab in FilterButtons) tab.UpdateStyle(tab.Type == type);
        UpdateItemList(SkinsManager.Instance.FetchAvailableSkins(skin => skin.SkinType == type));
        ManikinAnimatorBehaviour.SetSkinZoom(type);
        MenuSound.Click();
        AnalyticsWrapper.Event(Analytics.Views.OutfitTab, ("tab_name", type));
    }

    void UpdateItemList(Skin[] skins)
    {
        if (skins.Length == 0) return;
        skinList.Show(skins, withStatus: true, skin =>
        {
            ClickOnSkin(skin);
            BuySkinButtonBehaviour.OnUpdateButton(skin);
        });
        SetSelectedCell();
    }

    void SetSelectedCell()
    {
        foreach (var cell in skinList.Cells)
        {
            // A worn suit sets body and legs to Empty, so on those two tabs no skin counts as worn
            // and the buy panel is cleared.
            var worn = Player.GetCurrentSkinRaw(cell.Skin!.SkinType);
            var isSelected = cell.Skin.RawName == worn;
            cell.UpdateStyle(isSelected);
            if (worn == SkinTypeExtensions.Empty) BuySkinButtonBehaviour.ClearButton();
            else if (isSelected) BuySkinButtonBehaviour.OnUpdateButton(cell.Skin);
        }
    }

    void ClickOnSkin(Skin skin)
    {
        MenuSound.Click();
        skinList.Select(skin);
        SkinWardrobe.DressPlayer(Player, skin.SkinType, skin.RawName);
        // Must follow DressPlayer, because it judges and saves the outfit that the player model
        // now holds.
        SkinWardrobe.KeepWearable(skin.SkinType, skin.RawName);
    }

    /// <summary>The player may have left the tab or the screen while currency was being bought.</summary>
    void OnBought(string name)
    {
        if (!IsActive) return;
        if (skinList.Cells.FirstOrDefault(cell => cell.Skin!.RawName == name) is { } bought)
        {
            // Setting the same skin again works out its badges anew, now that it is owned.
            bought.SetSkin(bought.Skin, withStatus: true);
            Style.Pop(bought.SkinButton);
        }
        BuySkinButtonBehaviour.ClearButton();
        // The type is read from the name, since currentFilter may be another tab by now.
        SkinWardrobe.KeepWearable(SkinTypeExtensions.GetTypeByName(name), name);
    }

    /// <summary>A booster that is bought from here makes the skin wearable that is being tried on.</summary>
    void OnBoosterChanged()
    {
        if (!IsActive) return;
        foreach (var cell in skinList.Cells) cell.SetSkin(cell.Skin, withStatus: true);
        SetSelectedCell();
        if (SkinsManager.Instance.CanApply()) SkinWardrobe.Save();
    }
}
