using Game.Content;
using Game.Shop;
using Game.Ui;

namespace Game.Progression;

/// <summary>The amount of a level reward: "+5" beside a currency, "x3" for anything else, and nothing for a chest.</summary>
public sealed class RewardCountView(float fontSize) : AmountView("Count", null, fontSize)
{
    public void Show(LevelReward reward)
    {
        Currency? currency = reward.Type switch { RewardType.Soft => Currency.Soft, RewardType.Hard => Currency.Hard, _ => null };
        Active = reward.Count != null;
        Icon.Active = currency != null;
        if (currency != null) Icon.Sprite = Pictures.Currencies[currency.Value];
        Number.Text = currency != null ? $"+{reward.Count}" : $"x{reward.Count}";
    }
}
