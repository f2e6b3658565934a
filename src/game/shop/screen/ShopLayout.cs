using Game.Ui;

namespace Game.Shop;

/// <summary>A page of the shop: a row of groups that scrolls sideways, with one group for each type of product.</summary>
public class ShopLayout : CellsListLayout
{
    public required ProductType[] Types { get; init; }
    public required ScrollView Scroll { get; init; }

    /// <summary>Shown when the page has nothing to sell.</summary>
    public required Element EmptyNotice { get; init; }

    public List<ShopLayoutGroup> Groups { get; private set; } = [];

    public void Initialize(Func<ShopItemTemplate, ShopLayoutGroup> groupTemplate, IEnumerable<ShopItemTemplate> templates)
    {
        Groups = [.. templates.Select(groupTemplate)];
        foreach (var group in Groups)
        {
            group.Title.Text = ShopNames.GetTitleShopGroup(group.Type) ?? "";
            Scroll.Content.Children.Add(group.Object);
        }
    }

    /// <summary>Fills the cells with these products. One whose type has no template is left out.</summary>
    public virtual void UpdateItems(IReadOnlyList<ShopProduct> products)
    {
        // Hidden meanwhile, so that the page is laid out once.
        Object.Parent!.Active = false;
        foreach (var group in Groups)
        {
            var shown = products.Where(product => product.Type == group.Type).ToArray();
            group.Fill(shown, Show);
            group.Object.Active = shown.Length > 0 && IsOffered(group.Type);
        }
        EmptyNotice.Active = !Groups.Exists(group => group.Object.Active);
        Object.Parent.Active = true;
    }

    protected virtual bool IsOffered(ProductType type) => true;

    protected virtual void Show(ShopItemBehaviour cell, ShopProduct product) => cell.CurrentItem = product;
}
