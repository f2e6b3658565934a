using Game.Content;
using Game.Shop;
using Game.Ui;

namespace Game.Progression;

/// <summary>The amount of a level reward: "+5" beside a currency, "x3" for anything else, and nothing for a chest.</summary>
public sealed class RewardCountView(float fontSize) : AmountView("Count", null, fontSize)
{
    public void Show(LevelReward reward)
    {
        var currency = reward.Type.GetCurrency();
        Active = reward.Count != null;
        Icon.Active = currency != Currency.None;
        if (Icon.Active) Icon.Sprite = Pictures.Currencies[currency];
        Number.Text = (Icon.Active ? "+" : "x") + currency.AmountText(reward.Count ?? 0);
    }
}
