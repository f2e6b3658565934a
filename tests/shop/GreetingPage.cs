using Game.Battle.Core;
using Workbench.Gallery;

namespace Tests.Shop;

/// <summary>The menu with a popup queue that shows only the greetings of these names.</summary>
sealed class GreetingPage(params string[] names) : MenuPage
{
    public override string About => "";

    protected override int Level => 20;

    protected override bool Greets => true;

    protected override void BeforeMenu()
    {
        var order = GameMeta.SettingsDef.PopupOrder;
        order.Windows = [.. order.Windows.Where(window => names.Contains(window.Id))];
    }
}
