using Game.Backend;
using Game.Menu;
using Game.Ui;

namespace Game.Shop;

/// <summary>The shop screen: five pages of the catalogue, of which the current one is kept up to date.</summary>
public sealed class ShopBehaviour : ShopDataReflectorBehaviour
{
    public required UiNavogationItemBehaviour NavigationItem { get; init; }

    /// <summary>The first is shown when the shop is opened for the first time.</summary>
    public required IReadOnlyList<ShopLayout> AllLayouts { get; init; }

    public required Func<ShopItemTemplate, ShopLayoutGroup> GroupTemplate { get; init; }

    /// <summary>Their order is that of the groups on every page.</summary>
    public required IReadOnlyList<ShopItemTemplate> ItemTemplates { get; init; }

    public required Element Pages { get; init; }

    /// <summary>Takes the place of the pages while there is no catalogue.</summary>
    public required Element FailureNotice { get; init; }

    public required Button RetryButton { get; init; }

    public ShopLayout? CurrentLayout { get; private set; }

    /// <summary>Shows the page that lists this type, if there is one.</summary>
    public void SetLayout(ProductType type)
    {
        if (AllLayouts.FirstOrDefault(layout => layout.Types.Contains(type)) is { } page) SetLayout(page);
    }

    public void SetLayout(ShopLayout layout)
    {
        if (layout == CurrentLayout) return;
        CurrentLayout?.SetSelected(false);
        CurrentLayout = layout;
        layout.SetSelected(true);
        Refresh();
        AnalyticsWrapper.Event(Analytics.Views.StoreScreen, ("source", layout.Object.Name));
    }

    protected override void Created()
    {
        RetryButton.Clicked.Listen(this, _ =>
        {
            MenuSound.Click();
            LoadIfMissing();
        });
        foreach (var layout in AllLayouts)
        {
            layout.Initialize(GroupTemplate, ItemTemplates.Where(template => layout.Types.Contains(template.Type)));
            layout.Button.SetButtonClickAction(() =>
            {
                MenuSound.Play(Sound.ButtonClick);
                SetLayout(layout);
            });
        }
    }

    protected override void Enabled()
    {
        SetLayout(CurrentLayout ?? AllLayouts[0]);
        LoadIfMissing();
    }

    protected override void Started() => Init(shop => shop.ShopProducts, shop => shop, _ => Refresh());

    void LoadIfMissing()
    {
        if (Player.ShopData == null) Player.Initialize(isRenderError: true).Forget();
    }

    void Refresh()
    {
        var isLoaded = Player.ShopData != null;
        Pages.Active = isLoaded;
        FailureNotice.Active = !isLoaded;
        if (isLoaded) CurrentLayout?.UpdateItems([.. (Player.ShopProducts ?? []).Where(p => CurrentLayout.Types.Contains(p.Type))]);
    }
}
