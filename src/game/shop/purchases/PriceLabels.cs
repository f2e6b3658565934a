using Game.Backend;

namespace Game.Shop;

public static class PriceLabels
{
    /// <summary>Shows "Loading..." until the store names the key's price. Dispose the result before the label is used again.</summary>
    public static IDisposable ShowStorePrice(this Label label, string shopKey)
    {
        label.Text = GetString("Loading").ToUpper() + "...";
        return Store.GetProductPrice(shopKey)
            .Subscribe(price => label.Text = price ?? label.Text, static error => Serilog.Log.Error(Logger.Events.Exception, error));
    }
}
