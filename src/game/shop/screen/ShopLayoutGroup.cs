using System.Numerics;
using Game.Ui;

namespace Game.Shop;

/// <summary>How the products of one type are shown: their cell, its size, and how many rows the cells form.</summary>
public sealed record ShopItemTemplate(ProductType Type, Vector2 CellSize, Func<Vector2, ShopItemBehaviour> Template, int Rows = 1);

/// <summary>The cells of one type of product under their title. Cells are reused, and hidden when they are not needed.</summary>
public sealed class ShopLayoutGroup : ViewBehaviour
{
    public required ShopItemTemplate ItemTemplate { get; init; }
    public required Label Title { get; init; }
    public required Grid Content { get; init; }

    public List<ShopItemBehaviour> Items { get; } = [];

    public ProductType Type => ItemTemplate.Type;

    public void Fill(IReadOnlyList<ShopProduct> products, Action<ShopItemBehaviour, ShopProduct> show)
    {
        while (Items.Count < products.Count)
        {
            Items.Add(ItemTemplate.Template(ItemTemplate.CellSize));
            Content.Children.Add(Items[^1].Object);
        }
        for (var i = 0; i < Items.Count; i++)
        {
            Items[i].Object.Active = i < products.Count;
            if (i < products.Count) show(Items[i], products[i]);
        }
        Arrange();
    }

    /// <summary>Gives the grid the columns that its visible cells need.</summary>
    public void Arrange() =>
        Content.Columns = (int)Math.Ceiling((float)Content.Children.Count(cell => cell.Active) / ItemTemplate.Rows);
}
