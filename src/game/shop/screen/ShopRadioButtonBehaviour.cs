using Game.Ui;

namespace Game.Shop;

/// <summary>One of the buttons that lead to a page's groups. The one that was pressed last is lit.</summary>
public sealed class ShopRadioButtonBehaviour : Component
{
    static readonly List<ShopRadioButtonBehaviour> buttons = [];

    static ShopRadioButtonBehaviour() => GameLoop.ResetParts += buttons.Clear;

    public required PlateButton Button { get; init; }
    public required ProductType ProductType { get; init; }

    public void Selected()
    {
        foreach (var other in buttons) other.Button.Look = other == this ? Style.Advised : Style.Quiet;
    }

    protected override void Created()
    {
        buttons.Add(this);
        Button.Clicked.Listen(this, _ =>
        {
            Selected();
            RootMenuNavigationBehaviour.Instance?.ShopNavigationBehaviour?.NavigateTo(ProductType);
        });
    }

    protected override void Destroyed() => buttons.Remove(this);
}
